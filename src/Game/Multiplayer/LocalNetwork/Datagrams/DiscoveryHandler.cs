using static Vantaro.UDPMessageBase;

namespace Vantaro;

/// <summary>The game's side of a search: it answers whoever asks.</summary>
public sealed class DiscoveryHandler : MessageHandler
{
    public override bool CanAcceptMessage(UDPMessageBase message)
        => message.Type == MessageType.ServerDiscoveryMessage && base.CanAcceptMessage(message);

    public override void OnMessageReceived(UDPMessageBase message) => Network.SendMessage(message.Sender, new IntroductionMessage());
}

/// <summary>The controller's side of a search: it asks the whole network twice a second, and lists who answers.</summary>
public sealed class FindServersHandler() : MessageHandler(beatSeconds: 0.5)
{
    private const int MostServers = 64;

    private readonly List<QVIPEndPoint> servers = [];

    /// <summary>In the order in which they were found.</summary>
    public IReadOnlyList<QVIPEndPoint> Servers => servers;

    public override bool CanAcceptMessage(UDPMessageBase message)
        => message.Type is MessageType.ServerIntroductionMessage or MessageType.ServerReject && base.CanAcceptMessage(message);

    public override void OnMessageReceived(UDPMessageBase message)
    {
        if (message.Type == MessageType.ServerReject)
            servers.Remove(message.Sender);
        else if (!servers.Contains(message.Sender) && servers.Count < MostServers)
            servers.Add(message.Sender);
    }

    protected override void OnBeat() => Network.SendBroadcast(new DiscoveryMessage());
}
