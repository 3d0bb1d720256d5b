using System.Net;
using System.Net.Sockets;

namespace Vantaro;

public partial class Game
{
    public QVUDPNetworkServer LocalNetwork => field ??= Stepped.Add(new QVUDPNetworkServer(this));
}

/// <summary>
/// The socket through which two devices on one network find each other and stay connected. Its handlers decide the role
/// that the device plays: each datagram goes to the first of them that accepts it.
/// </summary>
public sealed class QVUDPNetworkServer(Game game) : ISteppedService, IDisposable
{
    public const int FirstPort = 7000;
    public const int LastPort = 7010;

    /// <summary>A flood must not hold up the frame.</summary>
    private const int MostDatagramsInAFrame = 512;

    private readonly List<MessageHandler> handlers = [];
    private readonly HashSet<SocketError> reportedErrors = [];
    private IDatagramSocket? socket;
    private int currentId = -1;

    /// <summary>The device's network, unless a bench stages one.</summary>
    public BindDatagramSocket? Bind { get; set; } = game.Options.BindDatagramSocket;

    /// <summary>None while it isn't listening.</summary>
    public int? Port { get; private set; }

    public IReadOnlyList<MessageHandler> Handlers => handlers;

    /// <summary>In the order in which they were made.</summary>
    public List<ConnectionHandler> Connections { get; } = [];

    public string AppName => game.ServerConstants.AppName;
    public double Now => game.Clock.RealTime;
    public QVDebug Debug => game.Debug;

    /// <summary>Ends what ran before, and listens on the first free port.</summary>
    public void StartServer()
    {
        EndServer();
        currentId = game.Random.Next(1, 1000);
        for (var port = FirstPort; port <= LastPort && socket is null; port++)
        {
            socket = Bind?.Invoke(port);
            Port = socket is null ? null : port;
        }
        game.Log.Info(socket is null ? "Didn't find available port" : $"listening at: {IPAddress.Any}:{Port}");
    }

    public void EndServer()
    {
        while (handlers.Count > 0)
            RemoveHandler(handlers[0]);
        reportedErrors.Clear();
        socket?.Dispose();
        (socket, Port) = (null, null);
    }

    public void Dispose() => EndServer();

    public int NextClientId() => ++currentId;

    public T AddHandler<T>(T handler) where T : MessageHandler
    {
        handlers.Add(handler);
        if (handler is ConnectionHandler connection)
            Connections.Add(connection);
        handler.OnAddedToServer(this);
        return handler;
    }

    public void RemoveHandler(MessageHandler handler)
    {
        if (!handlers.Remove(handler))
            return;
        if (handler is ConnectionHandler connection)
            Connections.Remove(connection);
        handler.OnRemovedFromServer();
    }

    /// <summary>To this machine by name too: some networks carry no broadcast, and without a network there is none.</summary>
    public void SendBroadcast(UDPMessageBase message)
    {
        for (var port = FirstPort; port <= LastPort; port++)
        {
            SendMessage(new(IPAddress.Broadcast, port), message);
            SendMessage(new(IPAddress.Loopback, port), message);
        }
    }

    public void SendMessage(QVIPEndPoint destination, UDPMessageBase message)
    {
        message.App = AppName;
        try
        {
            socket?.Send(message.SerializeToBytes(), new(destination.Address, destination.Port));
        }
        catch (SocketException failure)
        {
            // Nothing is sent again, and the same trouble would fill the log twenty times a second.
            if (reportedErrors.Add(failure.SocketErrorCode))
                game.Log.Error($"Sock Error Code {failure.ErrorCode}: {failure.Message}");
        }
    }

    public void Step()
    {
        for (var left = MostDatagramsInAFrame; left > 0 && socket is not null && socket.TryReceive(out var bytes, out var source); left--)
            Dispatch(bytes, new(source.Address, source.Port));

        // Backwards, since a connection that has expired removes itself.
        for (var index = handlers.Count - 1; index >= 0; index--)
            handlers[index].Step();
    }

    private void Dispatch(byte[] bytes, QVIPEndPoint sender)
    {
        try
        {
            var message = UDPMessageBase.DeserializeFromBytes<UDPMessageBase>(bytes, sender);
            handlers.Find(handler => handler.CanAcceptMessage(message))?.OnMessageReceived(message);
        }
        catch (InvalidDataException failure)
        {
            game.Log.Error($"exception: {failure.Message}");
        }
    }
}
