/*
 * Ties the desktop player's account on the named server to the login steps of the base class.
 * Connecting opens the account panel, which calls back with a name and a token; disconnecting
 * drops the token, logs out and then reports it. Whether the player is connected is read from the
 * server, not from the token kept here.
 */
namespace Vantaro;

/// <summary>The desktop's social login: an account on the named server.</summary>
public sealed class QVFacebookDesktop(Game game) : QVFacebook(game)
{
    private string accessToken = "";

    public override bool IsAvailable => Game.Server.IsNamed && Game.ConfigBase.CanUseFacebook;

    public override bool IsConnected => Game.Server.IsLoggedIn;

    public override string GetAccessToken() => accessToken;

    public override void OnTryConnect() => Game.Navigation.Layer<AccountPanel>().Open(OnSignedIn, OnPlayerDisconnectSuccess);

    public override void OnTryDisconnect()
    {
        accessToken = "";
        Game.Server.LogOut();
        OnPlayerDisconnectSuccess();
    }

    /// <summary>A desktop has no share sheet, so the words go to the clipboard.</summary>
    public override void ShowShareDialog(string applicationName, string title, string subtitle, string description, string link)
    {
        string[] lines = [$"{applicationName}: {title}", subtitle, description, link];
        // Empty parts leave no blank line: with no subtitle the text has three lines. The first
        // line holds at least its colon, so it is never dropped.
        Game.SupportMenu.Clipboard?.Invoke(string.Join('\n', lines.Where(line => line.Length > 0)));
        Game.Dialog.ShowOk("Share", "The news is on your clipboard. Paste it wherever your friends are.", "Ok");
    }

    public override void OnClickRequestButton(FriendRequestData data, Action<Delivery> onSent)
        => Game.Backend.Run(new SocialRequest(Game, data), request => onSent(request.Response switch
        {
            null => Delivery.Failed,
            { Success: true } => Delivery.Delivered,
            _ => Delivery.ReachedNobody,
        }));

    private void OnSignedIn(string name, string token)
    {
        (AccountName, accessToken) = (name, token);
        // Name and token are set first, because whoever hears of the success may read them at
        // once.
        OnPlayerConnectSuccess();
    }
}
