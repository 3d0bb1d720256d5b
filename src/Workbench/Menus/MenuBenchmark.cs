namespace Vantaro.Workbench;

public sealed class MenuBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var scene = new MenuScene();
        MenuBench.MakeRegular(game);
        var starts = Enumerable.Range(0, 3).Select(_ => host.MillisecondsToStart(game.DataFolder, scene.Name));
        yield return new("menu.ms", Percentile(starts, 0.5), "ms");

        game.OpenScene(scene);
        yield return new("menu.draw.ms", DrawMilliseconds(host, game, frames: 50), "ms");
        yield return new("menu.alloc.bytes", AllocatedBytes(() => game.Frame(ScratchGame.FrameSeconds)), "bytes");
    }
}
