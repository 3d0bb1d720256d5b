namespace Vantaro;

/// <summary>Frames for a direct connection between two games, which its manager stands for. The game doesn't select it.</summary>
public sealed class QVNetworkMotor : QVNetworkFramed
{
    public QVNetworkMotor(Game game, QVNetworkMotorManager manager) : base(game)
    {
        Manager = manager;
        manager.OnMessage += bytes => Receive(bytes);
    }

    public QVNetworkMotorManager Manager { get; }

    public override bool IsClientServerCapable => true;

    public override bool IsInError
        => Manager.State is QVNetworkState.Error or QVNetworkState.ErrorFindingHosts or QVNetworkState.ServerErrorNameExists;

    public override void StartServer(string name) => Manager.StartServer(name);
    public override void StartClient(string name) => Manager.StartClient(name);
    public override void Send(bool reliable, byte channel) => Manager.Send(WrittenFrame.ToArray());

    protected override void OnFull() => Game.Debug.Log("Overflow");
    protected override void OnSkipped(int bytes) => Game.Debug.Log($"Message unread {bytes}");
}

/// <summary>What a test of a direct connection has found out.</summary>
public sealed class QVNetworkMotorConnectionTester
{
    public string TestMessage { get; set; } = "";
    public bool IsDoneTesting { get; set; }
    public bool ProbingPublicIP { get; set; }
    public float Timer { get; set; }
    public bool UseNat { get; set; }
}
