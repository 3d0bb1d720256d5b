namespace Vantaro;

/// <summary>How one stroke would meet the ball that is coming, or come closest to it.</summary>
public sealed record HitPlan
{
    public required HitAnimationInfo HitInfo { get; init; }
    public required HitAnimationParams HitParams { get; init; }

    /// <summary>The place of <see cref="HitParams"/> in its hit list.</summary>
    public int HitIndex { get; init; }

    public HitPoint HitPoint { get; init; }
    public float HitAnimSpeed { get; init; }

    /// <summary>Where the character must stand.</summary>
    public Vector3 StartAnimPosition { get; init; }

    /// <summary>Where what was queued before leaves the character, and when.</summary>
    public TransformState StartState { get; init; }

    public float HitFlightTime => HitPoint.FlightTimeWhenHit;
    public float Speed => HitPoint.SpeedToPosition;
    public Vector3 DirectionToHit => StartAnimPosition - StartState.Position;

    /// <summary>Where the stroke leaves the character.</summary>
    public Vector3 EndPosition => StartAnimPosition + StartState.Rotation.Rotate(HitInfo.PositionChange);
}

/// <summary>A stroke that the other side of an online match has chosen, in this side's world.</summary>
public readonly record struct RemoteHit(
    string? HitName, float TimeOfHit, Vector3 HitPoint, Vector3 PlayerPosition, bool UseDesiredEndPosition, Vector3 DesiredEndPosition);
