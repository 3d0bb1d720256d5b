namespace Vantaro.Engine;

/// <summary>A solid box along the world's axes.</summary>
public sealed record BoxCollider(Vector3 Centre, Vector3 Size) : ICollider
{
    public Contact? Touch(Vector3 centre, float radius)
    {
        var halfSize = Size / 2;
        var local = centre - Centre;
        var outside = local - Vector3.Clamp(local, -halfSize, halfSize);
        var distance = outside.Length();
        if (distance > radius)
            return null;
        if (distance > 0)
            return new(outside / distance, radius - distance);

        // The sphere's middle is inside: it leaves through the nearest face.
        var toFaces = halfSize - Vector3.Abs(local);
        var nearest = Math.Min(toFaces.X, Math.Min(toFaces.Y, toFaces.Z));
        var axis = nearest == toFaces.Y ? Vector3.UnitY : nearest == toFaces.X ? Vector3.UnitX : Vector3.UnitZ;
        return new(Vector3.Dot(local, axis) < 0 ? -axis : axis, radius + nearest);
    }
}
