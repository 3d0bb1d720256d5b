/*
 * Measures an empty frame and the start of the game. The scratch game lives until the last figure
 * has been read, as the starts use its data folder.
 */
namespace Vantaro.Workbench;

public sealed class FrameBenchmark : Benchmark
{
    /// <summary>One empty frame is shorter than a tick of the stopwatch.</summary>
    private const int FramesInBatch = 100;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        // The median of 200 batches, divided by 100 to give the time of one frame.
        yield return new("frame.empty.ms", MedianMilliseconds(200, () => RunBatch(game)) / FramesInBatch, "ms");
        // The middle one of three starts, so a single slow start doesn't shift the figure.
        yield return new("start.ms", Percentile(Enumerable.Range(0, 3).Select(_ => host.MillisecondsToStart(game.DataFolder)), 0.5), "ms");
    }

    private static void RunBatch(Game game)
    {
        for (var frame = 0; frame < FramesInBatch; frame++)
            game.Frame(ScratchGame.FrameSeconds);
    }
}
