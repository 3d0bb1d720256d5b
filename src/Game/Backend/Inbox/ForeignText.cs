namespace Vantaro;

/// <summary>Makes what others have written fit for any label: of a bounded length, in one direction, and without colour marks.</summary>
public static class ForeignText
{
    private const int LongestName = 32;
    private const int LongestText = 400;

    public static string Name(string? name) => Plain(name, LongestName);

    public static string Text(string? text) => Plain(text?.ReplaceLineEndings(" "), LongestText);

    private static string Plain(string? text, int length)
        => string.Concat(TypedText.Characters(text ?? "", forbidden: "[]").Take(length)).Trim();
}
