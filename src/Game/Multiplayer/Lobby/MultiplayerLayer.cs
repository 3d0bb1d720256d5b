/*
 * Lets two friends meet in a relay room whose name is made from the creator's player id. Creating
 * and joining both go through WhenConnected, which fetches the own id, starts the network and only
 * then asks for the room. The relay's answers come back through OnNotice, and the base class
 * exchanges introductions once the friend is there. Restart drops whatever was going on and
 * returns to the choice of panels.
 */
namespace Vantaro;

/// <summary>The lobby for friends: one creates a match and reads out its number, which is his player id; the other types it.</summary>
public sealed class MultiplayerLayer() : LobbyLayer("MatchNumber")
{
    private readonly ScreenHeader header = new();
    private MatchNumberPanels panels = null!;
    private ResumableTask? connecting;
    /// <summary>
    /// Tells OnNotice whose failure it hears: a joiner may have mistyped, a creator can't have.
    /// </summary>
    private bool isJoining;

    /// <summary>The way here, for the screens before.</summary>
    public static Button CreateButton(NavigationManager menu)
        => new("PLAY WITH FRIENDS", () => menu.Push(menu.Layer<MultiplayerLayer>()), ButtonKind.Teal, "friends")
        {
            Detail = "Meet by a match number",
            TextSize = 38,
        };

    public void OnCreateRoom()
    {
        isJoining = false;
        Show("Creating room...", panels.Waiting);
        WhenConnected(() =>
        {
            // Connect has made sure of the id by now. The name has to be built just as in
            // JoinMatch, or the friend's number leads to another room.
            panels.ShowNumber(Pid);
            Network.JoinOrCreateRoom(RoomName + Pid);
        });
    }

    public void OnJoinRoomSelect()
    {
        Show("JOIN MATCH", panels.Join);
        panels.Number.Focus();
    }

    public void OnJoinRoomSubmit()
    {
        var number = panels.Number.Text.Trim();
        // The number is checked but never parsed, since it becomes part of a room name: leading
        // zeros count, and no integer range limits it.
        if (number.Length == 0 || !number.All(char.IsAsciiDigit))
        {
            var fault = number.Length == 0
                ? "Match Number should not be empty! Please enter a Match Number."
                : "Match Number should contain only numbers!";
            Game.Dialog.ShowOk("Invalid match number", fault, "Ok");
            panels.Number.Text = "";
            return;
        }
        JoinMatch(number);
    }

    public void JoinMatch(string number)
    {
        isJoining = true;
        Show($"JOINING MATCH {number}...", panels.Waiting);
        WhenConnected(() => Network.JoinRoom(RoomName + number));
    }

    protected override Widget Build()
    {
        // The plain id is copied, without the spaces ShowNumber puts between the groups.
        panels = new MatchNumberPanels(this, onCopy: () => Game.SupportMenu.Clipboard?.Invoke(Pid));
        return new Widget { Veil.FromRight(), Veil.FromTop(), header, panels.At(592, 164, 648, 412, Hang.Right) };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Restart();
        if (!Game.SupportMenu.IsNetworkConnected())
            TellNoInternet("Internet connection is needed for multiplayer! Please connect to the internet and try again.");
    }

    protected override void OnPause(bool isPaused)
    {
        // By now the connection belongs to the match, and a pause mustn't cut it.
        if (IsLoading)
            return;
        // A pause gives up the room, so a created match has to be created again afterwards.
        if (isPaused)
            Disconnect();
        else
            Restart();
    }

    protected override void Restart()
    {
        Disconnect();
        if (Game.SupportMenu.IsNetworkConnected())
            Show("PLAY WITH FRIENDS", panels.Choice);
        else
            Show(NoNetworkStatus, null);
    }

    protected override void Disconnect()
    {
        // Goes before the base stops the server: a Connect still waiting could otherwise start the
        // network again or ask for a room nobody wants any more.
        connecting?.Stop();
        base.Disconnect();
    }

    protected override void OnNotice(RelayNotice notice)
    {
        switch (notice)
        {
            case RelayNotice.CreatedRoom:
                Show("MATCH CREATED", panels.Created);
                break;
            // Has to stand before the next case, which takes the same notice for a creator. The
            // typed number is left in the field to be corrected.
            case RelayNotice.JoinRoomFailed when isJoining:
                Disconnect();
                OnJoinRoomSelect();
                Game.Dialog.ShowOk(
                    "Can't connect to the match", "Can't connect to the match number, please check Match Number and try again", "Ok");
                break;
            case RelayNotice.JoinRoomFailed or RelayNotice.ConnectionFailed or RelayNotice.TooManyUsers:
                TellNoServer(Restart);
                break;
        }
    }

    protected override void OnRivalFound() => Show(FoundStatus, panels.Waiting);

    protected override void OnRivalAccepted(MultiplayerParams rival)
    {
        Game.Audio.Play("star 2");
        var arenaName = Game.Config.Get<LobbyConfig>().FriendsArenaName;
        // The room is null because a friends' match has no RoomInfo; type and arena are set on a
        // copy of the rival's data instead. LoadMatch also marks the screen as loading, which
        // makes OnDisable leave the connection open.
        LoadMatch(rival with { RoomType = MultiplayerRoomType.Training, ArenaName = arenaName }, room: null);
        Game.Analytics.ReportMultiplayerGameMatch("FriendRoom");
    }

    private void Show(string status, Widget? panel)
    {
        header.Title = status;
        panels.Show(panel);
    }

    private void WhenConnected(Action ask) => connecting = StartTask(Connect(ask));

    private IEnumerator<Wait> Connect(Action ask)
    {
        yield return Wait.For(FetchPid());
        if (Pid.Length == 0)
        {
            TellNoServer(Restart);
            yield break;
        }
        Network.Start(RoomName);
        // There is no time limit here. A failed connection arrives as a notice, and its handling
        // disconnects, which stops this task.
        yield return Wait.Until(() => Network.IsReady);
        ask();
    }
}
