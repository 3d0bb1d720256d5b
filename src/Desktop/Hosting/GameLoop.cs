using System.Diagnostics;

namespace Vantaro.Desktop;

/// <summary>Runs a game in a window until it quits. After a crash a new game starts from what was saved.</summary>
public sealed class GameLoop(Window window, Presenter presenter, Launch launch)
{
    public const string ProbeAnswer = "ready";

    /// <summary>A game that crashes again this soon would only go on crashing.</summary>
    private const double ShortestRetrySeconds = 3;

    private readonly WindowEvents events = new(window);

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
                return;
            }
            catch (Exception crash) when (crash is not StartException)
            {
                var message = Report(game, crash);
                if (isRetry && game.Clock.RealTime < ShortestRetrySeconds)
                    throw new StartException(message);
                window.ShowError(message);
            }
        }
    }

    private void RunFrames(Game game)
    {
        using var speaker = Speaker.TryOpen(game);
        game.SupportMenu.Browser = window.OpenInBrowser;
        var last = Stopwatch.GetTimestamp();
        while (!game.HasQuit)
        {
            events.PostTo(game);
            var now = Stopwatch.GetTimestamp();
            launch.Frame(game, (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            speaker?.Update();

            if (!game.IsSuspended)
                presenter.Draw(game);
            window.Present(isVisible: !game.IsSuspended);
            if (launch.IsProbeOver(game))
            {
                Console.WriteLine(ProbeAnswer);
                return;
            }
        }
    }

    private static string Report(Game game, Exception crash)
    {
        Console.Error.WriteLine(crash);
        var report = CrashReport.Write(game, crash);
        return "Sorry, the game has run into an error. What was saved is safe."
            + (report is null ? "" : $"\nPlease send us this report: {report}");
    }
}
