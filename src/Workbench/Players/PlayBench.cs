namespace Vantaro.Workbench;

/// <summary>A real match that a scripted person plays, until somebody takes over.</summary>
public abstract class PlayBench : Bench
{
    protected Game Game { get; private set; } = null!;
    protected TableTennisGameStartScript Starter { get; private set; } = null!;
    protected ScriptedPlayer Script { get; } = new();

    protected TableTennisMatchController Match => Starter.Match!;
    protected TableTennisHumanPlayer Player => (TableTennisHumanPlayer)Match.GetPlayer(0);

    public sealed override void Build(Game game)
    {
        Game = game;
        Starter = game.Scene.Add(new TableTennisGameStartScript());
        game.Scene.Add(Script);
        Button("Take over / give back", () => Script.IsEnabled = !Script.IsEnabled);
        Slider("Timing spread", 0, 0.15f, Script.TimingSpread, spread => Script.TimingSpread = spread);
        SetUp();
    }

    protected abstract void SetUp();

    /// <param name="opponent">The place in the roster.</param>
    /// <param name="sets">So many by default that the match goes on and on.</param>
    protected void Start(int opponent, int sets = 30)
    {
        var match = MatchParams.CreateAgainst(Game, opponent);
        (match.GamesToWinMatch, match.SkipsIntro) = (sets, true);
        Start(match);
    }

    protected void Start(MatchParams setUp) => Starter.StartMatch(setUp);
}
