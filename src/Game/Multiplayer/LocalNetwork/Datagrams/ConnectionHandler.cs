using static Vantaro.UDPMessageBase;

namespace Vantaro;

/// <summary>The game's side of connecting: it takes controllers while there is room, and refuses the others.</summary>
public sealed class AcceptConnectionsHandler : MessageHandler
{
    public event Action? OnNewConnection;

    public int MaxConnections { get; init; } = 1;

    public override bool CanAcceptMessage(UDPMessageBase message)
        => message.Type == MessageType.RequestConnection && base.CanAcceptMessage(message);

    public override void OnMessageReceived(UDPMessageBase message)
    {
        var isRepeated = Network.Connections.Exists(known => known.Receiver == message.Sender && known.ReceiverId == message.SenderId);
        if (isRepeated)
            return;
        if (Network.Connections.Count >= MaxConnections)
        {
            Network.SendMessage(message.Sender, new RejectConnectionMessage { ReceiverId = message.SenderId });
            return;
        }

        Network.Debug.Trace("EstablishNewConnection");
        Network.AddHandler(new ConnectionHandler(message.Sender, message.SenderId));
        OnNewConnection?.Invoke();
    }
}

/// <summary>One end of a connection. It asks until the other end answers, then sends heartbeats, and ends after a silence.</summary>
public sealed class ConnectionHandler(QVIPEndPoint receiver, int? receiverId = null) : MessageHandler(beatSeconds: 0.25)
{
    public const int MostUnreadMessages = 256;

    private const double SecondsTillDeactivateConnection = 10;

    private readonly List<UDPMessageBase> unreadMessages = [];
    private double lastReceivedMessageTime;

    public int MyId { get; private set; }
    public QVIPEndPoint Receiver => receiver;

    /// <summary>None until the other end has answered.</summary>
    public int? ReceiverId { get; private set; } = receiverId;

    /// <summary>The other device has a controller already.</summary>
    public bool IsRefused { get; private set; }

    public bool IsActive
        => IsRegistered && ReceiverId is not null && Network.Now - lastReceivedMessageTime < SecondsTillDeactivateConnection;

    /// <summary>The oldest first; without heartbeats.</summary>
    public IReadOnlyList<UDPMessageBase> UnreadMessages => unreadMessages;

    public override bool CanAcceptMessage(UDPMessageBase message)
        => message.ReceiverId == MyId && message.Sender == receiver && base.CanAcceptMessage(message);

    public override void OnMessageReceived(UDPMessageBase message)
    {
        // A body that can't be read throws here, before anything has changed.
        message = message.Type switch
        {
            MessageType.ControllerDataMessage => message.GetMessage<ControllerData>(),
            MessageType.HeartbeatMessage => message.GetMessage<HeartbeatMessage>(),
            _ => message,
        };
        if (message.Type == MessageType.ConnectionReject)
        {
            IsRefused = true;
            Network.RemoveHandler(this);
            return;
        }

        lastReceivedMessageTime = Network.Now;
        ReceiverId = message.SenderId;
        if (message.Type == MessageType.HeartbeatMessage)
            return;
        if (unreadMessages.Count == MostUnreadMessages)
            unreadMessages.RemoveAt(0);
        unreadMessages.Add(message);
    }

    public void Send(UDPMessageBase message)
    {
        message.SenderId = MyId;
        message.ReceiverId = ReceiverId ?? 0;
        Network.SendMessage(receiver, message);
    }

    /// <summary>Takes all of the controller's records out of the unread messages, and gives the newest.</summary>
    /// <param name="samplesOnly">Only a calibration sample will do.</param>
    public ControllerData? TakeNewestControllerData(bool samplesOnly = false)
    {
        ControllerData? newest = null;
        foreach (var message in unreadMessages)
        {
            if (message is ControllerData data && (data.IsUserTouchingSurface || !samplesOnly))
                newest = data;
        }
        unreadMessages.RemoveAll(static message => message is ControllerData);
        return newest;
    }

    internal override void OnAddedToServer(QVUDPNetworkServer server)
    {
        MyId = server.NextClientId();
        lastReceivedMessageTime = server.Now;
        base.OnAddedToServer(server);
    }

    protected override void OnBeat()
    {
        if (ReceiverId is null)
            Send(new RequestConnectionMessage());
        else if (IsActive)
            Send(new HeartbeatMessage());
        else
            Network.RemoveHandler(this);
    }
}
