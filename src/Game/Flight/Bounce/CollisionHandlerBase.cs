namespace Vantaro;

/// <summary>How the ball leaves one kind of surface.</summary>
public abstract class CollisionHandlerBase
{
    public abstract CollisionBallParams MotionParamsAfterCollision(in CollisionBallParams ball, float mass, float radius);

    /// <summary>The ball at a contact. Its spin is in radians per second, with the z axis reversed.</summary>
    public readonly record struct CollisionBallParams(
        Vector3 Velocity,
        Vector3 AngularVelocity,
        Vector3 Position,
        Vector3 OptionalNormal = default);
}
