namespace Vantaro;

/// <summary>
/// The toss or the serve's stroke. It calls back once, in the last frame before the clip lets go of the ball or strikes it.
/// </summary>
public sealed class KineticServeHitElement(HitAnimationInfo hitInfo) : KineticElementMove(hitInfo)
{
    public HitAnimationInfo HitInfo { get; } = hitInfo;
    public Action<KineticServeHitElement>? OnHit { get; init; }

    /// <summary>Seconds of the clip since the start, a cross-fade included.</summary>
    public float AnimTime { get; private set; }

    public bool HasHit { get; private set; }
    public float SecondsToHit => MathF.Max(0, HitInfo.HitTime - AnimTime) / AnimatorSpeed;

    /// <summary>The stroke stops just short of the ball, until <see cref="StrikeNow"/>.</summary>
    public bool WaitsAtContact { get; set; }

    /// <summary>The contact is now. Nobody is called back.</summary>
    public void StrikeNow() => HasHit = true;

    internal override void OnLateUpdate()
    {
        AnimTime += DeltaTime * AnimatorSpeed;
        if (WaitsAtContact && !HasHit)
            AnimTime = MathF.Min(AnimTime, MathF.BitDecrement(HitInfo.HitTime));
        if (HasHit || WaitsAtContact || SecondsToHit > DeltaTime || Animator.IsInTransition)
            return;
        HasHit = true;
        OnHit?.Invoke(this);
    }
}
