using System.Globalization;
using System.Text;

namespace Vantaro.Server;

/// <summary>Strangers' words, made fit for a database, a label and the operator's terminal.</summary>
public static class PlainText
{
    /// <summary>Cut to so many characters, with blanks for the control characters and those that turn the writing direction.</summary>
    public static string Line(string text, int length = int.MaxValue)
        => string.Concat(text.EnumerateRunes().Take(length).Select(rune => IsPlain(rune) ? rune : new Rune(' '))).Trim();

    public static string Lines(string text, int length)
        => string.Concat(string.Join('\n', text.Split('\n').Select(line => Line(line))).Trim().EnumerateRunes().Take(length));

    private static bool IsPlain(Rune rune) => Rune.GetUnicodeCategory(rune)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
