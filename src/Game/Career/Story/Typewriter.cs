namespace Vantaro;

/// <summary>The pace at which a line ticks in: letter by letter, with a rest after a comma and a longer one after a sentence.</summary>
public static class Typewriter
{
    private const float Lead = 0.25f;
    private const float LetterSeconds = 0.05f;

    public static int LettersAt(string text, float seconds)
    {
        var count = 0;
        for (var due = Lead; count < text.Length && due <= seconds; count++)
            due += SecondsOf(text[count]);
        return count;
    }

    public static float DurationOf(string text) => Lead + text.Sum(SecondsOf) + Lead;

    private static float SecondsOf(char letter) => LetterSeconds + letter switch
    {
        '.' or '!' or '?' => 0.5f,
        ',' => 0.1f,
        _ => 0,
    };
}
