namespace Vantaro;

public static class PlayerName
{
    public const int MaxLength = 16;

    /// <summary>A name that any label may show: short, on one line, and without the brackets of colour marks.</summary>
    public static string Clean(string name) => string.Concat(name.Where(IsAllowed).SkipWhile(char.IsWhiteSpace).Take(MaxLength)).TrimEnd();

    private static bool IsAllowed(char letter)
        => !char.IsControl(letter) && !char.IsSurrogate(letter) && letter is not ('[' or ']' or '\u2028' or '\u2029');
}
