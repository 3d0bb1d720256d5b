namespace Vantaro;

/// <summary>
/// Plays a clip and moves the character by its root motion, bent in three ways:
/// by a shift and a turn that are blended in, and by making up for the drift found at the last checkpoint.
/// </summary>
public class KineticElementMove(MoveAnimationInfo animInfo) : KineticPlanElement
{
    private Vector3 positionChange;
    private Quaternion rotationChange = Quaternion.Identity;
    private float lastCheckpointTime;

    public MoveAnimationInfo AnimInfo => animInfo;

    /// <summary>The shift is worked out at the start, so that the clip ends at <see cref="DesiredEndPosition"/>.</summary>
    public bool UseDesiredEnd { get; init; }

    public Vector3 DesiredEndPosition { get; init; }

    /// <summary>The shift, in the world. It may be changed while the element runs.</summary>
    public Vector3 AdjustPosition { get; set; }

    public float AdjustAngleDegrees { get; init; }

    /// <summary>Eases the turn in and out.</summary>
    public bool UseSmoothStep { get; init; }

    public bool StartFromCurrentPosition { get; init; }

    /// <summary>In lengths of the clip. The element ends as much earlier, to leave time for the next fade.</summary>
    public float CrossFadeDuration { get; init; }

    /// <summary>When false, the character stays where it is.</summary>
    public bool CanMove { get; set; } = true;

    public Vector3 Position { get; protected set; }
    public Quaternion Rotation { get; private set; }

    /// <summary>The drift at the last checkpoint, which is made up for by the clip's end.</summary>
    public Vector3 ErrorPositionChange { get; private set; }

    public override float Length => animInfo.ClipLength;
    public override float DurationTillEnd => (Length - EllapsedTime) / AnimatorSpeed;

    /// <summary>While the clip fades in, the state before it is still the current one.</summary>
    protected bool IsStateCurrent => Animator.Current.Name == animInfo.AnimatorStateName;

    protected virtual float ClockStep => DeltaTime;

    public override TransformState GetEndState(TransformState startState)
    {
        var start = IsActive ? new(StartPosition, StartRotation, 0) : startState;
        var rotation = start.Rotation * animInfo.RotationChange;
        var position = UseDesiredEnd ? DesiredEndPosition : start.Position + rotation.Rotate(animInfo.PositionChange) + AdjustPosition;
        return new(position, rotation, DurationTillEnd);
    }

    public KineticAnimationInfo.CheckpointInfo? GetNextCheckpointInfo(float time)
    {
        foreach (var checkpoint in animInfo.Checkpoints)
        {
            if (checkpoint.Time >= time)
                return checkpoint;
        }
        return null;
    }

    internal override void OnStart(KineticPlan owner)
    {
        base.OnStart(owner);
        if (StartFromCurrentPosition)
            (StartPosition, StartRotation) = (Character.Position, Character.Rotation);
        (Position, Rotation) = (StartPosition, StartRotation);
        UpdateCharacterTransform();

        Animator.Speed = AnimatorSpeed;
        if (CrossFadeDuration != 0)
            Animator.CrossFade(animInfo.AnimatorStateName, CrossFadeDuration);
        else
            Animator.Play(animInfo.AnimatorStateName);

        if (UseDesiredEnd)
            AdjustPosition = DesiredEndPosition - (StartPosition + StartRotation.Rotate(animInfo.PositionChange));
    }

    internal override void OnAnimatorMove(RootMotion motion)
    {
        if (!IsStateCurrent)
            return;
        var travel = Character.Rotation.Rotate(motion.Travel);
        var timeBefore = EllapsedTime;
        EllapsedTime += ClockStep * AnimatorSpeed;
        if (GetNextCheckpointInfo(timeBefore) is { } checkpoint && checkpoint.Time < EllapsedTime)
            MeasureDrift(checkpoint, timeBefore, travel);

        var blend = animInfo.AdjustmentsTimeWindow.InverseLerp(Length > 0 ? EllapsedTime / Length : 1);
        var fullTurn = QuaternionEx.AngleAxis(AdjustAngleDegrees, Vector3Ex.Up);
        var turn = Quaternion.Lerp(Quaternion.Identity, fullTurn, UseSmoothStep ? MathEx.Hermite(blend) : blend);
        positionChange += Quaternion.Inverse(turn).Rotate(travel);
        rotationChange = motion.Turn * rotationChange;

        var correction = ErrorPositionChange * MathEx.InverseLerp(lastCheckpointTime, Length, EllapsedTime);
        Position = Constrain(StartPosition + positionChange + AdjustPosition * blend + correction);
        Rotation = turn * rotationChange * StartRotation;
        UpdateCharacterTransform();

        if (Animator is { NormalizedTime: >= 1, IsInTransition: false } || EllapsedTime + CrossFadeDuration * AnimatorSpeed >= Length)
            EndAnimation();
    }

    protected virtual Vector3 Constrain(Vector3 position) => position;

    protected virtual void EndAnimation()
    {
        IsActive = false;
        UpdateCharacterTransform();
    }

    private void MeasureDrift(KineticAnimationInfo.CheckpointInfo checkpoint, float timeBefore, Vector3 travel)
    {
        var delivered = positionChange + travel * MathEx.InverseLerp(timeBefore, EllapsedTime, checkpoint.Time);
        ErrorPositionChange = StartRotation.Rotate(checkpoint.PositionChange) - delivered;
        lastCheckpointTime = EllapsedTime;
    }

    private void UpdateCharacterTransform()
    {
        if (CanMove)
            (Character.Position, Character.Rotation) = (Position, Rotation);
    }
}
