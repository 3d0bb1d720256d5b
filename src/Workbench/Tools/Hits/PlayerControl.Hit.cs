/*
 * GoToHit makes a plan for each swing that suits the swipe, keeps the best of those that are in
 * time, and queues the way to it. Without a hit it only shows where the ball will be met; with
 * one, Swing queues the stroke, and its callback HitBall launches the return at the contact. Shape
 * and GetPositionToAimFor turn the swipe and the timing into that return. The times are compared
 * on the clock of the ball's flight, and ballFlyingTowardsMe shuts off planning once the ball has
 * been struck.
 */
namespace Vantaro.Workbench;

// Planning the way to the ball and the swing, and the shot that it makes.
public sealed partial class PlayerControl
{
    private const float SearchStep = 0.05f;
    private const float CrossFadeDuration = 0.05f;
    private const float MaxMoveSpeed = 3;
    private const float AirSwingSpeed = 2;

    /// <summary>So long that it never narrows the window of the timing.</summary>
    private const float MaxTiming = 200;

    /// <summary>
    /// A swipe backwards takes the other list; one with no part along Z counts as forwards.
    /// </summary>
    private ImmutableArray<HitAnimationParams> HitList => Swipe.Z < 0 ? BackHitAnimations : HitAnimations;

    /// <summary>Plans the way to the ball, and with <paramref name="shouldHit"/> the swing too.</summary>
    private void GoToHit(bool shouldHit)
    {
        // A swing that is already queued keeps its plan, and a second one isn't laid on top.
        if (shouldHit && IsSwingQueued)
            return;
        // Drops the rest of an earlier plan. This comes before the start is read, or the new way
        // would begin at the end of the old one.
        Plan.CancelAllPendingElements();
        var start = Plan.GetTransformStateAfterAllAnimationsFinish();
        // A lower group wins outright, and the smaller sideways move decides only within a group:
        // (0, 0.9) goes before (1, 0.1). With no plan in time the result is null.
        var chosen = HitList.Select(swing => PlanFor(swing, start)).OfType<HitPlan>()
            .MinBy(plan => (plan.HitParams.Group, Math.Abs(plan.Path.DesiredPositionChange.X)));
        if (chosen is null)
        {
            if (shouldHit)
                SwingThroughAir();
            return;
        }

        Plan.AddPath(chosen.Path, chosen.MoveAnimSpeed, CrossFadeDuration);
        if (shouldHit)
            Swing(chosen);
        else
            ShowPlan(chosen.HitPoint);
    }

    /// <returns>None when this swing can't be at the ball in time.</returns>
    private HitPlan? PlanFor(HitAnimationParams swing, TransformState start)
    {
        var stroke = this.Records().GetOrCreateHitAnimationByEnum(swing.HitEnum);
        var point = KineticPlan.FindHitPointClosestToPlayer(new(Flight, -1, SearchStep, stroke));
        if (!ballFlyingTowardsMe || !point.FoundHitPosition)
            return null;

        var path = Plan.FindPathToGetToPosition(new(start.Position, point.HitAnimationStartPosition, start.Rotation, stroke));
        // The start of the stage plus the time within it, so it can be compared with the flight's
        // own time.
        var flightTime = point.Stage!.StartTime + point.MaxTime;
        // What remains from now until the contact, less what the character still has to finish
        // first.
        var secondsLeft = flightTime - Flight.FlightTime - start.Duration;
        var moveSpeed = MaxMoveSpeed * Math.Min(1, secondsLeft / Math.Max(path.DesiredPositionChange.Length(), 0.001f));
        // The stroke gets the time that the moves leave. With 0.8 seconds left and moves of 0.9 at
        // speed 3, 0.5 remain, so a hit time of 0.4 needs speed 0.8.
        var hitSpeed = stroke.HitTime / (secondsLeft - path.TotalDuration / moveSpeed);
        // A negative speed means that the moves alone take too long. The seconds need their own
        // check: at -0.1 the move speed turns negative too, and the two signs together could give
        // a stroke speed above 0.
        var isInTime = secondsLeft > 0 && hitSpeed > 0 && hitSpeed <= swing.FastestSwing;
        return isInTime ? new(swing, stroke, point, path, flightTime, moveSpeed, hitSpeed) : null;
    }

    private void ShowPlan(in HitPoint point)
    {
        perfectHitTime = point.Stage!.StartTime;
        (hitPosition, playerPositionWhenHit) = (point.MaxPosition, point.HitAnimationStartPosition);
        // The marker lies where the ball's stage begins, and is given the seconds until the ball
        // gets there.
        marker.ShowAt(point.Stage.StartParams.Position.OnGround(Table.TabletopY), perfectHitTime - Flight.FlightTime);
        arrow.SetColor(Color.White);
        arrow.Transform.Position = hitPosition;
        arrow.IsEnabled = AlwaysShowArrow;
    }

    private void SwingThroughAir()
    {
        // The clamped index keeps to the list even if it holds a single swing.
        var stroke = this.Records().GetOrCreateHitAnimationByEnum(HitList.AtClamped(Swipe.X > 0 ? 1 : 0).HitEnum);
        Plan.AddAirSwing(stroke, AirSwingSpeed, CrossFadeDuration);
        // No contact will follow an air swing, so the gesture is ended here and not in HitBall.
        EndGesture();
    }

    private void Swing(HitPlan plan)
    {
        hitPosition = plan.HitPoint.MaxPosition;
        // The plan is captured for the callback, so the return is shaped by the swing chosen now.
        // After the contact a slow stroke speeds up and a fast one slows down, within limits: 0.5
        // goes on at 2, and 2 at 0.75.
        Plan.AddElement(new KineticElementHit(plan.HitInfo)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = CrossFadeDuration,
            UseIK = UseIK,
            UseDesiredEnd = true,
            DesiredEndPosition = plan.HitPoint.HitAnimationStartPosition + plan.HitInfo.PositionChange,
            AnimatorSpeed = plan.HitAnimSpeed,
            AnimatorSpeedAfterHit = Math.Clamp(1 / plan.HitAnimSpeed, 0.75f, 2),
            HitPosition = plan.HitInfo.RubberPoint(hitPosition, Quaternion.Identity),
            TrackFlight = Flight,
            FlightTimeWhenHit = plan.HitFlightTime,
            OnHit = _ => HitBall(plan),
        });

        timeWhenHit = Flight.FlightTime;
        // The last moment at which the stroke could start and still arrive when played at its
        // fastest.
        var latest = plan.HitFlightTime - plan.HitInfo.HitTime / MaxHitAnimatorSpeed;
        // Places the swipe between the last moment to set off and the last moment to swing. If
        // that is 0.8 and the moves take 0.3, a swipe at 0.65 gives 0.5.
        ReactionTime = MathEx.InverseLerp(latest - plan.Path.TotalDuration / plan.MoveAnimSpeed, latest, timeWhenHit);
        UpdatePower(Timing);
        var band = Tables.Judge(Timing, 0, MaxTiming).Band;
        qualityLabel.SetQuality(band.Message, band.Color, hitPosition);
        arrow.SetColor(band.Color);
        arrow.IsEnabled = true;
    }

    private void HitBall(HitPlan plan)
    {
        // Read from the flight at the planned time, so the return doesn't depend on where the
        // animated racket really is.
        var contact = Flight.PositionAt(plan.HitFlightTime);
        ball.Launch(Shape(plan.HitParams, contact).Plan(Game.ShotSearch).Simulation);
        ball.PlaySound("racket drive", 1);
        // From here on PlanFor finds nothing until the ball is marked as coming again.
        arrow.IsEnabled = ballFlyingTowardsMe = false;
        marker.Hide();
        EndGesture();
        // Has to follow the launch, since the shooter looks for its next place along the ball's
        // new flight.
        shooter.OnBallReturned();
    }

    private TrialShot Shape(HitAnimationParams swing, Vector3 contact)
    {
        var aim = GetPositionToAimFor(contact);
        var share = Math.Abs(NormSpeed);
        // With the separate ranges in use, the sign of NormSpeed picks the range and its size the
        // place within it.
        var heights = !UseHeightMinMax ? swing.HeightAboveNetRange : NormSpeed < 0 ? HeightMin : HeightMax;
        if (!UseHitFromDB)
            return new(contact, aim, heights.Lerp(share), swing.SpinRange.Lerp(share), swing.StrengthRange.Lerp(share));

        var table = Tables.GetHit(swing.Type);
        // Power takes the place of the timing here: 0 becomes 1, 0.5 becomes 0 and 1 becomes -1 on
        // the table's scale. The quality below is still judged by the real timing.
        var timing = UsePowerControl ? table.TimingInSecs.LerpMinMax((0.5f - DesiredPower) * 2) : Timing;
        var drawn = table.GetHitParams(timing, Tables.Judge(Timing, 0, MaxTiming).Quality, 0, new GaussDistribution(Game.Random));
        return new(contact, aim, drawn.HeightAboveNet, drawn.Spin, drawn.Strength);
    }

    private Vector3 GetPositionToAimFor(Vector3 contact)
    {
        // Without a part along Z the division below has no result, so the ball goes to the middle
        // of the far half.
        if (Swipe.Z == 0)
            return new(0, 0, Table.HalfLength / 2);
        // Carries the line of the swipe on to the far end: a slope of 0.2 over 2.8 from a contact
        // at 0.1 ends 0.66 aside, of which 0.75 are kept, about 0.5.
        var aside = Swipe.X / Swipe.Z * (Table.HalfLength - contact.Z) + Math.Clamp(contact.X, -Table.HalfWidth, Table.HalfWidth);
        return new(0.75f * aside, 0, Table.HalfLength);
    }

    /// <summary>
    /// What PlanFor has worked out for one swing, kept unchanged from the choice until the contact.
    /// </summary>
    private sealed record HitPlan(
        HitAnimationParams HitParams, HitAnimationInfo HitInfo, HitPoint HitPoint, AnimSearchSolution Path, float HitFlightTime,
        float MoveAnimSpeed, float HitAnimSpeed);
}
