namespace Vantaro;

public sealed partial class ScreenNavigation
{
    public void LoadMatch(MatchParams matchParams) => LoadScene(() => matchParams.CreateScene(matchParams), keepsScreenAwake: true);
}
