namespace Vantaro;

/// <summary>The fixed outfits of the computer's players.</summary>
public sealed record AILooksDB
{
    public required ImmutableArray<AIPlayerLook> Looks { get; init; }

    public AIPlayerLook? GetAiLook(string? aiLookName) => Looks.FirstOrDefault(look => look.LookName == aiLookName);

    public AIPlayerLook? GetAiLookOrFirst(string? aiLookName) => GetAiLook(aiLookName) ?? Looks.FirstOrDefault();
}

public sealed record AIPlayerLook
{
    public required string LookName { get; init; }
    public required Gender Gender { get; init; }
    public required int Number { get; init; }

    /// <summary>Names of looks. For a type that is not among them the default look is worn.</summary>
    public required ImmutableArray<string> LookComponents { get; init; }

    public FaceTraits Traits { get; init; } = new();

    public Look? GetLook(LookSetType setType, CustomisationConfig catalogue)
        => LookComponents.Select(name => catalogue.GetLookForTypeAndName(setType, name)).FirstOrDefault(look => look is not null);
}
