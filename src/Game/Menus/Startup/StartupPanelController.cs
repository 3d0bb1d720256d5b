/*
 * Shows one message at a time, which callers choose through Init, LogIn and the Display methods.
 * All of them go through Show, which resets the whole panel: a waiting message gets the ring and
 * no buttons, a failure gets an icon and the buttons. Whatever differs from that must be set after
 * Show, or it is undone. Init also starts a deadline, which Update watches and the next message
 * cancels. The panel closes through FinishStartup, called from outside or by Continue.
 */
namespace Vantaro;

/// <summary>Tells why the menu isn't there yet, while the saved game is compared with the cloud's.</summary>
public sealed class StartupPanelController : MenuScreen
{
    /// <summary>A sync that is over sooner never flickers.</summary>
    private const float QuietSeconds = 0.3f;

    /// <summary>A server that says nothing takes half a minute to fail. After this time the player needn't wait for it.</summary>
    private const float PatienceSeconds = 2;

    private readonly LoadingRing ring = new();
    private readonly Sprite icon = new();
    private readonly Label text = new("", TextStyles.Display(32) with { LineSpacing = 1.3f }, Align.Start) { Wraps = true };
    private readonly Button update;
    private readonly Button goOn;
    private readonly Row buttons;
    private readonly Panel panel;
    /// <summary>
    /// Null means no deadline. A comparison with null is false, so Update then leaves the message
    /// alone.
    /// </summary>
    private double? patientUntil;

    public StartupPanelController() : base("Startup")
    {
        update = new Button("Update", OnUpdate).Sized(172, 88);
        goOn = new Button("Continue", OnContinue, ButtonKind.Orange).Sized(0, 88).Growing();
        buttons = new Row(16)
        {
            update,
            goOn,
            new Button("Quit", OnQuit).Sized(172, 88),
        };
        var tile = new Box(Boxes.Plate(0xFFB84A, 0xFF8A2E, 26)) { ring.Sized(64), icon.Sized(64) }.Sized(96);
        var message = new Row(24) { tile, text.Growing() }.Growing();
        panel = new Panel(28) { new Column(24) { message, buttons.Sized(0, 100) } }.Padded(32, 28).At(592, 196, 648, 348);
    }

    public override bool CanBeInterrupted => false;

    public void Init()
    {
        Show("Syncing your game…", failureIcon: null);
        // Set after Show, which clears it. Calling Init again starts the two seconds anew.
        patientUntil = Game.Clock.RealTime + PatienceSeconds;
    }

    public void LogIn() => Show("Logging in…", failureIcon: null);

    public void DisplayCantReachServer() => Show("The server can't be reached. You can play offline.", "wifi-off");

    public void DisplayVersionOutOfDate()
    {
        Show("Your saved game comes from a newer version. Please update the game.", "download");
        // Show has just hidden this button. It comes back only if there is a provider to pass to
        // OpenStoreUrl.
        update.IsVisible = Game.ConfigBase.RateProvider.Length > 0;
    }

    public void FinishStartup() => Close();

    protected override Widget Build() => new Widget { Veil.FromRight(), panel };

    protected override void OnCreate() => Init();

    protected internal override void PlayEntrance(Arrival arrival) => panel.SlideIn(Vector2.Zero, 0.2f, QuietSeconds);

    /// <summary>
    /// Back never closes this screen. It points to Continue when that can be pressed, and is
    /// ignored while only the ring is shown.
    /// </summary>
    protected override void OnBack()
    {
        if (buttons.IsVisible)
            goOn.PointOut();
    }

    protected override void Update()
    {
        base.Update();
        Stage?.Character.Motion.Act(ring.IsVisible ? Gesture.Calm : Gesture.Shrug);
        if (Game.Clock.RealTime >= patientUntil)
        {
            // Show clears the deadline, so this happens once for each Init. It also hides the
            // buttons, as there is no failure icon, hence the line after it. The ring goes on
            // turning, because the sync is still running.
            Show("The server is slow to answer. You can play meanwhile.", failureIcon: null);
            buttons.IsVisible = true;
        }
    }

    private void Show(string message, string? failureIcon)
    {
        patientUntil = null;
        text.Text = message;
        icon.SpriteName = failureIcon ?? "";
        ring.IsVisible = failureIcon is null;
        // Ring and icon share one tile, so exactly one of them is visible. The buttons go with the
        // icon.
        icon.IsVisible = buttons.IsVisible = failureIcon is not null;
        update.IsVisible = false;
    }

    private void OnContinue()
    {
        // Continue can be pressed while the sync still runs, so the manager is told to stop
        // waiting before the panel closes.
        Game.SnapshotSyncManager.StopWaiting();
        FinishStartup();
    }

    private void OnUpdate() => Game.SupportMenu.OpenStoreUrl(Game.ConfigBase.AppName, Game.ConfigBase.RateProvider);

    /// <summary>At once: a last sync would wait for the very server that has just failed.</summary>
    private void OnQuit()
    {
        Game.SnapshotSyncManager.SyncOnQuit = false;
        Game.Application.Quit();
    }
}
