namespace Vantaro.Engine;

public enum Typeface
{
    /// <summary>Titles, numbers and buttons.</summary>
    Display,

    /// <summary>Small and running text.</summary>
    Body,
}

/// <param name="Size">The height of a whole line, not of the em square.</param>
public readonly record struct TextStyle(Typeface Face, float Size)
{
    public Color Color { get; init; } = Color.White;

    /// <summary>The letters get darker towards their feet.</summary>
    public bool HasGradient { get; init; }

    public float Outline { get; init; }
    public Color OutlineColor { get; init; }

    /// <summary>How much lower a second copy of the outline lies.</summary>
    public float Drop { get; init; }

    /// <summary>A text that doesn't fit shrinks down to this size.</summary>
    public float MinSize { get; init; } = 18;

    /// <summary>From one baseline to the next, in sizes.</summary>
    public float LineSpacing { get; init; } = 1.2f;

    public TextStyle Colored(Color color) => this with { Color = color };

    public TextStyle Outlined(Color color, float width = 2.2f, float drop = 2)
        => this with { OutlineColor = color, Outline = width, Drop = drop };
}
