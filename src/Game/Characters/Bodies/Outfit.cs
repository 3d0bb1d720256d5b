namespace Vantaro;

/// <summary>All that tells one character from another. Change a copy with <c>with</c>.</summary>
public sealed record Outfit
{
    public static Outfit Nothing { get; } = new() { Gender = Gender.Male, Parts = [] };

    public required Gender Gender { get; init; }

    /// <summary>The parts that are shown, with their colours.</summary>
    public required ImmutableArray<LookProperty> Parts { get; init; }

    public FaceTraits Traits { get; init; } = new();

    /// <summary>Printed on the shirt's back.</summary>
    public string Name { get; init; } = "";

    /// <summary>Printed on chest and back.</summary>
    public int? Number { get; init; }
}

public enum Gender
{
    Male,
    Female,
}

/// <summary>One part of a character and how it is painted.</summary>
public sealed record LookProperty
{
    /// <summary>A part of content/looks/parts.json.</summary>
    public required string ModelName { get; init; }

    /// <summary>The main colour.</summary>
    public required Color ColourRed { get; init; }

    /// <summary>The second cloth, the stripes or the other rubber.</summary>
    public Color ColourGreen { get; init; }

    /// <summary>Trim and print.</summary>
    public Color ColourBlue { get; init; }

    public ShirtPattern Pattern { get; init; }
}

/// <summary>The shirt's shader knows these by their numbers.</summary>
public enum ShirtPattern
{
    Panels,
    Yoke,
    Sash,
    Raglan,
    Band,
    Fade,
    Stripes,
    Bolt,
    Waistcoat,
}

public sealed record FaceTraits
{
    public float BrowThickness { get; init; } = 1;

    /// <summary>From clean-shaven at 0 over stubble to a full beard at 1.</summary>
    public float Beard { get; init; }

    public float Freckles { get; init; }
}
