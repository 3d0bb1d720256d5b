namespace Vantaro;

/// <summary>A parabola without spin: one stage of a first-generation shot.</summary>
public sealed class GravityFlight
{
    public Vector3 InitialPosition { get; private set; }
    public Vector3 InitialVelocity { get; private set; }
    public Vector3 Gravity { get; private set; }
    public float TimeOfFlight { get; set; }

    public float ApexTime => Gravity.Y == 0 ? 0 : -InitialVelocity.Y / Gravity.Y;

    public void Fire(Vector3 position, Vector3 velocity, Vector3 gravity)
    {
        InitialPosition = position;
        InitialVelocity = velocity;
        Gravity = gravity;
        TimeOfFlight = 0;
    }

    public Vector3 Position(float time) => GravityBallFlight.ParabolaPosition(InitialPosition, InitialVelocity, Gravity, time);

    public Vector3 Velocity(float time) => InitialVelocity + Gravity * time;

    /// <summary>When the ball comes down through a height; -1 when it never gets there.</summary>
    public float TimeToReachHeight(float height)
        => MathEx.FindParabolaNullPoints(0.5f * Gravity.Y, InitialVelocity.Y, InitialPosition.Y - height) is { Count: > 0 } times
            ? times.Max
            : -1;
}
