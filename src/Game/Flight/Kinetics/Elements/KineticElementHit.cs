namespace Vantaro;

/// <summary>A swing that is retimed every frame to the ball's flight, and calls back once, in the last frame before the contact.</summary>
public sealed class KineticElementHit(HitAnimationInfo hitInfo) : KineticElementMove(hitInfo)
{
    private const float FastestSwing = 2;

    public HitAnimationInfo HitInfo { get; } = hitInfo;

    /// <summary>The player strikes the ball in here.</summary>
    public Action<KineticElementHit>? OnHit { get; init; }

    /// <summary>Where the rubber will be at the contact, in the world.</summary>
    public Vector3 HitPosition { get; init; }

    /// <summary>The flight whose clock times the swing; none after the contact, and for a swing through the air.</summary>
    public BallFlight? TrackFlight { get; set; }

    public float FlightTimeWhenHit { get; init; }

    /// <summary>Whether the body that is seen bends to the real ball.</summary>
    public bool UseIK { get; init; }

    /// <summary>Without one, the clip goes on at the speed with which it was queued.</summary>
    public float AnimatorSpeedAfterHit { get; init; }

    public float DesiredAnimatorSpeed { get; private set; }
    public bool HasHit { get; private set; }

    /// <summary>The flight time left until the contact; 0 without a flight.</summary>
    public float SecondsToHit => TrackFlight == null ? 0 : MathF.Max(0, FlightTimeWhenHit - TrackFlight.FlightTime);

    /// <summary>The contact is now, whatever the flight's clock says. Nobody is called back.</summary>
    public void StrikeNow() => (TrackFlight, HasHit) = (null, true);

    internal override void OnStart(KineticPlan owner)
    {
        base.OnStart(owner);
        DesiredAnimatorSpeed = AnimatorSpeed;
        Animator.Speed = 1;
    }

    internal override void OnLateUpdate()
    {
        Animator.Speed = AnimatorSpeed = TrackFlight != null ? TrackingSpeed()
            : AnimatorSpeedAfterHit > 0 ? AnimatorSpeedAfterHit
            : DesiredAnimatorSpeed;

        if (TrackFlight == null || OnHit == null || HasHit || SecondsToHit > TrackFlight.LastStep || Animator.IsInTransition)
            return;
        StrikeNow();
        OnHit(this);
    }

    /// <summary>Hurries when the ball is near, and all but stands still while it is far.</summary>
    private float TrackingSpeed()
    {
        if (SecondsToHit <= 0)
            return 1;
        var played = IsStateCurrent && !Animator.IsInTransition ? Animator.NormalizedTime * Length : 0;
        var needed = (HitInfo.HitTime - played) * Length / SecondsToHit;
        var weight = Animator.GetFloat(AnimatorNames.AdjustSpeedWeight);
        var speed = needed switch
        {
            < 0.5f => MathEx.Lerp(DesiredAnimatorSpeed, 0.1f * needed, weight),
            < 1 => MathEx.Lerp(DesiredAnimatorSpeed, needed, weight),
            _ => needed,
        };
        return Math.Clamp(speed, 0, FastestSwing);
    }
}
