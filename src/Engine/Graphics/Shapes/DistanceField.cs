namespace Vantaro.Engine;

/// <summary>A solid, told by the distance from any point to its surface: negative inside. Safe to ask from many threads.</summary>
public abstract class DistanceField(FieldBounds bounds)
{
    /// <summary>No part of the solid lies outside.</summary>
    public FieldBounds Bounds { get; } = bounds;

    /// <remarks>Meshes are built once, at the start, before the compiler would optimise by itself: overrides ask for it at once.</remarks>
    public abstract float DistanceTo(Vector3 point);

    /// <summary>The way in which the distance grows, measured over <paramref name="step"/>. At the surface it is the normal.</summary>
    public Vector3 SlopeAt(Vector3 point, float step) => new Vector3(
        DistanceTo(point with { X = point.X + step }) - DistanceTo(point with { X = point.X - step }),
        DistanceTo(point with { Y = point.Y + step }) - DistanceTo(point with { Y = point.Y - step }),
        DistanceTo(point with { Z = point.Z + step }) - DistanceTo(point with { Z = point.Z - step })) / (2 * step);
}

/// <summary>A box along the axes.</summary>
public readonly record struct FieldBounds(Vector3 Min, Vector3 Max)
{
    public static FieldBounds Endless => Around(Vector3.Zero, new Vector3(1000));

    public static FieldBounds Around(Vector3 centre, Vector3 halfSize) => new(centre - halfSize, centre + halfSize);

    public FieldBounds Union(FieldBounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public FieldBounds Grown(float margin) => new(Min - new Vector3(margin), Max + new Vector3(margin));

    public FieldBounds Transformed(Matrix4x4 matrix)
    {
        var half = (Max - Min) / 2;
        var turnedHalf = Vector3.Abs(matrix.X.AsVector3()) * half.X
            + Vector3.Abs(matrix.Y.AsVector3()) * half.Y
            + Vector3.Abs(matrix.Z.AsVector3()) * half.Z;
        return Around(Vector3.Transform((Min + Max) / 2, matrix), turnedHalf);
    }

    /// <summary>0 inside.</summary>
    public float SquaredDistanceTo(Vector3 point) => (point - Vector3.ClampNative(point, Min, Max)).LengthSquared();
}
