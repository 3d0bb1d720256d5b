/*
 * Turns the state of the match into what people read: scores on the boards and hall screens, the
 * umpire's call and the banner's remark. Scores pass through the private ShowScore, which also
 * keeps the points in shownPoints. That copy is needed because Score clears its points the moment
 * a set is won.
 */
namespace Vantaro;

// What boards, banner and the hall's screens tell of the match.
public sealed partial class TableTennisClassic
{
    private const int LongRallyShots = 21;

    private (int Home, int Away) shownPoints;

    /// <summary>The points of a match of one set, else the sets.</summary>
    private string FinalScore
        => Params.GamesToWinMatch == 1 ? $"{shownPoints.Home} : {shownPoints.Away}" : $"{Score[0].Games} : {Score[1].Games}";

    private int SetsPlayed => Score[0].Games + Score[1].Games;
    private TextMessagesDisplay Banner => Match.Ui.TextMessagesDisplay;

    /// <summary>
    /// The running set is one more than the sets finished. ShowScoreAfter passes SetsPlayed alone
    /// for a set just won, which is counted already: the last point of the first set still shows
    /// under SET 1.
    /// </summary>
    public void ShowScore() => ShowScore(Score[0].Points, Score[1].Points, SetsPlayed + 1);

    /// <summary>The last score of a set stays up until the next one begins.</summary>
    private void ShowScoreAfter(AwardPointParams point)
    {
        // A set won from 10 : 7 leaves 0 : 0 in Score, so the winning point is added to the shown
        // points to give 11 : 7.
        if (!point.IsSetWon)
            ShowScore();
        else if (point.PlayerThatWonPoint?.TeamTag == 0)
            ShowScore(shownPoints.Home + 1, shownPoints.Away, SetsPlayed);
        else
            ShowScore(shownPoints.Home, shownPoints.Away + 1, SetsPlayed);
    }

    private void ShowScore(int home, int away, int set)
    {
        shownPoints = (home, away);
        Match.Ui.SetScores(0, $"{home}");
        Match.Ui.SetScores(1, $"{away}");
        Match.Ui.UpdateSets(Score[0].Games, Score[1].Games);
        Match.Starter.Hall?.Score = new HallScore(ShownName(0), home, ShownName(1), away, Params.GamesToWinMatch > 1 ? $"SET {set}" : "");
    }

    /// <summary>
    /// The last two arms take WrongHalf: a serve that bounced on the wrong half for its first or
    /// second touch, or a rally shot that came down on the hitter's own half.
    /// </summary>
    private void CallFault() => Match.Ui.UmpireCall.Show((currentShot.Fault, currentShot.IsServeShot) switch
    {
        (ShotFault.Net, true) => "Serve in the net",
        (ShotFault.Net, false) => "Net",
        (ShotFault.Out, true) => "Serve out",
        (ShotFault.Out, false) => "Out",
        (_, true) => "Service fault",
        (_, false) => "Too short",
    });

    /// <summary>The banner's second line: the most remarkable thing about the point.</summary>
    private string Remark()
    {
        // The first case that holds is told: at 10 : 8 in a set to 11, game point goes before a
        // rally of 25 shots.
        if (PlayerThatWon is { } winner)
            return $"{ShownName(winner.TeamTag)} 获胜!";
        if (Score.IsGamePoint)
            return $"赛点 [FFFF00]{ShownName(Score.LeaderTag)}[-]";
        if (NumShotsInPoint >= LongRallyShots)
            return $"好样儿的! [FFFF00]{NumShotsInPoint}[-] 对板";
        return GameStats.PointsInARow.CurrentRun(0) switch
        {
            < 2 => "",
            var run and < 4 => $"单轮拿了{run} 分",
            var run and < 7 => $"单轮拿了[FFFF00]{run}[-] 分",
            var run => $"单轮内拿了 [00FF00]{run}[-] 分",
        };
    }

    private string ShownName(int tag) => Match.Ui.ScoreBoards[tag].ShownName;
}
