/*
 * Runs the local side of an online match by passing each decision to the session and acting when
 * the session calls back. A serve is requested through Session and starts in BeginServe; a result
 * goes to Session.Decide and reaches the base class in Book. Points awarded here are sent to the
 * rival and applied at once, while the rival's scores arrive in OnRemoteSync, which turns their
 * player tags into local ones. StartGame sets up the server, the stakes and the session before
 * play begins.
 */
namespace Vantaro;

/// <summary>
/// An online match of the first generation, on the same <see cref="OnlineSession"/> as the second. It never pauses, its back key
/// leaves it at once, a drop only repeats the point, and it moves neither rating nor leaderboards.
/// </summary>
public sealed partial class MultiplayerMatchController(GameStartScript starter, MatchParams setUp)
    : MatchController(starter, setUp), IOnlineMatch
{
    /// <summary>From this version of the rival's introduction on, the other player serves first in a rematch.</summary>
    private const int FirstVersionThatSwapsServer = 7;

    /// <summary>
    /// Real time at StartGame, from which Book works out the reported duration.
    /// </summary>
    private double startedAt;

    public OnlineSession Session => field ??= new(this, Params, Ui);
    public RemotePlayer Remote { get; } = new();
    /// <summary>
    /// Null once the serve has been struck, because HitBall clears IsInServe.
    /// </summary>
    public IBallHitter? ServingPlayer => Human.IsInServe ? Human : Remote.IsInServe ? Remote : null;

    private MultiplayerParams Online => Params.MultiplayerParams;
    private OnlineStakes Stakes => new(Game, Online);
    private string RoomName => Online.RoomType.ToString();

    public override void StartServe(PlayerBase player)
    {
        // The ball stays out of play while the request is pending; the serve itself starts in
        // BeginServe.
        Ball.IsBallInGame = false;
        Session.AskForServe(player.TeamTag);
    }

    public override void AwardPoint(SingleTableTennis.AwardPointParams point)
    {
        Session.SendScore(GameType.ToGameScoreSync(point));
        base.AwardPoint(point);
    }

    public override void Decide(MatchResult result) => Session.Decide(result);

    public override void OnPause() { }

    public override void OnResume(bool exit) => Leave();

    public override void Leave() => Session.Leave();

    public override void OnRematch() => Session.OnRematch();

    public override void OnSendMessage(string message) => Session.SendPresetMessage(message);

    void IOnlineMatch.OnOpponentReady() { }

    void IOnlineMatch.BeginPlay() => GameType.StartMatch(Online.ActiveTag);

    void IOnlineMatch.BeginServe(int teamTag) => base.StartServe(GetPlayer(teamTag));

    void IOnlineMatch.OnServeTimeOut()
    {
        PutBallAway();
        GameType.OnTimeOut();
    }

    void IOnlineMatch.Interrupt() => PutBallAway();

    /// <summary>
    /// The tag is ignored: a default point names no winner, and this class's AwardPoint still sends
    /// it to the rival.
    /// </summary>
    void IOnlineMatch.SettleInterruptedPoint(int? winnerTag) => AwardPoint(default);

    void IOnlineMatch.OnRemoteSync(in MGameScoreSync sync)
    {
        if (sync.IsTimeOut)
            PutBallAway();
        // Each side gives its own player tag 0, so the rival's tags must be converted before they
        // touch the local score.
        GameType.SyncGameScore(sync with { ServingPlayerTag = RemoteSpace.RemoteToLocalPlayerTag(sync.ServingPlayerTag) });
        var winnerTag = RemoteSpace.RemoteToLocalPlayerTag(sync.PlayerTagThatWonPoint);
        // Calls the base method, since this class's own AwardPoint would send the score back to
        // the rival. A negative tag means that nobody won the point.
        base.AwardPoint(new(winnerTag < 0 ? null : GetPlayer(winnerTag), sync.IsSetWon, sync.IsTimeOut));
    }

    void IOnlineMatch.Declare(bool isPlayerWinner)
    {
        PutBallAway();
        // Goes through Session like any other result, so that the booking is left to Book.
        Decide(GameType.ResultFor(isPlayerWinner, MatchEnd.Disconnect));
    }

    void IOnlineMatch.Book(MatchResult result)
    {
        Stakes.BookUnrated(result.IsWon);
        Game.Analytics.ReportMultiplayerMatchEnd(RoomName);
        Game.Analytics.ReportMultiplayerDuration(RoomName, (float)(Game.Clock.RealTime - startedAt));
        // Ends the match in the base class, past the override that would hand the result to
        // Session again.
        base.Decide(result);
    }

    protected override PlayerBase CreateOpponent() => Remote;

    protected override void StartGame()
    {
        Game.Debug.Trace($"Active Tag {Online.ActiveTag}");
        startedAt = Game.Clock.RealTime;
        GameType.Score.ServerTag = Online.ActiveTag;
        Ui.SetPauseActive(false);
        Stakes.Start();
        Add(Session).OnRulesReady();
        // A rival with version 7 swaps the server, one with version 6 doesn't.
        Session.Rematch.SwapsServer = Online.MultiplayerVersion >= FirstVersionThatSwapsServer;
        Session.Rematch.OnWish += isAgreed => Game.Analytics.ReportMultiplayerRematch(RoomName, isAgreed);
    }

    protected override void OnGameWon(MatchResult result)
    {
        var fee = Game.Config.Get<MultiplayerRooms>().FindRoomByType(Online.RoomType)?.Fee ?? 0;
        // Works out the rival's coins after this match: a local win costs them the fee, a loss
        // brings them the prize. With a fee of 100 and a local win, 150 coins leave 50, too few
        // for a rematch, while 200 leave exactly enough. Without room parameters the answer is
        // yes, and an unknown room counts as free.
        Session.Rematch.CanOpponentPay = !Online.UseRoomParams || Online.OpponentCoins + (result.IsWon ? -fee : Stakes.Prize) >= fee;
        var results = MultiplayerGameDone.GameParams.FromResult(Game, Params, result, Leave);
        Session.ShowResults(results, ShowResults);
    }

    protected override void Update()
    {
        // Between the last point and the results the relay is still being asked for the win, which leaving would lose.
        if (Game.Navigation.ShouldGoBack && (Session.IsGameRunning || GameDone))
            Leave();
    }

    private void PutBallAway()
    {
        GameType.StopTasks();
        RemoveBallFromGame();
        Ball.TakeBall();
        Ball.Position = Vector3.Zero;
    }
}
