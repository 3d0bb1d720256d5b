/*
 * Keeps the state that the simulated players share. A player moves from Lobby into a FakeRoom, by
 * opening one or by joining one that waits, and the second arrival moves the room from Rooms to
 * ActiveMatches. The requests are coroutines that wait first and then change the lists in one go,
 * so no other player sees a half-made change.
 */
namespace Vantaro.Workbench;

/// <summary>A simulated room: its owner's rating, and who sits in it.</summary>
public sealed class FakeRoom(string name, float c0)
{
    public string Name => name;
    public float C0 => c0;
    public List<MatchTestPlayer> Players { get; } = [];
    public bool IsInMatch => Players.Count > 1;

    /// <summary>
    /// The player is added before anyone is told, as SetConnected reads IsInMatch. All are told
    /// again, so the owner learns of the match when the second one sits down.
    /// </summary>
    public void Add(MatchTestPlayer player)
    {
        Players.Add(player);
        Players.ForEach(each => each.SetConnected(this));
    }
}

/// <summary>The relay's rooms, imitated for simulated players: each request takes a fixed time.</summary>
public sealed class TesselClone : GameComponent
{
    public float TimeToJoin { get; set; } = 0.2f;
    public float TimeToCreate { get; set; } = 0.2f;

    /// <summary>The players who are in no room.</summary>
    public List<MatchTestPlayer> Lobby { get; } = [];

    /// <summary>The waiting ones, the oldest first.</summary>
    public List<FakeRoom> Rooms { get; } = [];

    public List<FakeRoom> ActiveMatches { get; } = [];

    public IEnumerator<Wait> CreateRoom(MatchTestPlayer player, FakeRoom room)
    {
        yield return Wait.Seconds(TimeToCreate);
        Seat(player, room);
        Rooms.Add(room);
        Game.Log.Info($"ROOM CREATED {room.Name} c0 {room.C0}");
    }

    public IEnumerator<Wait> JoinRandomRoom(MatchTestPlayer player, FloatRange filter)
    {
        yield return Wait.Seconds(TimeToJoin);
        Game.Log.Info($"JOIN RANDOM ROOM - {player.Name} filter{filter}");
        // Searched after the wait, so rooms opened meanwhile count, and the oldest that fits wins:
        // a filter of 1100 to 1300 takes a room of 1200. No wait lies between this and the
        // removal, so two players can't take the same room.
        if (Rooms.Find(each => filter.IsIncluding(each.C0) && !each.Players.Contains(player)) is not { } room)
            yield break;
        Seat(player, room);
        Rooms.Remove(room);
        ActiveMatches.Add(room);
        Game.Log.Info($"MATCH CREATED - {player.Name} filter{filter} ROOM {room.Name} c0 {room.C0}");
    }

    /// <summary>
    /// For a room that still waits. One already in a match would have its players put back into the
    /// lobby while it stayed in ActiveMatches.
    /// </summary>
    public void RemoveRoom(FakeRoom room)
    {
        Lobby.AddRange(room.Players);
        Rooms.Remove(room);
    }

    private void Seat(MatchTestPlayer player, FakeRoom room)
    {
        Lobby.Remove(player);
        room.Add(player);
    }
}
