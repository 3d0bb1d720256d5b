namespace Vantaro.Workbench;

/// <summary>The online match of the second generation between two bare rackets.</summary>
public sealed class OnlineRacketBench : OnlineMatchBench
{
    protected override MatchParams Adapt(MatchParams setUp)
    {
        setUp.P1Type = setUp.P2Type = PlayerType.Racket;
        return setUp;
    }

    protected override Component CreateScript(int seed) => new ScriptedHand(seed);
}

/// <summary>The online match of the first generation.</summary>
public sealed class OlderOnlineBench : OnlineMatchBench
{
    protected override MatchParams Adapt(MatchParams setUp)
    {
        setUp.CreateScene = match => new OlderMatchScene(match);
        return setUp;
    }

    protected override void Start(Game game, MatchParams setUp) => game.Scene.Add(new GameStartScript()).StartMatch(setUp);

    protected override Component CreateScript(int seed) => new ScriptedHand(seed);
}
