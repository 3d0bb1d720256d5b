/*
 * Measures what the interface costs: the time of a frame and of a drawing with a grid of cards,
 * then the memory that a frame takes with the widgets bench open. The figures are worked out one
 * by one as the caller asks for them, all in one scratch game, so their order matters.
 */
namespace Vantaro.Workbench;

public sealed class UiBenchmark : Benchmark
{
    private const int Frames = 60;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        // 60 texts and 200 other widgets.
        game.Scene.Add(new WidgetView(new Grid(5).Padded(24, 24).With(Enumerable.Range(0, 20).Select(Cell))));
        yield return new("frame.ui.ms", MedianMilliseconds(1000, () => game.Frame(ScratchGame.FrameSeconds)), "ms");
        yield return new("draw.ui.ms", DrawMilliseconds(host, game), "ms");

        // Opened after both times are taken, since it changes what is on the screen.
        new WidgetsBench().Open(game);
        // Run beforehand, so that what is allocated just once doesn't count.
        WarmUp(FrameAndDraw);
        // Lazy: the 60 frames run inside Percentile, which leaves about three of the highest out
        // of the figure.
        var bytes = Enumerable.Range(0, Frames).Select(_ => (double)AllocatedBytes(FrameAndDraw));
        yield return new("alloc.frame.bytes", Percentile(bytes, 0.95), "bytes");

        void FrameAndDraw()
        {
            game.Frame(ScratchGame.FrameSeconds);
            host.Draw(game);
        }
    }

    /// <summary>
    /// Three labels a card make the 60 texts. Three sprites, a box, two bars, two rows, a column
    /// and the card itself are ten, which makes the 200 others.
    /// </summary>
    private static Card Cell(int number) => new Card
    {
        new Column
        {
            new Row { new Sprite("coin").Sized(32), new Label($"Player number {number}"), new Sprite("star_gold").Sized(32) },
            new Row { new Box(Boxes.Blue).Sized(24), new Label($"第 {number} 名", TextStyles.Body()), new Sprite("trophy").Sized(24) },
            new Label($"[FFFF00]{number * 517}[-] points", TextStyles.Outlined(24)),
            new Bar { Fill = number / 20f },
            new Bar(Boxes.GoldFill) { Fill = 1 - number / 20f },
        }.Padded(12, 8),
    };
}
