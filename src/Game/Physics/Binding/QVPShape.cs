namespace Vantaro;

/// <summary>A shape in a scene. It is the collider of a <see cref="QVPBody"/>, or by itself a static body.</summary>
public class QVPShape : Component
{
    public string Name { get; init; } = "Shape";

    /// <summary>The tag of the static body that is made for it.</summary>
    public string? Tag { get; init; }

    /// <summary>The shape as it was given, without the scale of the scene.</summary>
    public virtual Shape? Shape => null;

    /// <summary>A new shape with the scene's scale worked in, since a body's pose has none.</summary>
    public virtual Shape? CreateShapeForEngine() => null;

    /// <summary>A point of the world, from this object's position and along its turned axes.</summary>
    protected Vector3 ToBodyFrame(Vector3 point) => Quaternion.Inverse(Transform.Rotation).Rotate(point - Transform.Position);

    protected Vector3 FromBodyFrame(Vector3 point) => Transform.Position + Transform.Rotation.Rotate(point);

    /// <summary>The box, along the world's axes, around the mesh that is shown here.</summary>
    protected Bounds? MeshBounds()
    {
        if (Find<MeshRenderer>() is not { } renderer)
            return null;
        var placed = renderer.Mesh.Vertices.ToArray();
        foreach (ref var vertex in placed.AsSpan())
            vertex = vertex with { Position = renderer.Transform.ToWorld(vertex.Position) };
        return Bounds.Around(placed);
    }
}

public sealed class QVPSphereCollider(SphereShape sphere) : QVPShape, IDrawsGizmos
{
    public SphereShape Sphere => sphere;

    public override Shape Shape => sphere;

    public override SphereShape CreateShapeForEngine()
        => new() { Position = ToBodyFrame(Transform.ToWorld(sphere.Position)), Radius = sphere.Radius, Mass = sphere.Mass };

    public void SetParamsFromMesh()
    {
        if (MeshBounds() is not { } bounds)
            return;
        var half = bounds.Max - bounds.Center;
        sphere.Position = ToBodyFrame(bounds.Center);
        sphere.Radius = MathEx.Max(half.X, half.Y, half.Z);
    }

    public void DrawGizmos(Gizmos gizmos) => gizmos.WireSphere(FromBodyFrame(sphere.Position), sphere.Radius, Gizmos.Green);
}

public sealed class QVPLineCollider(LineShape line) : QVPShape, IDrawsGizmos
{
    public LineShape Line => line;

    public override Shape Shape => line;

    public override LineShape CreateShapeForEngine()
        => new() { Point1 = TransformLinePoint(line.Point1), Point2 = TransformLinePoint(line.Point2) };

    public Vector3 TransformLinePoint(Vector3 linePoint) => ToBodyFrame(Transform.ToWorld(linePoint));

    /// <summary>Lays the segment along the mesh's longest side, with its middle at this object's origin.</summary>
    public void SetParamsFromMesh()
    {
        if (MeshBounds() is not { } bounds)
            return;
        var half = ToBodyFrame(Transform.Position + bounds.Max - bounds.Center);
        var size = Vector3.Abs(half);
        var axis = size.X >= size.Y && size.X >= size.Z ? Vector3.UnitX : size.Y >= size.Z ? Vector3.UnitY : Vector3.UnitZ;
        line.Point1 = -half * axis;
        line.Point2 = half * axis;
    }

    public void DrawGizmos(Gizmos gizmos) => gizmos.Line(Transform.ToWorld(line.Point1), Transform.ToWorld(line.Point2), Gizmos.Green);
}

/// <summary>One shape of all the line colliders below it, which are no bodies of their own.</summary>
public sealed class QVPCompositeLineCollider : QVPShape, IDrawsGizmos
{
    public override Shape Shape => CreateShapeForEngine();

    public override CompositeLineShape CreateShapeForEngine()
    {
        var composite = new CompositeLineShape();
        CollectLines(this, composite);
        return composite;
    }

    public void DrawGizmos(Gizmos gizmos)
    {
        foreach (var line in CreateShapeForEngine().Lines)
            gizmos.Line(FromBodyFrame(line.Point1), FromBodyFrame(line.Point2), Gizmos.Blue);
    }

    private void CollectLines(Component parent, CompositeLineShape composite)
    {
        foreach (var child in parent.Children.Where(child => child.IsEnabled))
        {
            if (child is QVPLineCollider { Line: var line, Transform: var place })
            {
                var (start, end) = (place.ToWorld(line.Point1), place.ToWorld(line.Point2));
                composite.Lines.Add(new() { Point1 = ToBodyFrame(start), Point2 = ToBodyFrame(end) });
            }
            CollectLines(child, composite);
        }
    }
}
