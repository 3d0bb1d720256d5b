namespace Vantaro.Workbench;

/// <summary>One game's line to a <see cref="StagedRelay"/>, and all that can go wrong with it.</summary>
public sealed class StagedLine(StagedRelay relay, long playerId) : IRelayLine
{
    private readonly Pings pings = new();
    private Connection? connection;

    /// <summary>The relay's time at the game's last frame.</summary>
    private double polledAt;

    private double heldUntil;

    public long PlayerId => playerId;

    /// <summary>While it is set, every new connection fails.</summary>
    public bool Offline { get; set; }

    public int PingMilliseconds => pings.Milliseconds;
    public bool IsBroken => connection is { HasEnded: true, Inbox.Count: 0 };
    public RelayClose? CloseCode => connection?.CloseCode;

    private bool IsGameFrozen => relay.Now - polledAt >= Pings.FrozenSeconds;

    /// <summary>Both ends notice it at once. What is on its way is lost.</summary>
    public void Break() => connection?.Break();

    /// <summary>Nothing passes the present connection any more, and nobody is told.</summary>
    public void GoSilent() => connection?.IsCut = true;

    /// <summary>
    /// For so long nothing passes, and nobody is told. As on TCP it is all sent again, ever more seldom,
    /// so a connection that the game has given up may arrive after a later one.
    /// </summary>
    public void Hold(float seconds) => heldUntil = relay.Now + seconds;

    public void Dial(RelayCall call)
    {
        HangUp();
        connection = new(relay, this);
        connection.Open(call);
    }

    public void HangUp()
    {
        connection?.HangUp();
        connection = null;
    }

    /// <summary>Games that are stepped in turn share each frame's time; one that has stood still catches up.</summary>
    public void Poll(float seconds)
    {
        polledAt = Math.Max(polledAt + seconds, relay.Now);
        relay.AdvanceTo(polledAt);
    }

    public void Send(ReadOnlySpan<byte> frame) => connection?.SendUp(frame.ToArray());

    public int Receive(Span<byte> buffer)
    {
        if (connection is null || !connection.Inbox.TryDequeue(out var frame))
            return 0;
        frame.CopyTo(buffer);
        return frame.Length;
    }

    private sealed class Connection(StagedRelay relay, StagedLine line) : IPeer
    {
        private Seat? seat;
        private double lastUp;
        private double lastDown;
        private double heardAt = relay.Now;

        public Queue<byte[]> Inbox { get; } = new();
        public bool IsCut { get; set; }
        public bool HasEnded { get; private set; }
        public RelayClose? CloseCode { get; private set; }

        public void Open(RelayCall call)
        {
            if (line.Offline)
            {
                Down(() => HasEnded = true);
                return;
            }
            Up(() => seat = relay.Core.Connect(this, line.PlayerId, call.Label, call.Link, call.Dial, relay.Now));
            KeepAlive();
        }

        public void SendUp(byte[] frame) => Up(() =>
        {
            if (seat is not null)
                relay.Receive(seat, frame);
        });

        public void HangUp()
        {
            Up(Unseat);
            HasEnded = true;
        }

        public void Break()
        {
            IsCut = true;
            HasEnded = true;
            Unseat();
        }

        void IPeer.Send(ReadOnlySpan<byte> frame)
        {
            var copy = frame.ToArray();
            Down(() =>
            {
                heardAt = relay.Now;
                if (!line.pings.TryTake(copy, relay.Now))
                    Inbox.Enqueue(copy);
            });
        }

        void IPeer.Close(RelayClose why) => Down(() => (HasEnded, CloseCode) = (true, why));

        private void Unseat()
        {
            if (seat is not null)
                relay.Core.Disconnect(seat);
        }

        private void KeepAlive()
        {
            HasEnded |= relay.Now - heardAt >= RelayCore.SilenceSeconds;
            if (HasEnded)
                return;
            if (!line.IsGameFrozen)
                SendUp(Pings.Ping(relay.Now));
            relay.At(relay.Now + Pings.IntervalSeconds, KeepAlive);
        }

        private void Up(Action arrive) => Carry(ref lastUp, arrive);

        private void Down(Action arrive) => Carry(ref lastDown, arrive);

        private void Carry(ref double lastArrival, Action arrive)
        {
            var arrival = relay.Now + relay.DrawDelay();
            for (var pause = 1; arrival < line.heldUntil; pause *= 2)
                arrival += pause;
            lastArrival = Math.Max(lastArrival, arrival);
            relay.At(lastArrival, () =>
            {
                if (!IsCut)
                    arrive();
            });
        }
    }
}
