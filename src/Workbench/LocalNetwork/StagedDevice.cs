namespace Vantaro.Workbench;

/// <summary>Another device on a staged local network, inside the bench's own game.</summary>
public sealed class StagedDevice(Game game, BindDatagramSocket machine) : Component
{
    public QVUDPNetworkServer Network { get; } = new(game) { Bind = machine };

    public StagedDevice BeGame(int maxConnections = 1)
    {
        Network.StartServer();
        Network.AddHandler(new DiscoveryHandler());
        Network.AddHandler(new AcceptConnectionsHandler { MaxConnections = maxConnections });
        return this;
    }

    /// <summary>Connects to the first game that it finds.</summary>
    public StagedDevice BeController()
    {
        StopTasks();
        StartTask(Connect());
        return this;
    }

    protected override void Update() => Network.Step();

    private IEnumerator<Wait> Connect()
    {
        Network.StartServer();
        var search = Network.AddHandler(new FindServersHandler());
        yield return Wait.Until(() => search.Servers.Count > 0);
        Network.AddHandler(new ConnectionHandler(search.Servers[0]));
    }
}
