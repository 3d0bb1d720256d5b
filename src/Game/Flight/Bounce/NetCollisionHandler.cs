namespace Vantaro;

/// <summary>
/// The net's bounce, for a ball whose middle has reached the plane of the net. The top of the net gives way,
/// which tilts the contact and lifts the ball: that is what lets a net ball hop over.
/// </summary>
public sealed class NetCollisionHandler(BallFlightConstants constants) : CollisionHandlerBase
{
    public override CollisionBallParams MotionParamsAfterCollision(in CollisionBallParams ball, float mass, float radius)
    {
        var normal = GetNormalToCollision(ball, radius);
        // A ball that already moves away from the bent net only clips its edge.
        var approachSpeed = Math.Max(0, -Vector3.Dot(ball.Velocity, normal));
        return new(
            ball.Velocity + approachSpeed * (1 + constants.CoeffRestitutionNet) * normal,
            ball.AngularVelocity * constants.CoeffRestitutionNet,
            ball.Position,
            normal);
    }

    private Vector3 GetNormalToCollision(in CollisionBallParams ball, float radius)
    {
        if (ball.Velocity.Z == 0)
            return Vector3.Zero;

        var centre = ball.Position - ball.Velocity * GetTimeToCollision(ball, radius);
        var impactHeight = Math.Min(Table.NetTop, centre.Y);
        var direction = new Vector3(0, centre.Y - impactHeight, centre.Z).Normalized();
        return QuaternionEx.AngleAxis(GetNetRotation(impactHeight, radius, ball.Velocity.Z), Vector3Ex.Right).Rotate(direction);
    }

    /// <summary>How long ago the ball's skin first touched the face of the net, or else its top edge.</summary>
    private static float GetTimeToCollision(in CollisionBallParams ball, float radius)
    {
        var sinceFace = Math.Abs((Math.Abs(ball.Position.Z) - radius) / ball.Velocity.Z);
        if (ball.Position.Y - sinceFace * ball.Velocity.Y <= Table.NetTop)
            return sinceFace;

        var (rootSmall, rootLarge) = GetTimeToRadius(ball, radius, Table.NetTop);
        return ball.Position.Y - ball.Velocity.Y * rootSmall < Table.NetTop ? rootLarge : rootSmall;
    }

    /// <summary>
    /// How far from now the two moments are at which the ball's middle is one radius from an edge in the plane of the net.
    /// </summary>
    private static QuadraticRoots GetTimeToRadius(in CollisionBallParams ball, float radius, float edgeHeight)
    {
        var aboveEdge = ball.Position.Y - edgeHeight;
        var a = ball.Velocity.Z * ball.Velocity.Z + ball.Velocity.Y * ball.Velocity.Y;
        var b = 2 * ball.Velocity.Y * aboveEdge;
        var c = aboveEdge * aboveEdge - radius * radius;
        // A path that misses the edge by a hair touches it where it comes closest.
        var root = MathEx.Sign(b) * MathF.Sqrt(Math.Max(0, b * b - 4 * a * c));
        return new(Math.Abs((-b + root) / (2 * a)), Math.Abs((-b - root) / (2 * a)));
    }

    /// <summary>The degrees by which the net gives way: most at its top, and more for a fast ball.</summary>
    private float GetNetRotation(float impactHeight, float radius, float velocityZ)
    {
        var stiffness = Math.Min(1, (Table.NetTop - impactHeight) / (constants.MaxNetBendingHeightInRadiusMultiples * radius));
        var degrees = (1 - stiffness) * constants.NetElasticityFactor * velocityZ;
        return Math.Clamp(degrees, -constants.MaxNetBendingAngle, constants.MaxNetBendingAngle);
    }

    private readonly record struct QuadraticRoots(float RootSmall, float RootLarge);
}
