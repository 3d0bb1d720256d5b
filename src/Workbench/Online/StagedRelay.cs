namespace Vantaro.Workbench;

/// <summary>The real relay core behind lines of seeded delay. It has no thread, and advances whenever a game polls its line.</summary>
public sealed class StagedRelay(int seed)
{
    private const long FirstPlayerId = 100_000_001;

    /// <summary>As on TCP, all that follows a lost packet waits for it.</summary>
    private const double ResendSeconds = 0.25;

    private readonly Random random = new(seed);
    private readonly List<StagedLine> lines = [];
    private readonly PriorityQueue<Action, (double Time, long Order)> due = new();

    /// <summary>They outlive a restart, as the rows of the database do.</summary>
    private readonly Dictionary<(string Label, string Name), (long Player, long Link)> wins = [];

    private long order;

    /// <summary>The round trip to the relay, and so the ping.</summary>
    public float Lag { get; set; }

    /// <summary>Up to so much more, each way.</summary>
    public float Jitter { get; set; }

    /// <summary>The share of frames that have to be sent again.</summary>
    public float Loss { get; set; }

    public RelayCore Core { get; private set; } = new();
    public double Now { get; private set; }
    public IReadOnlyList<StagedLine> Lines => lines;

    public StagedLine NewLine(long? playerId = null) => lines.Added(new(this, playerId ?? FirstPlayerId + lines.Count));

    /// <summary>Gives a game a new line, and a network to be on.</summary>
    public AppOptions Connect(AppOptions options) => options with { RelayLine = NewLine(), HasNetwork = () => true };

    /// <summary>All connections break, and all rooms are gone.</summary>
    public void Restart()
    {
        Core = new();
        foreach (var line in lines)
            line.Break();
    }

    internal double DrawDelay() => Lag / 2 + Jitter * random.NextDouble() + (random.NextDouble() < Loss ? ResendSeconds : 0);

    internal void At(double time, Action act) => due.Enqueue(act, (time, order++));

    internal void AdvanceTo(double time)
    {
        while (due.TryPeek(out _, out var next) && next.Time <= time)
        {
            Now = Math.Max(Now, next.Time);
            due.Dequeue()();
        }
        Now = Math.Max(Now, time);
        Core.Sweep(Now);
    }

    internal void Receive(Seat seat, byte[] frame)
    {
        if (Core.Receive(seat, frame, Now) is not { } request)
            return;
        if (request.Kind != RelayFrame.Claim)
        {
            Core.Serve(seat, request);
            return;
        }
        var claimant = (seat.Player, seat.Link);
        wins.TryAdd((seat.Label, request.Name), claimant);
        seat.Peer.Send(RelayFrames.Verdict(wins[(seat.Label, request.Name)] == claimant));
    }
}
