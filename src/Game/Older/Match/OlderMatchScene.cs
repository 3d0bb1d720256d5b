namespace Vantaro;

/// <summary>The match scene with the first generation's start script. A set-up names it in its <c>CreateScene</c>.</summary>
public sealed class OlderMatchScene(MatchParams matchParams) : GameScene
{
    public override string Name => "TableTennisMatch";

    public GameStartScript Starter { get; } = new();

    protected override void OnCreate()
    {
        Add(new NavigationManager());
        Add(new BackgroundMusic(isBesideMatch: true));
        Add(Starter).StartMatch(matchParams);
    }
}
