/*
 * Connects the ranked lobby and keeps it searching until a rival is accepted or the player quits.
 * FindMatch sets the room and pushes the screen, OnEnable starts the show and the connection, and
 * Connect waits for a network, fetches the id and hands over to the search. Failures and lost
 * rivals both go back through ConnectAfter, which drops the old connection first. An accepted
 * rival is shown here, but the match is started by Entertain.
 */
namespace Vantaro;

/// <summary>The ranked lobby: finds a rival of a similar rating in one kind of room. This half is its connection.</summary>
public sealed partial class MultiplayerLobbyLayer() : LobbyLayer("Game")
{
    private const string SearchStatus = "Looking for a match...";
    private const float LongestRetrySeconds = 8;
    private const float NoNetworkRetrySeconds = 5;

    private readonly SkillBandSearch search = new();
    private ResumableTask? connecting;
    private RoomInfo room = null!;
    /// <summary>
    /// Set back only in OnEnable, so the reported time covers the whole stay with its retries and
    /// lost rivals.
    /// </summary>
    private float lobbyTimer;
    private float retrySeconds;

    protected override string RoomName => $"{base.RoomName}{room.Room}";

    protected override PlayerPositions.PlayerPosition? OwnPosition => ownBoard.Place.MyPosition;

    public void FindMatch(RoomInfo info)
    {
        // Has to be set before the push: Present and RoomName both read it as soon as the screen
        // is enabled.
        room = info;
        Navigation.Push(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Add(search);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Game.LeaderboardPositions.ClearPlayerCache();
        lobbyTimer = 0;
        retrySeconds = 0;
        Present();
        if (Game.SupportMenu.IsNetworkConnected())
        {
            Restart();
            return;
        }
        // Present has just started Entertain, which would go on to a warm-up behind the dialog.
        StopTasks();
        view.ShowStatus(NoNetworkStatus);
        TellNoInternet("No internet connection! Please connect to the internet and try again.");
    }

    protected override void OnDisable()
    {
        Stage?.Table.Clear();
        base.OnDisable();
    }

    /// <summary>
    /// Pausing and resuming both quit. Quit itself ignores the call while a match is loading.
    /// </summary>
    protected override void OnPause(bool isPaused) => Quit();

    protected override void OnBack()
    {
        // An open quiz takes the first press. With a rival in the room a press does nothing more,
        // so Back can't desert him.
        if (trivia.IsOpen)
            trivia.Hide();
        else if (!IsConnected)
            Quit();
    }

    protected override void Restart()
    {
        ConnectAfter(0, SearchStatus);
        Game.Analytics.ReportMultiplayerEvent("OpenLobby");
    }

    protected override void Disconnect()
    {
        connecting?.Stop();
        search.StopTasks();
        base.Disconnect();
    }

    protected override void OnNotice(RelayNotice notice)
    {
        switch (notice)
        {
            case RelayNotice.JoinedLobby:
                view.ShowStatus(SearchStatus);
                break;
            case RelayNotice.CreatedRoom or RelayNotice.JoinedRoom:
                // A room was reached, so the next failure starts again from the shortest wait.
                retrySeconds = 0;
                break;
            case RelayNotice.CreateRoomFailed or RelayNotice.ConnectionFailed or RelayNotice.TooManyUsers:
                // Doubles the wait within its limits: from 0 the failures give 1, 2, 4, 8 and then
                // 8 seconds each time.
                retrySeconds = Math.Clamp(2 * retrySeconds, 1, LongestRetrySeconds);
                ConnectAfter(retrySeconds, "Error with the connection, retry later...");
                break;
        }
    }

    protected override void OnRivalFound() => view.ShowStatus(FoundStatus, isFound: true);

    protected override void OnRivalAccepted(MultiplayerParams rival)
    {
        Game.Analytics.ReportMultiplayerEvent("Matched");
        rivalBoard.ShowRival(rival);
    }

    /// <summary>The opening is only played again when a rival was shown. Otherwise the warm-up goes on undisturbed.</summary>
    private void ConnectAfter(float seconds, string status)
    {
        // Read before Disconnect, which clears Rival.
        var hadRival = Rival is not null;
        Disconnect();
        if (hadRival)
            Present();
        view.ShowStatus(status);
        connecting = StartTask(Connect(seconds));
    }

    private IEnumerator<Wait> Connect(float delay)
    {
        yield return Wait.RealSeconds(delay);
        // Asks again every five seconds for as long as there is no network; only Disconnect or
        // leaving ends it.
        while (!Game.SupportMenu.IsNetworkConnected())
        {
            view.ShowStatus(NoNetworkStatus);
            yield return Wait.RealSeconds(NoNetworkRetrySeconds);
        }
        yield return Wait.For(FetchPid());
        // The id may still be empty here, and the search begins all the same: ExchangeIntros asks
        // for it once more before the player is introduced.
        ownBoard.Place.FetchPlayerInfo(Pid);
        search.Begin(RoomName);
    }

    private void StartMatch(MultiplayerParams rival)
    {
        LoadMatch(rival with { RoomType = room.Room, UseRoomParams = true }, room);
        Game.Analytics.ReportMultiplayerLobbyMatchFound($"{room.Room}", lobbyTimer);
        Game.Analytics.ReportLobbyComplete(true, $"{room.Room}");
    }

    private void Quit()
    {
        // Header, Back, a pause and the drill's way out all lead here, and some can still come
        // while the match loads. Closing then would also report a found match as a quit one.
        if (IsLoading)
            return;
        Close();
        Game.Analytics.ReportMultiplayerLobbyQuit($"{room.Room}", lobbyTimer);
        Game.Analytics.ReportLobbyComplete(false, $"{room.Room}");
    }
}
