/*
 * Keeps score and judges when a point ends. OnPlayerHitBall starts a new count of table touches,
 * and OnBallHitObject adds to it until the ball has bounced too often or reached the floor. The
 * point then goes through the match's AwardPoint and returns to ContinueFromLastPoint, which shows
 * the score and, after a pause, has the next serve or the results follow. Init has to run before
 * StartMatch, as it creates the Score.
 */
namespace Vantaro;

/// <summary>The rules of the first generation: they count bounces, whichever half they are on, and know neither net nor let.</summary>
public sealed class SingleTableTennis : GameComponent
{
    /// <summary>How a point has ended. It has no winner when it is to be repeated.</summary>
    public readonly record struct AwardPointParams(PlayerBase? PlayerThatWonPoint, bool IsSetWon = false, bool IsTimeOut = false);

    private const float SecondsBetweenPoints = 1;

    private MatchController match = null!;
    /// <summary>
    /// Kept apart from Score so that a finished set's last points can stay on show, and in the
    /// result's text, until the next serve.
    /// </summary>
    private (int Home, int Away) shownPoints;
    /// <summary>
    /// Table touches since the last hit that counted.
    /// </summary>
    private int touchesInTable;

    public MatchScore Score { get; private set; } = null!;
    public int NumShotsInPoint { get; private set; }

    public PlayerBase ServingPlayer => match.GetPlayer(Score.ServerTag);

    private BallFlightPlan Flight => match.Ball.FlightPlan;

    public void Init(MatchController controller)
    {
        match = controller;
        Score = new MatchScore(match.Params.PointsToWinGame, match.Params.GamesToWinMatch);
    }

    public void StartMatch(int activePlayer)
    {
        Score.ServerTag = activePlayer;
        StartServe();
    }

    public int GetScoreDifference(int tag) => Score[tag].Points - Score[1 - tag].Points;

    public int GetTotalPointsDifference() => Score[0].TotalPoints - Score[1].TotalPoints;

    /// <returns>Whether the hit counts.</returns>
    public bool OnPlayerHitBall()
    {
        // With the ball out of the game only a serve counts, and that is what puts it into play.
        if (!match.Ball.IsBallInGame && !Flight.IsServeBall)
            return false;
        NumShotsInPoint++;
        touchesInTable = 0;
        match.Ball.IsBallInGame = true;
        return true;
    }

    public void OnBallHitObject(HitObjectTag hitObject)
    {
        // Collisions between points, or before anyone has struck the ball, decide nothing.
        if (!match.Ball.IsBallInGame || Flight.PlayerThatHitBall is not { } hitter)
            return;

        // A serve has to touch the table twice, another hit once.
        var required = Flight.IsServeBall ? 2 : 1;
        touchesInTable += hitObject == HitObjectTag.Table ? 1 : 0;
        // In a rally, a second bounce (2 > 1) or the floor after one bounce gives the hitter the
        // point, and the floor without a bounce gives it to the other player. A serve that reaches
        // the floor after one bounce is lost, and a third bounce wins it.
        if (touchesInTable > required || hitObject == HitObjectTag.Floor)
            AwardPointTo(touchesInTable >= required ? hitter : match.Other(hitter));
    }

    /// <summary>
    /// The server is the one who loses the point.
    /// </summary>
    public void OnTimeOut() => AwardPointTo(match.Other(ServingPlayer), isTimeOut: true);

    public void ContinueFromLastPoint(AwardPointParams lastPoint)
    {
        // Drops a continuation still waiting from an earlier call, so two serves can't be started.
        StopTasks();
        ShowScoreAfter(lastPoint);
        // The result is booked at once, while Complete shows it only after the pause.
        // ShowScoreAfter has to come before, because ResultFor reads shownPoints.
        if (Score.WinnerTag is { } winnerTag)
            match.Decide(ResultFor(winnerTag == 0, MatchEnd.PlayedOut));
        this.WaitAndExecute(SecondsBetweenPoints, Score.WinnerTag is null ? StartServe : match.Complete);
    }

    /// <summary>The total points don't travel.</summary>
    public MGameScoreSync ToGameScoreSync(AwardPointParams lastPoint) => new(
        Score[0] with { TotalPoints = 0 }, Score[1] with { TotalPoints = 0 }, Score.ServerTag, lastPoint.PlayerThatWonPoint?.TeamTag ?? -1,
        lastPoint.IsSetWon, lastPoint.IsTimeOut, IsDisconnect: false);

    /// <summary>The caller has turned the server's tag into a local one already; all else is as the other side sees it.</summary>
    public void SyncGameScore(in MGameScoreSync sync)
    {
        // The sides are crossed, since the sender's second player is the local first one. The
        // total points aren't sent, so the local ones are kept.
        Score[0] = sync.Player2 with { TotalPoints = Score[0].TotalPoints };
        Score[1] = sync.Player1 with { TotalPoints = Score[1].TotalPoints };
        Score.ServerTag = sync.ServingPlayerTag;
    }

    public MatchResult ResultFor(bool isWon, MatchEnd end)
    {
        // A match of one game reports its points, such as 11 : 8, and a longer one its games, such
        // as 2 : 1.
        var (home, away) = match.Params.GamesToWinMatch == 1 ? shownPoints : (Score[0].Games, Score[1].Games);
        return new(isWon, GetTotalPointsDifference(), $"{home} : {away}", end);
    }

    private void StartServe()
    {
        NumShotsInPoint = 0;
        // The default has no set won, so the current points replace the last score of the previous
        // set.
        ShowScoreAfter(default);
        match.Ui.SetServer(ServingPlayer);
        match.StartServe(ServingPlayer);
    }

    private void AwardPointTo(PlayerBase player, bool isTimeOut = false)
        => match.AwardPoint(new(player, Score.AwardPoint(player.TeamTag), isTimeOut));

    /// <summary>The last score of a set stays up until the next one begins.</summary>
    private void ShowScoreAfter(AwardPointParams point)
    {
        var winnerTag = point.PlayerThatWonPoint?.TeamTag ?? 0;
        // After a set the winning point is added to what was on show: at 10 : 8, a point for tag 0
        // gives 11 : 8 and one for tag 1 gives 10 : 9. Otherwise the points come straight from
        // Score.
        shownPoints = point.IsSetWon
            ? (shownPoints.Home + 1 - winnerTag, shownPoints.Away + winnerTag)
            : (Score[0].Points, Score[1].Points);
        var (ui, boards) = (match.Ui, match.Ui.ScoreBoards);
        ui.SetScores(0, $"{shownPoints.Home}");
        ui.SetScores(1, $"{shownPoints.Away}");
        ui.UpdateSets(Score[0].Games, Score[1].Games);
        match.Starter.Hall.Score = new HallScore(boards[0].ShownName, shownPoints.Home, boards[1].ShownName, shownPoints.Away, "");
    }
}
