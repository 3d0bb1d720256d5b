/*
 * Builds one busy scene of a hall, players and sixty labels, then measures how long it takes to
 * draw and how many bytes a draw allocates.
 */
namespace Vantaro.Workbench;

public sealed class DrawBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        game.Scene.Add(new Hall());
        ArenaBench.AddPlayers(game);
        var texts = Enumerable.Range(1, 60).Select(number => new Label($"Text number {number} of the sixty", TextStyles.Body(18)));
        game.Scene.Add(new WidgetView(new Grid(5).Padded(24, 24).With(texts)));
        yield return new("draw.match.ms", DrawMilliseconds(host, game, frames: 150), "ms");
        // Measured after the 150 timed frames, so that what the first draws set up stays out of
        // the figure.
        yield return new("draw.alloc.bytes", AllocatedBytes(() => host.Draw(game)), "bytes");
    }
}
