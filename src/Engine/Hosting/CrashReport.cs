using System.Runtime.InteropServices;
using System.Text;

namespace Vantaro.Engine;

/// <summary>A plain text file about a crash, which a player can send to us.</summary>
public static class CrashReport
{
    /// <summary>The report's path, or none when it could not be written.</summary>
    public static string? Write(App app, Exception crash) => Write(app.DataFolder, app.Clock.UtcNow, crash, app.Log, $"""
        Scene: {app.Scene.Name}, {app.Screen.Width} x {app.Screen.Height}, {app.Clock.RealTime:0.0} s after the start

        Last lines of the log:
        {string.Join('\n', app.Log.Recent)}
        """);

    /// <summary>For a crash outside the frames, where no game can be asked.</summary>
    public static string? Write(string dataFolder, DateTime utcNow, Exception crash, Log log, string circumstances = "")
    {
        var text = $"""
            The game has run into an error. Please send this file to its makers.

            Version: {typeof(App).Assembly.GetName().Version}
            System:  {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}
            Time:    {utcNow:u}

            {crash}

            {circumstances}

            """;
        var path = Path.Combine(dataFolder, "crashes", $"crash-{utcNow:yyyyMMdd-HHmmss}.txt");
        return SafeFile.TryWrite(path, Encoding.UTF8.GetBytes(text), log) ? Path.GetFullPath(path) : null;
    }
}
