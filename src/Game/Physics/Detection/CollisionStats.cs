namespace Vantaro;

/// <summary>Counters of the work that one world's detection has done.</summary>
public sealed class CollisionStats
{
    /// <summary>Pairs that got the exact test. Each segment of a composite counts.</summary>
    public int BallBallCheck { get; internal set; }

    public int BallLineCheck { get; internal set; }

    /// <summary>Pairs that their rectangles kept apart.</summary>
    public int BallBallAABBFail { get; internal set; }

    public int BallLineAABBFail { get; internal set; }

    /// <summary>This and the following tell of the broad phase's last sweep alone.</summary>
    public int SweepItems { get; internal set; }

    public int SweepChecks { get; internal set; }
    public int SweepPotentialCollisions { get; internal set; }
    public int SortIterations { get; internal set; }

    public void Clear()
    {
        BallBallCheck = 0;
        BallLineCheck = 0;
        BallBallAABBFail = 0;
        BallLineAABBFail = 0;
        SweepItems = 0;
        SweepChecks = 0;
        SweepPotentialCollisions = 0;
    }

    public string Describe(bool withSorting)
        => $"BallBall - aabb={BallBallAABBFail},check={BallBallCheck} BallLine - aabb={BallLineAABBFail},check={BallLineCheck}"
        + $" - Sweep(items:{SweepItems} checks:{SweepChecks} potential:{SweepPotentialCollisions}"
        + (withSorting ? $" sortIter:{SortIterations})" : ")");
}
