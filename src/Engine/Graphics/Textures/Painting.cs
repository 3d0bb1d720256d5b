namespace Vantaro.Engine;

/// <summary>A texture of texts, shapes and icons. It starts clear, and is never painted in a game that nobody sees.</summary>
public sealed class Painting(int width, int height, Action<IPainter> paint) : Texture(width, height)
{
    /// <summary>Whether it starts again beyond its left and right edge.</summary>
    public bool Repeats { get; init; }

    public void Paint(IPainter painter) => paint(painter);
}

/// <summary>Paints in pixels, counted from the top left.</summary>
public interface IPainter
{
    void Box(Vector2 topLeft, Vector2 size, Color color, float radius = 0);

    /// <summary>A box whose colours run in even steps from left to right, or from the top down.</summary>
    void Gradient(Vector2 topLeft, Vector2 size, bool isDownward, params ReadOnlySpan<Color> colors);

    void Polygon(Color color, params ReadOnlySpan<Vector2> corners);

    /// <summary>One line in the title face, with the middle of its capitals at the place.</summary>
    void Text(string text, Vector2 center, Lettering lettering);

    /// <summary>An icon of content/icons, in its own colours.</summary>
    void Icon(string name, Vector2 center, float size);
}

public readonly record struct Lettering(float Size, Color Color)
{
    /// <summary>A longer text is made narrower, then smaller, until it fits.</summary>
    public float MaxWidth { get; init; } = float.MaxValue;

    public float OutlineWidth { get; init; }
    public Color OutlineColor { get; init; }
}
