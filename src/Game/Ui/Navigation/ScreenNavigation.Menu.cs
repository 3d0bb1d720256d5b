/*
 * Entries that leave a scene for the menus: the request goes into MenuParams before the fade
 * starts, so it is already there when the new menu scene takes it; ReturnHome alone leaves the
 * parameters untouched.
 */
namespace Vantaro;

public sealed partial class ScreenNavigation
{
    public void LoadMain(MenuParams.ShowScreen screenToShow = MenuParams.ShowScreen.None)
    {
        MenuParams.ScreenToShow = screenToShow;
        LoadScene(() => new MenuScene());
    }

    public void LoadMainMultiplayer(bool multiplayerPush)
    {
        MenuParams.MultiplayerPush = multiplayerPush;
        LoadScene(() => new PlainMenuScene());
    }

    public void LoadLadderGroup(int groupIndex)
    {
        MenuParams.LadderGroup = groupIndex;
        LoadMainMultiplayer(multiplayerPush: false);
    }

    /// <summary>Starts over from the splash, without a fade.</summary>
    public void ReturnHome() => game.LoadScene(new BootScene());
}
