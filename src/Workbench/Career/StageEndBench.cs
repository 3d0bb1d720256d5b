namespace Vantaro.Workbench;

/// <summary>The first stage, played by a script from its intro to the statistics, where the way to result and menu begins.</summary>
public sealed class StageEndBench : Bench
{
    public override void Build(Game game)
    {
        var starter = game.Scene.Add(new TableTennisGameStartScript());
        game.Scene.Add(new ScriptedPlayer());
        Button("Win at once", () => End(own: 5, other: 1));
        Button("Lose at once", () => End(own: 3, other: 5));
        Start();

        TableTennisClassic Start(bool skipsIntro = false)
        {
            var setUp = game.Stages.GetMatchParameters(game.Career.Ladder.Stages[0]);
            setUp.SkipsIntro = skipsIntro;
            return (TableTennisClassic)starter.StartMatch(setUp).GameType;
        }

        void End(int own, int other)
        {
            var rules = Start(skipsIntro: true);
            rules.Score[0] = new TableTennisScore(0, own, 0);
            rules.Score[1] = new TableTennisScore(0, other, 0);
            rules.OnGameWon(own > other);
        }
    }
}
