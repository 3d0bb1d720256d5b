namespace Vantaro;

/// <summary>A plain parabola with constant spin: the serve toss, and every stage of a racket-mode shot.</summary>
public sealed class GravityBallFlight : BallFlight
{
    public Vector3 InitialPosition => InitialConditions.Position;
    public Vector3 InitialVelocity => InitialConditions.Velocity;

    public static Vector3 ParabolaPosition(Vector3 start, Vector3 speed, Vector3 acceleration, float time)
        => start + 0.5f * time * time * acceleration + speed * time;

    public override Vector3 PositionAt(float time) => ParabolaPosition(InitialPosition, InitialVelocity, Gravity, time);

    public override Vector3 VelocityAt(float time) => InitialVelocity + Gravity * time;

    public override Vector3 AngularVelocityAt(float time) => InitialConditions.AngularVelocity;

    /// <summary>When the ball comes down through a height; -1 when it never gets there.</summary>
    public float TimeToReachHeight(float height)
    {
        var times = MathEx.FindParabolaNullPoints(0.5f * Gravity.Y, InitialVelocity.Y, InitialPosition.Y - height);
        return times.Count == 0 ? -1 : times.Max;
    }
}
