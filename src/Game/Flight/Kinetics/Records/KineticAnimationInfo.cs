namespace Vantaro;

/// <summary>
/// All that the rules know of a clip. Places are seen from the character at the clip's start (right, up, forward),
/// and times hold at speed 1.
/// </summary>
public abstract record KineticAnimationInfo
{
    public required string AnimatorStateName { get; init; }
    public required float ClipLength { get; init; }

    /// <summary>Where the root should be along the way, in the order of time.</summary>
    public ImmutableArray<CheckpointInfo> Checkpoints { get; init; } = [];

    public sealed record CheckpointInfo(float Time, Vector3 PositionChange)
    {
        public float TurnDegrees { get; init; }

        /// <summary>Where the racket hand is by then.</summary>
        public Vector3 HitHandPositionChange { get; init; }
    }
}

public record MoveAnimationInfo : KineticAnimationInfo
{
    /// <summary>How far the clip's end may be shifted sideways.</summary>
    public FloatRange XAdjustRange { get; init; }

    /// <summary>How far the clip's end may be shifted forward.</summary>
    public FloatRange ZAdjustRange { get; init; }

    /// <summary>By how many degrees the clip's end may be turned.</summary>
    public FloatRange AngleAdjustRange { get; init; } = new(-20, 20);

    /// <summary>The part of the clip, from 0 to 1, over which a shift or a turn is blended in.</summary>
    public FloatRange AdjustmentsTimeWindow { get; init; }

    public Vector3 PositionChange { get; init; }
    public float TurnDegrees { get; init; }

    public Quaternion RotationChange => QuaternionEx.AngleAxis(TurnDegrees, Vector3Ex.Up);

    /// <summary>The shift for two factors from -1 to 1.</summary>
    public Vector3 GetAdjustVector(float xAdjust, float zAdjust)
        => new(XAdjustRange.LerpMinMax(xAdjust), 0, ZAdjustRange.LerpMinMax(zAdjust));

    public virtual AnimatorState ToAnimatorState() => new(AnimatorStateName, ClipLength) { Motion = new(PositionChange, RotationChange) };
}

public sealed record HitAnimationInfo : MoveAnimationInfo
{
    /// <summary>Where the racket meets the ball; for the toss, where the hand is when it lets go.</summary>
    public Vector3 HitPosition { get; init; }

    public float HitTime { get; init; }

    /// <summary>The way the hitting rubber faces.</summary>
    public Vector3 RacketFacingAtHit { get; init; }

    /// <summary>How much lower and higher than <see cref="HitPosition"/> a ball can be hit.</summary>
    public FloatRange YHitAdjustRange { get; init; }

    /// <summary>How far the hand may reach aside, and forward, from <see cref="HitPosition"/>.</summary>
    public FloatRange XHitAdjustRange { get; init; } = new(-0.15f, 0.15f);

    public FloatRange ZHitAdjustRange { get; init; } = new(-0.15f, 0.15f);

    /// <summary>The racket hand's turn from the rest pose, as a rotation vector.</summary>
    public Vector3 HandRotationAtHit { get; init; }

    /// <summary>The clip must start at least this far behind the table's end.</summary>
    public float MinDistanceFromTable { get; init; }

    public FloatRange HittableHeights => YHitAdjustRange.Add(new(HitPosition.Y, HitPosition.Y));

    public override AnimatorState ToAnimatorState() => base.ToAnimatorState() with
    {
        Curves = new Dictionary<string, AnimationCurve> { [AnimatorNames.AdjustSpeedWeight] = new([new(HitTime, 1), new(HitTime, 0)]) },
    };
}
