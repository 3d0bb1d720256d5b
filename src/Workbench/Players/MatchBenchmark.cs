namespace Vantaro.Workbench;

/// <summary>A scripted person's match against a middling opponent.</summary>
public sealed class MatchBenchmark : Benchmark
{
    private const int Opponent = 16;
    private const int Frames = 12_000;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var ball = Open(game).Ball;
        Action frame = () => game.Frame(ScratchGame.FrameSeconds);
        WarmUp(frame);

        var times = new List<double>(Frames);
        var bytes = new List<double>(Frames);
        var total = 0.0;
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var milliseconds = Milliseconds(frame);
            total += milliseconds;
            if (!ball.IsBallInGame)
                continue;
            bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            times.Add(milliseconds);
        }

        yield return new("match.update.ms", Percentile(times, 0.5), "ms");
        yield return new("match.alloc.bytes", Percentile(bytes, 0.5), "bytes");
        yield return new("match.speed.x", Frames * ScratchGame.FrameSeconds * 1000 / total, "x");

        do
            frame();
        while (!ball.IsBallInGame || !ball.IsServeBall);
        yield return new("match.draw.ms", DrawMilliseconds(host, game, frames: 50), "ms");
    }

    private static TableTennisMatchController Open(Game game)
    {
        var match = MatchParams.CreateAgainst(game, Opponent);
        (match.GamesToWinMatch, match.SkipsIntro) = (int.MaxValue, true);
        var scene = new MatchScene(match);
        game.OpenScene(scene);
        scene.Add(new ScriptedPlayer());
        return scene.Starter.Match!;
    }
}
