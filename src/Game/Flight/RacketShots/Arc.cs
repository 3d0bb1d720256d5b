namespace Vantaro;

/// <summary>One parabola of a racket-mode shot, up to its bounce.</summary>
/// <param name="Start">Where it begins.</param>
/// <param name="Velocity">At the start.</param>
/// <param name="Gravity">The whole acceleration, with spin and air.</param>
/// <param name="Duration">Until the ball is down at the height of the table.</param>
public readonly record struct Arc(Vector3 Start, Vector3 Velocity, Vector3 Gravity, float Duration)
{
    private const float ReboundHeight = 0.2f;

    public Vector3 End => GravityBallFlight.ParabolaPosition(Start, Velocity, Gravity, Duration);
    public Vector3 EndVelocity => Velocity + Gravity * Duration;

    /// <summary>The hop after the bounce. It is always equally high, so that it meets a racket at its height.</summary>
    /// <param name="keptSpeed">The share of the horizontal speed.</param>
    public Arc Rebound(float keptSpeed)
    {
        var upwards = MathF.Sqrt(-2 * SceneGravity.Y * ReboundHeight);
        return new(End, (EndVelocity * keptSpeed) with { Y = upwards }, SceneGravity.Vector, -2 * upwards / SceneGravity.Y);
    }
}
