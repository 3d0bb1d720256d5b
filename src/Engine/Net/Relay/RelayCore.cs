namespace Vantaro.Engine;

/// <summary>Seats two games in a room and passes bytes between them. It has no socket, thread or clock; times are in seconds.</summary>
public sealed partial class RelayCore(int maxUsers = RelayCore.DefaultMaxUsers)
{
    public const int DefaultMaxUsers = 2000;
    public const double SilenceSeconds = 5;

    private const int MaxConnectionsOfPlayer = 4;

    private readonly HashSet<Seat> seats = [];
    private readonly Dictionary<long, Visitor> visitors = [];

    public IReadOnlyCollection<Seat> Seats => seats;

    /// <returns>Null when there is no place, or a later try is seated; the peer has been closed then.</returns>
    public Seat? Connect(IPeer peer, long player, string label, long link, int dial, double now)
    {
        if (!visitors.TryGetValue(player, out var visitor))
            visitors[player] = visitor = new();
        // Nobody waits behind their own ghost. But after a cut the system still delivers tries that the game has given up.
        var present = visitor.Seats.Find(seat => seat.Link == link);
        if (dial < present?.Dial)
        {
            peer.Close(RelayClose.Replaced);
            return null;
        }
        if (present is not null)
            Close(present, RelayClose.Replaced);
        if (seats.Count >= maxUsers || visitor.Seats.Count >= MaxConnectionsOfPlayer)
        {
            peer.Close(RelayClose.TooManyUsers);
            return null;
        }

        var seat = new Seat(peer, player, label, link, dial) { HeardAt = now };
        seats.Add(seat);
        visitor.Seats.Add(seat);
        peer.Send(RelayFrames.Of(RelayFrame.Welcome));
        return seat;
    }

    /// <returns>A request still to be answered: a claim by the caller, who keeps the wins, all others by <see cref="Serve"/>.</returns>
    public RelayRequest? Receive(Seat seat, ReadOnlySpan<byte> frame, double now)
    {
        if (!seats.Contains(seat))
            return null;

        seat.HeardAt = now;
        if (!seat.Frames.TryTake(now) || !seat.Bytes.TryTake(now, frame.Length))
        {
            Close(seat, RelayClose.Flood);
            return null;
        }

        switch (frame.IsEmpty ? default : (RelayFrame)frame[0], frame.Length)
        {
            case (RelayFrame.Sure or RelayFrame.Loose, > 1 and <= RelayFrames.MaxLength):
                if (seat.UnseenLeavings == 0)
                    seat.Room?.RivalOf(seat)?.Peer.Send(frame);
                return null;
            case (RelayFrame.Ping, 1 + sizeof(uint)):
                seat.Peer.Send([(byte)RelayFrame.Pong, .. frame[1..]]);
                return null;
            case (RelayFrame.Leave, 1):
                Leave(seat);
                return null;
            case (RelayFrame.Seen, 1):
                seat.UnseenLeavings = Math.Max(0, seat.UnseenLeavings - 1);
                return null;
            case ( >= RelayFrame.Create and <= RelayFrame.JoinRandom or RelayFrame.Claim or RelayFrame.List, _)
                when RelayRequest.Read(frame) is { } request:
                return Admit(seat, request, now);
            default:
                Close(seat, RelayClose.Malformed);
                return null;
        }
    }

    /// <summary>The connection has ended. It does no harm for one that the relay has closed itself.</summary>
    public void Disconnect(Seat seat)
    {
        if (!seats.Remove(seat))
            return;

        visitors[seat.Player].Seats.Remove(seat);
        Leave(seat);
    }

    public void Close(Seat seat, RelayClose why)
    {
        Disconnect(seat);
        seat.Peer.Close(why);
    }

    /// <summary>Closes the silent. It is due about once a second.</summary>
    public void Sweep(double now)
    {
        foreach (var seat in seats)
        {
            if (now - seat.HeardAt > SilenceSeconds)
                Close(seat, RelayClose.Silent);
        }
        foreach (var (player, visitor) in visitors)
        {
            if (visitor.Seats.Count == 0 && visitor.Claims.IsFull(now) && visitor.FailedJoins.IsFull(now))
                visitors.Remove(player);
        }
    }

    private RelayRequest? Admit(Seat seat, RelayRequest request, double now)
    {
        if (request.Kind is not (RelayFrame.Claim or RelayFrame.List))
            Leave(seat);

        var visitor = visitors[seat.Player];
        var isAllowed = seat.Requests.TryTake(now) && (request.Kind == RelayFrame.Claim
            ? visitor.Claims.TryTake(now)
            : seat.MayCreate(request.Name) || visitor.FailedJoins.Has(now));
        if (!isAllowed)
            Refuse(seat, request, RelayRefusal.Busy);
        return isAllowed ? request : null;
    }

    private static void Refuse(Seat seat, RelayRequest request, RelayRefusal why) => seat.Peer.Send(RelayFrames.Refused(request.Kind, why));

    /// <summary>What is counted for a player, so that a new connection doesn't start it anew.</summary>
    private sealed class Visitor
    {
        public List<Seat> Seats { get; } = [];
        public Allowance Claims { get; } = new(perSecond: 20 / 60.0, burst: 20);

        /// <summary>By match number: otherwise one could try all numbers for a friend's room.</summary>
        public Allowance FailedJoins { get; } = new(perSecond: 20 / 60.0, burst: 20);
    }
}
