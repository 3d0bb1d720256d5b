/*
 * Measures the career map, then the stage dialog over it. The order matters: pressing the current
 * stage opens the dialog, after which the map can no longer be drawn alone.
 */
namespace Vantaro.Workbench;

public sealed class CareerMapBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        new CareerMapBench().Open(game);
        yield return new("map.draw.ms", DrawMilliseconds(host, game), "ms");

        game.Navigation.Layer<PlayerCareerLayer>().Map.Current.Press();
        yield return new("stage.dialog.draw.ms", DrawMilliseconds(host, game), "ms");
        yield return new("stage.dialog.alloc.bytes", AllocatedBytes(() => game.Frame(ScratchGame.FrameSeconds)), "bytes");
    }
}
