namespace Vantaro.Workbench;

public sealed class DrawBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        game.Scene.Add(new Hall());
        ArenaBench.AddPlayers(game);
        game.Frame(ScratchGame.FrameSeconds);
        yield return new("draw.first.ms", Milliseconds(() => host.Draw(game)), "ms");
        yield return new("draw.match.ms", DrawMilliseconds(host, game), "ms");
        yield return new("draw.alloc.bytes", AllocatedBytes(() => host.Draw(game)), "bytes");
    }
}
