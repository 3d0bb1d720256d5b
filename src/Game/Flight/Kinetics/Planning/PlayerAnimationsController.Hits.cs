/*
 * Turns a chosen stroke into elements at the end of the kinetic plan's queue: usually a move to
 * the spot, then a swing that has its contact when the ball arrives. Strokes planned here bring
 * their place, time and speed in a HitPlan, while a remote stroke brings place and time and has
 * its speed worked out from a local search. A swing through the air is queued alone and has no
 * flight to follow. Nothing moves during these calls; the plan starts each element when those
 * before it have finished, so time already queued is subtracted before a walk is given its share.
 */
namespace Vantaro;

public sealed partial class PlayerAnimationsController
{
    private const float FollowThroughSpeed = 2;
    private const float QuickHitSpeed = 2;
    private const float SlowestMissFollowThrough = 0.75f;

    /// <summary>
    /// Queues a chosen plan: a walk for as long as there is time to spare, and the stroke, which covers the rest of the way.
    /// </summary>
    public void AddHitAnimation(HitPlan plan, FlightSequence flight, Action<KineticElementHit>? onHit)
    {
        HitAnimationIndex = plan.HitIndex;
        // Time until the contact, less what the queue still needs before this stroke can begin.
        var secondsLeft = plan.HitFlightTime - flight.FlightTime - plan.StartState.Duration;
        if (secondsLeft > plan.HitInfo.HitTime)
        {
            // Walk and stroke split way and time in the same ratio. With 0.8 s left and a HitTime
            // of 0.2 s, share is 0.75: the walk gets three quarters of the way and at most 0.6 s,
            // and the stroke covers the last quarter. The condition above keeps share positive.
            var share = 1 - plan.HitInfo.HitTime / secondsLeft;
            AddWalk(plan.StartState.Position + plan.DirectionToHit * share, secondsLeft * share);
        }

        // Subtracted from the ball's centre below, this puts the hit position where the rubber
        // touches the ball, one radius away.
        var rubberToBall = plan.StartState.Rotation.Rotate(plan.HitInfo.RacketFacingAtHit) * flight.Radius;
        kineticPlan.AddElement(new KineticElementHit(plan.HitInfo)
        {
            StartFromCurrentPosition = true,
            // No contact is made during a cross-fade, so one that would outlast the ball is left out.
            CrossFadeDuration = secondsLeft > Config.CrossFadeDuration + flight.LastStep ? Config.CrossFadeDuration : 0,
            UseIK = Config.UseIK,
            UseDesiredEnd = true,
            DesiredEndPosition = plan.EndPosition,
            AnimatorSpeed = plan.HitAnimSpeed,
            AnimatorSpeedAfterHit = FollowThroughSpeed,
            TrackFlight = flight,
            FlightTimeWhenHit = plan.HitFlightTime,
            HitPosition = plan.HitPoint.MaxPosition - rubberToBall,
            OnHit = onHit,
        });
    }

    /// <summary>Replays the stroke of a remote player. One of an unknown name becomes a swing through the air.</summary>
    public void AddHitAnimation(in RemoteHit hit, FlightSequence flight, float symDeltaTime, Action<KineticElementHit>? onHit)
    {
        if (KineticAnimationInfoDB.StateNamed<HitAnimationsStateEnum>(hit.HitName) is not { } state)
        {
            // This swing doesn't take onHit, so the caller gets no callback for it.
            AddQuickHitTowards(Vector3.Zero);
            return;
        }

        var hitInfo = Records.GetOrCreateHitAnimationByEnum(state);
        // Must be read before the move is queued, or the move's own duration would count as time
        // already taken.
        var start = kineticPlan.GetTransformStateAfterAllAnimationsFinish();
        // For a hit at 1.2 s, a flight at 0.5 s, 0.1 s queued and a HitTime of 0.25 s, 0.35 s
        // remain for the walk. With nothing to spare, the character is moved there within one
        // clock step.
        var secondsToSpare = hit.TimeOfHit - flight.FlightTime - start.Duration - hitInfo.HitTime;
        if (secondsToSpare > 0)
            AddWalk(hit.PlayerPosition, secondsToSpare);
        else
            kineticPlan.AddElement(new KineticElementMoveConstant { DesiredEndPosition = hit.PlayerPosition, Duration = Game.Clock.Delta });

        Game.Debug.Log($"flight time: {flight.FlightTime}, flight duration: {flight.FlightDuration}, hit: {hit.TimeOfHit}");
        Game.Debug.Log($"mswipe.desiredEndPosition: {hit.DesiredEndPosition}");
        var search = new HitSearch(flight, TableSide, symDeltaTime, hitInfo);
        // The search serves the speed alone; the contact's place and time stay those of the remote
        // hit. A result that isn't positive gives way to the highest speed allowed.
        var speed = HitSpeed(search, KineticPlan.FindHitPoint(search), start);
        kineticPlan.AddElement(new KineticElementHit(hitInfo)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = Config.CrossFadeDuration,
            UseIK = Config.UseIK,
            UseDesiredEnd = hit.UseDesiredEndPosition,
            DesiredEndPosition = hit.DesiredEndPosition,
            AnimatorSpeed = speed > 0 ? speed : Config.MaxHitAnimatorSpeed,
            AnimatorSpeedAfterHit = FollowThroughSpeed,
            TrackFlight = flight,
            FlightTimeWhenHit = hit.TimeOfHit,
            HitPosition = hit.HitPoint,
            OnHit = onHit,
        });
    }

    /// <summary>A swing through the air, on the side on which the ball is; a forehand without a ball.</summary>
    public void AddQuickHitAt(Vector3? ballPosition)
        => AddQuickHit(isForehand: ballPosition is not { } ball || MathEx.Sign(Position.X - ball.X) == TableSide);

    /// <summary>A swing through the air, on the side to which a direction in the world points.</summary>
    public void AddQuickHitTowards(Vector3 direction) => AddQuickHit(isForehand: MathEx.Sign(direction.X) != TableSide);

    /// <summary>Queues the run and the swing of a miss plan.</summary>
    public void FillPlanForMiss(HitPlan missPlan)
    {
        HitAnimationIndex = missPlan.HitIndex;
        var spot = missPlan.HitPoint.HitAnimationStartPosition;
        // The run is timed at full speed, whatever time the ball leaves.
        var seconds = Vector3Ex.HorizontalDistance(missPlan.StartState.Position, spot) / MaxMoveSpeed;
        kineticPlan.AddElement(new KineticElementMoveConstant { DesiredEndPosition = spot, Duration = seconds });
        // No flight is tracked and no callback set. The follow-through offsets the swing's speed
        // within limits: a swing at 0.8 goes on at 1.25, one at 2 at 0.75 instead of 0.5.
        kineticPlan.AddElement(new KineticElementHit(missPlan.HitInfo)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = Config.CrossFadeDuration,
            UseIK = Config.UseIK,
            UseDesiredEnd = true,
            DesiredEndPosition = missPlan.EndPosition,
            AnimatorSpeed = missPlan.HitAnimSpeed,
            AnimatorSpeedAfterHit = Math.Clamp(1 / missPlan.HitAnimSpeed, SlowestMissFollowThrough, FollowThroughSpeed),
            FlightTimeWhenHit = missPlan.HitFlightTime,
            HitPosition = missPlan.HitPoint.MaxPosition,
        });
    }

    /// <summary>
    /// Takes the shorter of the time allowed and the time needed at MaxMoveSpeed, so a near place
    /// is reached early. When the time allowed is the shorter, it wins, even if the walk must then
    /// exceed that speed.
    /// </summary>
    private void AddWalk(Vector3 to, float secondsAtMost) => kineticPlan.AddElement(new KineticElementMoveConstant
    {
        DesiredEndPosition = to,
        Duration = MathF.Min(secondsAtMost, Vector3Ex.HorizontalDistance(to, Position) / MaxMoveSpeed),
    });

    private void AddQuickHit(bool isForehand)
    {
        var state = isForehand ? HitAnimationsStateEnum.ForehandTopspin1 : HitAnimationsStateEnum.BackhandTopspin1Hit2;
        kineticPlan.AddElement(new KineticElementHit(Records.GetOrCreateHitAnimationByEnum(state))
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = Config.CrossFadeDuration,
            UseIK = Config.UseIK,
            AnimatorSpeed = QuickHitSpeed,
        });
    }
}
