namespace Vantaro;

public enum QVNetworkState
{
    NotStarted,
    ServerRegistering,
    Error,
    ServerErrorNameExists,
    ServerStarted,
    ClientLookingForHosts,
    ClientFoundHosts,
    ErrorFindingHosts,
    ClientConnecting,
    ClientConnected,
    ReceivedHosts,
    HostsListEmpty,
}

/// <summary>The state of a direct connection. It has no socket: whoever owns it joins it to another manager, and reports to it.</summary>
public sealed class QVNetworkMotorManager : GameComponent
{
    private readonly Queue<(byte[] Bytes, double DueAt)> delayList = new();

    public event Action<byte[]>? OnMessage;

    /// <summary>The name under which hosts are registered and looked for.</summary>
    public string GameType { get; private set; } = "com.vantaro.tabletennis";

    public QVNetworkState State { get; private set; }
    public QVNetworkMotorManager? OtherSide { get; set; }

    /// <summary>Simulated, in seconds, and spread by <see cref="DelayRangePercent"/> of it to both sides.</summary>
    public float Delay { get; set; }

    public float DelayRangePercent { get; set; } = 0.25f;

    public void StartServer(string name) => (GameType, State) = (name, QVNetworkState.NotStarted);

    public void StartClient(string name) => StartServer(name);

    public void Send(byte[] bytes)
    {
        if (Delay > 0)
            delayList.Enqueue((bytes, Game.Clock.RealTime + Delay * (1 + Game.Random.Range(-DelayRangePercent, DelayRangePercent))));
        else
            OtherSide?.ReceiveRPCMessage(bytes);
    }

    public void ReceiveRPCMessage(byte[] bytes) => OnMessage?.Invoke(bytes);

    public void OnConnectedToServer() => Enter(QVNetworkState.ClientConnected, "OnConnected to server");
    public void OnFailedToConnect() => Enter(QVNetworkState.Error, "OnFailedToConnect");
    public void OnServerInitialized() => Enter(QVNetworkState.ServerRegistering, "Server Started");
    public void OnDisconnectedFromServer() => Enter(QVNetworkState.NotStarted, "OnDisconected");

    protected override void Update()
    {
        while (delayList.TryPeek(out var oldest) && oldest.DueAt <= Game.Clock.RealTime)
        {
            delayList.Dequeue();
            OtherSide?.ReceiveRPCMessage(oldest.Bytes);
        }
    }

    private void Enter(QVNetworkState state, string logLine)
    {
        Game.Debug.Log(logLine);
        State = state;
    }
}
