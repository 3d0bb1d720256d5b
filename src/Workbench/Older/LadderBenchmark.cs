namespace Vantaro.Workbench;

/// <summary>How the older ladder climbs: the points in a hundred that a scripted hand wins from each group's last opponent.</summary>
public sealed class LadderBenchmark : Benchmark
{
    private const int Points = 200;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var groups = game.OlderLadder.Groups;
        foreach (var opponent in groups.Select(group => group.Opponents[^1]).Prepend(groups[0].Opponents[0]))
        {
            var (share, shots) = Play(game, opponent, Points);
            yield return new($"ladder.{opponent.Name.ToLowerInvariant()}.won", 100 * share, "%");
            yield return new($"ladder.{opponent.Name.ToLowerInvariant()}.rally", shots, "shots");
        }
    }

    /// <summary>The share of points won, and the median length of a rally.</summary>
    public static (double Share, double Shots) Play(
        Game game, CareerSettings.CareerOpponent opponent, int points, ScriptedHand? hand = null)
    {
        var scene = new OlderMatchScene(game.OlderLadder.ToMatchParameters(opponent with { GamesToWinMatch = int.MaxValue }));
        game.OpenScene(scene);
        scene.Add(hand ?? new ScriptedHand());
        var rules = scene.Starter.Match!.GameType;
        var rallies = new List<double>();
        while (rallies.Count < points)
        {
            game.Frame(ScratchGame.FrameSeconds);
            if (rules.Score[0].TotalPoints + rules.Score[1].TotalPoints > rallies.Count)
                rallies.Add(rules.NumShotsInPoint);
        }
        return ((double)rules.Score[0].TotalPoints / points, Percentile(rallies, 0.5));
    }
}
