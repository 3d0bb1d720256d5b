namespace Vantaro.Workbench;

public sealed class FrameBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        yield return new("frame.empty.ms", MedianMilliseconds(1000, () => game.Frame(ScratchGame.FrameSeconds)), "ms");
        yield return new("start.ms", Percentile(Enumerable.Range(0, 3).Select(_ => host.MillisecondsToStart(game.DataFolder)), 0.5), "ms");
    }
}
