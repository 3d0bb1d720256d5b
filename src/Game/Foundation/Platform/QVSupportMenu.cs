namespace Vantaro;

/// <summary>What the game asks of the machine around it. A desktop has no store and no social page, so those only log.</summary>
public class QVSupportMenu(Game game)
{
    /// <summary>Shows an address in the player's browser. Only a game in a window has one.</summary>
    public Action<Uri>? Browser { get; set; }

    /// <summary>Puts a text on the system's clipboard. Only a game in a window has one.</summary>
    public Action<string>? Clipboard { get; set; }

    /// <summary>The configured form, else the named server's; empty when there is neither.</summary>
    public string SuggestionUrl => FormAddress(game.ConfigBase.SuggestionUrl, ServerPaths.Suggestion);

    public string BugReportUrl => FormAddress(game.ConfigBase.BugReportUrl, ServerPaths.BugReport);

    public virtual bool IsWifiConnected => true;

    public virtual string GetInternalPath() => game.DataFolder;

    /// <summary>Of the device, whether a server is named or not. One on this machine needs no network.</summary>
    public virtual bool IsNetworkConnected()
        => game.Server.Address is { Root.IsLoopback: true } || game.Options.HasNetwork?.Invoke() == true;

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
        return OpenForm(FormUrl(SuggestionUrl, playerName, appName, pid));
    }

    /// <summary>False when the form could not be opened.</summary>
    public virtual bool SubmitBugReport(string playerName, string appName, string? pid)
        => OpenForm(FormUrl(BugReportUrl, playerName, appName, pid));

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

    private string FormAddress(string configured, string path)
        => configured.Length > 0 ? configured : game.Server.Address?.UrlOf(path) ?? "";

    private static string FormUrl(string address, string playerName, string appName, string? pid)
    {
        var url = $"{address}?player_name={Uri.EscapeDataString(playerName)}&game={Uri.EscapeDataString(appName)}";
        return string.IsNullOrEmpty(pid) ? url : $"{url}&player_id={Uri.EscapeDataString(pid)}";
    }
}
