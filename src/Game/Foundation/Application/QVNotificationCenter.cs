namespace Vantaro;

/// <summary>Tells everybody who listens that something happened. The messages are in <see cref="NotificationNames"/>.</summary>
public sealed class QVNotificationCenter(Game game)
{
    public event Action<string>? OnMessage;

    public void Broadcast(string message)
    {
        game.Debug.Trace($"QVNotificationCenter.Broadcast('{message}')");
        OnMessage?.Invoke(message);
    }
}
