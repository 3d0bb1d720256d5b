namespace Vantaro.Engine;

/// <summary>A point of a stroke, which may change its width and colour along the way.</summary>
public readonly record struct StrokePoint(Vector2 Position, float Width, Color Color);

public sealed partial class Canvas
{
    private const int ArcSteps = 48;

    public void Line(Vector2 from, Vector2 to, float width, Color color) => Stroke([new(from, width, color), new(to, width, color)]);

    /// <summary>A part of a ring. Angles run clockwise from the top.</summary>
    public void Arc(Vector2 center, float radius, float startAngle, float sweep, float width, Color color)
    {
        Span<StrokePoint> points = stackalloc StrokePoint[ArcSteps + 1];
        for (var step = 0; step <= ArcSteps; step++)
        {
            var (sine, cosine) = MathF.SinCos(startAngle + sweep * step / ArcSteps);
            points[step] = new StrokePoint(center + radius * new Vector2(sine, -cosine), width, color);
        }
        Stroke(points);
    }

    /// <summary>A ribbon with smooth sides and square ends.</summary>
    public void Stroke(ReadOnlySpan<StrokePoint> points)
    {
        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var index = 0; index < points.Length; index++)
        {
            var (position, width, color) = points[index];
            var along = points[Math.Min(index + 1, points.Length - 1)].Position - points[Math.Max(index - 1, 0)].Position;
            var side = Perpendicular(Vector2.TransformNormal(along, toPixels));
            var middle = Vector2.Transform(position, toPixels);
            var half = width * scale / 2;

            (quad[0], quad[3]) = (quad[1], quad[2]);
            quad[1] = Edged(middle + side * (half + 1), half + 1, half, Pack(color));
            quad[2] = Edged(middle - side * (half + 1), -half - 1, half, Pack(color));
            if (index > 0)
                List.AddQuad(quad, Clip);
        }
    }

    /// <summary>
    /// A filled shape with smooth edges. Every corner must be in sight from the mean of all, as in any convex shape or a star.
    /// </summary>
    public void Polygon(ReadOnlySpan<Vector2> corners, Color color)
    {
        var middle = Vector2.Zero;
        foreach (var corner in corners)
            middle += Vector2.Transform(corner, toPixels) / corners.Length;

        var fill = Pack(color);
        for (var index = 0; index < corners.Length; index++)
        {
            var from = Vector2.Transform(corners[index], toPixels);
            var to = Vector2.Transform(corners[(index + 1) % corners.Length], toPixels);
            var depth = Math.Abs(Vector2.Dot(from - middle, Perpendicular(to - from)));
            var tip = Edged(middle, 0, depth - 0.5f, fill);
            List.AddQuad([tip, Edged(from, depth, depth - 0.5f, fill), Edged(to, depth, depth - 0.5f, fill), tip], Clip);
        }
    }

    /// <summary>Four corners with a colour each and hard edges, so that neighbours join without a seam.</summary>
    public void Quad(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Color> colors)
    {
        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var corner = 0; corner < 4; corner++)
            quad[corner] = Edged(Vector2.Transform(corners[corner], toPixels), 0, Endless, Pack(colors[corner]));
        List.AddQuad(quad, Clip);
    }

    private static Vector2 Perpendicular(Vector2 along) => new Vector2(along.Y, -along.X) / Math.Max(along.Length(), 1e-6f);

    /// <summary>A vertex at a distance from the middle of an endless band, whose edge the shader smooths.</summary>
    private UiVertex Edged(Vector2 pixel, float distance, float halfWidth, uint fill)
        => new(pixel, atlas.White, new Vector2(0, distance), new Vector4(Endless, halfWidth, 0, 0), Vector2.UnitY, fill, 0);
}
