/*
 * Turns the added points into a Catmull-Rom curve, cut into short pieces with four corners each.
 * Adding a point rebuilds the corners, and Draw only stretches the sprite over them, looking it up
 * again when the name changes.
 */
using System.Runtime.InteropServices;

namespace Vantaro;

/// <summary>A sprite repeated along a smooth ribbon through some points. An unknown name draws nothing.</summary>
public sealed class UISplineSprite(string spriteName, float thickness) : Widget
{
    private const int PiecesBetweenPoints = 4;
    private const float TrimPixels = 2;

    private readonly List<Vector2> points = [];
    private readonly List<Vector2> corners = [];
    private (string Name, SpriteShape? Shape) found = ("", null);

    public string SpriteName { get; set; } = spriteName;

    /// <summary>Four for each piece of the ribbon, in the widget's own area.</summary>
    public ReadOnlySpan<Vector2> Corners => CollectionsMarshal.AsSpan(corners);

    public void ClearPoints()
    {
        points.Clear();
        corners.Clear();
    }

    public void AddPointWorld(Vector2 screenPoint) => AddPoint(ToLocal(screenPoint));

    public void AddPoint(Vector2 point)
    {
        points.Add(point);
        // All pieces are rebuilt, since a new point also bends the stretch before it, whose far
        // neighbour was clamped until now.
        corners.Clear();
        Vector2? before = null;
        for (var piece = 0; piece < (points.Count - 1) * PiecesBetweenPoints; piece++)
        {
            var (from, to) = (Sample(piece), Sample(piece + 1));
            // Half the thickness, at right angles to the piece: from (0, 0) to (10, 0) with
            // thickness 4 gives (0, -2). The lower bound avoids dividing by zero where two samples
            // coincide.
            var side = new Vector2(to.Y - from.Y, from.X - to.X) / Math.Max(Vector2.Distance(from, to), 1e-6f) * thickness / 2;
            // Each piece begins on the edge that the one before has ended on.
            var start = before ?? side;
            corners.AddRange(from + start, to + side, to - side, from - start);
            before = side;
        }
    }

    protected override void Draw(Canvas canvas)
    {
        if (found.Name != SpriteName)
            found = (SpriteName, Ui!.Sprites.Has(SpriteName) ? Ui.Sprites.Get(SpriteName) : null);
        for (var first = 0; found.Shape is not null && first < corners.Count; first += 4)
            canvas.SpriteQuad(found.Shape, new Vector2(thickness + 2 * TrimPixels), Corners.Slice(first, 4), Color.White, TrimPixels);
    }

    private Vector2 Sample(int step)
    {
        // Step 6 is point 1 and share 0.5; the last step lands on the last point with share 0.
        var (index, piece) = Math.DivRem(step, PiecesBetweenPoints);
        var share = (float)piece / PiecesBetweenPoints;
        return Vector3Ex.CatmullRomLerp(Point(index - 1), Point(index), Point(index + 1), Point(index + 2), share).AsVector2();
    }

    /// <summary>
    /// Clamping repeats the end points, which lack a neighbour on one side.
    /// </summary>
    private Vector3 Point(int index) => new(points[Math.Clamp(index, 0, points.Count - 1)], 0);
}
