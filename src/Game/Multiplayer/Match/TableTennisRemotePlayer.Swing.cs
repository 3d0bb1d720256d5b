/*
 * Moves the rival to a ball and replays his stroke at it. ReceiveBall picks a plan and keeps its
 * contact time, SwipeToHit replaces that plan with the stroke from his message, and AwaitSwipe,
 * run from Update, decides whether the ball waits or he swings too late. The result reaches the
 * ball through awaitedContact, which Update copies to StopsAt. HitBall strikes the swing, and
 * ForgetBall clears it for the next ball.
 */
namespace Vantaro;

public sealed partial class TableTennisRemotePlayer
{
    private const float SwingJumpSpeed = 20;

    /// <summary>When the ball is so far past him and he hasn't swiped, he swings too late.</summary>
    private const float TooLateSeconds = 0.06f;

    /// <summary>The swing that will meet the ball.</summary>
    private KineticElementHit? swing;

    /// <summary>Where he would play the ball, until he has swiped or failed to; none for a ball out of his reach.</summary>
    private float? plannedContact;

    /// <summary>
    /// Set when no plan reaches a ball that bounces on his side, or when he has swung too late.
    /// SwipeToHit then adds no second miss, but a real hit is still replayed.
    /// </summary>
    private bool hasTriedInVain;

    public override void ReceiveBall(PhysicsBall ball)
    {
        BallFlyingTowardsMe = true;
        hasTriedInVain = false;
        var plan = ChoosePlan();
        plannedContact = plan?.HitFlightTime;
        if (plan is not null)
        {
            ApproachFor(plan, MoveSpeed);
            Match.OnPlayerChosenHitPlan(this, plan);
            SqueakOnTheWayTo(plan);
        }
        else if (Flight.BouncesOnTableSide(TableSide))
        {
            hasTriedInVain = true;
            Match.PlayerWillMissShot(this);
        }
    }

    public void SwipeToHit(in MStartSwipe message, PhysicsBall ball)
    {
        // One swing is replayed per ball; a further swipe is ignored until ForgetBall clears the
        // field.
        if (IsInServe || swing is not null)
            return;
        KineticPlan.CancelAllPendingElements();
        if (!BallFlyingTowardsMe || message.Swipe.IsBallNull)
            AnimController.AddQuickHitTowards(-message.Swipe.BallNullSwipeGesture);
        else if (message.IsHit)
            Replay(message.Swipe);
        else if (!hasTriedInVain)
            SwingAndMiss();
    }

    private HitPlan? ChoosePlan()
    {
        KineticPlan.CancelAllPendingElements();
        CancelMovePlan();
        (AnimController.MaxMoveSpeed, AnimController.MaxJumpSpeed) = (MoveSpeed, JumpSpeed);
        var strokes = AnimController.GetHitList(isBackHit: false);
        return AnimController.ChooseHitPlan(AnimController.CreateHitPlans(strokes, Flight, Config.SymDeltaTime, comeClose: true));
    }

    private void Replay(in SwipeToHitParams swipe)
    {
        // A late swing may already be running, and cancelling only the pending elements would
        // leave it.
        if (hasTriedInVain)
            KineticPlan.CancelAll();
        CancelMovePlan();
        (AnimController.MaxMoveSpeed, AnimController.MaxJumpSpeed) = (MoveSpeed, SwingJumpSpeed);
        var stroke = new RemoteHit(
            swipe.HitName, swipe.TimeOfHit, swipe.HitPoint, OnOwnSide(swipe.PlayerMoveEndPos),
            swipe.UseDesiredEndPosition, OnOwnSide(swipe.DesiredEndPosition));
        AnimController.AddHitAnimation(stroke, Flight, Config.SymDeltaTime, onHit: null);
        swing = (KineticElementHit)KineticPlan.LastElement!;
        // Otherwise AwaitSwipe would overwrite awaitedContact at the next Update.
        plannedContact = null;
        // A hit at 0.5 stops the ball at 0.499. StopsAt is set here too, so that it holds before
        // the next Update.
        Ball.StopsAt = awaitedContact = swipe.TimeOfHit - ShortOfContact;
        Match.OnPlayerChosenHitPlan(this, new HitPlan
        {
            HitInfo = swing.HitInfo,
            HitParams = AnimController.Config.HitAnimations[0] with { Type = swipe.HitType },
            HitPoint = new() { FlightTimeWhenHit = swipe.TimeOfHit },
        });
    }

    private void SwingAndMiss()
    {
        plannedContact = null;
        awaitedContact = null;
        CancelMovePlan();
        AnimController.AddQuickHitAt(Ball.Position);
    }

    /// <summary>A line that has gone quiet may hold a swipe, so the ball isn't let past him then.</summary>
    private void AwaitSwipe()
    {
        if (plannedContact is not { } contact)
            return;
        var isLineStalled = Game.Clock.RealTime - lastReportAt > Tuning.StalledSeconds;
        awaitedContact = isLineStalled ? contact : null;
        // With a contact at 0.40 he waits until 0.46. On a stalled line the ball stops at the
        // contact, so this limit isn't passed.
        if (Flight.FlightTime <= contact + TooLateSeconds)
            return;
        hasTriedInVain = true;
        SwingAndMiss();
    }
}
