/*
 * What the rules want, such as a serve or the booking of a result, goes to the session first and
 * comes back through IOnlineMatch once it may happen; only then does the base class act. Points
 * judged here are sent by SendScore before the rules go on, and OnRemoteSync takes the same steps
 * with a point judged by the rival. On each device tag 0 is the own player and 1 the rival, so
 * tags from the network have to be turned round.
 */
namespace Vantaro;

/// <summary>
/// The hub of an online match. Each device runs the whole match, with a replica in the rival's place, and judges only the
/// rival's shots. This half joins the rules to the <see cref="OnlineSession"/>; the other half carries the rally.
/// </summary>
public sealed partial class TableTennisMultiplayerMatchController(
    TableTennisGameStartScript starter, MatchParams setUp, TableTennisClassic rules)
    : TableTennisMatchController(starter, setUp, rules), IOnlineMatch
{
    /// <summary>
    /// Made at first use, because it needs this controller, and then kept: all callers must share
    /// one session.
    /// </summary>
    public OnlineSession Session => field ??= new(this, Params, Ui);
    public TableTennisClassic Rules => rules;
    public TableTennisPlayerBase Human => Players[0];
    public TableTennisPlayerBase RemotePlayer => Players[1];
    /// <summary>
    /// Null between serves, which is how the session knows to stop the serve clock and hide it.
    /// </summary>
    public IBallHitter? ServingPlayer => Human.IsInServe ? Human : RemotePlayer.IsInServe ? RemotePlayer : null;

    /// <param name="room">None for a match between friends.</param>
    public static MatchParams CreateSetUp(Game game, MultiplayerParams online, RoomInfo? room)
    {
        var setUp = MatchParams.CreateDefault(game);
        setUp.SetMultiplayer(online, room, game.ConfigBase);
        setUp.Player1Name = game.FriendProfiles.PlayerName;
        setUp.EventsDelegate = new RoomMatch();
        setUp.CreateController = (starter, match, rules)
            => new TableTennisMultiplayerMatchController(starter, match, (TableTennisClassic)rules);
        return setUp;
    }

    public override TableTennisPlayerBase CreateOpponentPlayer(int tableSide, bool canAlwaysHit)
    {
        if (Params.P2Type == PlayerType.Racket)
            return AddPlayer(new TableTennisRemotePlayerRacket(), tableSide, canAlwaysHit);
        var character = CreateCharacter(new RemotePlayerLookInitialiser(Params.MultiplayerParams));
        return AddPlayer(new TableTennisRemotePlayer(character), tableSide, canAlwaysHit);
    }

    public override void StartGame()
    {
        var online = Params.MultiplayerParams;
        Game.Debug.Trace($"Active Tag {online.ActiveTag}");
        // Added before the rules start, since their callbacks rely on parts that the session makes
        // in OnCreate.
        Add(Session);
        CameraController.MaySlowDown = false;
        // Tag 0 means that this player serves first; the rival's device holds the opposite tag.
        rules.StartMatch(online.ActiveTag);
        // Without an intro nobody taps, and OnRulesReady alone lets the session signal the rival.
        Intro?.OnPlayer1Entered += Session.OnPlayerEntered;
        Intro?.AlreadyPlayed.IsVisible = Game.PlayedGames.IsGamePlayed(online.Player2Pid);
    }

    /// <summary>The display is there from now on, so that nobody is held by a rival who never gets ready.</summary>
    public override void OnRulesReady()
    {
        Ui.IsShown = true;
        CameraCues?.OnServe(RemotePlayer);
        Session.OnRulesReady();
    }

    public override void StartServe(TableTennisPlayerBase player)
    {
        // Out of play while the two devices agree. The serve itself begins in
        // IOnlineMatch.BeginServe.
        Ball.IsBallInGame = false;
        Session.AskForServe(player.TeamTag);
    }

    public override void OnMissedServe()
    {
        // Only the server's device reports a missed toss; the other learns of it as a score. The
        // default point names no winner.
        if (Human.IsInServe)
            AwardPoint(default);
    }

    public override void OnLet()
    {
        SendScore(default);
        rules.OnLet();
    }

    public override void AwardPoint(AwardPointParams point)
    {
        // The record must hold the score before the rules go on, because the rival takes it over
        // and then makes the same step himself. Sent afterwards, the point would be counted on
        // from a different state.
        SendScore(point);
        rules.ContinueFromLastPoint(point);
    }

    public override void Decide(MatchResult result) => Session.Decide(result);

    public override void OnGameWon(bool isPlayerWinner)
        => Session.ShowResults(DescribeResult() with { WinnerIndex = isPlayerWinner ? 0 : 1 }, ShowResults);

    public override void OnPause() => Session.ShowPauseDialog();

    public override void OnResume(bool exit)
    {
        // There is nothing to do for a plain resume, as play went on behind the dialog.
        if (exit)
            Session.Forfeit();
    }

    public override void Leave() => Session.Leave();
    public override void OnRematch() => Session.OnRematch();
    public override void OnSendMessage(string message) => Session.SendPresetMessage(message);

    void IOnlineMatch.OnOpponentReady() => Intro?.OnPlayer2Entered();
    void IOnlineMatch.BeginPlay() => rules.OnIntroComplete();
    /// <summary>
    /// Calls the base method, as the override would only ask the session for the serve again.
    /// </summary>
    void IOnlineMatch.BeginServe(int teamTag) => base.StartServe(GetPlayer(teamTag));
    void IOnlineMatch.Declare(bool isPlayerWinner) => rules.Declare(isPlayerWinner);
    /// <summary>
    /// The override would hand the result back to the session, which ignores a second one, and it
    /// would never be booked.
    /// </summary>
    void IOnlineMatch.Book(MatchResult result) => base.Decide(result);

    void IOnlineMatch.OnServeTimeOut()
    {
        rules.TimeoutCount[Human.TeamTag]++;
        RemoveBallFromGame();
        rules.OnTimeOut();
    }

    void IOnlineMatch.Interrupt()
    {
        // A drop can come during the intro, so the match is made ready here, and pending tasks of
        // the rules are stopped before they act on a ball that is gone.
        Intro?.Skip();
        rules.IsMatchReady = true;
        rules.StopTasks();
        rules.ExitCount[Human.TeamTag] = Session.DisconnectHandler.Exits;
        rules.ExitCount[RemotePlayer.TeamTag] = Session.DisconnectHandler.OpponentExits;
        RemoveBallFromGame();
    }

    /// <summary>
    /// Tag 0 is passed by the device that waited. Null leaves the choice to the rules, when both
    /// had dropped. Either way AwardPoint sends the outcome to the rival.
    /// </summary>
    void IOnlineMatch.SettleInterruptedPoint(int? winnerTag)
        => AwardPoint(rules.AwardPointAfterDisconnect(winnerTag is { } tag ? GetPlayer(tag) : null));

    void IOnlineMatch.OnRemoteSync(in MGameScoreSync sync)
    {
        // The sender calls himself 0, so a point he won arrives as 0 and becomes 1 here.
        var winnerTag = RemoteSpace.RemoteToLocalPlayerTag(sync.PlayerTagThatWonPoint);
        // Has to be read before the rally is ended below, which takes the ball out of the game.
        var hasJudgedOwnShot = Ball.IsBallInGame && Ball.PlayerThatHitBall == Human;
        // A let is recognised by two signs: the rival names no winner, and the own rules call the
        // own shot a let. Any other point without a winner, such as a missed toss, takes the
        // ordinary way at the end.
        var isLet = hasJudgedOwnShot && rules.CallOwnShot() == RallyVerdict.Let && winnerTag < 0;
        rules.TimeoutCount[RemotePlayer.TeamTag] += sync.IsTimeOut ? 1 : 0;
        // After a time-out the ball is still with the server and is taken away; after a rally it
        // may fly on.
        if (sync.IsTimeOut)
            RemoveBallFromGame();
        else
            EndRally();
        rules.SyncGameScore(sync with { ServingPlayerTag = RemoteSpace.RemoteToLocalPlayerTag(sync.ServingPlayerTag) });
        if (isLet)
        {
            rules.OnLet();
            return;
        }
        rules.ContinueFromLastPoint(new(winnerTag < 0 ? null : GetPlayer(winnerTag), sync.IsSetWon)
        {
            IsTimeOut = sync.IsTimeOut,
            IsDisconnect = sync.IsDisconnect,
        });
    }

    private void SendScore(AwardPointParams point)
    {
        // The session checks for a serving player to tell a repeated toss, so it has to run before
        // the ball is taken from the players.
        Session.SendScore(rules.ToGameScoreSync(point));
        EndRally();
    }

    /// <summary>The ball flies on, but nobody plays or judges it.</summary>
    private void EndRally()
    {
        RemoveBallFromPlayers();
        Ball.IsBallInGame = false;
        Ball.ResetTimescale();
    }

    /// <summary>
    /// For time-outs and drops, where the ball mustn't be seen flying on: it is taken and put at
    /// the origin.
    /// </summary>
    private void RemoveBallFromGame()
    {
        EndRally();
        Ball.TakeBall();
        Ball.Position = Vector3.Zero;
    }
}
