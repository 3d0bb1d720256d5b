using System.Runtime.InteropServices;
using System.Text;

namespace Vantaro.Engine;

/// <summary>A plain text file about a crash, which a player can send to us.</summary>
public static class CrashReport
{
    /// <summary>The report's path, or none when it could not be written.</summary>
    public static string? Write(App app, Exception crash)
    {
        var text = $"""
            The game has run into an error. Please send this file to its makers.

            Version: {app.GetType().Assembly.GetName().Version}
            System:  {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}
            Time:    {app.Clock.UtcNow:u}, {app.Clock.RealTime:0.0} s after the start
            Scene:   {app.Scene.Name}, {app.Screen.Width} x {app.Screen.Height}

            {crash}

            Last lines of the log:
            {string.Join('\n', app.Log.Recent)}

            """;
        var path = Path.Combine(app.DataFolder, "crashes", $"crash-{app.Clock.UtcNow:yyyyMMdd-HHmmss}.txt");
        return SafeFile.TryWrite(path, Encoding.UTF8.GetBytes(text), app.Log) ? Path.GetFullPath(path) : null;
    }
}
