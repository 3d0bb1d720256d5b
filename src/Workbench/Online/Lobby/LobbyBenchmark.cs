/*
 * Times the menu and two lobby screens in a game without a person. The screens open one after
 * another in the same game, so the lobby is measured on top of what the rooms screen has left. For
 * each one the opening comes first, then the frames that follow, then drawing and allocation, and
 * a change of that order would change what the figures mean.
 */
namespace Vantaro.Workbench;

public sealed class LobbyBenchmark : Benchmark
{
    private const int FramesToStand = 20;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        StagedAccount.SignUp(game, new StagedRelay(seed: 1));
        game.OpenScene(new MenuScene());
        yield return new("lobby.menu.draw.ms", DrawMilliseconds(host, game, FramesToStand), "ms");

        var menu = game.Navigation;
        var room = game.Config.Get<MultiplayerRooms>().Rooms[0];
        (string Name, Action Open)[] screens =
        [
            ("rooms", () => menu.Push(menu.Layer<MultiplayerRoomSelect>())),
            ("lobby", () => menu.Layer<MultiplayerLobbyLayer>().FindMatch(room)),
        ];
        foreach (var (name, open) in screens)
        {
            // The joined delegate times the opening together with the first frame stepped and
            // drawn after it.
            yield return new($"{name}.open.ms", Milliseconds(open + Show), "ms");
            // The slowest of the 20 frames after the opening, so a single late hitch shows.
            yield return new($"{name}.hitch.ms", Enumerable.Range(0, FramesToStand).Max(_ => Milliseconds(Show)), "ms");
            yield return new($"{name}.draw.ms", DrawMilliseconds(host, game, FramesToStand), "ms");
            // Steps frames without drawing them. The query is lazy, so they run when Percentile
            // reads it; the median keeps one odd frame from setting the figure.
            var allocations = Enumerable.Range(0, FramesToStand).Select(_ => (double)AllocatedBytes(Frame));
            yield return new($"{name}.alloc.bytes", Percentile(allocations, 0.5), "bytes");
        }

        void Frame() => game.Frame(ScratchGame.FrameSeconds);

        void Show()
        {
            Frame();
            host.Draw(game);
        }
    }
}
