/*
 * Takes the player from a login button to a synchronised game. OnClickToLogin asks for consent,
 * and LogIn then subscribes to the status event and starts connecting. The event leads to
 * FacebookStatusChanged, which sends the access token to the backend; AuthenticateToQVServer
 * handles that reply and, on success, starts the synchronisation. The steps are chained by
 * callbacks, so each begins only when the one before has reported back.
 */
namespace Vantaro;

/// <summary>What stands behind every login button: consent, the account panel, the server's login, and the first synchronisation.</summary>
public sealed class FacebookLogin : GameComponent
{
    public void OnClickToLogin()
    {
        if (!Game.Facebook.IsAvailable)
        {
            Game.Dialog.ShowOk("Vantaro Login Unavailable", "Vantaro login is currently unavailable. Sorry :(", "Ok");
            return;
        }
        Game.Dialog.ShowYesNo("Login to Vantaro", "Would you like to log in to Vantaro?", "Login", "Cancel", OnLoginDialogComplete);
        Game.Analytics.FacebookDialogOpen();
    }

    /// <summary>For the workbench: goes on as if an account had connected.</summary>
    public void FakeLogin()
    {
        Game.Debug.Trace("FakeLogin");
        FacebookStatusChanged(isConnected: true);
    }

    /// <summary>
    /// Without this the event would keep the destroyed component reachable and go on calling it.
    /// Removing a handler that was never added does nothing.
    /// </summary>
    protected override void OnDestroy() => Game.Facebook.OnStatusChanged -= FacebookStatusChanged;

    private void OnLoginDialogComplete(bool isAgreed)
    {
        Game.Dialog.Close();
        if (isAgreed)
            LogIn();
    }

    private void LogIn()
    {
        // Removed before it is added, so that a second attempt doesn't leave two handlers and run
        // the whole login twice for one event.
        Game.Facebook.OnStatusChanged -= FacebookStatusChanged;
        Game.Facebook.OnStatusChanged += FacebookStatusChanged;
        Game.Facebook.OnTryConnect();
        Game.Analytics.FacebookLogin();
    }

    private void FacebookStatusChanged(bool isConnected)
    {
        if (!isConnected)
        {
            const string Text = "Couldn't connect to Vantaro. Please check your connection and try again.";
            Game.Dialog.ShowOk("Couldn't connect to Vantaro.", Text, "Ok");
            Game.Analytics.FacebookLoginFailded();
            return;
        }

        // The sync manager hears of the login before the server has confirmed it; a refusal is
        // reported to it later through OnFacebookLoginError.
        Game.SnapshotSyncManager.OnFacebookLogin();
        var token = Game.ConfigBase.CanUseFacebook ? Game.Facebook.GetAccessToken() : "";
        Game.Backend.StartTask(Game.Backend.GetFacebookLogin(token, AuthenticateToQVServer));
        Game.Analytics.FacebookLoginSuccess();
    }

    private void AuthenticateToQVServer(FacebookLoginRequest request)
    {
        Game.Debug.Trace("AuthenticateToQVServer");
        if (request.IsSuccess)
        {
            Game.Server.NoteLogin(Game.Facebook.AccountName);
            Game.FriendProfiles.RefreshFriendProfiles();
            SyncWithCloudIfAvailable();
        }
        else
        {
            Game.Debug.Trace($"Login: Error! {request.Status}");
            Game.SnapshotSyncManager.OnFacebookLoginError(request.ErrorMessage);
        }
    }

    private void SyncWithCloudIfAvailable()
    {
        (Game.CloudSync as QVCloudSyncFileIOSync)?.SyncWithDelay();
        var manager = Game.SnapshotSyncManager;
        // Without a menu there is no startup to finish, and a synchronisation already running must
        // not be initialised again.
        if (Game.Menu is not { } menu || manager.SyncInProgress)
            return;

        manager.Init();
        // With snapshots the manager carries out the first synchronisation; with another kind of
        // cloud sync there is none to wait for, so startup finishes at once.
        if (Game.CloudSync is QVSnapshotCloudSync)
            manager.DoInitialSync(reloadActiveLayerOnExit: false);
        else
            menu.StartupLayer.FinishStartup();
    }
}
