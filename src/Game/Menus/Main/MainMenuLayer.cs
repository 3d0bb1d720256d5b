namespace Vantaro;

/// <summary>The main menu. Its back key asks whether to quit.</summary>
public sealed class MainMenuLayer() : MenuScreen("Main")
{
    private static readonly Vector2 HandSwing = new(70, 44);

    private readonly CareerSummary summary = new();
    private readonly PointTo hand = new();

    /// <summary>Where the hand touches the career's button: right of the text, which it must not cover.</summary>
    private readonly Widget handTarget = new Widget().Around(368, 64, 1, 1);
    private PlayerButtonMain player = null!;

    protected override Widget Build()
    {
        player = new PlayerButtonMain(Add(new PlayerFace(Game)), () => Game.Menu?.PushNameAndFlagMenu());
        var career = new Button("CAREER", () => Game.Menu?.PushCareer(), ButtonKind.Orange, "trophy") { handTarget };
        summary.Card.OnPress = career.OnPress;
        Add(hand);
        return new Widget
        {
            Veil.FromLeft(),
            new Row(0, Align.Start) { player }.At(24, 18, 420, 68, Hang.TopLeft),
            Button.WithIcon("gear", () => Navigation.Push(Navigation.Layer<SettingsLayer>())).At(1200, 20, 56, 54, Hang.TopRight),
            new MenuLogo().At(24, 106, 400, 128, Hang.Left),
            career.At(24, 256, 400, 112, Hang.Left),
            Add(summary).Card.At(24, 400, 400, 296, Hang.Left),
            Add(new FreeCoinsButton()).Button.At(1036, 616, 220, 72, Hang.BottomRight),
        };
    }

    protected override void OnEnter()
    {
        Game.PlayerSettings.UpdateModel();
        player.Show(Game.PlayerSettings);
        summary.Refresh();
        if (Game.Career.MaxStageReached == 0)
            hand.StartPointing(handTarget, HandSwing);
    }

    protected override void OnLeave() => hand.Hide();

    protected override void OnBack() => Game.UIDialog.ShowYesNo("Exit App?", "Exit This App?", "Yes", "No", OnExit);

    private void OnExit(bool success)
    {
        if (success)
        {
            Game.Notifications.OnExitApp();
            Game.Quit();
        }
        Navigation.Pop();
    }
}
