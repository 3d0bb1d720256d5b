namespace Vantaro;

/// <summary>The collision geometry of a body, in the body's own frame. Only its outline in the ground plane can touch anything.</summary>
public class Shape
{
    public float Mass { get; set; } = 1;

    /// <summary>A body whose shape is not active stands still, and nothing meets it.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>From the body's origin straight down to its surface: the radius on which it rolls.</summary>
    public float FloorDistance => GetDistanceToSurface(-Vector3Ex.Up);

    public virtual float SilhouetteArea(Vector3 viewDirection) => 0;

    public virtual float MomentOfInertiaWithoutMass() => 0;

    public virtual float MomentOfInertia() => MomentOfInertiaWithoutMass() * Mass;

    public virtual float GetDistanceToSurface(Vector3 hitPoint) => 0;

    public virtual AABBBounds GetBounds(in PhysicsBody.Transform currentTransform, in PhysicsBody.Transform nextTransform) => default;
}

public sealed class SphereShape : Shape
{
    public float Radius { get; set; }

    /// <summary>The centre as segments meet it. Other spheres and the floor take the body's position for it.</summary>
    public Vector3 Position { get; set; }

    public override float SilhouetteArea(Vector3 viewDirection) => MathF.PI * Radius * Radius;

    public override float MomentOfInertiaWithoutMass() => Radius * (2 * Radius) / 5;

    public override float GetDistanceToSurface(Vector3 hitPoint) => Radius;

    public override AABBBounds GetBounds(in PhysicsBody.Transform currentTransform, in PhysicsBody.Transform nextTransform)
        => new(currentTransform.Position, nextTransform.Position, Radius);
}

/// <summary>A straight segment. Its bounds are never swept, so its body must not move.</summary>
public sealed class LineShape : Shape
{
    public Vector3 Point1 { get; set; }
    public Vector3 Point2 { get; set; }

    public override AABBBounds GetBounds(in PhysicsBody.Transform currentTransform, in PhysicsBody.Transform nextTransform)
        => new(currentTransform.TransformLocalToWorld(Point1), currentTransform.TransformLocalToWorld(Point2));
}

public sealed class CompositeLineShape : Shape
{
    public List<LineShape> Lines { get; } = [];

    public override AABBBounds GetBounds(in PhysicsBody.Transform currentTransform, in PhysicsBody.Transform nextTransform)
    {
        AABBBounds? bounds = null;
        foreach (var line in Lines)
        {
            var lineBounds = line.GetBounds(currentTransform, nextTransform);
            bounds = bounds?.Including(lineBounds) ?? lineBounds;
        }
        return bounds ?? default;
    }
}
