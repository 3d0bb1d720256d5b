/*
 * Keeps the counts that change only when a point is awarded. One copies the running totals out of
 * the event, the other builds runs from the order of the winners.
 */
namespace Vantaro;

public sealed class ScoreCounterGameStat : CounterGameStat
{
    public override string Description => "Score";

    public override void OnAwardPoint(OnAwardPointParams point)
        => (Counts[0], Counts[1]) = (point.Player1.TotalPoints, point.Player2.TotalPoints);
}

/// <summary>Counts each player's longest run of points.</summary>
public sealed class PointsScoredInARowCounter : CounterGameStat
{
    private int runnerTag;
    private int run;

    public override string Description => "连胜球";
    public override string Gloss => "Points in a row";

    public int CurrentRun(int tag) => tag == runnerTag ? run : 0;

    public override void OnAwardPoint(OnAwardPointParams point)
    {
        // Must run before runnerTag changes: after three points for tag 0, a point for tag 1 finds
        // a run of 0 and starts at 1.
        run = CurrentRun(point.PlayerThatWonPointIndex) + 1;
        runnerTag = point.PlayerThatWonPointIndex;
        Counts[runnerTag] = Math.Max(Counts[runnerTag], run);
    }
}
