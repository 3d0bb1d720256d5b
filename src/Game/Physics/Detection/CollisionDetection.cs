/*
 * Finds whether, where and when two bodies meet within a step. The public test puts a sphere first
 * and picks a routine by the other body's shape; a set of segments goes through the segment
 * routine one by one. Each routine compares rectangles, then leaves the exact answer to
 * SweptSphere, whose impact becomes a collision with a pose for both sides. The bodies are only
 * read; the counters are the only state that changes.
 */
namespace Vantaro;

/// <summary>
/// Swept tests of a sphere against a sphere, a segment or a set of segments. They work in the ground plane, where each body
/// moves straight from its present pose to its next. A cheap test of rectangles comes first.
/// </summary>
public sealed class CollisionDetection
{
    public CollisionStats Stats { get; } = new();

    /// <summary>
    /// The result may swap the arguments: with a segment as body1 and a sphere as body2, the sphere
    /// becomes Body1. Two spheres keep their order, and a pair without a sphere never collides.
    /// </summary>
    public bool TryGetCollision(in ColliderBody body1, in ColliderBody body2, out Collision collision)
    {
        collision = body1.Body.Shape is SphereShape first ? SphereAgainst(body1, first, body2)
            : body2.Body.Shape is SphereShape second ? SphereAgainst(body2, second, body1)
            : default;
        // Constructing a collision sets this flag, while the default value leaves it false.
        return collision.IsColliding;
    }

    private static Collision ToCollision(in ColliderBody sphere, in ColliderBody other, Impact? found)
    {
        if (found is not { } impact)
            return default;
        return new(At(sphere, impact.SpherePosition), At(other, impact.OtherPosition), impact.Point, impact.Time);

        CollidingBody At(in ColliderBody collider, Vector3 position)
        {
            // Only the blended rotation is kept; the position comes from the impact.
            var pose = PhysicsBody.Transform.Lerp(collider.Body.CurrentTransform, collider.NextTransform, impact.Time);
            return new(collider.Body, pose with { Position = position });
        }
    }

    private Collision SphereAgainst(in ColliderBody sphere, SphereShape shape, in ColliderBody other) => other.Body.Shape switch
    {
        SphereShape otherShape => SphereAgainstSphere(sphere, shape.Radius, other, otherShape.Radius),
        LineShape line => SphereAgainstLine(sphere, shape, other, line),
        CompositeLineShape composite => SphereAgainstComposite(sphere, shape, other, composite),
        _ => default,
    };

    private Collision SphereAgainstSphere(in ColliderBody sphere, float radius, in ColliderBody other, float otherRadius)
    {
        var path = new SweptSphere(sphere.Body.Position.OnGround(), sphere.NextTransform.Position.OnGround(), radius);
        var otherPath = new SweptSphere(other.Body.Position.OnGround(), other.NextTransform.Position.OnGround(), otherRadius);
        if (!AABBBounds.CanCollide(path.Bounds, otherPath.Bounds))
        {
            Stats.BallBallAABBFail++;
            return default;
        }

        Stats.BallBallCheck++;
        return ToCollision(sphere, other, path.Meet(otherPath));
    }

    private Collision SphereAgainstLine(in ColliderBody sphere, SphereShape shape, in ColliderBody other, LineShape line)
    {
        // The segment stands at its body's current pose for the whole step; the next pose isn't
        // used.
        var segment = new GroundLine(
            other.Body.CurrentTransform.TransformLocalToWorld(line.Point1).OnGround(),
            other.Body.CurrentTransform.TransformLocalToWorld(line.Point2).OnGround());
        var path = new SweptSphere(
            sphere.Body.CurrentTransform.TransformLocalToWorld(shape.Position).OnGround(),
            sphere.NextTransform.TransformLocalToWorld(shape.Position).OnGround(),
            shape.Radius);
        if (!AABBBounds.CanCollide(segment.Bounds, path.Bounds))
        {
            Stats.BallLineAABBFail++;
            return default;
        }

        Stats.BallLineCheck++;
        return ToCollision(sphere, other, path.Meet(segment, other.Body.Position));
    }

    private Collision SphereAgainstComposite(in ColliderBody sphere, SphereShape shape, in ColliderBody other, CompositeLineShape composite)
    {
        // A miss here spares the test of each segment, and counts as one failure for the whole
        // set.
        if (!AABBBounds.CanCollide(sphere.Bounds, other.Bounds))
        {
            Stats.BallLineAABBFail++;
            return default;
        }

        var first = default(Collision);
        foreach (var line in composite.Lines)
        {
            var collision = SphereAgainstLine(sphere, shape, other, line);
            // The earliest impact wins, and on a tie the segment that comes first: times of 0.6,
            // 0.2 and 0.2 give the second. The flag of the first must be checked, since its
            // default time of 0 would beat every real impact.
            if (collision.IsColliding && (!first.IsColliding || collision.TimeOfImpact < first.TimeOfImpact))
                first = collision;
        }
        return first;
    }
}
