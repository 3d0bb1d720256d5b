using System.Diagnostics;

namespace Vantaro.Desktop;

/// <summary>Turns what nobody has caught into a report and a message.</summary>
public static class CrashHandler
{
    /// <summary>For all threads, and all that happens before and after the frames. It ends the program.</summary>
    public static void Install(CommandLine line)
    {
        var drawingThread = Thread.CurrentThread;
        AppDomain.CurrentDomain.UnhandledException += (_, unhandled) =>
        {
            Report((Exception)unhandled.ExceptionObject, line);

            // An orderly exit would unload the graphics driver under the thread that is still drawing.
            if (Thread.CurrentThread != drawingThread)
                Process.GetCurrentProcess().Kill();
            Environment.Exit(1);
        };
    }

    /// <param name="report">Its path; none when it could not be written.</param>
    public static string Describe(Exception crash, string? report)
        => $"Sorry, the game has run into an error: {crash.Message}\nWhat was saved is safe."
        + (report is null ? "" : $"\nPlease send us this report: {report}");

    private static void Report(Exception crash, CommandLine line)
    {
        var folder = line.DataFolder ?? (line.OpensWindow ? Launch.DefaultDataFolder : Path.GetTempPath());
        var message = Describe(crash, CrashReport.Write(folder, DateTime.UtcNow, crash, new Log(Console.Error.WriteLine)));
        Console.Error.WriteLine(message);
        if (line.OpensWindow)
            Window.ShowNotice(message);
    }
}
