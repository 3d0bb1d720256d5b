/*
 * Runs a match from the first serve to the result. StartServe opens a rally, OnPlayerHitBall
 * starts a fresh ShotParams for each hit that counts, and OnBallHitObject feeds it the touches
 * until a verdict ends the point. AwardPointTo counts the point and hands it to Match;
 * ContinueFromLastPoint shows it, and the banner's callback leads to PlayOnOrEnd, which serves
 * again or ends the match. IsBallInGame keeps later bounces from counting a second point, and
 * isDecided lets the result out only once.
 */
namespace Vantaro;

/// <summary>An ordinary match of table tennis, against the computer or online.</summary>
public sealed partial class TableTennisClassic : TableTennisGameTypeBase, WinnableGameType
{
    /// <summary>A point of so many shots is worth a jump for joy.</summary>
    private const int GreatRallyShots = 12;

    private ShotParams currentShot;
    private HitParamsDB.HitType lastHitType;
    private CrowdSound crowd = null!;
    /// <summary>
    /// The last point and a later Declare can both settle the match; the first to reach Decide sets
    /// this, and the other changes nothing in the result.
    /// </summary>
    private bool isDecided;

    public MatchScore Score { get; private set; } = null!;
    public GameStats GameStats { get; private set; } = null!;

    public override TableTennisPlayerBase ServingPlayer => Match.GetPlayer(Score.ServerTag);
    /// <summary>
    /// A forfeit goes before the sets: whoever has timed out too often loses even when ahead.
    /// </summary>
    public TableTennisPlayerBase? PlayerThatWon => (WinnerByForfeit ?? Score.WinnerTag) is { } tag ? Match.GetPlayer(tag) : null;
    public bool IsGameWon => PlayerThatWon is not null;
    public string ScoreString => $"{Score[0].TotalPoints} - {Score[1].TotalPoints}";

    /// <summary>What was wrong with the last shot, if it has lost its point.</summary>
    public ShotFault Fault => currentShot.Fault;

    /// <summary>Raised when a point has been counted, before the banner that tells of it.</summary>
    public event Action<AwardPointParams>? OnPoint;

    private MatchParams Params => Match.Params;

    /// <summary>
    /// Score, GameStats and crowd are null until this has run, so it must come before any other
    /// call.
    /// </summary>
    public override void Init(TableTennisMatchController match)
    {
        base.Init(match);
        Score = new MatchScore(Params.PointsToWinGame, Params.GamesToWinMatch);
        GameStats = new GameStats(Game.Config.Get<HitParamsDB>());
        crowd = Add(new CrowdSound(match.Starter.Config.Crowd, match.Starter.Hall?.Crowd));
        match.CreateHumanPlayer(-1, canAlwaysHit: true);
        match.CreateOpponentPlayer(1, canAlwaysHit: true);
    }

    public override void StartMatch(int activePlayer)
    {
        SetServingPlayer(Match.GetPlayer(activePlayer));
        GameStats.OnGameStart(Game.Clock.Now);
        if (Params.HasIntro)
            Match.ShowIntro();
        else
            Match.OnRulesReady();
    }

    public override void OnIntroComplete()
    {
        IsMatchReady = Match.Ui.IsShown = true;
        StartServe();
    }

    public override void SetServingPlayer(TableTennisPlayerBase player) => Score.ServerTag = player.TeamTag;

    public override int GetScoreDifference(int playerTag) => Score[playerTag].Points - Score[1 - playerTag].Points;

    /// <summary>Nobody can return a ball that misses the table either, but that is nothing to cheer.</summary>
    public override void PlayerWillMissShot(TableTennisPlayerBase player)
    {
        // A ball from the rival that never bounces on this player's half fails both tests, and the
        // hall stays still.
        if (Match.Ball.PlayerThatHitBall == player || Match.Ball.FlightSequence.BouncesOnTableSide(player.TableSide))
            crowd.OnMissComing(isLocalPlayer: player.TeamTag == 0);
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        var ball = Match.Ball;
        var isWide = hit.MissWide || !ball.FlightSequence.BouncesOnTableSide(-player.TableSide);
        GameStats.OnBallHit(new OnBallHitParams(player.TeamTag, ball.HitParams.Quality, isWide, hit.HitType));
        // The statistics above have taken the hit in any case. A ball that is neither in play nor
        // a serve goes no further, so it can't lengthen the rally or replace currentShot.
        if (!ball.IsBallInGame && !ball.IsServeBall)
            return;

        NumShotsInPoint++;
        // CountPoint and a let take the ball out of play, so it is the serve's own hit that puts
        // it back.
        ball.IsBallInGame = true;
        // Touches, net and fault belong to a single flight, so each hit starts them anew.
        currentShot = new ShotParams(ball.IsServeBall, player.TableSide);
        lastHitType = hit.HitType;
        crowd.OnRallyHit(NumShotsInPoint);
    }

    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        // After the verdict the ball goes on bouncing; those touches must not reach the rules.
        if (!ball.IsBallInGame || ball.PlayerThatHitBall is not { } hitter)
            return;

        switch (currentShot.Touch(hitObject, position.Z))
        {
            // For instance a rally shot that bounced once on the far half and then met the floor
            // or the table again.
            case RallyVerdict.PointToHitter:
                AwardPointTo(Match.GetPlayer(hitter.TeamTag));
                break;
            case RallyVerdict.PointToReceiver:
                CallFault();
                AwardPointTo(Match.GetPlayer(1 - hitter.TeamTag));
                break;
            // A let changes neither the score nor the server here; the ball only goes out of play.
            case RallyVerdict.Let:
                ball.IsBallInGame = false;
                Match.OnLet();
                break;
        }
    }

    public override void ContinueFromLastPoint(AwardPointParams lastPoint)
    {
        OnPoint?.Invoke(lastPoint);
        // Has to come before Decide: in a match of one set FinalScore reads shownPoints, which
        // would otherwise still lack the winning point, 10 : 7 in place of 11 : 7.
        ShowScoreAfter(lastPoint);
        if (IsGameWon)
            Decide(HasForfeitedByTimeOuts ? MatchEnd.TimeOuts : WinnerByForfeit is null ? MatchEnd.PlayedOut : MatchEnd.Disconnect);
        if (lastPoint.PlayerThatWonPoint is { } winner)
            ShowFeelings(winner);
        // The score is handed over as a callback, so that it follows the text about the
        // interruption and doesn't replace it.
        if (InterruptionText(lastPoint) is { } text)
            Banner.ShowText(text, () => AnnounceScore(lastPoint));
        else
            AnnounceScore(lastPoint);
    }

    /// <summary>
    /// Once the match is decided this only marks it as no longer ready, and the score stays as
    /// played. Before that it stops the rally and settles the match as a disconnect.
    /// </summary>
    public void Declare(bool isPlayerWinner)
    {
        IsMatchReady = false;
        if (isDecided)
            return;
        StopTasks();
        Match.Ball.IsBallInGame = false;
        // Decide takes the winner from PlayerThatWon, so the sets must be in place first.
        Score.Declare(isPlayerWinner ? 0 : 1);
        Decide(MatchEnd.Disconnect);
    }

    /// <summary>
    /// Also the normal end: after a match played out, Declare finds it decided, and Complete does
    /// the rest.
    /// </summary>
    public void OnGameWon(bool isPlayerWinner)
    {
        Declare(isPlayerWinner);
        Match.Complete();
    }

    protected override void ServeAgain() => StartServe();

    /// <summary>
    /// Callers must make sure that there is a winner, as PlayerThatWon is read without a check.
    /// </summary>
    private void Decide(MatchEnd end)
    {
        if (isDecided)
            return;
        isDecided = true;
        GameStats.OnGameEnd(Game.Clock.Now);
        Match.Decide(new MatchResult(PlayerThatWon!.TeamTag == 0, Score[0].TotalPoints - Score[1].TotalPoints, FinalScore, end));
    }

    private void StartServe()
    {
        // The count lasts until the next serve because ShowFeelings and Remark read it after the
        // point is over.
        NumShotsInPoint = 0;
        crowd.QuietDown();
        ShowScore();
        Match.Ui.SetServer(ServingPlayer);
        Match.StartServe(ServingPlayer);
    }

    private void AwardPointTo(TableTennisPlayerBase player, bool isTimeOut = false)
    {
        crowd.OnPoint();
        Match.AwardPoint(CountPoint(player) with { IsTimeOut = isTimeOut });
    }

    /// <summary>
    /// A null winner means that the point is repeated: nothing is scored, though from deuce on the
    /// serve moves, and the default result carries no winner and no set.
    /// </summary>
    private AwardPointParams CountPoint(TableTennisPlayerBase? winner)
    {
        StopTasks();
        Match.Ball.IsBallInGame = false;
        if (winner is null)
        {
            Score.DropPoint();
            return default;
        }

        var isSetWon = Score.AwardPoint(winner.TeamTag);
        // Score has moved on already, so for a point that won a set the statistics get points of 0
        // : 0 and the new count of sets.
        GameStats.OnAwardPoint(new OnAwardPointParams(Score[0], Score[1], winner.TeamTag));
        return new AwardPointParams(winner, isSetWon);
    }

    private void ShowFeelings(TableTennisPlayerBase winner)
    {
        var loser = Match.Other(winner)!;
        Match.CameraCues?.OnPoint();
        if (IsGameWon)
        {
            // Without a place to walk back to, as no serve follows.
            React(winner, Reaction.MatchWon);
            React(loser, Reaction.MatchLost);
            return;
        }

        // The loser hit last, so the shot itself was no good; otherwise the winner's shot went
        // unreturned.
        var wasMistake = Match.Ball.PlayerThatHitBall == loser;
        // && binds before ||: twelve shots make any point great, even one that ends in an error. A
        // smash counts only when the winner hit last, since lastHitType may be the loser's.
        var wasGreat = NumShotsInPoint >= GreatRallyShots || !wasMistake && lastHitType == HitParamsDB.HitType.Smash;
        React(winner, wasGreat ? Reaction.GreatPointWon : Reaction.PointWon, winner.ServeCentralPosition);
        React(loser, wasMistake ? Reaction.OwnMistake : Reaction.PointLost, loser.ServeCentralPosition);
    }

    /// <summary>
    /// Players who aren't avatars show nothing.
    /// </summary>
    private void React(TableTennisPlayerBase player, Reaction reaction, Vector3? walkBackTo = null)
        => (player as TableTennisAvatarPlayer)?.Body.React(reaction, walkBackTo, IsGameWon ? 0 : Banner.ScoreSeconds);

    private void AnnounceScore(AwardPointParams lastPoint)
    {
        // A repeated point has no winner to announce, and after a forfeit by timeouts the
        // interruption text has told the end already.
        if (lastPoint.PlayerThatWonPoint is not { } winner || HasForfeitedByTimeOuts)
            PlayOnOrEnd();
        else if (lastPoint.IsSetWon)
            Banner.ShowScoreChange("大比分 ", Score[0].Games, Score[1].Games, winner.TeamTag, Remark(), PlayOnOrEnd);
        else
            Banner.ShowScoreChange("", Score[0].Points, Score[1].Points, winner.TeamTag, Remark(), PlayOnOrEnd);
    }

    private void PlayOnOrEnd()
    {
        // The wait leaves time to see the winner; tag 0 is the local player.
        if (PlayerThatWon is { } winner)
            this.WaitAndExecute(Match.Starter.Config.SecondsForWinner, () => OnGameWon(winner.TeamTag == 0));
        else
            StartServe();
    }
}
