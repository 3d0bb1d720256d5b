namespace Vantaro;

public sealed record BallLookConfig
{
    /// <summary>Larger than life, so that it reads.</summary>
    public required float Radius { get; init; }

    /// <summary>Far away the ball grows, so that it is never narrower than this.</summary>
    public required float LeastPixels { get; init; }

    public required Color Color { get; init; }
    public required Color MarkColor { get; init; }

    /// <summary>A dark line round the ball keeps it apart from white lettering behind it.</summary>
    public required Color ContourColor { get; init; }

    public required Color ShadowColor { get; init; }
    public required Color TrailColor { get; init; }
    public required float TrailSeconds { get; init; }
    public required float TrailWidth { get; init; }
    public required Color StarColor { get; init; }
    public required float StarSeconds { get; init; }
    public required ParticleStyle Sparks { get; init; }
    public required ParticleStyle Fire { get; init; }
    public required float FirePerSecond { get; init; }
}
