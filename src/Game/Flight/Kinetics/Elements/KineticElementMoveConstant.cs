/*
 * Takes the character's place at the start, fixes one velocity from it and tells the plan.
 * OnAnimatorMove advances the clock and ends the element, while OnLateUpdate places the character
 * by that clock.
 */
namespace Vantaro;

/// <summary>Glides the character in a straight line. Without any duration it puts it there.</summary>
public sealed class KineticElementMoveConstant : KineticPlanElement
{
    public required Vector3 DesiredEndPosition { get; init; }
    public required float Duration { get; init; }

    /// <summary>The velocity in the world, known from the start on.</summary>
    public Vector3 Speed { get; private set; }

    public override float Length => MathF.Max(0, Duration);
    public override float DurationTillEnd => Length - EllapsedTime;

    public override TransformState GetEndState(TransformState startState) => startState with { Position = DesiredEndPosition };

    internal override void OnStart(KineticPlan owner)
    {
        base.OnStart(owner);
        (StartPosition, StartRotation) = (Character.Position, Character.Rotation);
        // Without a duration the division is skipped, and the first OnAnimatorMove already ends
        // the glide.
        Speed = Duration > 0 ? (DesiredEndPosition - StartPosition) / Duration : Vector3.Zero;
        Plan.SetWalkVelocity(Speed);
    }

    internal override void OnAnimatorMove(RootMotion motion)
    {
        EllapsedTime += DeltaTime;
        if (EllapsedTime < Duration)
            return;
        // Must come before IsActive is cleared, or OnLateUpdate would return early and the
        // character would stop short of the end.
        OnLateUpdate();
        IsActive = false;
    }

    internal override void OnLateUpdate()
    {
        if (!IsActive)
            return;
        Plan.SetWalkVelocity(Speed);
        // Measured from the start, so frame errors don't add up: 2 metres in 0.5 seconds gives 0.8
        // metres after 0.2.
        Character.Position = EllapsedTime < Duration ? StartPosition + Speed * EllapsedTime : DesiredEndPosition;
    }
}
