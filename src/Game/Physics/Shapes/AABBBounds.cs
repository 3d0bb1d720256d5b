namespace Vantaro;

/// <summary>A rectangle in the ground plane, along the axes. The y of its corners is the world's z.</summary>
public readonly record struct AABBBounds(Vector2 BottomLeftBound, Vector2 TopRightBound)
{
    /// <summary>Around a segment, or around a disc that is swept along it.</summary>
    public AABBBounds(Vector3 start, Vector3 end, float radius = 0)
        : this(Vector2.Min(Flat(start), Flat(end)) - new Vector2(Math.Abs(radius)),
            Vector2.Max(Flat(start), Flat(end)) + new Vector2(Math.Abs(radius)))
    {
    }

    /// <summary>Rectangles that only touch can collide too.</summary>
    public static bool CanCollide(in AABBBounds a, in AABBBounds b)
        => a.BottomLeftBound.X <= b.TopRightBound.X && b.BottomLeftBound.X <= a.TopRightBound.X && CanCollideY(a, b);

    public static bool CanCollideY(in AABBBounds a, in AABBBounds b)
        => a.BottomLeftBound.Y <= b.TopRightBound.Y && b.BottomLeftBound.Y <= a.TopRightBound.Y;

    public AABBBounds Including(in AABBBounds other)
        => new(Vector2.Min(BottomLeftBound, other.BottomLeftBound), Vector2.Max(TopRightBound, other.TopRightBound));

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
