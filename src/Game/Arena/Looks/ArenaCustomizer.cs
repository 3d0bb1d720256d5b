namespace Vantaro;

/// <summary>
/// Gives the named parts of one hall an arena's look. Its part "ambient" is the light of the whole stage, so it reaches every
/// character there, also one that comes later.
/// </summary>
public sealed class ArenaCustomizer(IReadOnlyList<ArenaCustomizer.ModelTransformDefinition> modelTransforms) : GameComponent
{
    public sealed record ModelTransformDefinition(string Name, INamedValues Part);

    /// <summary>For tuning: reads <see cref="ConfigFilename"/> and applies <see cref="ArenaName"/> in every frame.</summary>
    public bool ApplyContinuously { get; set; }

    public string ConfigFilename { get; set; } = nameof(ArenaCustomizations);
    public string ArenaName { get; set; } = "";

    public void ApplyCustomization(ObjectLookCustomization customization)
    {
        foreach (var change in customization.Customizations)
            change.ApplyCustomization(GetTransformListForNames(change.NamesOfObjectsToCustomize), Game.Scenery);
    }

    public List<INamedValues> GetTransformListForNames(IEnumerable<string> names) => [.. names.Select(FindPart).OfType<INamedValues>()];

    protected override void Update()
    {
        if (ApplyContinuously && ReadArenas()?.GetArenaForName(ArenaName) is { } arena)
            ApplyCustomization(arena);
    }

    private INamedValues? FindPart(string name)
        => modelTransforms.FirstOrDefault(part => part.Name.Equals(name, StringComparison.OrdinalIgnoreCase))?.Part;

    private ArenaCustomizations? ReadArenas()
    {
        var file = $"config/{ConfigFilename}.json";
        try
        {
            return Game.Content.Exists(file) ? Game.Content.ReadJson<ArenaCustomizations>(file) : Game.Config.Get<ArenaCustomizations>();
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            // Somebody is editing the file; the hall keeps its look until the file is whole again.
            Game.Debug.Log(error.Message);
            return null;
        }
    }
}
