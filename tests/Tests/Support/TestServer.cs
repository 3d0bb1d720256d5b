using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Vantaro.Server;

namespace Vantaro.Tests;

public enum DatabaseKind
{
    Sqlite,
    Postgres,
}

/// <summary>The real server on a free port, with a new database and the test's clock. On PostgreSQL it is two instances.</summary>
public sealed class TestServer : IDisposable
{
    private static readonly string? Postgres
        = Environment.GetEnvironmentVariable("VANTARO_TEST_DATABASE") is { Length: > 0 } text ? text : null;

    private readonly ScratchDatabase scratch;
    private readonly Instance[] instances;
    private readonly ConcurrentQueue<string> log = new();

    public TestServer(DatabaseKind kind = DatabaseKind.Sqlite, Func<ServerOptions, ServerOptions>? change = null)
    {
        scratch = new(new()
        {
            DataFolder = Path.GetTempPath(),
            Postgres = kind == DatabaseKind.Postgres ? Postgres ?? throw new InvalidOperationException("There is no test database.") : null,
            Listen = new("127.0.0.1", 0, UsesTls: false),
            PasswordRounds = 100,
            Time = Clock,
            Log = log.Enqueue,
        });
        Options = change?.Invoke(scratch.Options) ?? scratch.Options;
        instances = kind == DatabaseKind.Postgres ? [new(Options), new(Options)] : [new(Options)];
        Start();
    }

    /// <summary>It has where ./test has started one.</summary>
    public static bool HasPostgres => Postgres is not null;

    public static ServerConfig Config { get; } = ServerConfig.Load();

    public TestClock Clock { get; } = new();
    public ServerOptions Options { get; }
    public IReadOnlyCollection<string> Log => log;
    public IReadOnlyList<Instance> Instances => instances;
    public Uri Address => instances[0].Address;

    private GameServer Running => instances.Select(instance => instance.Server).OfType<GameServer>().First();

    /// <summary>Again, on the same port and with the same data. Instances start side by side, as they do after an update.</summary>
    public void Start() => Wait(() => Task.WhenAll(instances.Select(instance => Task.Run(instance.Start))));

    public void Stop() => Array.ForEach(instances, instance => instance.Stop());

    /// <summary>As if the two had played a match at the relay.</summary>
    public void Met(string one, string other)
        => Wait(() => Running.Friends.Met(long.Parse(one, provider: null), long.Parse(other, provider: null), Options.Now));

    public string NewCoupon(int amount) => Wait(() => Running.Coupons.Issue(amount));

    public void Sweep() => Wait(() => Running.Sweeper.Sweep(CancellationToken.None));

    /// <summary>Straight at the tables, for what no call shows.</summary>
    public T Sql<T>(Func<Sql, T> work) => Wait(() => Running.Database.Write(work));

    /// <summary>Moves the clock to so many seconds after the end of the running week.</summary>
    public void EndWeek(int secondsAfter = 60)
        => Clock.Advance(TimeSpan.FromSeconds(Week.At(Options.Now).SecondsLeft(Options.Now) + secondsAfter));

    public void Dispose()
    {
        Array.ForEach(instances, instance => instance.Dispose());
        scratch.Dispose();
    }

    private static void Wait(Func<Task> work) => Task.Run(work).GetAwaiter().GetResult();

    private static T Wait<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    public sealed class Instance(ServerOptions options) : IDisposable
    {
        /// <summary>Keeps the port from other tests while the server is down. It doesn't listen, so callers are refused.</summary>
        private Socket? placeholder;

        public GameServer? Server { get; private set; }
        public Uri Address { get; private set; } = null!;

        public async Task Start()
        {
            placeholder?.Dispose();
            Server ??= await GameServer.Start(options with { Listen = options.Listen with { Port = Address?.Port ?? 0 } });
            Address = Server.Address;
        }

        public void Stop()
        {
            Dispose();
            placeholder = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            placeholder.Bind(new IPEndPoint(IPAddress.Loopback, Address.Port));
        }

        public void Dispose()
        {
            placeholder?.Dispose();
            if (Server is { } server)
                Wait(() => server.DisposeAsync().AsTask());
            Server = null;
        }
    }
}

/// <summary>The server's time. It starts at the games' and stands still until the test moves it.</summary>
public sealed class TestClock : TimeProvider
{
    private long advancedTicks;

    private event Action? Moved;

    private TimeSpan Advanced => new(Interlocked.Read(ref advancedTicks));

    public void Advance(TimeSpan time)
    {
        Interlocked.Add(ref advancedTicks, time.Ticks);
        Moved?.Invoke();
    }

    /// <summary>What is due once is due by this clock. What comes again and again keeps to real time.</summary>
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        => period == Timeout.InfiniteTimeSpan
            ? new Deadline(this, Advanced + dueTime, () => callback(state))
            : base.CreateTimer(callback, state, dueTime, period);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Advanced.Ticks;

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(ScratchGame.StartDate) + Advanced;

    private sealed class Deadline : ITimer
    {
        private readonly TestClock clock;
        private readonly TimeSpan due;
        private readonly Action act;

        public Deadline(TestClock clock, TimeSpan due, Action act)
        {
            (this.clock, this.due, this.act) = (clock, due, act);
            clock.Moved += Check;
        }

        public bool Change(TimeSpan dueTime, TimeSpan period) => false;

        public void Dispose() => clock.Moved -= Check;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void Check()
        {
            if (clock.Advanced < due)
                return;

            Dispose();
            act();
        }
    }
}
