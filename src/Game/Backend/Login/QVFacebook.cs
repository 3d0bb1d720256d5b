namespace Vantaro;

/// <summary>How an invitation or a gift has fared.</summary>
public enum Delivery
{
    /// <summary>At least one friend has got it.</summary>
    Delivered,

    /// <summary>All had been invited already, or had had today's gift.</summary>
    ReachedNobody,
    Failed,
}

/// <summary>The social login, as a platform without one has it. Its operations return at once; the outcome comes as an event.</summary>
public class QVFacebook(Game game)
{
    /// <summary>False also tells of a login that failed or was cancelled.</summary>
    public event Action<bool>? OnStatusChanged;

    public virtual bool IsAvailable => false;

    public virtual bool IsConnected => false;

    /// <summary>The name of the account that has connected last.</summary>
    public string AccountName { get; protected set; } = "";

    protected Game Game => game;

    public virtual string GetAccessToken() => game.ConfigBase.FacebookTestAccessToken;

    public virtual void OnTryConnect()
    {
    }

    public virtual void OnTryDisconnect()
    {
    }

    /// <summary>A desktop has nowhere to share to.</summary>
    public virtual void ShowShareDialog(string applicationName, string title, string subtitle, string description, string link)
    {
    }

    /// <param name="onSent">Always called.</param>
    public virtual void OnClickRequestButton(FriendRequestData data, Action<Delivery> onSent)
    {
        game.Debug.Trace("Send requests to facebook!");
        onSent(Delivery.Failed);
    }

    public void OnPlayerConnectSuccess()
    {
        game.Debug.Trace("Player connected to FB");
        OnStatusChanged?.Invoke(true);
    }

    public void OnPlayerDisconnectSuccess()
    {
        game.Debug.Trace("Player disconnected from FB");
        OnStatusChanged?.Invoke(false);
    }
}
