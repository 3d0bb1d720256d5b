namespace Vantaro;

/// <summary>A target as it is seen: a half clear rectangle in a full line, since from far away a plain field is too weak.</summary>
public sealed class TargetField : GameComponent
{
    private const float Lift = 0.006f;
    private const float LineWidth = 0.022f;
    private const float AppearSeconds = 0.2f;
    private const float StartScale = 0.6f;

    /// <summary>Makes up for the table's blue that shines through, which would turn yellow into olive.</summary>
    private const float FillBrightness = 1.3f;

    private readonly FlatMark fill = Square();
    private readonly FlatMark[] lines = [Square(), Square(), Square(), Square()];
    private float age;

    public TargetField()
    {
        Add(fill);
        Array.ForEach(lines, line => Add(line));
    }

    public Color Color
    {
        get => lines[0].Color;
        set
        {
            fill.Color = value.WithBrightness(FillBrightness);
            foreach (var line in lines)
                line.Color = value;
        }
    }

    public float FillAlpha
    {
        get => fill.Alpha;
        set => fill.Alpha = value;
    }

    /// <summary>Grows to a size across and along the table.</summary>
    public void Appear(Vector2 size)
    {
        var edge = (size - new Vector2(LineWidth)) / 2;
        Lay(fill, Vector2.Zero, size - new Vector2(2 * LineWidth));
        Lay(lines[0], new(-edge.X, 0), size with { X = LineWidth });
        Lay(lines[1], new(edge.X, 0), size with { X = LineWidth });
        Lay(lines[2], new(0, -edge.Y), size with { Y = LineWidth });
        Lay(lines[3], new(0, edge.Y), size with { Y = LineWidth });
        age = 0;
        IsEnabled = true;
    }

    protected override void LateUpdate()
    {
        age += Game.Clock.RealDelta;
        var scale = float.Lerp(StartScale, 1, Ease.Out.At(age / AppearSeconds));
        Transform.LocalScale = new Vector3(scale, 1, scale);
    }

    private static FlatMark Square() => FlatMark.Strip(z: new(-0.5f, 0.5f), width: new(1, 1));

    private static void Lay(FlatMark mark, Vector2 center, Vector2 size)
    {
        mark.Transform.LocalPosition = new Vector3(center.X, Lift, center.Y);
        mark.Transform.LocalScale = new Vector3(size.X, 1, size.Y);
    }
}
