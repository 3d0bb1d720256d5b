/*
 * Measures how many calls per second the server handles, and how long it takes to find a player's
 * place. Run fills a database with a made-up league, registers installs straight in it, and only
 * then starts the server as a process of its own. Rate drives each kind of call over HTTP, first
 * to warm up and then to measure, while commits and places are timed on the database directly.
 * Replies are checked as they come, and a wrong one ends the benchmark with a StartException, so
 * no figure comes from refused calls.
 */
using System.Diagnostics;
using System.Security.Cryptography;

namespace Vantaro.Server;

/// <summary>The heavy calls, each against the empty call of the same run, so that the figures tell of the code, not the machine.</summary>
public sealed class BackendBenchmark(ServerOptions options, ServerConfig config, int players, Report report, CancellationToken stop)
{
    /// <summary>
    /// The number of tasks that call at the same time. Each gets 60 installs of its own, which
    /// makes 960 in all.
    /// </summary>
    private const int Connections = 16;
    private const int InstallsForEach = 60;
    private const int SaveBytes = 8 * 1024;

    /// <summary>For each kind of call. New connections to PostgreSQL are three times slower than those that have their plans.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(5);

    private static readonly TimeSpan Measured = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Made once, so that building the body doesn't count as server time. The 8192 random bytes
    /// become 10924 characters of Base64 before the record is encoded again.
    /// </summary>
    private readonly string save = Base64Records.Write(new CloudSyncData
    {
        Files = [new() { Key = "player.bytes", Data = Convert.ToBase64String(RandomNumberGenerator.GetBytes(SaveBytes)) }],
    });

    private delegate Task BenchCall(HttpClient http, Install install);

    public async Task Run()
    {
        // A timeout of 0 lifts the limit for long commands such as the filling. Only this copy has
        // it: the server gets the unchanged options.
        var patient = options with { Postgres = options.Postgres is { } postgres ? $"{postgres};Command Timeout=0" : null };
        using var database = await Database.Open(patient);
        await MadeUpLeague.Fill(database, config, players, options.Now);
        // ToArray makes the registrations run inside the write. A lazy sequence would reach for
        // sql after the write has ended.
        var installs = await database.Write(
            sql => Enumerable.Range(0, Connections * InstallsForEach).Select(index => AddInstall(sql, index)).ToArray());

        using var server = new ServerProcess(options);
        // Without a proxy, the figures hold only the way to the server and back.
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = server.Address };
        // Writes come before reads: tables that nobody has written to yet flatter.
        (string Name, BenchCall Call)[] heavyCalls = [("update", Update), ("save", Save), ("board", ReadBoards)];
        // The rates are thrown away. Every kind is warmed up before any is measured, the empty
        // call included, since the others are divided by it.
        foreach (var (_, call) in heavyCalls.Prepend(("empty", Empty)))
            await Rate(http, installs, call, WarmUp);

        var empty = await Rate(http, installs, Empty, Measured);
        report("server.empty.rate", empty, "calls/s");
        // Taken between the measurements, while no calls are running that would compete for the
        // disk.
        report("server.commit.rate", await CommitRate(database), "commits/s");
        foreach (var (name, call) in heavyCalls)
        {
            var rate = await Rate(http, installs, call, Measured);
            report($"server.{name}.rate", rate, "calls/s");
            // With 20000 empty calls and 5000 updates a second, an update counts as 4 times an
            // empty call.
            report($"server.{name}.x", empty / rate, "times");
        }
        await database.Read(sql => MeasurePlaces(sql, installs));
    }

    private Install AddInstall(Sql sql, int index)
    {
        // The factor spreads the installs over the league: with 100000 players, index 1 is 7919
        // places after the first id and index 13 is 2947. The remainder keeps the id among the
        // made-up players. As 7919 is prime, ids repeat only if there are fewer players than
        // installs or their number is a multiple of it.
        var install = new Install(new(config), Players.FirstId + index * 7919L % players);
        install.Client.Register(sql, install.Player);
        return install;
    }

    /// <summary>
    /// Each task waits for its reply before it calls again, so at most one call per task is under
    /// way. The clock is read only before a call, so the last ones run past the duration; dividing
    /// by the real time makes up for that. 16000 calls in 5.02 seconds give about 3187 a second.
    /// </summary>
    private static async Task<double> Rate(HttpClient http, Install[] installs, BenchCall call, TimeSpan duration)
    {
        var watch = Stopwatch.StartNew();
        // No two tasks share an install, so its snapshot number needs no lock.
        var counts = await Task.WhenAll(installs.Chunk(InstallsForEach).Select(async own =>
        {
            var count = 0;
            for (; watch.Elapsed < duration; count++)
                await call(http, own[count % own.Length]);
            return count;
        }));
        return counts.Sum() / watch.Elapsed.TotalSeconds;
    }

    /// <summary>
    /// The cheapest call serves as the measure for the others: it has the same HTTP cost and little
    /// work behind it.
    /// </summary>
    private Task Empty(HttpClient http, Install install) => http.GetStringAsync(ServerPaths.Nonce, stop);

    private async Task Update(HttpClient http, Install install)
        => Check((await Ask<StatusMessage>(http, install, ServerPaths.UpdateScore, "s=45&sR=1500&n=Ada")).Success, "A score was refused.");

    private async Task Save(HttpClient http, Install install)
    {
        // The number goes on rising from warm-up to measurement, because the installs are kept;
        // each save also gets a new GUID.
        var query = $"snapshotId={install.NextSnapshot++}&snapshotGUID={Guid.NewGuid()}";
        // A reply that contains files means that the server didn't take the save.
        Check((await Ask<CloudSyncData>(http, install, ServerPaths.UpdateSave, query, save)).Files.Count == 0, "A save was refused.");
    }

    private async Task ReadBoards(HttpClient http, Install install)
    {
        var lead = await Ask<Lead>(http, install, ServerPaths.Lead, "topEntries=5&e=10");
        // There must be exactly two boards, and the second must hold the player's own entry.
        Check(lead.Leaderboards is [_, { Player: not null }], "A board is missing.");
    }

    /// <summary>With a ready nonce: fetching one is the empty call.</summary>
    private async Task<T> Ask<T>(HttpClient http, Install install, string path, string query, string? body = null)
    {
        using var request = install.Client.Signed(
            http.BaseAddress!, path, $"pid={install.Player}&nonce={Nonces.Draw(options.Now)}&{query}", body);
        using var reply = await http.SendAsync(request, stop);
        // Checked before the body is read, so that an error page is never taken for a record.
        Check(reply.IsSuccessStatusCode, $"{path} answered {reply.StatusCode}.");
        return ProtoSerializer.Deserialize<T>(await reply.Content.ReadAsByteArrayAsync(stop));
    }

    /// <summary>What the disk allows one writer. Writes wait for it and the empty call doesn't.</summary>
    private static async Task<double> CommitRate(Database database)
    {
        // One write at a time, each waiting for its commit, for at least a second. This overwrites
        // the rating of the first made-up player.
        var watch = Stopwatch.StartNew();
        var count = 0;
        for (; watch.ElapsedMilliseconds < 1000; count++)
            await database.Write(sql => sql.Run($"update players set rating = @count where id = {Players.FirstId}", new { count }));
        return count / watch.Elapsed.TotalSeconds;
    }

    private bool MeasurePlaces(Sql sql, Install[] installs)
    {
        var week = Week.At(options.Now);
        var (exact, plain) = (new List<double>(), new List<double>());
        // An odd number, so that the median is one of the measured times.
        foreach (var player in installs.Take(21).Select(install => install.Player))
        {
            var standing = Board.Of(sql, player, week)[0].Standing;
            var place = Timed(exact, () => new Board(sql, week, Board.World).PlaceOf(player, standing));
            // Counts everyone ahead, so the best player has place 0. Equal standings are ordered
            // by id: if players 7 and 9 both have 50 and nobody has more, 9 is at 0 and 7 at 1.
            var counted = Timed(plain, () => sql.One<int>(
                $"select count(*) from scores where week = @Number and board = {Board.World} and (standing, player) > (@standing, @player)",
                new { week.Number, standing, player }));
            Check(place == counted, $"Place {place} should be {counted}.");
        }
        report("server.place.ms", Benchmarks.Median(exact), "ms");
        // Above 1 when PlaceOf beats the plain count: 12 ms against 0.5 ms gives 24.
        report("server.place.gain", Benchmarks.Median(plain) / Benchmarks.Median(exact), "times");
        return true;
    }

    /// <summary>
    /// Adds the time to the list and hands the result back, so that the caller can compare both
    /// ways.
    /// </summary>
    private static int Timed(List<double> milliseconds, Func<int> work)
    {
        var start = Stopwatch.GetTimestamp();
        var result = work();
        milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        return result;
    }

    /// <summary>
    /// When a call fails in one of Rate's tasks, the exception comes out only after the other tasks
    /// have ended, as Task.WhenAll waits for them.
    /// </summary>
    private static void Check(bool isRight, string fault)
    {
        if (!isRight)
            throw new StartException($"The benchmark failed: {fault}");
    }

    private sealed record Install(BareClient Client, long Player)
    {
        public int NextSnapshot { get; set; }
    }
}
