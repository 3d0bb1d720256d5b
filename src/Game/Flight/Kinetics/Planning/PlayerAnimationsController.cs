namespace Vantaro;

/// <summary>Brings a character's racket to the ball: finds the strokes that reach it, chooses one, and fills the kinetic plan.</summary>
public sealed partial class PlayerAnimationsController(KineticPlan kineticPlan)
{
    private const float LongWait = 0.3f;
    private const float ShareOfWaitSaved = 0.75f;
    private const float ShortWait = 0.1f;
    private const float EasyWait = 0.2f;

    /// <summary>The fastest run. Players set it before each search.</summary>
    public float MaxMoveSpeed { get; set; } = 1.5f;

    /// <summary>The fastest that a stroke's own stretch may move the player. Players set it before each search.</summary>
    public float MaxJumpSpeed { get; set; } = 1.5f;

    /// <summary>The place in its hit list of the last plan that was queued.</summary>
    public int HitAnimationIndex { get; private set; }

    public PlayerAnimationsConfig Config => Game.Config.Get<PlayerAnimationsConfig>();

    private Game Game => kineticPlan.Game;
    private KineticAnimationInfoDB Records => Game.Config.Get<KineticAnimationInfoDB>();
    private Vector3 Position => kineticPlan.Transform.Position;
    private float TableSide => MathEx.Sign(Position.Z);

    public static HitPlan? ChooseMissPlan(IEnumerable<HitPlan> missPlans)
        => missPlans.Where(plan => !plan.HitPoint.FoundHitPosition).MinBy(plan => plan.HitPoint.MinApproachOptional);

    public static Quaternion GetRotationForHitPlan(HitPlan plan) => plan.StartState.Rotation;

    public ImmutableArray<HitAnimationParams> GetHitList(bool isBackHit) => isBackHit ? Config.BackHitAnimations : Config.HitAnimations;

    public ImmutableArray<HitAnimationParams> GetHitList(Vector3 swipe) => GetHitList(isBackHit: MathEx.Sign(swipe.Z) == TableSide);

    public ImmutableArray<HitAnimationParams> GetHitList(GestureTracker gesture) => GetHitList(gesture.CalculateFirstToLastPoint());

    public HitAnimationParams GetCurrentHitParams(GestureTracker gesture)
    {
        var hitList = GetHitList(gesture);
        return hitList[HitAnimationIndex % hitList.Length];
    }

    /// <summary>Another stroke of the same list and group.</summary>
    public HitAnimationParams? GetPairAnimationParams(HitAnimationInfo? hitInfo)
    {
        foreach (var hitList in new[] { Config.HitAnimations, Config.BackHitAnimations })
        {
            if (hitList.FirstOrDefault(entry => entry.HitEnum.ToString() == hitInfo?.AnimatorStateName) is { } own)
                return hitList.FirstOrDefault(entry => entry.Group == own.Group && entry.HitEnum != own.HitEnum);
        }
        return null;
    }

    /// <summary>One plan for each stroke of the list, also for those that don't reach the ball.</summary>
    /// <param name="hitList">From <see cref="GetHitList(bool)"/> or its kin.</param>
    /// <param name="flight">The ball's.</param>
    /// <param name="symDeltaTime">The search's step.</param>
    /// <param name="comeClose">Takes a slow ball earlier after its bounce, and a quick one later.</param>
    /// <param name="since">The flight time at which the stroke was asked for, if that wasn't in this very moment.</param>
    public List<HitPlan> CreateHitPlans(
        IEnumerable<HitAnimationParams> hitList, FlightSequence flight, float symDeltaTime, bool comeClose, float? since = null)
    {
        var start = kineticPlan.GetTransformStateAfterAllAnimationsFinish();
        var plans = new List<HitPlan>();
        foreach (var entry in hitList)
        {
            var hitInfo = Records.GetOrCreateHitAnimationByEnum(entry.HitEnum);
            var search = new HitSearch(flight, TableSide, symDeltaTime, hitInfo) { Now = since ?? flight.FlightTime };
            var point = KineticPlan.FindHitPointMinimizeZIncludeSpeed(search, ReachFrom(start), Config.XAdjustRange, Config.ZAdjustRange);
            if (comeClose && point.FoundHitPosition)
                point = ComeClose(point, flight, start.Position);
            plans.Add(new()
            {
                HitInfo = hitInfo,
                HitParams = entry,
                HitIndex = plans.Count,
                HitPoint = point,
                HitAnimSpeed = HitSpeed(search, point, start),
                StartAnimPosition = (point.MaxPosition - start.Rotation.Rotate(hitInfo.HitPosition)).OnGround(),
                StartState = start,
            });
        }
        return plans;
    }

    /// <summary>Of the plans that reach the ball in time, that of the lowest group with the shortest way to the side.</summary>
    public HitPlan? ChooseHitPlan(IEnumerable<HitPlan> plans) => plans
        .Where(plan => plan.HitPoint.FoundHitPosition && plan.HitAnimSpeed > 0 && plan.HitAnimSpeed <= Config.MaxHitAnimatorSpeed)
        .MinBy(plan => (plan.HitParams.Group, MathF.Abs(plan.DirectionToHit.X)));

    /// <summary>For each plan that doesn't reach the ball, its best try.</summary>
    public List<HitPlan> CreateMissPlans(IEnumerable<HitPlan> plans, FlightSequence flight, float symDeltaTime)
    {
        var start = kineticPlan.GetTransformStateAfterAllAnimationsFinish();
        return [.. plans.Where(plan => !plan.HitPoint.FoundHitPosition).Select(BestTry)];

        HitPlan BestTry(HitPlan plan)
        {
            var search = new HitSearch(flight, TableSide, symDeltaTime, plan.HitInfo);
            var point = KineticPlan.FindClosestPointMinimizeZIncludeSpeed(search, ReachFrom(start));
            return plan with
            {
                HitPoint = point,
                HitAnimSpeed = Config.MaxHitAnimatorSpeed,
                StartAnimPosition = point.HitAnimationStartPosition,
                StartState = start,
            };
        }
    }

    private static HitPoint ComeClose(HitPoint point, FlightSequence flight, Vector3 from)
    {
        var arrival = MathF.Max(flight.FlightTime, point.Stage!.StartTime);
        var (wait, longestWait) = (point.FlightTimeWhenHit - arrival, point.MaxReachFlightTime - arrival);
        return wait switch
        {
            >= LongWait => Towards(point.MinReachFlightTime, point.MinReachPosition, ShareOfWaitSaved),
            <= ShortWait => Towards(point.MaxReachFlightTime, point.MaxReachPosition, MathEx.InverseLerp(wait, longestWait, EasyWait)),
            _ => point,
        };

        HitPoint Towards(float otherTime, Vector3 otherSpot, float share)
        {
            var time = MathEx.Lerp(point.FlightTimeWhenHit, otherTime, share);
            var spot = Vector3Ex.Lerp(point.HitAnimationStartPosition, otherSpot, share);
            return point with
            {
                FlightTimeWhenHit = time,
                MaxPosition = flight.PositionAt(time),
                HitAnimationStartPosition = spot,
                SpeedToPosition = Vector3Ex.HorizontalDistance(spot, from) / (otherTime - arrival),
            };
        }
    }

    private PlayerReach ReachFrom(in TransformState start) => new(start.Position, Config.MaxHitAnimatorSpeed, MaxMoveSpeed, MaxJumpSpeed);

    /// <summary>Without a run the stroke takes all the time until the ball comes.</summary>
    private float HitSpeed(in HitSearch search, in HitPoint point, in TransformState start)
        => point is { FoundHitPosition: true, SpeedToPosition: 0, Stage: { } stage }
            ? search.HitInfo.HitTime / (stage.StartTime + point.MaxTime - search.Now - start.Duration)
            : Config.MaxHitAnimatorSpeed;
}
