namespace Vantaro.Engine;

/// <summary>Solid everywhere behind a plane with a unit normal.</summary>
public sealed record PlaneCollider(Plane Plane) : ICollider
{
    public Contact? Touch(Vector3 centre, float radius)
    {
        var depth = radius - Plane.DotCoordinate(Plane, centre);
        return depth >= 0 ? new(Plane.Normal, depth) : null;
    }
}
