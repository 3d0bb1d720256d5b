using System.Text;

namespace Vantaro;

public static class PlayerName
{
    /// <summary>In characters, of which an emoji or a rare Chinese one takes two places in a string.</summary>
    public const int MaxLength = 16;

    /// <summary>A name that any label may show: short, on one line, in one direction, and without the brackets of colour marks.</summary>
    public static string Clean(string name)
        => string.Concat(TypedText.Characters(name, forbidden: "[]").SkipWhile(Rune.IsWhiteSpace).Take(MaxLength)).TrimEnd();
}
