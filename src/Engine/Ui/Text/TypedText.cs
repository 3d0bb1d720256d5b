using System.Text;

namespace Vantaro.Engine;

/// <summary>What a line may hold that somebody has typed, here or on another machine.</summary>
public static class TypedText
{
    /// <summary>Its whole characters, without line breaks, halves of surrogate pairs and the marks that turn a text's direction.</summary>
    public static IEnumerable<Rune> Characters(string text, string forbidden = "") => text.EnumerateRunes()
        .Where(character => character != Rune.ReplacementChar && !BreaksLine(character) && !TurnsDirection(character))
        .Where(character => !forbidden.EnumerateRunes().Contains(character));

    private static bool BreaksLine(Rune character) => Rune.IsControl(character) || character.Value is 0x2028 or 0x2029;

    private static bool TurnsDirection(Rune character)
        => character.Value is 0x061C or 0x200E or 0x200F or (>= 0x202A and <= 0x202E) or (>= 0x2066 and <= 0x2069);
}
