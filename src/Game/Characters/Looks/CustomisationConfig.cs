namespace Vantaro;

/// <summary>The catalogue of everything that a character can wear.</summary>
public sealed partial record CustomisationConfig
{
    public required ImmutableArray<BodyPartModelDefinition> ModelDefinitions { get; init; }
    public required ImmutableArray<LookSet> LookSets { get; init; }

    public ImmutableArray<string> GetNameForType(LookSetType type)
        => ModelDefinitions.FirstOrDefault(definition => definition.Type == type)?.ModelNames ?? [];

    public bool IsPartOfType(string modelName, LookSetType type)
        => GetNameForType(type).Any(pattern => modelName.Contains(pattern, StringComparison.Ordinal));

    public LookSet? GetLookSetForType(LookSetType type) => LookSets.FirstOrDefault(set => set.Type == type);

    public Look? GetLookForTypeAndName(LookSetType type, string name)
        => LookSets.Where(set => set.Type == type).SelectMany(set => set.Looks).FirstOrDefault(look => look.LookName == name);

    /// <returns>The position of this very look in its set, or -1.</returns>
    public int GetLookIndex(LookSetType type, Look? selectedLook)
        => selectedLook is null ? -1 : GetLookSetForType(type)?.Looks.IndexOf(selectedLook, 0, ReferenceEqualityComparer.Instance) ?? -1;
}

/// <summary>Which parts of a character the looks of a type show and hide.</summary>
public sealed record BodyPartModelDefinition
{
    public required LookSetType Type { get; init; }

    /// <summary>A part belongs to the type when its name contains one of these.</summary>
    public required ImmutableArray<string> ModelNames { get; init; }
}
