/*
 * Measures drawing and then scrolling of the leaderboard that LeaderboardsBench opens, on one
 * scratch game that lives until the last figure is taken.
 */
namespace Vantaro.Workbench;

public sealed class LeaderboardsBenchmark : Benchmark
{
    private const int Frames = 600;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        new LeaderboardsBench().Open(game);
        yield return new("league.draw.ms", DrawMilliseconds(host, game), "ms");

        // A hard fling: a new row in nearly every frame.
        var table = game.Navigation.Layer<LeaderboardsLayer>().Table;
        void Scroll()
        {
            // Moves 60 further per frame and wraps to the top at the end, so the list never runs
            // out.
            table.ScrollTo((table.Position + 60) % table.MaxPosition, atOnce: true);
            game.Frame(ScratchGame.FrameSeconds);
        }
        WarmUp(Scroll);
        // Of 600 sorted times this takes index 593, so the six slowest frames are ignored.
        yield return new("league.scroll.p99.ms", Percentile(Enumerable.Range(0, Frames).Select(_ => Milliseconds(Scroll)), 0.99), "ms");
    }
}
