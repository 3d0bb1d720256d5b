using System.Net.NetworkInformation;

namespace Vantaro;

/// <summary>What the game asks of the machine around it. A desktop has no store and no social page, so those only log.</summary>
public class QVSupportMenu(Game game)
{
    /// <summary>Shows an address in the player's browser. Only a game in a window has one.</summary>
    public Action<Uri>? Browser { get; set; }

    /// <summary>The game's server. Without one there is nothing to be connected to.</summary>
    public Uri? ServerAddress { get; set; }

    public virtual bool IsWifiConnected => true;

    public virtual string GetInternalPath() => game.DataFolder;

    public virtual bool IsNetworkConnected() => ServerAddress is { } server && (server.IsLoopback || HasNetwork());

    public virtual string AppUrl(string store, bool webFormat) => "";

    public virtual bool IsAppInstalled(string appId) => false;

    /// <summary>A platform that has a store broadcasts <see cref="NotificationNames.RateSuccess"/> when the player has rated.</summary>
    public virtual void ShowRateApp(string rateProvider) => game.Debug.Log("show rate");

    /// <summary>A platform that has the page broadcasts <see cref="NotificationNames.LikeSuccess"/> after a like.</summary>
    public virtual void ShowFacebookLike() => game.Debug.Log("show like");

    public virtual void OpenStoreUrl(string packageName, string provider) => game.Debug.Log($"open store page {packageName}");

    public virtual void OpenPublisherStoreUrl(string publisherName, string provider) => game.Debug.Log($"open store page {publisherName}");

    /// <summary>False when the form could not be opened.</summary>
    public virtual bool SubmitFeedback(string playerName, string appName, string? pid)
    {
        game.Debug.Log("submit feedback");
        return OpenForm(game.ConfigBase.GetSuggestionUrl(playerName, appName, pid));
    }

    /// <summary>False when the form could not be opened.</summary>
    public virtual bool SubmitBugReport(string playerName, string appName, string? pid)
        => OpenForm(game.ConfigBase.GetBugReportUrl(playerName, appName, pid));

    public virtual void Exit() => game.Quit();

    /// <summary>HTTPS or this machine only: the system would open a program as readily, and the address holds the player's id.</summary>
    private bool OpenForm(string url)
    {
        if (Browser is null || !Uri.TryCreate(url, UriKind.Absolute, out var address))
            return false;
        if (address is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true }))
            return false;
        Browser(address);
        return true;
    }

    private static bool HasNetwork()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            return false;
        }
    }
}
