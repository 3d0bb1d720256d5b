/*
 * Plays a long online rally between two games in one process and reports how far the two sides
 * disagree. The order matters: the games meet on the relay, the match opens, and only then can
 * Watch find the match controller that its meter needs. After that the loop steps both games in
 * turn by the same frame time until there are enough samples.
 */
namespace Vantaro.Workbench;

/// <summary>Two scripted people on a staged relay. Each figure is the 95th percentile of their returns, in stepped time.</summary>
public sealed class OnlineBenchmark : Benchmark
{
    private const int Returns = 300;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        var relay = new StagedRelay(seed: 1) { Lag = 0.12f, Jitter = 0.03f };
        using var home = new ScratchGame(seed: 1, connect: relay.Connect);
        using var away = new ScratchGame(seed: 2, connect: relay.Connect);
        StagedMatch.Meet(relay, home, away);
        // With no reachable number of games to win, the match can't end before the samples are in.
        StagedMatch.Open(home, away, setUp => (setUp.GamesToWinMatch, setUp.SkipsIntro) = (int.MaxValue, true));
        RallyMeter[] meters = [Watch(home, seed: 1), Watch(away, seed: 2)];

        // Counts both sides together, so 160 from one and 140 from the other are enough.
        while (meters.Sum(meter => meter.JumpCentimetres.Count) < Returns)
        {
            home.Frame(ScratchGame.FrameSeconds);
            away.Frame(ScratchGame.FrameSeconds);
        }

        // The samples of both sides are pooled before the percentile is taken, so the figure is
        // not a mean of two percentiles.
        yield return new("online.jump.cm", Percentile(meters.SelectMany(meter => meter.JumpCentimetres), 0.95), "cm");
        yield return new("online.hold.ms", Percentile(meters.SelectMany(meter => meter.HoldMilliseconds), 0.95), "ms");
        yield return new("online.stroke.share", Percentile(meters.SelectMany(meter => meter.StrokeShares), 0.95), "%");
        yield return new("online.racket.cm", Percentile(meters.SelectMany(meter => meter.RacketGapCentimetres), 0.95), "cm");
    }

    private static RallyMeter Watch(Game game, int seed)
    {
        game.Scene.Add(new ScriptedPlayer(seed));
        return game.Scene.Add(new RallyMeter(game.Scene.Find<TableTennisMultiplayerMatchController>()!));
    }
}
