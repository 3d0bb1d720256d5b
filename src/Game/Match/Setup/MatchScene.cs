/*
 * Runs one match as a scene of its own: navigation and music come first, then the start script,
 * which starts the given set-up.
 */
namespace Vantaro;

public sealed class MatchScene(MatchParams matchParams) : GameScene
{
    public override string Name => "TableTennisMatch";

    public TableTennisGameStartScript Starter { get; } = new();

    protected override void OnCreate()
    {
        Add(new NavigationManager());
        Add(new BackgroundMusic(isBesideMatch: true));
        Add(Starter).StartMatch(matchParams);
    }
}
