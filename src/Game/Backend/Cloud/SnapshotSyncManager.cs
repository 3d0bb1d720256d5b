namespace Vantaro;

/// <summary>Ties the snapshot synchronisation to the menu: at its start, on pause and resume, at quit, and in a conflict.</summary>
public sealed class SnapshotSyncManager : GameComponent
{
    private bool hasInitialisedSync;
    private bool isResumed;
    private CloudSnapshot? asked;

    /// <summary>Start-up synchronisations that the player hasn't waited for. They end in their order, before any later one.</summary>
    private int abandonedSyncs;

    /// <summary>Whether pause and resume synchronise. A screen that must not be covered clears it while it is shown.</summary>
    public bool CanSync { get; set; } = true;

    public bool SyncOnQuit { get; set; } = true;

    /// <summary>The synchronisation behind the start-up panel is running.</summary>
    public bool SyncInProgress { get; private set; }

    /// <summary>The first synchronisation since the start or a resume hasn't ended, or it has left the player a choice.</summary>
    public bool IsVersionUndecided => Sync is { } sync
        && (!hasInitialisedSync || SyncInProgress || Game.IsSuspended || isResumed || sync.Conflict is not null);

    /// <summary>None with any other kind of synchronisation, and before a login.</summary>
    private QVSnapshotCloudSync? Sync => Game.IsCloudSyncAllowed ? Game.CloudSync as QVSnapshotCloudSync : null;

    private StartupPanelController? Startup => Game.Menu?.StartupLayer;

    private bool IsInMenu => Game.Scene.Name == Game.ConfigBase.MenuSceneName;

    private bool FollowsPause => IsInMenu && CanSync && !Game.ScreenNavigation.MenuParams.ShowTrainingTutorial;

    /// <summary>Lets the start-up synchronisation run once more.</summary>
    public void Init()
    {
        hasInitialisedSync = false;
        SyncOnQuit = true;
        QVApplication.OnQuitBehaviour lastSync = null!;
        lastSync = new(() => QVOnApplicationQuit(() => lastSync.IsFinished = true));
        Game.Application.AddOnQuitBehaviour(lastSync);
    }

    /// <param name="reloadActiveLayerOnExit">The top screen waits hidden, and is to be shown if no synchronisation is due.</param>
    public void DoInitialSync(bool reloadActiveLayerOnExit)
    {
        if (SyncInProgress)
            return;
        Game.Debug.Trace("DoInitialSync");
        var sync = hasInitialisedSync ? null : Sync;
        hasInitialisedSync = true;
        if (sync is not null)
        {
            SyncInProgress = true;
            Startup?.Init();
            Game.Menu?.Push(Startup);
            sync.SynchronizeNow(request => OnInitialisationConflict(sync, request));
        }
        else if (reloadActiveLayerOnExit)
        {
            Game.Navigation.ReloadActiveLayer();
        }
    }

    /// <summary>The game goes on without the start-up synchronisation's answer, which then counts as any late one does.</summary>
    public void StopWaiting()
    {
        if (SyncInProgress)
            abandonedSyncs++;
        SyncInProgress = false;
    }

    public void OnFacebookLogin()
    {
        Game.Debug.Trace("SnapSyncManager - OnFacebookLogin");
        Startup?.LogIn();
        Game.Menu?.Push(Startup);
    }

    public void OnFacebookLoginError(string message)
    {
        Game.Debug.Trace("SnapSyncManager - OnFacebookLoginError");
        if (Startup is not { } panel)
            return;
        panel.FinishStartup();
        var text = "Vantaro login failed! Please check your internet connection and try again!";
        Game.Dialog.ShowOk("Vantaro login failed!", $"{text} {message}".TrimEnd(), "Ok");
    }

    protected override void OnCreate() => Init();

    protected override void Update()
    {
        // A later request has made the question void.
        if (asked is not null && asked != Sync?.Conflict)
        {
            asked = null;
            Game.Navigation.GetObject<CloudConflictDialog>()?.Close();
        }

        if (!IsInMenu || !Game.Navigation.IsFree)
            return;
        if (isResumed)
            SyncAfterResume();
        else if (Sync is { Conflict: not null } sync)
            AskPlayer(sync);
    }

    protected override void OnPause(bool isPaused)
    {
        isResumed = !isPaused && FollowsPause && Sync is not null;
        if (isPaused && FollowsPause && SyncOnQuit && Sync is { Conflict: null } sync)
            sync.SynchronizeNow(request => HandleUnderOpenScreen(sync, request));
    }

    private void AskPlayer(QVSnapshotCloudSync sync)
    {
        asked = sync.Conflict!;
        Game.Navigation.Layer<CloudConflictDialog>().Ask(asked, takesCloud =>
        {
            if (takesCloud)
            {
                sync.ResolveConflictUsingServerVersion();
                Game.Navigation.ReloadActiveLayer();
            }
            else
            {
                sync.ResolveConflictUsingLocalVersion();
            }
        });
    }

    /// <summary>It has waited until no dialog was open.</summary>
    private void SyncAfterResume()
    {
        isResumed = false;
        if (SyncInProgress || !FollowsPause)
            return;
        Init();
        DoInitialSync(reloadActiveLayerOnExit: false);
    }

    /// <summary>No match or open dialog has its records replaced: such an answer is left to the resume.</summary>
    private void HandleUnderOpenScreen(QVSnapshotCloudSync sync, CloudSyncRequest request)
    {
        var profile = Game.PlayerSettings.Model;
        if (!IsInMenu || !Game.Navigation.IsFree || IsFromNewerGame(request))
            sync.HandleLastRequestResult(request);
        else if (sync.HandleSyncRequestResult(request) && profile != Game.PlayerSettings.Model)
            Game.Navigation.ReloadActiveLayer();
    }

    private void OnInitialisationConflict(QVSnapshotCloudSync sync, CloudSyncRequest request)
    {
        Game.Debug.Trace("on init sync finished");
        if (abandonedSyncs > 0)
        {
            abandonedSyncs--;
            HandleUnderOpenScreen(sync, request);
            return;
        }

        SyncInProgress = false;
        if (!Game.IsCloudSyncAllowed)
            TellLoggedOut();
        else if (IsFromNewerGame(request))
            Startup?.DisplayVersionOutOfDate();
        else if (!sync.HandleSyncRequestResult(request))
            Startup?.DisplayCantReachServer();
        else
            Startup?.FinishStartup();

        // A menu that was opened meanwhile has waited for this with its screens hidden.
        if (Game.Menu is { TopLayer.IsEnabled: false } menu)
            menu.ReloadActiveLayer();
    }

    private bool IsFromNewerGame(CloudSyncRequest request)
    {
        if (request.Response?.GetFile(SavedFiles.Player) is not { } file)
            return false;
        if (ProtoIO.LoadFromBase64String<PlayerModel>(file.Data, out var profile))
            return profile.Version > Game.PlayerSettings.Model.Version;
        Game.Log.Error("Can't deserialize model");
        return true;
    }

    private void TellLoggedOut()
    {
        if (Startup is not { } panel)
            return;
        panel.FinishStartup();
        Game.Dialog.ShowOk("Logged Out", "The server no longer knows this login. Your progress on this device is safe.", "Ok");
    }

    private void QVOnApplicationQuit(Action onFinished)
    {
        Game.Debug.Trace("ForceSync - quit");
        if (!SyncOnQuit || Sync is not { } sync)
        {
            onFinished();
            return;
        }
        sync.SynchronizeNow(request =>
        {
            Game.Debug.Trace("ForceSync sync finished");
            sync.HandleLastRequestResult(request);
            onFinished();
        });
    }
}
