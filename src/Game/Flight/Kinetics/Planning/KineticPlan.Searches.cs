namespace Vantaro;

// The searches for the point of a flight at which a clip can meet the ball. Of equally good samples the later one wins.
public sealed partial class KineticPlan
{
    private const float ReactionSeconds = 0.05f;
    private const float ShortestNotice = 0.1f;
    private const float RoomBehindTable = 0.1f;

    /// <summary>Plans the players' strokes: of all contacts within reach, the one that needs the least way to or from the table.</summary>
    public static HitPoint FindHitPointMinimizeZIncludeSpeed(
        in HitSearch search, in PlayerReach player, FloatRange xAdjustRange, FloatRange zAdjustRange, QVDebug? debug = null)
    {
        var point = new HitPoint { Stage = search.Stage };
        var leastDepth = float.MaxValue;
        foreach (var sample in search.From(search.EarliestContact(player.MaxHitAnimatorSpeed) + ReactionSeconds))
        {
            if (!sample.IsAtHittableHeight)
                continue;
            var way = (sample.Spot - player.Position).OnGround();
            var (jump, run) = sample.SpeedsFor(way, xAdjustRange, zAdjustRange);
            debug?.Log($"jump speed {jump} speed {run} dx {way.X} dz {way.Z} distance {way.Length()}");
            if (jump > player.MaxJumpSpeed || run > player.MaxSpeed || !sample.IsClearOfTable)
                continue;

            point = sample.ReachedIn(point, sample.Spot, isFirst: !point.FoundHitPosition);
            if (sample.DepthOffset(player.Position) is var depth && depth <= leastDepth)
                (point, leastDepth) = (sample.ChosenIn(point) with { SpeedToPosition = run, FlightTimeWhenHit = sample.FlightTime }, depth);
        }
        return point;
    }

    /// <summary>Plans a miss: the best try at a ball that can't be reached.</summary>
    public static HitPoint FindClosestPointMinimizeZIncludeSpeed(in HitSearch search, in PlayerReach player)
    {
        var point = new HitPoint { Stage = search.Stage, HitAnimationStartPosition = player.Position };
        var (leastDepth, leastDistance) = (float.MaxValue, float.MaxValue);
        foreach (var sample in search.From(search.EarliestContact(player.MaxHitAnimatorSpeed)))
        {
            if (!sample.IsClearOfTable)
                continue;
            var way = sample.Spot - player.Position;
            var speed = MathF.Min(sample.SpeedsFor(way, search.HitInfo.XAdjustRange, search.HitInfo.ZAdjustRange).Run, player.MaxSpeed);
            var reached = player.Position + way.Normalized() * speed * sample.SecondsAhead;
            point = sample.ReachedIn(point, reached, isFirst: leastDistance == float.MaxValue);

            var nearest = reached.OnGround(search.HitInfo.HittableHeights.Clamp(sample.Ball.Y));
            var (depth, distance) = (sample.DepthOffset(player.Position), Vector3.Distance(sample.Ball, nearest));
            if (depth > leastDepth || distance >= leastDistance)
                continue;
            (leastDepth, leastDistance) = (depth, distance);
            point = point with
            {
                MaxTime = sample.Time,
                FlightTimeWhenHit = sample.FlightTime,
                MaxPosition = nearest,
                HitAnimationStartPosition = sample.Spot,
                SpeedToPosition = speed,
                MinApproachOptional = distance,
            };
        }
        return point;
    }

    /// <summary>As the players' search, but with the clip's own stretch and without time to react.</summary>
    public static HitPoint FindHitPointMaximizeReacheabilityIncludeSpeed(in HitSearch search, in PlayerReach player)
    {
        var point = new HitPoint { Stage = search.Stage };
        var leastDepth = float.MaxValue;
        foreach (var sample in search.From(search.EarliestContact(player.MaxHitAnimatorSpeed)))
        {
            var (jump, run) = sample.SpeedsFor(sample.Spot - player.Position, search.HitInfo.XAdjustRange, search.HitInfo.ZAdjustRange);
            var depth = sample.DepthOffset(player.Position);
            var isInReach = jump <= player.MaxJumpSpeed && run <= player.MaxSpeed;
            if (sample is { IsAtHittableHeight: true, IsClearOfTable: true } && isInReach && depth <= leastDepth)
                (point, leastDepth) = (sample.ChosenIn(point) with { SpeedToPosition = run, FlightTimeWhenHit = sample.FlightTime }, depth);
        }
        return point;
    }

    /// <summary>The least way to or from the table, for a player of any speed.</summary>
    public static HitPoint FindHitPointMinimizeZ(in HitSearch search, Vector3 playerPosition, float maxHitAnimatorSpeed)
        => FindLeast(search, search.EarliestContact(maxHitAnimatorSpeed), sample =>
            sample is { IsAtHittableHeight: true, IsClearOfTable: true } ? sample.DepthOffset(playerPosition) : null);

    /// <summary>Places a remote player: the highest ball that is close to the clip's own height and not far behind the table.</summary>
    public static HitPoint FindHitPoint(in HitSearch search)
    {
        var height = search.HitInfo.HitPosition.Y;
        var presentDepth = MathF.Abs(search.Stage?.Flight.PositionAt(search.Flight.FlightTime).Z ?? 0);
        var farthest = MathF.Max(1.25f * Table.HalfLength, presentDepth + 0.5f);
        return FindLeast(search, 0, sample =>
            MathF.Abs(sample.Ball.Y - height) <= 0.07f && MathF.Abs(sample.Ball.Z) <= farthest
            && sample.SecondsAhead >= ReactionSeconds && sample.IsBehindTableBy(RoomBehindTable)
                ? -sample.Ball.Y
                : null);
    }

    /// <summary>The first ball at almost any height, with its time written to the log.</summary>
    public static HitPoint FindHitPoint(in HitSearch search, QVDebug debug)
    {
        var heights = new FloatRange(Table.TabletopY * 0.75f, search.HitInfo.HitPosition.Y + 1.25f);
        var point = FindLeast(search, 0, sample =>
            heights.IsIncluding(sample.Ball.Y) && sample.SecondsAhead >= ShortestNotice && sample.IsBehindTableBy(RoomBehindTable)
                ? sample.Time
                : null);
        debug.Log($"time {(point.FoundHitPosition ? point.Stage!.StartTime + point.MaxTime - search.Flight.FlightTime : 1000)}");
        return point;
    }

    /// <summary>The ball that a clip meets best when it starts at the bounce.</summary>
    public static HitPoint FindHitPointClosestToPlayer(in HitSearch search)
    {
        var hitTime = search.HitInfo.HitTime;
        return FindLeast(search, 0, sample =>
            sample is { IsAtHittableHeight: true, IsClearOfTable: true, SecondsAhead: >= ShortestNotice }
                ? MathF.Abs(sample.Time - hitTime)
                : null);
    }

    /// <summary>The sample that costs least, of those that have a cost.</summary>
    private static HitPoint FindLeast(in HitSearch search, float from, Func<HitSample, float?> costOf)
    {
        var point = new HitPoint { Stage = search.Stage };
        var least = float.MaxValue;
        foreach (var sample in search.From(from))
        {
            if (costOf(sample) is { } cost && cost <= least)
                (point, least) = (sample.ChosenIn(point), cost);
        }
        return point;
    }
}
