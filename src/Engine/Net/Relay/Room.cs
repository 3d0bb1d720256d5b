namespace Vantaro.Engine;

/// <summary>Two seats. A room that was full once belongs to those two players, or a searcher would land on a results screen.</summary>
public sealed class Room(string label, RelayRequest creation)
{
    private readonly List<Seat> seats = new(2);

    public string Label => label;

    /// <summary>The request that made it, with its name, lobby and values.</summary>
    public RelayRequest Creation => creation;

    public (long One, long Other)? Owners { get; private set; }
    public bool IsWaiting => creation.IsVisible && Owners is null;

    internal Seat? RivalOf(Seat seat) => seats.Count < 2 ? null : seats[seats[0] == seat ? 1 : 0];

    internal bool Admits(Seat seat) => seats is [var present]
        && (Owners is not { } owners || owners == (present.Player, seat.Player) || owners == (seat.Player, present.Player));

    internal bool IsOfferedIn(string searchersLabel, string lobby) => IsWaiting && label == searchersLabel && creation.Lobby == lobby;

    internal bool HasValuesIn(ImmutableArray<int> ranges)
    {
        for (var i = 0; i < ranges.Length / 2; i++)
        {
            if (i >= creation.Numbers.Length || creation.Numbers[i] < ranges[2 * i] || creation.Numbers[i] > ranges[2 * i + 1])
                return false;
        }
        return true;
    }

    internal void Add(Seat seat)
    {
        seats.Add(seat);
        seat.Room = this;
        if (seats.Count == 2)
            Owners ??= (seats[0].Player, seat.Player);
    }

    internal void Remove(Seat seat)
    {
        seats.Remove(seat);
        seat.Room = null;
    }
}
