/*
 * Measures the relay and then the echo server in the same way, each in a process of its own, and
 * reports the relay's figures with the echo as the yardstick. All clients are registered first,
 * because both runs use the same keys. Measure takes the delay under few matches, then grows the
 * load to get memory for each added connection and processor time for each message that arrives.
 */
namespace Vantaro.Server;

/// <summary>The relay under the load of many matches, beside a bare echo under the same. The load comes from another process.</summary>
public sealed class RelayBenchmark(ServerOptions options, ServerConfig config, Report report, CancellationToken stop)
{
    private const int FewMatches = 100;
    private const int ManyMatches = 1000;

    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan Measured = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Two for each match, 2000 in all; the second run can use them again because the first has
    /// closed its connections by then.
    /// </summary>
    private readonly BareClient[] clients = [.. Enumerable.Range(0, 2 * ManyMatches).Select(_ => new BareClient(config))];

    public async Task Run()
    {
        // Sum is what makes the lazy sequence run; its result is not used.
        using (var database = await Database.Open(options))
            await database.Write(sql => clients.Index().Sum(client => client.Item.Register(sql, Players.FirstId + client.Index)));

        var relay = await Measure();
        var echo = await Measure("bench", "echo");

        // The delays are medians under the few matches, not under the many.
        report("relay.delay.ms", relay.Delay, "ms");
        report("relay.echo.delay.ms", echo.Delay, "ms");
        report("relay.lost", relay.Lost, "connections");
        report("relay.connection.kb", relay.BytesForConnection / 1024, "KB");
        report("relay.cpu.us", relay.MicrosecondsForMessage, "us");
        report("relay.cpu.x", relay.MicrosecondsForMessage / echo.MicrosecondsForMessage, "times");
    }

    private async Task<Figures> Measure(params string[] command)
    {
        using var server = new ServerProcess(options, command);
        // Disposed before the server, as the later of the two declarations, so the connections end
        // before the process is killed.
        await using var load = new MatchLoad(server.Address, clients, stop);
        await load.GrowTo(FewMatches);
        await load.Listen(Settling);
        var delay = Benchmarks.Median(await load.Listen(Measured));
        var bytesBefore = server.ResidentBytes;

        await load.GrowTo(ManyMatches);
        await load.Listen(Settling);
        var timeBefore = server.ProcessorTime;
        var messages = (await load.Listen(Measured)).Length;
        var time = server.ProcessorTime - timeBefore;
        // Growing from 100 to 1000 matches adds 1800 connections, and the difference in memory is
        // divided by that number.
        var bytes = (server.ResidentBytes - bytesBefore) / (2.0 * (ManyMatches - FewMatches));
        return new(delay, load.Lost, bytes, time.TotalMicroseconds / messages);
    }

    private sealed record Figures(double Delay, int Lost, double BytesForConnection, double MicrosecondsForMessage);
}
