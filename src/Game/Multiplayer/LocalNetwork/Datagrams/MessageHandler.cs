namespace Vantaro;

/// <summary>One job on the local network: it takes some of the messages, and may send by itself at intervals.</summary>
/// <param name="beatSeconds">The time from one <see cref="OnBeat"/> to the next. The first comes when it is added.</param>
public abstract class MessageHandler(double beatSeconds = double.PositiveInfinity)
{
    private double nextBeat;

    public bool IsRegistered { get; private set; }

    /// <summary>The service that it was last added to.</summary>
    protected QVUDPNetworkServer Network { get; private set; } = null!;

    public virtual bool CanAcceptMessage(UDPMessageBase message) => message.App == Network.AppName;

    public abstract void OnMessageReceived(UDPMessageBase message);

    internal virtual void OnAddedToServer(QVUDPNetworkServer server)
    {
        Network = server;
        IsRegistered = true;
        nextBeat = server.Now;
        Step();
    }

    internal void OnRemovedFromServer() => IsRegistered = false;

    internal void Step()
    {
        if (Network.Now < nextBeat)
            return;
        nextBeat = Network.Now + beatSeconds;
        OnBeat();
    }

    protected virtual void OnBeat()
    {
    }
}
