/*
 * Builds the definitions of all sounds from the recipes and finds them by name. The constructor
 * reads the recipe file and the text of each piece of music, but makes no samples and parses no
 * score, so a mistake in a score shows only when that score is first used.
 */
namespace Vantaro.Engine;

/// <summary>Every sound of the game, by name.</summary>
public sealed class SoundCatalog
{
    private readonly Dictionary<string, SoundDefinition> byName;

    public SoundCatalog(ContentFiles content)
    {
        var recipes = content.ReadJson<SoundRecipes>("sounds/recipes.json");
        All =
        [
            .. recipes.Interface.Select(entry => new ScoredSound(entry.Key, SoundKind.Interface, entry.Value, recipes, isLoop: false)),
            .. recipes.Effects.Select(entry => new EffectSound(entry.Key, entry.Value)),
            .. recipes.Music.Select(entry => ReadMusic(entry.Key, entry.Value)),
            .. recipes.Crowd.Select(entry => new CrowdSynthesis(entry.Key, entry.Value)),
        ];
        // Names must be unique across all four groups, or ToDictionary throws.
        byName = All.ToDictionary(sound => sound.Name);

        // Music names a file to read, while an interface entry is itself the text of its score.
        ScoredSound ReadMusic(string name, MusicPiece piece)
            => new(name, SoundKind.Music, content.ReadText($"sounds/{piece.Score}"), recipes, piece.Loop);
    }

    /// <summary>In the order in which a starting game needs them.</summary>
    public ImmutableArray<SoundDefinition> All { get; }

    /// <exception cref="KeyNotFoundException">There is no such sound.</exception>
    public SoundDefinition this[string name]
        => byName.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"There is no sound \"{name}\" in sounds/recipes.json.");
}
