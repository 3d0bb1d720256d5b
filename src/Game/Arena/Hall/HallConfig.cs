namespace Vantaro;

public sealed record HallConfig
{
    /// <summary>Written on the floor, and on the screens while they show no score.</summary>
    public required string Title { get; init; }

    /// <summary>Sets of words for the boards round the court, by the names under which arenas ask for them.</summary>
    public required IReadOnlyDictionary<string, IReadOnlyList<string>> Boards { get; init; }

    public required IReadOnlyDictionary<string, IReadOnlyList<string>> Ribbons { get; init; }

    /// <summary>From the middle of the table to the boards, in x and z.</summary>
    public required Vector2 CourtHalfSize { get; init; }

    public required Vector2 BoardSize { get; init; }
    public required StandsLayout Stands { get; init; }
    public required float LampHeight { get; init; }
    public required float CubeHeight { get; init; }
    public required Vector3 UmpirePosition { get; init; }
    public required Color HomeColor { get; init; }
    public required Color AwayColor { get; init; }
    public required ParticleStyle Flashes { get; init; }
    public required ParticleStyle Confetti { get; init; }
}

public sealed record LightingPresets
{
    public required Lighting Match { get; init; }

    /// <summary>For a camera on the far side of the table that looks along the hall, towards -z.</summary>
    public required Lighting Menu { get; init; }

    /// <summary>For a rally that is seen from the side, from +x.</summary>
    public required Lighting Showcase { get; init; }

    /// <summary>Neutral, for judging colours, seen from +z.</summary>
    public required Lighting Studio { get; init; }

    public required Color StudioFloor { get; init; }
}
