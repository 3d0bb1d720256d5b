namespace Vantaro;

/// <summary>The career map: the ladder, the side stages and the groups they stand in.</summary>
public sealed record PlayerCareerStages
{
    public required ImmutableArray<StageGroupDefinition> StageGroups { get; init; }

    /// <summary>Progress is saved as a place in this list: add at its end only.</summary>
    public required ImmutableArray<StageDefinition> Stages { get; init => field = Numbered(value, isOptional: false); }

    public required ImmutableArray<StageDefinition> OptionalStages { get; init => field = Numbered(value, isOptional: true); }

    public StageDefinition GetStage(PlayerCareerStageId id)
        => (id.ListType == StageListType.OptionalStages ? OptionalStages : Stages).AtClamped(id.Index);

    public StageGroupDefinition? GetGroup(int index) => index < 0 ? null : StageGroups.AtClamped(index);

    private static ImmutableArray<StageDefinition> Numbered(ImmutableArray<StageDefinition> stages, bool isOptional)
        => [.. stages.Select((stage, index) => stage with { Index = index, IsOptional = isOptional })];
}

public enum StageListType
{
    NormalStages,
    OptionalStages,
}

public readonly record struct PlayerCareerStageId(StageListType ListType, int Index);

/// <summary>A titled strip of the map.</summary>
public sealed record StageGroupDefinition
{
    public required string Name { get; init; }

    /// <summary>Of its name plate, which stands on the strip's lower edge.</summary>
    public required Vector3 Position { get; init; }

    public required Color Color { get; init; }
}
