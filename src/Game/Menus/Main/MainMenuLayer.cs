/*
 * Lays out the main menu and refreshes what it shows on each entry. Build creates the player
 * button, connects the tiles and only then builds them; OnEnter relies on the player and
 * competition fields that this has set. A pointing hand draws newcomers to online play, and it is
 * hidden on leaving.
 */
namespace Vantaro;

/// <summary>The main menu. Its back key asks whether to quit.</summary>
public sealed partial class MainMenuLayer() : MenuScreen("Main")
{
    private static readonly Vector2 HandSwing = new(70, 44);

    private readonly MainMenuTiles tiles = new();
    private readonly PointTo hand = new();

    /// <summary>Where the hand touches the multiplayer button: right of the text, which it must not cover.</summary>
    private readonly Widget handTarget = new Widget().Around(376, 50, 1, 1);
    private PlayerButtonMain player = null!;
    private LeaderboardsInfoButton competition = null!;

    /// <summary>
    /// Both must hold: the server is named, and no multiplayer match has been played yet.
    /// </summary>
    private bool PointsToMultiplayer => Game.Server.IsNamed && !Game.PlayerSettings.Model.MultiplayerMatchPlayed;

    protected override Widget Build()
    {
        player = new PlayerButtonMain(Add(new PlayerFace(Game)), () => Game.Menu?.PushNameAndFlagMenu());
        ConnectTiles();
        // The target is a child of the button, so its place is relative to the button.
        tiles.Multiplayer.Add(handTarget);
        Add(hand);
        return new Widget
        {
            Veil.FromLeft(),
            new Row(0, Align.Start) { player }.At(24, 18, 420, 68, Hang.TopLeft),
            Button.WithIcon("gear", () => Navigation.Push(Navigation.Layer<SettingsLayer>())).At(1200, 20, 56, 54, Hang.TopRight),
            new Label("VANTARO", TextStyles.Logo, Align.Start).At(24, 104, 400, 96, Hang.Left),
        }.With(tiles.Build());
    }

    protected override void OnEnter()
    {
        // Comes before the player button reads the same settings.
        Game.PlayerSettings.UpdateModel();
        player.Show(Game.PlayerSettings);
        competition.Init();
        Game.WinningsCaller.Activate();
        if (PointsToMultiplayer)
            hand.StartPointing(handTarget, HandSwing);
    }

    protected override void OnLeave() => hand.Hide();

    protected override void OnBack() => Game.UIDialog.ShowYesNo("Exit App?", "Exit This App?", "Yes", "No", OnExit);

    /// <summary>
    /// Either answer closes the dialog, but only a yes notifies and quits first.
    /// </summary>
    private void OnExit(bool success)
    {
        if (success)
        {
            Game.Notifications.OnExitApp();
            Game.Application.Quit();
        }
        Game.UIDialog.Close();
    }
}
