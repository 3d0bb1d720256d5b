/*
 * Turns a coming ball and the player's swipe into a walk, a stroke and a verdict on its timing.
 * WalkToBall starts the approach and stores PerfectHitTime. TryToHit later converts the moment of
 * the swipe into a flight time for SwingAtBall, or calls SwingWithoutBall if there is no ball to
 * play. Timing is the gap between that flight time and PerfectHitTime, which a swing leaves
 * untouched, so the walk has to be planned first.
 */
using HitType = Vantaro.HitParamsDB.HitType;

namespace Vantaro;

// Each ball is planned twice: for the walk when it leaves the rival, which sets the ideal moment, and again for the swing.
public sealed partial class TableTennisHumanPlayer
{
    /// <summary>Once the swipe is made, a stroke stretches as fast as it must.</summary>
    private const float SwingJumpSpeed = 20;

    private readonly ShotPower power = new();
    private HitPlan? chosenHitPlan;
    /// <summary>
    /// Set by WalkToBall and read when a swing finds no plan: a ball already shown as out of reach
    /// gets no second verdict.
    /// </summary>
    private bool isBallInReach;
    private float flightTimeBefore;
    private float timeWhenHit;

    /// <summary>Told of the stroke for which the player sets out, before any swipe.</summary>
    public event Action<HitPlan>? OnWalkPlanned;

    /// <summary>The ball's flight time at which a swipe is ideal.</summary>
    public float PerfectHitTime { get; private set; }

    /// <summary>The last swipe's seconds from the ideal moment; early is negative.</summary>
    public float GetTiming() => IsInServe ? ServeHelper.Timing : timeWhenHit - PerfectHitTime;

    /// <summary>1 near the ideal moment and 0 far from it, with the sign of the timing.</summary>
    public float GetNormSpeed() => MathEx.Sign(GetTiming()) * (1 - MathEx.InverseLerp(0.05f, 0.2f, MathF.Abs(GetTiming())));

    /// <summary>Plans the walk to the ball anew from where the player stands, without a swing.</summary>
    public void AdjustPosition()
    {
        if (BallFlyingTowardsMe && Ball is { } ball && ChoosePlan(ball, JumpSpeed, comeClose: false) is { } plan)
            WalkFor(plan);
    }

    /// <param name="time">Of an event in this frame.</param>
    /// <param name="earlier">Real seconds before that event.</param>
    private float FlightTimeAt(double time, float earlier = 0)
    {
        // Goes back from the present flight time by a number of frames, which may exceed one
        // because the interpolation isn't clamped. With 0.50 before, 0.52 now and a frame of 0.02
        // s, an event 0.005 s ago gives 0.515; a run-up of 0.03 s moves it to 0.485. A frame
        // without duration gives the present flight time.
        var frames = ShareOfFrameSince(time) + (Game.Clock.RealDelta > 0 ? earlier / Game.Clock.RealDelta : 0);
        return MathF.Max(0, float.Lerp(Match.Ball.FlightSequence.FlightTime, flightTimeBefore, frames));
    }

    private void TryToHit(double time, float runUp = 0)
    {
        // A running stroke isn't replaced. The swipe isn't dropped here, so Update can try it
        // again once the stroke is over.
        if (Swing is not null)
            return;
        OnSwipeToHit?.Invoke(swipe.Tracker);
        if (Ball is { } ball)
            SwingAtBall(ball, FlightTimeAt(time, runUp));
        else
            SwingWithoutBall();
        Match.OnSwipe(this);
    }

    private HitPlan? ChoosePlan(PhysicsBall ball, float jumpSpeed, bool comeClose, float? since = null)
    {
        // Pending strokes and walks are cleared even if no plan is found, so a caller that gets
        // one has to start its approach or stroke anew.
        KineticPlan.CancelAllPendingElements();
        CancelMovePlan();
        (AnimController.MaxMoveSpeed, AnimController.MaxJumpSpeed) = (MoveSpeed, jumpSpeed);
        var strokes = comeClose ? AnimController.GetHitList(swipe.Way) : AnimController.GetHitList(IsSwipingBack);
        var plans = AnimController.CreateHitPlans(strokes, ball.FlightSequence, Config.SymDeltaTime, comeClose, since);
        return AnimController.ChooseHitPlan(plans);
    }

    private void WalkToBall(PhysicsBall ball)
    {
        var plan = ChoosePlan(ball, JumpSpeed, comeClose: true);
        (isBallInReach, PlayerPositionWhenHit) = (plan is not null, PlayerPosition);
        if (plan is not null)
        {
            WalkFor(plan);
            Announce(plan);
        }
        else if (ball.FlightSequence.GetStageAfterBounceOn(TableSide) is { } bounce)
        {
            // No stroke reaches the ball, so the start of the stage after its bounce on this side
            // serves as the ideal moment for a later swipe.
            PerfectHitTime = bounce.StartTime;
            Feedback.ShowOutOfReach(bounce);
        }
    }

    private void WalkFor(HitPlan plan)
    {
        // The ideal swipe comes half of HitTime before contact: with contact at 0.8 and a HitTime
        // of 0.3 it is at 0.65.
        PerfectHitTime = plan.HitFlightTime - 0.5f * plan.HitInfo.HitTime;
        ApproachFor(plan, MoveSpeed);
        Feedback.ShowWalk(plan);
        OnWalkPlanned?.Invoke(plan);
    }

    private void SwingAtBall(PhysicsBall ball, float flightTime)
    {
        // Has to be set before anything below calls GetTiming, which reads it.
        timeWhenHit = flightTime;
        // The autopilot passes PerfectHitTime, which may lie ahead of the ball. The cap lets
        // planning start no later than the ball's present flight time, while the timing still
        // comes out as zero.
        chosenHitPlan = ChoosePlan(ball, SwingJumpSpeed, comeClose: false, MathF.Min(flightTime, ball.FlightSequence.FlightTime));
        if (chosenHitPlan is not { } plan)
        {
            SwingAndMiss(ball);
            return;
        }

        AnimController.AddHitAnimation(plan, ball.FlightSequence, OnContact);
        HitPosition = plan.HitPoint.MaxPosition;
        var bounce = plan.HitPoint.Stage!;
        power.TakeTiming(Tuning.Power, HitTables.GetHit(HitType.TopspinHit).GetNormTiming(GetTiming(), bounce.StartTime, bounce.Duration));
        Announce(plan);
        var tableValue = power.TableValue(Tuning.Power, GetTiming());
        Feedback.ShowSwing(Judge(GetSkillDifference(ball, tableValue, plan.HitParams.Type, SkillType.防守), plan.HitFlightTime));

        var approachEnd = KineticPlan.GetFirstElementOfType<KineticElementMoveConstant>()?.DesiredEndPosition ?? PlayerPosition;
        Match.OnHitPlanAdded(this, ReportOfSwing() with { HitType = plan.HitParams.Type, PlayerMoveEndPos = approachEnd });
    }

    private void SwingAndMiss(PhysicsBall ball)
    {
        swipe.Drop();
        AnimController.AddQuickHitAt(ball.Position);
        if (isBallInReach)
            Feedback.ShowMissedSwing(Judge(GetSkillDifference(ball, 0, HitType.TopspinHit, SkillType.防守), PerfectHitTime));
        Match.OnHitPlanAdded(this, ReportOfSwing() with { IsChosenHitPlanNull = true });
    }

    private void SwingWithoutBall()
    {
        KineticPlan.CancelAllPendingElements();
        AnimController.AddQuickHitTowards(-swipe.Way);
        Match.OnHitPlanAdded(this, ReportOfSwing() with { IsBallNull = true, BallNullSwipeGesture = swipe.Way });
        // Dropped last, because the quick hit and the report still read its direction.
        swipe.Drop();
    }

    private void Announce(HitPlan plan)
    {
        Match.OnPlayerChosenHitPlan(this, plan);
        SqueakOnTheWayTo(plan);
    }

    private SwipeTiming Judge(float skillDifference, float maxTiming) => Judge(skillDifference, maxTiming, GetTiming());

    private SwipeTiming Judge(float skillDifference, float maxTiming, float seconds)
    {
        var judged = HitTables.Judge(seconds, skillDifference, maxTiming);
        return new(seconds, maxTiming, skillDifference, judged.Band, judged.Quality);
    }

    private SwipeToHitParams ReportOfSwing()
    {
        // Needs a stroke in KineticPlan, so callers add theirs before they report. Backspin and
        // the end of the move are defaults that SwingAtBall replaces from its plan; the other
        // swings keep them.
        var swing = Swing!;
        return new()
        {
            HitName = swing.HitInfo.AnimatorStateName,
            TimeOfHit = swing.FlightTimeWhenHit,
            UseDesiredEndPosition = swing.UseDesiredEnd,
            DesiredEndPosition = swing.DesiredEndPosition,
            PlayerMoveEndPos = MovePlan.IsActive ? MovePlan.DesiredPosition : PlayerPosition,
            HitType = HitType.Backspin,
            HitPoint = swing.HitPosition,
        };
    }
}
