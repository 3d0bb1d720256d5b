namespace Vantaro;

/// <summary>The table's measures. Its middle is on the y axis, its length along z, and the net stands in the plane z = 0.</summary>
public static class Table
{
    public const float Length = 2.74f;
    public const float Width = 1.5105f;
    public const float TabletopY = 0.761915f;
    public const float NetHeight = 0.14245f;
    public const float HalfLength = Length * 0.5f;
    public const float HalfWidth = Width * 0.5f;
    public const float NetTop = TabletopY + NetHeight;

    public static Plane TablePlane => new(Vector3.UnitY, -TabletopY);

    /// <summary>Whether a point is within the table's edges as seen from above, at whatever height.</summary>
    public static bool IsPosOnTable(Vector3 position) => Math.Abs(position.X) <= HalfWidth && Math.Abs(position.Z) <= HalfLength;

    /// <param name="heightOverNet">How high above the floor the ball's lowest point crosses the plane of the net.</param>
    public static bool IsNetHit(float heightOverNet) => heightOverNet < NetTop;
}
