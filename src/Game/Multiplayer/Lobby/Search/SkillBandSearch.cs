/*
 * Looks for a rival by running one task, which Begin starts, through the phases that the
 * configuration gives. Each cycle restarts the server connection, waits for the lobby, tries
 * filtered random joins with a widening window, then opens a room under the player's own rating
 * and waits there. The task doesn't hear from the network directly: OnNotice sets flags, and the
 * task polls them. A PeerJoined notice stops the task wherever it stands.
 */
namespace Vantaro;

/// <summary>Matchmaking: joins a waiting room of a similar rating or waits in one of its own, by turns, until it has a rival.</summary>
public sealed class SkillBandSearch : GameComponent
{
    /// <summary>A room that could be joined, but whose owner has just gone, is left after so long.</summary>
    private const float SecondsAloneInRoom = 5;

    private string lobbyName = "";
    private int skillLevel;
    /// <summary>
    /// Holds what JoinLobby returned, so while it is false a JoinedLobby notice leads to a request
    /// for the named lobby.
    /// </summary>
    private bool joinedSqlLobby;
    private bool joinedLobby;
    private bool joinedRoomFailed;

    private QVNetwork Network => Game.Network;

    /// <summary>Connects, and searches among those who have chosen the same kind of room.</summary>
    public void Begin(string roomName)
    {
        lobbyName = roomName;
        skillLevel = Game.PlayerSettings.GetLobbyEloRating();
        Game.Debug.Log($"Elo Rating {skillLevel}");
        StopTasks();
        StartTask(JoinRoomFilterFlow());
    }

    protected override void OnEnable() => Network.OnNotice += OnNotice;

    protected override void OnDisable() => Network.OnNotice -= OnNotice;

    private IEnumerator<Wait> JoinRoomFilterFlow()
    {
        // The first cycle uses this server type whatever its phase says, since a phase's own type
        // is taken over only at the end of its cycle.
        var serverType = QVNetwork.ServerType.FastestServer;
        foreach (var phase in Game.Config.Get<RankedConnectionDescription>().GetDefault().Cycles())
        {
            RestartServer(serverType);
            yield return Wait.Until(() => joinedLobby);
            yield return Wait.For(TryWaitingRooms(phase));

            Game.Debug.Log($"Create room skill {skillLevel}");
            Network.CreateRoomForFilter(lobbyName, [skillLevel]);
            yield return Wait.Seconds(phase.WaitInRoom.Random(Game.Random));
            serverType = phase.ServerType;
        }
    }

    private IEnumerator<Wait> TryWaitingRooms(ConnectionTry phase)
    {
        // Counts up to and including the number of steps: 10 steps make 11 attempts. With a rating
        // of 1200 and a widest window of 1000, attempt 0 asks for 1199 to 1201, attempt 5 for 700
        // to 1700, bounds excluded.
        for (var tryIndex = 0; tryIndex <= phase.NumConnectionTries; tryIndex++)
        {
            if (tryIndex > 0)
                yield return Wait.Seconds(phase.TimeBetweenConnectTries);
            var filter = phase.FilterAt(tryIndex, skillLevel);
            Game.Debug.Log($"Filter String - {filter} mySkill {skillLevel}");
            // Cleared before the request, or the failure of the attempt before would end this wait
            // at once.
            joinedRoomFailed = false;
            if (!Network.JoinRandomRoomWithFilter(lobbyName, filter))
                continue;

            var deadline = Game.Clock.RealTime + SecondsAloneInRoom;
            // A rival's arrival stops the task here, so the room is kept. Running on without a
            // failure means that the time is up, and the room is left.
            yield return Wait.Until(() => joinedRoomFailed || Game.Clock.RealTime > deadline);
            if (!joinedRoomFailed)
                Network.LeaveRoom();
        }
    }

    private void RestartServer(QVNetwork.ServerType serverType)
    {
        Network.StopServer();
        // Both flags fall before the new start, so that the cycle waits for the lobby of its own
        // connection.
        joinedSqlLobby = false;
        joinedLobby = false;
        Network.StartToServer(Game.ConfigBase.GetMatchServerAppName(), serverType);
    }

    private void OnNotice(RelayNotice notice)
    {
        switch (notice)
        {
            case RelayNotice.JoinedLobby when !joinedSqlLobby:
                joinedSqlLobby = Network.JoinLobby(lobbyName);
                break;
            case RelayNotice.JoinedLobby:
                joinedLobby = true;
                if (Game.Debug.IsOn)
                    Network.ListRooms(lobbyName);
                break;
            case RelayNotice.RoomsListed:
                Game.Debug.Log($"Waiting rooms: {string.Join(", ", Network.ListedRooms)}");
                break;
            case RelayNotice.JoinRoomFailed or RelayNotice.RandomJoinFailed:
                joinedRoomFailed = true;
                break;
            case RelayNotice.PeerJoined:
                StopTasks();
                break;
        }
    }
}
