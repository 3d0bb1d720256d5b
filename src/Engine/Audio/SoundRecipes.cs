/*
 * Holds the recipes for effects, crowds, instruments and drums along with the scores built on
 * them, and picks the recipe that a note is played with.
 */
namespace Vantaro.Engine;

/// <summary>content/sounds/recipes.json.</summary>
internal sealed record SoundRecipes
{
    public required IReadOnlyDictionary<string, Recipe> Effects { get; init; }
    public required IReadOnlyDictionary<string, CrowdRecipe> Crowd { get; init; }
    public required IReadOnlyDictionary<string, Recipe> Instruments { get; init; }
    public required IReadOnlyDictionary<string, Recipe> Drums { get; init; }

    /// <summary>Scores of one line.</summary>
    public required IReadOnlyDictionary<string, string> Interface { get; init; }

    public required IReadOnlyDictionary<string, MusicPiece> Music { get; init; }

    /// <summary>
    /// The key alone decides where to look, so a drum and an instrument may share a name. An
    /// unknown name fails only when its note is played into samples, not when the score is parsed.
    /// </summary>
    public Recipe RecipeOf(Note note) => (note.Key is null ? Drums : Instruments).GetValueOrDefault(note.Instrument)
        ?? throw new FormatException($"A score asks for \"{note.Instrument}\", which is not among the instruments or drums.");
}

/// <param name="Score">A file in content/sounds.</param>
internal sealed record MusicPiece(string Score, bool Loop);
