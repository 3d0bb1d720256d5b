/*
 * Runs the server benchmark, the relay benchmark or both against one scratch database, and prints
 * each figure as a line of name, value and unit. Whatever fails after an interruption is reported
 * as a stopped benchmark, while other errors pass through unchanged.
 */
namespace Vantaro.Server;

public delegate void Report(string name, double value, string unit);

/// <summary>./serve bench: on the engine that is set, in a throw-away file or schema.</summary>
public static class Benchmarks
{
    public const int MinPlayers = 1000;

    /// <param name="name">"server" or "relay"; null for both.</param>
    public static async Task Run(ServerOptions real, string? name, int players, TextWriter output)
    {
        var config = ServerConfig.Load();
        using var interruption = new Interruption();
        using var scratch = new ScratchDatabase(real with { Log = _ => { } });
        try
        {
            if (name is null or "server")
                await new BackendBenchmark(scratch.Options, config, players, Print, interruption.Token).Run();
            if (name is null or "relay")
                await new RelayBenchmark(scratch.Options, config, Print, interruption.Token).Run();
        }
        catch (Exception) when (interruption.Token.IsCancellationRequested)
        {
            throw new StartException("The benchmark was stopped.");
        }

        void Print(string figure, double value, string unit) => output.WriteLine($"{figure} {value:0.##} {unit}");
    }

    /// <summary>
    /// For an even count this is the upper of the two middle values: of 1, 2, 3 and 4 it gives 3.
    /// An empty collection throws.
    /// </summary>
    public static double Median(IReadOnlyCollection<double> values) => values.Order().ElementAt(values.Count / 2);
}
