namespace Vantaro;

/// <summary>How finely a character is meshed, by how large it is seen.</summary>
public enum BodyDetail
{
    Crowd,
    Match,

    /// <summary>What a machine without a graphics card draws in place of <see cref="Menu"/>.</summary>
    LightMenu,
    Menu,
}

/// <summary>How the solids of content/shapes become skinned meshes.</summary>
public sealed record BodyRecipes
{
    public required ImmutableDictionary<BodyDetail, float> CellScales { get; init; }
    public required ImmutableDictionary<Joint, BoneCapsule> Bones { get; init; }
    public required ImmutableDictionary<string, MeshRecipe> Meshes { get; init; }
    public required RacketRecipe Racket { get; init; }
}

public sealed record BoneCapsule
{
    public required Vector3 End { get; init; }
    public required float Radius { get; init; }
}

public sealed record MeshRecipe
{
    public required string Solid { get; init; }

    /// <summary>The solid to take instead for somebody who holds no racket.</summary>
    public string? EmptyHanded { get; init; }

    public required float Cell { get; init; }

    /// <summary>The only bones that may carry it.</summary>
    public required ImmutableArray<Joint> Bones { get; init; }

    /// <summary>A bone has a share in a point while it is less than this much farther away than the nearest bone.</summary>
    public float Blend { get; init; } = 0.05f;

    /// <summary>What lies inside these solids is left out; skin under cloth would poke through in hard poses.</summary>
    public ImmutableArray<string> HiddenBy { get; init; } = [];

    /// <summary>The solids that darken it where they are near, besides its own.</summary>
    public ImmutableArray<string> ShadedBy { get; init; } = [];

    /// <summary>Whichever hair is worn hides and shades it too.</summary>
    public bool LiesUnderHair { get; init; }

    /// <summary>It hangs from the back of the head and lags behind.</summary>
    public bool Swings { get; init; }
}

/// <summary>A part that a character can show: meshes of one surface, a colour of the face, or both.</summary>
public sealed record ModelPart
{
    public string Surface { get; init; } = "";
    public ImmutableArray<string> Meshes { get; init; } = [];

    /// <summary>The value of the face's shader that takes the part's main colour.</summary>
    public string? FaceColor { get; init; }

    /// <summary>Its first mesh is the hair that lies on the skull.</summary>
    public bool CoversHead { get; init; }

    /// <summary>It carries name and number.</summary>
    public bool IsPrinted { get; init; }
}
