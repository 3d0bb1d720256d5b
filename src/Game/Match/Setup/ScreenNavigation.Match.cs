namespace Vantaro;

public sealed partial class ScreenNavigation
{
    public void LoadMatch(MatchParams matchParams) => LoadScene(() => new MatchScene(matchParams), keepsScreenAwake: true);
}
