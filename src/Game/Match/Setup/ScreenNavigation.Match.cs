/*
 * Empties the image cache, then loads the scene that the set-up's own factory builds.
 */
namespace Vantaro;

public sealed partial class ScreenNavigation
{
    public void LoadMatch(MatchParams matchParams)
    {
        game.ImageCache.ClearCache();
        LoadScene(() => matchParams.CreateScene(matchParams), keepsScreenAwake: true);
    }
}
