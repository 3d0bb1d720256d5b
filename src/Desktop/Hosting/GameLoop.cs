using System.Diagnostics;

namespace Vantaro.Desktop;

/// <summary>Runs a game in a window until it quits. After a crash a new game starts from what was saved.</summary>
public sealed class GameLoop(Window window, Presenter presenter, Launch launch)
{
    public const string ProbeAnswer = "ready";

    /// <summary>A game that crashes again this soon would only go on crashing.</summary>
    private const double ShortestRetrySeconds = 3;

    private const string FullScreenKey = "FullScreen";

    private readonly WindowEvents events = new(window);
    private long lastFrame;
    private bool wasFullScreen;

    public void Run()
    {
        for (var isRetry = false; ; isRetry = true)
        {
            var game = launch.CreateGame();
            try
            {
                launch.OpenFirstScene(game);
                RunFrames(game);
                game.Dispose();
                game.FileIO.Flusher.Completion.Wait();
                return;
            }
            catch (Exception crash) when (crash is not StartException)
            {
                game.UnsavedFiles.TryAgain();
                var message = CrashHandler.Describe(crash, CrashReport.Write(game, crash));
                if (isRetry && game.Clock.RealTime < ShortestRetrySeconds)
                    throw new StartException(message);
                window.ShowError(message);
            }
        }
    }

    private void RunFrames(Game game)
    {
        game.SupportMenu.Browser = Window.OpenInBrowser;
        game.SupportMenu.Clipboard = Window.CopyToClipboard;
        if (game.Preferences.GetString(FullScreenKey) == bool.TrueString)
            window.IsFullScreen = true;
        lastFrame = Stopwatch.GetTimestamp();

        // The first picture waits neither for the sound device nor for a core that the synthesiser has taken.
        var goesOn = RunFrame(game, speaker: null);
        using var speaker = goesOn ? Speaker.TryOpen(game) : null;
        while (goesOn)
            goesOn = RunFrame(game, speaker);
    }

    /// <summary>False when it was the last one.</summary>
    private bool RunFrame(Game game, Speaker? speaker)
    {
        events.PostTo(game);
        RememberFullScreen(game);
        var now = Stopwatch.GetTimestamp();
        launch.Frame(game, (float)Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds);
        lastFrame = now;
        speaker?.Update();

        if (!game.IsSuspended)
            presenter.Draw(game);
        window.Present(isVisible: !game.IsSuspended);
        if (!launch.IsProbeOver(game))
            return !game.HasQuit;
        Console.WriteLine(ProbeAnswer);
        return false;
    }

    /// <summary>Whether it was changed by the key or by the desktop's own means.</summary>
    private void RememberFullScreen(Game game)
    {
        if (wasFullScreen == window.IsFullScreen)
            return;
        wasFullScreen = window.IsFullScreen;
        game.Preferences.SetString(FullScreenKey, wasFullScreen.ToString());
    }
}
