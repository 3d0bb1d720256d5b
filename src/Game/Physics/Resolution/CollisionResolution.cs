namespace Vantaro;

/// <summary>Turns one collision into new motions by impulses: the bounce, the throw, and the rolling spin that passes over.</summary>
public static class CollisionResolution
{
    /// <summary>How a body leaves another, from both speeds along the contact's normal.</summary>
    public static LinearImpulseResult ResolveLinearImpulse(
        in CollidingBody colliding, in CollidingBody other, float speed, float otherSpeed)
    {
        if (!colliding.Body.IsDynamic)
            return default;

        var restitution = PhysicsBody.Restitution(colliding.Body, other.Body);
        if (other.Body.IsDynamic)
        {
            var momentum = other.Mass * otherSpeed + colliding.Mass * speed;
            return new(0, (momentum + (otherSpeed - speed) * restitution * other.Mass) / (colliding.Mass + other.Mass));
        }

        var after = -restitution * speed;
        var (shape, cushion) = (colliding.Body.Shape, other.Body.PhysicsDefinitions);
        var height = cushion.UseHeightOffsetInCollision ? shape.FloorDistance * cushion.HeightOffsetRadiusFactor : 0;
        return new(height == 0 ? 0 : (after - speed) * height / shape.MomentOfInertiaWithoutMass(), after);
    }

    /// <summary>Fills in the resolution of both sides. The bodies themselves don't change.</summary>
    public static void ResolveCollision3(ref Collision collision)
    {
        var normal = (collision.CollisionPoint - collision.Body1.TransformAtCollision.Position).Normalized();
        var first = new Side(collision.Body1, normal);
        var second = new Side(collision.Body2, normal);
        var radius = collision.CollidingBody1.Shape.GetDistanceToSurface(normal);

        var friction = PhysicsBody.DynamicFriction(first.Body, second.Body, second.NormalSpeed - first.NormalSpeed);
        var grip = friction * NormalImpulse(first, second);
        var turning = radius * radius * (first.InverseInertia + second.InverseInertia);

        // They touch with opposite sides, so their spins add up where they rub.
        var slide = second.TangentSpeed - first.TangentSpeed + (first.SpinY + second.SpinY) * radius;
        var kick = FrictionImpulse(grip, slide, first.InverseMass + second.InverseMass + turning);
        var transfer = FrictionImpulse(grip, first.RollSpeed + second.RollSpeed, turning);

        // The kick pushes the two apart along the tangent, and turns both the same way, as it would two cogs.
        collision.Body1 = first.Resolve(second, kick, -radius * kick, -radius * transfer);
        collision.Body2 = second.Resolve(first, -kick, -radius * kick, -radius * transfer);
    }

    private static float NormalImpulse(in Side first, in Side second)
    {
        var momentum = Math.Abs(second.Colliding.Mass * second.NormalSpeed - first.Colliding.Mass * first.NormalSpeed);
        return first.Body.IsDynamic && second.Body.IsDynamic ? momentum : momentum * (1 + PhysicsBody.Restitution(first.Body, second.Body));
    }

    /// <summary>Friction can at most stop the sliding.</summary>
    private static float FrictionImpulse(float grip, float slide, float speedForImpulse)
        => speedForImpulse > 0 ? Math.Min(grip, Math.Abs(slide) / speedForImpulse) * MathEx.Sign(slide) : 0;

    /// <param name="Vn1">The new speed along the normal.</param>
    public readonly record struct LinearImpulseResult(float AngularSpeedChange, float Vn1)
    {
        public Vector3 GetAngularVelocityChange(Vector3 normal) => Vector3.Cross(normal, -Vector3Ex.Up) * AngularSpeedChange;
    }

    /// <summary>One body as the contact sees it. A static one has no speed, and nothing moves it.</summary>
    private readonly record struct Side(CollidingBody Colliding, Vector3 Normal)
    {
        public PhysicsBody Body => Colliding.Body;
        public float NormalSpeed => Body.IsDynamic ? Vector3.Dot(Normal, Body.Velocity) : 0;
        public float TangentSpeed => Body.IsDynamic ? Vector3.Dot(Tangent, Body.Velocity) : 0;
        public float SpinY => Body.MyMotion.AngularVelocity.Y;
        public float RollSpeed => Vector3.Dot(Normal, Body.FloorVelocityFromSpin(Body.MyMotion.AngularVelocity));
        public float InverseMass => Inverse(Colliding.Mass);
        public float InverseInertia => Inverse(Body.Shape.MomentOfInertia());

        private Vector3 Tangent => Vector3.Cross(Normal, Vector3Ex.Up);

        public CollidingBody Resolve(in Side other, float kick, float kickMoment, float rollMoment)
        {
            if (!Body.IsDynamic)
                return Colliding with { TransformResolution = Body.CurrentTransform };

            var bounce = ResolveLinearImpulse(Colliding, other.Colliding, NormalSpeed, other.NormalSpeed);
            var motion = new PhysicsBody.MotionParams(
                Tangent * TangentSpeed + Normal * bounce.Vn1,
                Body.MyMotion.AngularVelocity + bounce.GetAngularVelocityChange(Normal) + Tangent * rollMoment * InverseInertia);
            if (Body.PhysicsDefinitions.ApplyThrow)
                motion = motion.Plus(Tangent * kick * InverseMass, Vector3Ex.Up * kickMoment * InverseInertia);
            return Colliding with { MotionResolution = motion, TransformResolution = Colliding.TransformAtCollision };
        }

        private float Inverse(float value) => Body.IsDynamic && value > 0 ? 1 / value : 0;
    }
}
