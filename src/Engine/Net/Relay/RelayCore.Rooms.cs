/*
 * Matches seats with rooms and tells both sides who comes and goes. Serve looks a request up with
 * Find, by name or among the waiting rooms, and then lists, creates, enters or refuses. A room
 * stays in the waiting list until its first fill, but keeps its name until the last seat leaves,
 * so a rival can come back to it by name.
 */
namespace Vantaro.Engine;

public sealed partial class RelayCore
{
    private readonly Dictionary<(string Label, string Name), Room> named = [];

    /// <summary>The one that has waited longest comes first.</summary>
    private readonly List<Room> waiting = [];

    /// <summary>For the first time.</summary>
    public event Action<Room>? RoomFilled;

    /// <summary>
    /// Raised when the last seat leaves, even if the room was never filled.
    /// </summary>
    public event Action<Room>? RoomClosed;

    /// <summary>The room that a request names or would find; it needn't admit the caller.</summary>
    public Room? Find(Seat seat, RelayRequest request) => request.Kind == RelayFrame.JoinRandom
        ? waiting.Find(room => room.IsOfferedIn(seat.Label, request.Lobby) && room.HasValuesIn(request.Numbers))
        : named.GetValueOrDefault((seat.Label, request.Name));

    /// <summary>Answers a request for a room or a list that <see cref="Receive"/> has handed back.</summary>
    public void Serve(Seat seat, RelayRequest request)
    {
        if (!seats.Contains(seat))
            return;

        var room = Find(seat, request);
        // When false, a request that ends in NoRoom also draws on the player's FailedJoins
        // allowance.
        var mayCreate = seat.MayCreate(request.Name);
        if (request.Kind == RelayFrame.List)
            List(seat, request.Lobby);
        else if (request.Kind is RelayFrame.Create or RelayFrame.JoinOrCreate && room is null && mayCreate)
            Create(seat, request);
        else if (request.Kind == RelayFrame.Create && mayCreate)
            Refuse(seat, request, RelayRefusal.NameTaken);
        else if (request.Kind != RelayFrame.Create && room is not null && room.Admits(seat))
            Enter(seat, room);
        else
        {
            // Full, foreign and missing rooms look alike.
            if (!mayCreate)
                visitors[seat.Player].FailedJoins.TryTake(seat.HeardAt);
            Refuse(seat, request, RelayRefusal.NoRoom);
        }
    }

    private void List(Seat seat, string lobby)
    {
        var rooms = waiting.Where(room => room.IsOfferedIn(seat.Label, lobby)).Take(RelayFrames.MaxListedRooms);
        seat.Peer.Send(RelayFrames.Rooms([.. rooms.Select(room => room.Creation.Numbers.FirstOrDefault())]));
    }

    private void Create(Seat seat, RelayRequest request)
    {
        var room = new Room(seat.Label, request);
        // Nameless rooms stay out of the dictionary, where a second one would throw as a duplicate
        // key. Only a random join finds them.
        if (request.Name.Length > 0)
            named.Add((seat.Label, request.Name), room);
        if (room.IsWaiting)
            waiting.Add(room);
        room.Add(seat);
        seat.Peer.Send(RelayFrames.Entered(hasCreated: true));
    }

    private void Enter(Seat seat, Room room)
    {
        // Must be read before the seat is added. A later refill neither touches the waiting list
        // nor raises RoomFilled again.
        var isFirstFill = room.Owners is null;
        room.Add(seat);
        // Never null as long as Leave drops a room once it is empty, so whoever enters finds
        // somebody there.
        var rival = room.RivalOf(seat)!;
        seat.Peer.Send(RelayFrames.Entered(hasCreated: false));
        seat.Peer.Send(RelayFrames.PeerJoined(rival.Player));
        rival.Peer.Send(RelayFrames.PeerJoined(seat.Player));
        if (!isFirstFill)
            return;

        waiting.Remove(room);
        RoomFilled?.Invoke(room);
    }

    private void Leave(Seat seat)
    {
        if (seat.Room is not { } room)
            return;

        var rival = room.RivalOf(seat);
        room.Remove(seat);
        if (rival is not null)
        {
            rival.UnseenLeavings++;
            rival.Peer.Send(RelayFrames.Of(RelayFrame.PeerLeft));
            return;
        }

        // Does nothing for a nameless room, just as the next line does nothing for one that has
        // been filled.
        named.Remove((room.Label, room.Creation.Name));
        waiting.Remove(room);
        RoomClosed?.Invoke(room);
    }
}
