/*
 * Works out the bounce from the incoming velocity and spin alone, and passes the position on
 * unchanged, with no contact normal.
 */
namespace Vantaro;

/// <summary>The table's bounce: restitution upwards, sliding friction along the top, and the kick that spin gives.</summary>
public sealed class TableCollisionHandler(BallFlightConstants constants) : CollisionHandlerBase
{
    public override CollisionBallParams MotionParamsAfterCollision(in CollisionBallParams ball, float mass, float radius)
    {
        // Reverses the vertical speed and scales it: with a restitution of 0.9, falling at 4
        // leaves the ball rising at 3.6.
        var impulse = -(1 + constants.CoeffRestitution) * mass * ball.Velocity.Y;
        var contactVelocity = Vector3Ex.LeftHandCross(ball.AngularVelocity, radius * Vector3Ex.Up);
        var slidingDirection = (ball.Velocity + contactVelocity).OnGround().Normalized();
        var friction = constants.CoeffFriction * Math.Abs(impulse) * slidingDirection;
        var kick = constants.HysteresisFactor * radius * contactVelocity;

        var torque = Vector3Ex.LeftHandCross(-radius * Vector3Ex.Up, friction);
        // The inertia of a thin hollow sphere, two thirds of mass times radius squared.
        var shellInertia = 2 * mass * radius * radius / 3;
        return new(
            ball.Velocity + (impulse * Vector3Ex.Up - friction - kick) / mass,
            ball.AngularVelocity - torque / shellInertia,
            ball.Position);
    }
}
