/*
 * Two menu scenes, each adding its own navigation root, and the calls that load them after leaving
 * a wish in MenuParams.
 */
namespace Vantaro;

public sealed class MenuScene : GameScene
{
    public override string Name => "MenuSceneDemo";

    protected override void OnCreate() => Add(new TableTennisMainNavigation());
}

public sealed class PlainMenuScene : GameScene
{
    public override string Name => "NewMenuScene";

    protected override void OnCreate() => Add(new MainNavigationManager());
}

public sealed partial class ScreenNavigation
{
    public void LoadMain(MenuParams.ShowScreen screenToShow = MenuParams.ShowScreen.None)
    {
        // This replaces any earlier wish, so a call without an argument clears it to None.
        MenuParams.ScreenToShow = screenToShow;
        LoadScene(() => new MenuScene());
    }

    public void LoadMainMultiplayer(bool multiplayerPush)
    {
        // False takes back a wish for Multiplayer only; one for Career or Season stays as it was.
        MenuParams.MultiplayerPush = multiplayerPush;
        LoadScene(() => new PlainMenuScene());
    }

    /// <summary>Starts over from the splash, without a fade.</summary>
    public void ReturnHome() => game.LoadScene(new BootScene());
}
