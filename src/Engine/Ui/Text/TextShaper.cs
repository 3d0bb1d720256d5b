using System.Text;

namespace Vantaro.Engine;

/// <summary>One letter of a text with its glyph. <paramref name="Width"/> is in ems.</summary>
public readonly record struct Letter(char Character, Font Font, ushort Glyph, float Width, Color? Mark)
{
    /// <summary>Its start on the baseline, from the top left of the laid-out text.</summary>
    public Vector2 Position { get; init; }

    /// <summary>No font has the character that was asked for.</summary>
    public bool IsStandIn { get; init; }

    public bool IsBlank => Character is ' ' or '\n' or '\u00A0';
}

/// <summary>Turns a text into letters: reads the colour marks and picks a font for each word.</summary>
internal static class TextShaper
{
    private const float BlankWidth = 0.24f;
    private const float ChineseBlankWidth = 0.32f;

    public static void Shape(FontSet fonts, in TextRequest request, List<Letter> letters)
    {
        letters.Clear();
        var text = request.Text.AsSpan();
        var face = request.Style.Face;
        var blankWidth = text.ContainsAnyInRange('\u2E80', char.MaxValue) ? ChineseBlankWidth : BlankWidth;
        var wordFont = fonts.Main(face);
        Color? mark = null;

        for (var index = 0; index < text.Length; index++)
        {
            if (index == 0 || char.IsWhiteSpace(text[index - 1]))
                wordFont = fonts.ForWord(face, FirstWord(text[index..]));

            var character = text[index];
            if (request.ObeysMarks && character == '[' && ReadMark(text[index..], ref mark) is > 0 and var length)
                index += length - 1;
            else if (character is '\n' or '\u00A0')
                letters.Add(new Letter(character, wordFont, 0, character == '\n' ? 0 : blankWidth, mark));
            else if (char.IsWhiteSpace(character))
                letters.Add(new Letter(' ', wordFont, 0, blankWidth, mark));
            else if (IsDrawn(character))
                letters.Add(MakeFirst(text[index..], fonts, face, wordFont) with { Mark = mark });
        }
    }

    /// <summary>A surrogate pair is one letter, and the joiners and variation selectors inside an emoji are none.</summary>
    public static bool IsDrawn(char character)
        => !char.IsLowSurrogate(character) && !char.IsControl(character) && character is not ('\u200C' or '\u200D' or '\uFE0E' or '\uFE0F');

    public static Letter Make(Font font, char character, Color? mark)
    {
        var glyph = font.GlyphOf(character);
        return new Letter(character, font, glyph, font.WidthOf(glyph), mark);
    }

    /// <summary>Lines break after blanks and beside Chinese characters, but never part punctuation from its word.</summary>
    public static bool CanBreakBetween(char before, char after)
    {
        if (before == ' ')
            return after != ' ';
        return (FontSet.IsChinese(before) || FontSet.IsChinese(after))
            && !" ，。！？：；、）》」”…,.!?:;)%".Contains(after)
            && !"（《「“(".Contains(before);
    }

    private static Letter MakeFirst(ReadOnlySpan<char> text, FontSet fonts, Typeface face, Font wordFont)
    {
        var letter = Make(fonts.ForLetter(face, wordFont, text[0]), text[0], null);
        if (letter.Glyph != 0)
            return letter;
        Rune.DecodeFromUtf16(text, out var missing, out _);
        var standIn = FontSet.StandInFor(missing);
        return Make(fonts.ForLetter(face, wordFont, standIn), standIn, null) with { IsStandIn = true };
    }

    private static ReadOnlySpan<char> FirstWord(ReadOnlySpan<char> text)
        => text.IndexOfAny(' ', '\n') is >= 0 and var end ? text[..end] : text;

    /// <returns>The length of the mark that the text starts with, or 0.</returns>
    private static int ReadMark(ReadOnlySpan<char> text, ref Color? mark)
    {
        if (text.StartsWith("[-]"))
        {
            mark = null;
            return 3;
        }
        if (text.Length < 8 || text[7] != ']' || !Color.TryParse(text[1..7], out var color))
            return 0;
        mark = color;
        return 8;
    }
}
