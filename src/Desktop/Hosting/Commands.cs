/*
 * Carries out what the command line asks for; Run picks one task and plays the game if no other
 * was named. Play and TakeScreenshots both let Launch lock the data folder, create the game and
 * open its first scene. Play then leaves the frames to GameLoop, while TakeScreenshots counts out
 * frames of fixed length itself.
 */
namespace Vantaro.Desktop;

/// <summary>What the program can be started for.</summary>
public static class Commands
{
    public static void Run(CommandLine line)
    {
        // The first match wins: "--list --screenshot a.png" only prints the names.
        if (line.WantsHelp)
            Console.WriteLine(CommandLine.Usage);
        else if (line.WantsList)
            Console.WriteLine(string.Join('\n', Bench.CreateAll().Select(bench => bench.Name)));
        else if (line.WantsBake)
            BakeSpectators();
        else if (line.Benchmarks is { } name)
            BenchmarkHost.PrintFigures(name);
        else if (line.BotPoints is { } points)
            Console.WriteLine(BotMatch.Play(points, line.Seed ?? 1, line.Opponents.Near, line.Opponents.Far));
        else if (line.Screenshot is { } file)
            TakeScreenshots(line, file);
        else
            Play(line);
    }

    private static void Play(CommandLine line)
    {
        var launch = new Launch(line);
        // Taken first, so that a refused second start opens no window, and disposed of last, after
        // the presenter and window are gone.
        using var folderLock = launch.LockDataFolder();
        using var rehearsal = new Rehearsal(launch.IsFirstStart);
        using var window = new Window(line.Size, isOffscreen: line.Probe is not null);
        using var presenter = new Presenter(window, line.Quality);
        new GameLoop(window, presenter, launch).Run();
    }

    private static void BakeSpectators()
    {
        using var game = new ScratchGame();
        using var window = new Window(Screen.Design, isOffscreen: true);
        using var world = new WorldRenderer(window.Gl, game.Content, GraphicsQuality.High);
        using var picture = world.Photograph(SpectatorStrip.CreateView(game));
        using var file = picture.Encode(SkiaSharp.SKEncodedImageFormat.Webp, 92);
        File.WriteAllBytes(game.Content.PathOf(SpectatorStrip.FileName), file.AsSpan());
        Console.WriteLine($"Wrote content/{SpectatorStrip.FileName}.");
    }

    private static void TakeScreenshots(CommandLine line, string file)
    {
        var launch = new Launch(line);
        using var folderLock = launch.LockDataFolder();
        using var window = new Window(line.Size, isOffscreen: true);
        using var presenter = new Presenter(window, line.Quality ?? GraphicsQuality.High);
        using var game = launch.CreateGame();
        launch.OpenFirstScene(game);

        var walk = new ScreenWalk(game, launch);
        // The walk's frames come before the start is noted, so --after counts from the walk's end.
        line.Walk.ForEach(step => step(walk));

        var start = game.Clock.FrameCount;
        // At 60 frames a second, "--after 1 --frames 3" gives 60, 61 and 62. Time 0 becomes frame
        // 1, as one frame must have run. Overlapping spans are merged and sorted, because the
        // clock only moves forward.
        var frames = line.After
            .SelectMany(time => Enumerable.Range(Math.Max(1, (int)MathF.Round(time / ScratchGame.FrameSeconds)), line.Frames))
            .Distinct().Order().ToArray();
        foreach (var (index, frame) in frames.Index())
        {
            while (game.Clock.FrameCount < start + frame)
                launch.Frame(game, ScratchGame.FrameSeconds);
            presenter.Draw(game);
            // Several pictures of a.png become a-000.png, a-001.png and so on.
            Screenshot.Save(window, frames.Length == 1 ? file : $"{Path.ChangeExtension(file, null)}-{index:000}.png");
        }
    }
}
