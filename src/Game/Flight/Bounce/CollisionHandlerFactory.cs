/*
 * Turns the ball's spin into the units and handedness of the bounce handlers, lets the one for the
 * table or the net work out the contact, and turns the result back. The two handlers keep only the
 * constants, so the same pair serves every bounce.
 */
namespace Vantaro;

/// <summary>Gives the ball's state just after a contact with the table or the net.</summary>
public sealed class CollisionHandlerFactory(BallFlightConstants constants)
{
    private readonly TableCollisionHandler table = new(constants);
    private readonly NetCollisionHandler net = new(constants);

    public enum CollisionType
    {
        CollideWithTable,
        CollideWithNet,
    }

    public CollisionHandlerBase GetCollisionHandler(CollisionType type) => type switch
    {
        CollisionType.CollideWithTable => table,
        CollisionType.CollideWithNet => net,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    public FlightParams GetBallFlightParamsAfterBounce(CollisionType type, in FlightParams before, float mass, float ballRadius)
    {
        // One revolution per second goes in as about 6.28 radians per second; the return below
        // must undo both steps.
        var spin = before.AngularVelocity.GetReverseHandedVector() * MathF.Tau;
        var after = GetCollisionHandler(type).MotionParamsAfterCollision(new(before.Velocity, spin, before.Position), mass, ballRadius);
        return new(after.Position, after.Velocity, after.AngularVelocity.GetReverseHandedVector() / MathF.Tau, after.OptionalNormal);
    }
}
