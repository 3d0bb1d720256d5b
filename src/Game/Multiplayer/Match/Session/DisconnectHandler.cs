namespace Vantaro;

public enum MultiplayerState { BothConnected, WaitingForOpponent, NeetToConnect, RoomCreator, RoomJoin }

public interface DisconnectHandlerDelegate
{
    /// <summary>While it is false the handler does nothing.</summary>
    bool IsGameRunning { get; }

    void OnGameShouldFinishBecauseOfDisconnect(bool currentPlayerForfeited, string msg);

    /// <summary>Either side has dropped out.</summary>
    void OnDisconnect();

    /// <param name="currentPlayerWasWaiting">This device has not dropped out itself.</param>
    void OnReconnect(bool currentPlayerWasWaiting);

    void UpdateWaitingTime(float timeRemaining);
    void StopShowingWaitingTime();
}

/// <summary>
/// Counts the drops of both sides, and brings the two together again in their private room.
/// A chain is one episode, from the first drop of either until they are in one room again.
/// </summary>
public sealed class DisconnectHandler(DisconnectHandlerDelegate myDelegate, string supportRoomNameGUID) : GameComponent
{
    public const string ForfeitText = "Disconnected! You forfeit the match!";
    private const string TooManyExitsText = "Too many disconnects! You forfeited the match.";

    /// <summary>Who waits does so a little longer than the other may stay away, for that one's way back.</summary>
    private const float GraceSeconds = 1.5f;

    private const float RetrySeconds = 0.5f;

    private double realTimeWhenFirstExited;

    /// <summary>This device has hung up, and isn't trying to come back yet.</summary>
    private bool isAway;

    public float WaitingTime { get; set; } = 15;
    public MultiplayerState State { get; private set; }
    public int Exits { get; private set; }
    public int OpponentExits { get; private set; }
    public bool HasExitedInThisChain { get; private set; }
    public int MaxExits => Game.ConfigBase.MaxDisconnects;
    public bool IsConnectionOk => State == MultiplayerState.BothConnected;

    /// <summary>This device is not in the room in which it would wait.</summary>
    public bool IsReconnecting => !IsConnectionOk && !IsInPrivateRoom;

    private QVNetwork Network => Game.Network;
    private bool IsInPrivateRoom => Network.RoomName == supportRoomNameGUID;
    private float ElapsedSeconds => (float)(Game.Clock.RealTime - realTimeWhenFirstExited);

    /// <summary>This device leaves.</summary>
    public void StopServer()
    {
        if (!myDelegate.IsGameRunning)
            return;
        Game.Debug.Trace("STOP SERVER");
        StopTasks();
        Network.StopServer();
        Exits += HasExitedInThisChain ? 0 : 1;
        HasExitedInThisChain = true;
        isAway = true;
        Interrupt(MultiplayerState.NeetToConnect);
    }

    /// <summary>This device is back.</summary>
    public void ReconnectToServer()
    {
        if (!myDelegate.IsGameRunning || !isAway)
            return;
        isAway = false;
        if (Exits > MaxExits)
            Forfeit(TooManyExitsText);
        else if (ElapsedSeconds > WaitingTime)
            Forfeit(ForfeitText);
        else
            Dial();
    }

    protected override void OnEnable() => Network.OnNotice += OnNotice;
    protected override void OnDisable() => Network.OnNotice -= OnNotice;

    /// <summary>What has happened while the scene was loading has come without a notice.</summary>
    protected override void OnStart()
    {
        if (IsConnectionOk && Network.ConnectedPlayers() == 0)
            OnNotice(Network.RoomName is null ? RelayNotice.ConnectionFailed : RelayNotice.PeerLeft);
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused)
            StopServer();
        else
            ReconnectToServer();
    }

    protected override void Update()
    {
        if (IsConnectionOk || isAway || !myDelegate.IsGameRunning)
            return;
        var secondsLeft = WaitingTime + GraceSeconds - ElapsedSeconds;
        if (secondsLeft >= 0)
            myDelegate.UpdateWaitingTime(secondsLeft);
        else if (IsInPrivateRoom)
            Finish(currentPlayerForfeited: false, "Opponent timed out!");
        else
            Forfeit(ForfeitText);
    }

    private void OnNotice(RelayNotice notice)
    {
        if (!myDelegate.IsGameRunning)
            return;
        switch (notice)
        {
            case RelayNotice.ConnectionFailed or RelayNotice.TooManyUsers:
                OnOwnLineBroken();
                break;
            case RelayNotice.PeerLeft:
                OnOpponentLeft();
                break;
            case RelayNotice.PeerJoined when !IsConnectionOk:
                OnMetAgain();
                break;
            case RelayNotice.JoinedLobby when !IsConnectionOk:
                CreateRoom();
                break;
            case RelayNotice.CreatedRoom when !IsConnectionOk:
                State = MultiplayerState.RoomCreator;
                break;
            case RelayNotice.CreateRoomFailed when !IsConnectionOk:
                State = MultiplayerState.RoomJoin;
                Network.JoinRoom(supportRoomNameGUID);
                break;
            case RelayNotice.JoinRoomFailed when !IsConnectionOk:
                Retry(CreateRoom);
                break;
        }
    }

    private void OnOwnLineBroken()
    {
        var isFirstBreak = !HasExitedInThisChain;
        StopServer();
        if (isFirstBreak)
            ReconnectToServer();
        else
            Retry(ReconnectToServer);
    }

    /// <summary>Who stands in the private room already stays, or he would leave it just as the other returns.</summary>
    private void OnOpponentLeft()
    {
        OpponentExits++;
        Game.Debug.Trace($"opponent disconnects: {OpponentExits}");
        Interrupt(MultiplayerState.WaitingForOpponent);
        if (!myDelegate.IsGameRunning)
            return;
        if (OpponentExits > MaxExits)
            Finish(currentPlayerForfeited: false, "You win! Opponent forfeited!");
        else if (!IsInPrivateRoom)
            Dial();
    }

    private void OnMetAgain()
    {
        var wasWaiting = !HasExitedInThisChain;
        StopTasks();
        State = MultiplayerState.BothConnected;
        HasExitedInThisChain = false;
        myDelegate.StopShowingWaitingTime();
        myDelegate.OnReconnect(wasWaiting);
    }

    private void Interrupt(MultiplayerState state)
    {
        if (IsConnectionOk)
            realTimeWhenFirstExited = Game.Clock.RealTime;
        State = state;
        myDelegate.OnDisconnect();
    }

    private void Dial() => Network.Start(Game.ConfigBase.GetMatchServerAppName());

    private void CreateRoom()
    {
        if (myDelegate.IsGameRunning && !Network.CreateRoom(supportRoomNameGUID, levelName: "", maxPlayers: 2, isVisible: false))
            Retry(CreateRoom);
    }

    private void Retry(Action attempt) => this.WaitAndExecute(RetrySeconds, attempt);

    private void Forfeit(string text)
    {
        Finish(currentPlayerForfeited: true, text);
        Network.StopServer();
    }

    private void Finish(bool currentPlayerForfeited, string text)
    {
        myDelegate.StopShowingWaitingTime();
        myDelegate.OnGameShouldFinishBecauseOfDisconnect(currentPlayerForfeited, text);
    }
}
