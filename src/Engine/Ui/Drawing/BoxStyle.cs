namespace Vantaro.Engine;

/// <summary>The look of a rounded box that is filled from a top colour to a bottom colour.</summary>
/// <param name="Radius">Never more than half the box, so a large one makes pills and discs.</param>
public readonly record struct BoxStyle(Color Top, Color Bottom, float Radius = 0)
{
    public BoxStyle(Color color, float radius = 0) : this(color, color, radius)
    {
    }

    /// <summary>Of the two lower corners, where they differ from the upper ones.</summary>
    public float? BottomRadius { get; init; }

    /// <summary>Fills from left to right in place of from top to bottom.</summary>
    public bool IsSideways { get; init; }

    /// <summary>A line along the inside of the edge.</summary>
    public Color Line { get; init; }

    public float LineWidth { get; init; }

    public Color Shadow { get; init; }
    public float ShadowSize { get; init; }
    public float ShadowDrop { get; init; }

    /// <summary>A solid copy that the box stands on.</summary>
    public Color Lip { get; init; }

    public float LipDepth { get; init; }

    /// <summary>The strength of a white gleam over the upper part.</summary>
    public float Sheen { get; init; }

    public static BoxStyle Ring(Color color, float width, float radius) => new BoxStyle(default, radius).Lined(color, width);

    public BoxStyle Rounded(float radius) => this with { Radius = radius };

    public BoxStyle Lined(Color color, float width) => this with { Line = color, LineWidth = width };

    public BoxStyle Shadowed(Color color, float size, float drop) => this with { Shadow = color, ShadowSize = size, ShadowDrop = drop };
}
