/*
 * Measures how fast the game starts into the menu or the first lesson, what a frame of the menu
 * costs, and how long its screens take to open. Starts are timed by the host, which gets a data
 * folder and the name of a scene; the rest runs in this process on scratch games. Measure yields
 * its figures one by one, and the server name it sets in between applies to the starts that
 * follow.
 */
using System.Net;
using System.Net.Sockets;

namespace Vantaro.Workbench;

public sealed class MenuBenchmark : Benchmark
{
    private const int Tries = 3;
    private const int FramesToStand = 40;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var scene = new MenuScene();
        MenuBench.MakeRegular(game);
        yield return new("menu.ms", Start(), "ms");
        // Each try has a data folder of its own, since a second start from the same one would no
        // longer be the first.
        yield return new("lessons.ms", Percentile(Enumerable.Range(0, Tries).Select(_ => FirstStart(host)), 0.5), "ms");

        // It takes connections, and never says a word.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        // Port 0 lets the system choose a free one, so the endpoint can be read only after this
        // call.
        silent.Start();
        game.Server.Name(ServerAddress.Parse($"{silent.LocalEndpoint}"));
        yield return new("menu.silent_server.ms", Start(), "ms");
        game.Server.Name(null);

        game.OpenScene(scene);
        yield return new("menu.draw.ms", DrawMilliseconds(host, game, frames: 50), "ms");
        yield return new("menu.alloc.bytes", AllocatedBytes(() => game.Frame(ScratchGame.FrameSeconds)), "bytes");

        // The quickest of three tries drops chance delays: 30, 22 and 25 count as 22. The slowest
        // button then gives the figure.
        var openings = Enumerable.Range(0, ButtonsOf(game).Count).Select(button => Enumerable.Range(0, Tries).Min(_ => Open(button)));

        // The game's own work; drawing isn't counted.
        yield return new("screen.open.ms", openings.Max(), "ms");

        double Start() => Percentile(Enumerable.Range(0, Tries).Select(_ => host.MillisecondsToStart(game.DataFolder, scene.Name)), 0.5);
    }

    private static double FirstStart(IBenchmarkHost host)
    {
        using var newcomer = new ScratchGame();
        return host.MillisecondsToStart(newcomer.DataFolder, new MatchScene(MatchParams.CreateTutorialParams(newcomer)).Name);
    }

    /// <summary>
    /// Open finds a button by its place in this list, so each game must show the same buttons in
    /// the same order.
    /// </summary>
    private static List<Pressable> ButtonsOf(Game game)
        => [.. game.Navigation.Layer<MainMenuLayer>().Root.Tree().OfType<Pressable>().Where(button => button.IsShown)];

    /// <summary>The longest frame from the press of one of the main menu's buttons until its screen stands, in a new game.</summary>
    private static double Open(int button)
    {
        using var game = new ScratchGame();
        MenuBench.MakeRegular(game);
        game.OpenScene(new MenuScene());
        // Lets the menu settle, so its own opening isn't counted as the screen's.
        RunFrames(game);
        game.Input.PostTap(ButtonsOf(game)[button].ScreenRect.Center * game.Ui.PixelsPerUnit);
        return RunFrames(game);
    }

    private static double RunFrames(Game game)
        => Enumerable.Range(0, FramesToStand).Max(_ => Milliseconds(() => game.Frame(ScratchGame.FrameSeconds)));
}
