using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Vantaro.Plays;

/// <summary>One of our programs in a process of its own, which ends with this object at the latest.</summary>
public sealed class RunningProgram : IDisposable
{
    /// <summary>Only a program that hangs ever takes so long.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private readonly Process process;
    private readonly ConcurrentQueue<string> log = new();

    /// <param name="project">"Desktop" or "Server". It was built beside the tests, and as they were.</param>
    /// <param name="arguments">Its command line.</param>
    public RunningProgram(string project, params string[] arguments)
    {
        var own = new DirectoryInfo(AppContext.BaseDirectory);
        var program = Path.Combine(own.Parent!.Parent!.FullName, project, own.Name, $"Vantaro.{project}.dll");
        process = Process.Start(new ProcessStartInfo("dotnet", [program, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        process.ErrorDataReceived += (_, line) => log.Enqueue(line.Data ?? "");
        process.BeginErrorReadLine();
    }

    private string Log => string.Join('\n', log);

    /// <summary>Waits for the next printed line that matches.</summary>
    public async Task<Match> Prints(string pattern)
    {
        while (await process.StandardOutput.ReadLineAsync().WaitAsync(Patience) is { } line)
        {
            if (Regex.Match(line, pattern) is { Success: true } match)
                return match;
        }
        await process.WaitForExitAsync();
        throw new InvalidOperationException($"It has ended without printing '{pattern}':\n{Log}");
    }

    public async Task Succeeds()
    {
        await process.WaitForExitAsync().WaitAsync(Patience);
        Assert.True(process.ExitCode == 0, Log);
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
