using System.Diagnostics;

namespace Vantaro.Server;

/// <summary>This program as a second process, whose time and memory can be told from the caller's, and which can be killed.</summary>
public sealed class ServerProcess : IDisposable
{
    private readonly Process process;

    /// <summary>Returns when it listens, on a free port of loopback.</summary>
    public ServerProcess(ServerOptions options, params string[] arguments)
    {
        string[] words = ["--data", options.DataFolder, "--listen", "127.0.0.1:0", .. arguments];
        var (program, itsWords) = ProgramNames.IsPublished
            ? (Environment.ProcessPath!, words)
            : ("dotnet", [typeof(ServerProcess).Assembly.Location, .. words]);
        process = Process.Start(new ProcessStartInfo(program, itsWords)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { [ServerOptions.DatabaseVariable] = options.Postgres },
        })!;
        var log = process.StandardError.ReadToEndAsync();
        Address = process.StandardOutput.ReadLine() is { } line ? new(line.Split(' ')[^1]) : throw new StartException(log.Result.Trim());
    }

    public Uri Address { get; }

    public TimeSpan ProcessorTime => Refreshed().TotalProcessorTime;

    public long ResidentBytes => Refreshed().WorkingSet64;

    /// <summary>Kills it, without any chance to clean up.</summary>
    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private Process Refreshed()
    {
        process.Refresh();
        return process;
    }
}
