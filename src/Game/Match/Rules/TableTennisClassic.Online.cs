namespace Vantaro;

/// <summary>The score as one side of an online match tells it to the other. Player 1 is the sender; -1 stands for no winner.</summary>
public readonly record struct MGameScoreSync(
    TableTennisScore Player1,
    TableTennisScore Player2,
    int ServingPlayerTag,
    int PlayerTagThatWonPoint,
    bool IsSetWon,
    bool IsTimeOut,
    bool IsDisconnect);

// Online, a point is also lost by not serving in time or by dropping out, and so is the match when that happens too often.
public sealed partial class TableTennisClassic
{
    private readonly int[] timeoutCount = new int[2];
    private readonly int[] exitCount = new int[2];

    /// <summary>By team tag. Whoever watches the connection counts them.</summary>
    public Span<int> TimeoutCount => timeoutCount;

    public Span<int> ExitCount => exitCount;

    private bool HasForfeitedByTimeOuts => HasTooManyTimeOuts(0) || HasTooManyTimeOuts(1);

    private int? WinnerByForfeit
    {
        get
        {
            if (HasForfeitedByTimeOuts)
                return HasTooManyTimeOuts(0) ? 1 : 0;
            if (HasTooManyExits(0))
                return 1;
            return HasTooManyExits(1) ? 0 : null;
        }
    }

    public override void OnTimeOut() => AwardPointTo(Match.GetPlayer(1 - Score.ServerTag), isTimeOut: true);

    public override AwardPointParams AwardPointAfterDisconnect(TableTennisPlayerBase? winningPlayer)
        => CountPoint(winningPlayer) with { IsDisconnect = true };

    public override MGameScoreSync ToGameScoreSync(AwardPointParams lastPoint) => new(
        Score[0], Score[1], Score.ServerTag, lastPoint.PlayerThatWonPoint?.TeamTag ?? -1,
        lastPoint.IsSetWon, lastPoint.IsTimeOut, lastPoint.IsDisconnect);

    /// <summary>The caller has turned the server's tag into a local one already; all else is as the other side sees it.</summary>
    public override void SyncGameScore(MGameScoreSync scoreSync)
    {
        var isNewPoint = (Score[0].TotalPoints, Score[1].TotalPoints) != (scoreSync.Player2.TotalPoints, scoreSync.Player1.TotalPoints);
        (Score[0], Score[1]) = (scoreSync.Player2, scoreSync.Player1);
        SetServingPlayer(Match.GetPlayer(scoreSync.ServingPlayerTag));
        StopTasks();
        if (scoreSync.PlayerTagThatWonPoint < 0)
            return;
        var winnerTag = 1 - scoreSync.PlayerTagThatWonPoint;
        crowd.OnPoint();
        if (isNewPoint)
            GameStats.OnAwardPoint(new OnAwardPointParams(Score[0], Score[1], winnerTag));

        // The last score of a set is counted on from the boards, which a drop may have left a point apart from the rival's.
        if (scoreSync.IsSetWon && SetsPlayed == 1)
            shownPoints = (Score[0].TotalPoints - (1 - winnerTag), Score[1].TotalPoints - winnerTag);
    }

    /// <summary>The rival has judged the own shot, and sends only the score. Its flight tells why it was no good, if it wasn't.</summary>
    public RallyVerdict CallOwnShot()
    {
        var verdict = currentShot.Foresee(Match.Ball.FlightSequence);
        if (verdict == RallyVerdict.PointToReceiver)
            CallFault();
        return verdict;
    }

    private bool HasTooManyTimeOuts(int tag) => timeoutCount[tag] > Match.Starter.Config.MaxMultiplayerServeTimeouts;

    private bool HasTooManyExits(int tag) => exitCount[tag] > Game.ConfigBase.MaxDisconnects;

    private string? InterruptionText(AwardPointParams point) => (point, point.PlayerThatWonPoint?.TeamTag) switch
    {
        ({ IsTimeOut: true }, 0) => HasTooManyTimeOuts(1) ? "You win! Opponent disqualified." : "Opponent Timeout! You win a point!",
        ({ IsTimeOut: true }, _) => HasTooManyTimeOuts(0) ? "Too many timeouts, you forfeit the game!" : "Timeout! You lost a point!",
        ({ IsDisconnect: false }, _) => null,
        (_, 0) => HasTooManyExits(1) ? "You win! Opponent forfeited!" : "Opponent disconnected! You win a point!",
        _ when HasTooManyExits(0) => "Too many disconnects! You forfeited the match.",
        (_, null) => "Both disconnected! Point repeated",
        _ => "Disconnected! You lost a point!",
    };
}
