namespace Vantaro;

/// <summary>
/// Changes scenes behind the loading layer. The entries of the menus lie beside this file, since every layer goes back to them;
/// any other scene's lies in its own folder.
/// </summary>
public sealed partial class ScreenNavigation(Game game)
{
    /// <summary>Lives across scene changes, until a menu takes it.</summary>
    public MenuParams MenuParams { get; private set; } = new();

    /// <summary>Hands over the requests and leaves fresh ones, so that they are acted on once.</summary>
    public MenuParams TakeMenuParams()
    {
        var taken = MenuParams;
        MenuParams = new MenuParams();
        return taken;
    }

    /// <summary>Covers the screen, then acts. A second call during the fade replaces the first.</summary>
    public void Load(Action onDone)
    {
        game.Debug.Log("Load");
        if (game.Navigation.Loading is { } loading)
            loading.FadeFromTo(0, 1, onDone, deactivateWhenDone: false);
        else
            onDone();
    }

    /// <summary>Makes the next scene only when the screen is covered.</summary>
    /// <param name="keepsScreenAwake">True for matches, in which the display must not go to sleep.</param>
    public void LoadScene(Func<Scene> create, bool keepsScreenAwake = false)
    {
        game.KeepsScreenAwake = keepsScreenAwake;
        Load(() => game.LoadScene(create()));
    }
}
