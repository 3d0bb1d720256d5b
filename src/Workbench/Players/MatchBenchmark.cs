/*
 * Measures time and memory of a match that runs frame by frame without waiting for real time.
 * After a warm-up, each frame is timed and its allocations on this thread are counted; the medians
 * take only frames with the ball in play, while the totals take them all. Drawing is measured
 * last, on the same match.
 */
namespace Vantaro.Workbench;

/// <summary>A scripted person's match against a middling opponent.</summary>
public sealed class MatchBenchmark : Benchmark
{
    private const int Opponent = 16;
    private const int Frames = 12_000;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var match = Open(game);
        var (ball, rules) = (match.Ball, match.GameType);
        Action frame = () => game.Frame(ScratchGame.FrameSeconds);
        WarmUp(frame);

        var times = new List<double>(Frames);
        var bytes = new List<double>(Frames);
        var total = 0.0;
        var (allBytes, hits) = (0L, 0);
        for (var i = 0; i < Frames; i++)
        {
            var (before, shots) = (GC.GetAllocatedBytesForCurrentThread(), rules.NumShotsInPoint);
            var milliseconds = Milliseconds(frame);
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            total += milliseconds;
            allBytes += allocated;
            // The count falls back when a new point begins: from 5 to 0 would be -5 hits, and
            // counts as none.
            hits += Math.Max(0, rules.NumShotsInPoint - shots);
            if (!ball.IsBallInGame)
                continue;
            bytes.Add(allocated);
            times.Add(milliseconds);
        }

        yield return new("match.update.ms", Percentile(times, 0.5), "ms");

        // Of the median frame, in which nobody hits the ball; then those of all frames, also between the points, for each hit.
        yield return new("match.alloc.bytes", Percentile(bytes, 0.5), "bytes");
        yield return new("match.alloc.hit.bytes", (double)allBytes / hits, "bytes");
        // Seconds played for each second spent: 200 s of play computed in 2,000 ms would give 100.
        yield return new("match.speed.x", Frames * ScratchGame.FrameSeconds * 1000 / total, "x");

        // Plays on to a serve in flight, so that drawing is measured at a like moment each time.
        do
            frame();
        while (!ball.IsBallInGame || !ball.IsServeBall);
        yield return new("match.draw.ms", DrawMilliseconds(host, game, frames: 50), "ms");
    }

    private static TableTennisMatchController Open(Game game)
    {
        // With so many games to win, the match can't end while it is being measured.
        var match = MatchParams.CreateAgainst(game, Opponent);
        (match.GamesToWinMatch, match.SkipsIntro) = (int.MaxValue, true);
        var scene = new MatchScene(match);
        game.OpenScene(scene);
        scene.Add(new ScriptedPlayer());
        return scene.Starter.Match!;
    }
}
