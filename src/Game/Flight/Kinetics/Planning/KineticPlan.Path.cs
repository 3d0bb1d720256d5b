namespace Vantaro;

// The search for a few hops that lead to a place. It adds up their ways unturned, so it is for hops that don't turn the character.
public sealed partial class KineticPlan
{
    /// <summary>Less is left to the stroke that follows.</summary>
    private const float ShortestPath = 0.2f;

    /// <summary>Depth first, far-reaching hops first: the first sequence that arrives, or else the one that comes closest.</summary>
    public AnimSearchSolution FindPathToGetToPosition(in SearchParams search)
    {
        var way = Quaternion.Inverse(search.StartRot).Rotate((search.EndPos - search.StartPos).OnGround());
        var empty = new AnimSearchSolution(search.StartPos, search.StartRot, way)
        {
            XAdjustRange = search.HitAnimation?.XAdjustRange ?? default,
            ZAdjustRange = search.HitAnimation?.ZAdjustRange ?? default,
        };
        if (way.Length() < ShortestPath)
            return empty;

        var hops = MoveAnimsGoingInDirection(way.Normalized());
        var (best, maxDepth) = (empty, search.MaxDepth);
        var steps = 0;
        SearchSolutionTree(empty, 0);
        return best with { Steps = steps };

        void SearchSolutionTree(AnimSearchSolution solution, int firstHop)
        {
            steps++;
            if (!solution.IsHit && (solution.AnimList.Length > maxDepth || solution.IsOvershoot))
                return;
            if (solution.IsHit || solution.Penalty < best.Penalty)
                best = solution;

            for (var hop = firstHop; hop < hops.Count && !best.IsHit; hop++)
                SearchSolutionTree(solution.WithSegment(hops[hop]), hop);
        }
    }

    /// <summary>How far a clip goes in a direction when it is stretched all that it may.</summary>
    private static float FindMaxDistanceInDesiredDirection(MoveAnimationInfo hop, Vector3 direction)
        => Vector3.Dot(direction, hop.PositionChange)
        + Math.Max(direction.X * hop.XAdjustRange.Min, direction.X * hop.XAdjustRange.Max)
        + Math.Max(direction.Z * hop.ZAdjustRange.Min, direction.Z * hop.ZAdjustRange.Max);

    private List<MoveAnimationInfo> MoveAnimsGoingInDirection(Vector3 direction) =>
    [
        .. Game.Config.Get<KineticAnimationInfoDB>().MoveAnimations
            .Where(hop => FindMaxDistanceInDesiredDirection(hop, direction) > 0 && Vector3.Dot(hop.PositionChange, direction) >= 0)
            .OrderByDescending(hop => FindMaxDistanceInDesiredDirection(hop, direction)),
    ];

    /// <param name="HitAnimation">The stroke that follows. Its own stretch helps to arrive.</param>
    /// <param name="MaxDepth">One hop more is still taken if it arrives.</param>
    public readonly record struct SearchParams(
        Vector3 StartPos, Vector3 EndPos, Quaternion StartRot, HitAnimationInfo? HitAnimation = null, int MaxDepth = 5);
}

/// <summary>A sequence of hops, and how it must be stretched to arrive. Changes of position are seen from its start.</summary>
public sealed record AnimSearchSolution(Vector3 StartPosition, Quaternion StartRotation, Vector3 DesiredPositionChange)
{
    public ImmutableArray<MoveAnimationInfo> AnimList { get; private init; } = [];
    public Vector3 PositionChange { get; private init; }
    public float TotalDuration { get; private init; }
    public FloatRange XAdjustRange { get; init; }
    public FloatRange ZAdjustRange { get; init; }

    /// <summary>The sequences that the search has looked at.</summary>
    public int Steps { get; init; }

    /// <summary>How far each hop is stretched, from -1 to 1.</summary>
    public float XAdjust => XAdjustRange.InverseLerpZeroCenter(LeftOver.X);

    public float ZAdjust => ZAdjustRange.InverseLerpZeroCenter(LeftOver.Z);

    public Vector3 Adjust => new(XAdjustRange.LerpMinMax(XAdjust), 0, ZAdjustRange.LerpMinMax(ZAdjust));
    public Vector3 EndPosition => StartPosition + StartRotation.Rotate(PositionChange + Adjust);
    public float Penalty => Math.Abs(LeftOver.X - Adjust.X) + Math.Abs(LeftOver.Z - Adjust.Z);
    public bool IsHit => XAdjustRange.IsIncluding(LeftOver.X) && ZAdjustRange.IsIncluding(LeftOver.Z);
    public bool IsOvershoot => (PositionChange + Adjust).Length() > DesiredPositionChange.Length();

    private Vector3 LeftOver => DesiredPositionChange - PositionChange;

    public AnimSearchSolution WithSegment(MoveAnimationInfo hop) => this with
    {
        AnimList = AnimList.Add(hop),
        PositionChange = PositionChange + hop.PositionChange,
        TotalDuration = TotalDuration + hop.ClipLength,
        XAdjustRange = XAdjustRange.Add(hop.XAdjustRange),
        ZAdjustRange = ZAdjustRange.Add(hop.ZAdjustRange),
    };

    /// <summary>Each hop, stretched, with its two ends in the world.</summary>
    public IEnumerable<(MoveAnimationInfo Hop, Vector3 From, Vector3 To)> Legs()
    {
        var (from, rotation) = (StartPosition, StartRotation);
        foreach (var hop in AnimList)
        {
            var to = from + rotation.Rotate(hop.PositionChange + hop.GetAdjustVector(XAdjust, ZAdjust));
            yield return (hop, from, to);
            (from, rotation) = (to, rotation * hop.RotationChange);
        }
    }
}
