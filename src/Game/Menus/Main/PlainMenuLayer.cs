namespace Vantaro;

/// <summary>The start screen of the second menu.</summary>
public sealed class PlainMenuLayer() : MenuScreen("Main")
{
    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(),
        new MenuLogo().At(24, 170, 400, 128, Hang.Left),
        new Button("PLAY", () => Game.ScreenNavigation.LoadMain(), ButtonKind.Orange, "play").At(24, 320, 400, 112, Hang.Left),
        new NavigationButton("PLAYER", Navigation.Layer<PlayerSettingsLayer>(), icon: "person").At(24, 458, 400, 84, Hang.Left),
        new Row(14, Align.End) { Add(new CoinsController()).Pill, Add(new QVDollarsController()).Pill }.At(756, 26, 500, 44, Hang.TopRight),
        Add(new PresentButton()).Button.At(1036, 616, 220, 72, Hang.BottomRight),
    };

    protected override void OnBack() => TopLayerEscape.AskToExit(Game);
}
