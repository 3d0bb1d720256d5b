namespace Vantaro;

/// <summary>A walk in a straight line at an even speed: to the ball, or back to the middle.</summary>
public sealed class MoveToPositionPlan
{
    public bool IsActive { get; private set; }
    public Vector3 PositionWhenStartMove { get; private set; }
    public Vector3 DesiredPosition { get; private set; }
    public float TimeToGetToPosition { get; private set; }
    public float EllapsedTime { get; private set; }

    /// <summary>The stroke that the walk prepares, and the ball's flight time at its contact.</summary>
    public HitAnimationInfo? HitAnimation { get; private set; }

    public float HitFlightTime { get; private set; }
    public Action? OnMoveDone { get; private set; }

    public bool HasArrived => EllapsedTime > TimeToGetToPosition;

    public void MoveToPosition(
        Vector3 start, Vector3 goal, float seconds,
        HitAnimationInfo? hitAnimation = null, float hitFlightTime = 0, Action? onMoveDone = null)
    {
        PositionWhenStartMove = start;
        DesiredPosition = goal;
        TimeToGetToPosition = seconds;
        HitAnimation = hitAnimation;
        HitFlightTime = hitFlightTime;
        OnMoveDone = onMoveDone;
        (EllapsedTime, IsActive) = (0, true);
    }

    /// <summary>Walks on, and tells where that leads.</summary>
    public Vector3 Advance(float seconds)
    {
        EllapsedTime += seconds;
        return TimeToGetToPosition > 0
            ? Vector3Ex.Lerp(PositionWhenStartMove, DesiredPosition, EllapsedTime / TimeToGetToPosition)
            : DesiredPosition;
    }

    public void Cancel() => IsActive = false;
}
