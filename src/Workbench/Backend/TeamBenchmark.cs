/*
 * Opens the team bench, presses its button for 300 friends and times 600 frames at rest, then 600
 * while the list moves. The figures are made lazily, so the scrolling starts only when the caller
 * asks for the second one.
 */
namespace Vantaro.Workbench;

/// <summary>A team of 300: the frames in which it is scrolled from end to end, beside those in which it stands.</summary>
public sealed class TeamBenchmark : Benchmark
{
    private const int Frames = 600;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var bench = new MyTeamBench();
        bench.Open(game);
        Frame();
        bench.Controls.OfType<BenchButton>().First(button => button.Text == "300 friends").Press();
        var list = game.Menu!.MyTeamLayer.Root.Tree().OfType<ScrollView>().First();
        WarmUp(Frame);
        yield return new("team.still.p99.ms", Percentile(Enumerable.Range(0, Frames).Select(_ => Milliseconds(Frame)), 0.99), "ms");
        yield return new("team.scroll.p99.ms", Percentile(Enumerable.Range(0, Frames).Select(ScrollTo), 0.99), "ms");

        void Frame() => game.Frame(ScratchGame.FrameSeconds);

        double ScrollTo(int frame) => Milliseconds(() =>
        {
            // Multiplies before dividing: frame 150 puts the list at a quarter of its range, and
            // frame 599 just short of the end.
            list.ScrollTo(list.MaxPosition * frame / Frames, atOnce: true);
            Frame();
        });
    }
}
