namespace Vantaro;

/// <summary>Tells a body which clip or stroke its kinetic plan is at.</summary>
public sealed class PlanCues(KineticPlan plan, BodyMotion motion, MotionLibrary library)
{
    private const float EarliestPreparation = 0.7f;
    private const float SwingSeconds = 0.26f;
    private const float AirSwingSeconds = 0.2f;

    private (Stroke Stroke, Vector3 Ball, PlannedMoment Contact, bool SwingsByItself)? prepared;
    private KineticElementMove? lastStarted, lastStruck;
    private MotionClip? playedClip;

    /// <summary>Holds until the plan has a swing of its own.</summary>
    public void Prepare(Stroke stroke, Vector3 ball, PlannedMoment contact, bool swingsByItself = false)
        => prepared = (stroke, ball, contact, swingsByItself);

    public void ForgetPrepared() => prepared = null;

    public void Update()
    {
        var element = plan.GetFirstElementOfType<KineticElementHit>() ?? plan.ActiveElement as KineticElementMove;
        if (element != null && element != lastStruck && library.Clips.TryGetValue(element.AnimInfo.AnimatorStateName, out var clip))
            Follow(element, clip);
        else if (prepared is { Contact.IsCurrent: true } next)
            Expect(next.Stroke, next.Ball, next.Contact.SecondsLeft, next.SwingsByItself);
        else if (playedClip != null && motion.Clip == playedClip && plan.Animator.Current.Name == AnimatorNames.Idle)
            motion.Rest();
    }

    private void Follow(KineticElementMove element, MotionClip clip)
    {
        prepared = null;
        switch (element, clip)
        {
            case (KineticElementHit { TrackFlight: null, HasHit: false } hit, Stroke stroke):
                SwingThroughAir(hit, stroke);
                break;
            case (KineticElementHit hit, Stroke stroke):
                var rubberToBall = plan.Transform.Rotation.Rotate(hit.HitInfo.RacketFacingAtHit) * BallFlight.BallRadius;
                Strike(hit, stroke, hit.UseIK ? hit.HitPosition + rubberToBall : null, hit.SecondsToHit);
                break;
            case (KineticServeHitElement { IsStarted: true } serve, Stroke stroke):
                Strike(serve, stroke, plan.Transform.ToWorld(serve.HitInfo.HitPosition), serve.HasHit ? 0 : serve.SecondsToHit);
                break;
            case ({ IsStarted: true }, _) when element != lastStarted:
                (lastStarted, playedClip) = (element, clip);
                motion.Play(clip, element.AnimatorSpeed);
                break;
        }
    }

    /// <summary>
    /// The rules strike up to a frame early, and in that frame the contact itself is drawn.
    /// So the swing runs half a frame ahead, which keeps its last step close to the others.
    /// </summary>
    private void Strike(KineticElementMove element, Stroke stroke, Vector3? ball, float secondsLeft)
    {
        lastStarted = element;
        var step = (element as KineticElementHit)?.TrackFlight?.LastStep ?? plan.Game.GameTime.DeltaTime;
        Expect(stroke, ball, MathF.Max(0, secondsLeft - step / 2), maySwing: true);
        if (secondsLeft <= 0)
            lastStruck = element;
    }

    /// <summary>A swing that has only lost its ball runs out by itself.</summary>
    private void SwingThroughAir(KineticElementHit hit, Stroke stroke)
    {
        if (!hit.IsStarted)
            return;
        if (hit != lastStarted)
            Expect(stroke, null, AirSwingSeconds, maySwing: true);
        lastStruck = hit;
    }

    private void Expect(Stroke stroke, Vector3? ball, float secondsLeft, bool maySwing)
    {
        if (secondsLeft is > EarliestPreparation or < 0)
            return;
        motion.Expect(stroke, ball, secondsLeft);
        if (maySwing && secondsLeft < SwingSeconds)
            motion.Swing();
    }
}
