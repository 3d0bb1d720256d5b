/*
 * Answers for any time straight from the launch state by a closed formula, with no stepping, by
 * folding the spin into one constant acceleration.
 */
namespace Vantaro;

/// <summary>A parabola that spin about x makes steeper or flatter.</summary>
public sealed class BallFlightAnalytic : BallFlight
{
    private const float FullSpin = 200;
    private const float GravityShareOfFullSpin = 0.9f;

    /// <summary>
    /// A spin of 100 gives 1.45 times gravity. The clamp leaves 0.1 at -200 and below, so the pull
    /// never turns upwards.
    /// </summary>
    private Vector3 Acceleration
        => SceneGravity.Vector * (1 + GravityShareOfFullSpin * Math.Clamp(InitialConditions.AngularVelocity.X / FullSpin, -1, 1));

    public override Vector3 PositionAt(float time)
        => GravityBallFlight.ParabolaPosition(InitialConditions.Position, InitialConditions.Velocity, Acceleration, time);

    public override Vector3 VelocityAt(float time) => InitialConditions.Velocity + Acceleration * time;

    public override Vector3 AngularVelocityAt(float time) => InitialConditions.AngularVelocity;
}
