namespace Vantaro.Server;

/// <summary>One competition. Weeks are arithmetic: nothing runs when one ends.</summary>
public readonly record struct Week(int Number)
{
    public const long Seconds = 7 * 24 * 60 * 60;

    /// <summary>For so many weeks after its end a week can be looked at, and its prize fetched.</summary>
    public const int Kept = 12;

    private static readonly long FirstStart = new DateTimeOffset(2026, 1, 4, 20, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

    public long Start => FirstStart + Number * Seconds;
    public long End => Start + Seconds;
    public Week OldestKept => new(Number - Kept);

    public static Week At(long now) => new((int)Math.Floor((now - FirstStart) / (double)Seconds));

    /// <summary>Never 0, which a game could read either way: at least 1 while the week runs, and negative from its end.</summary>
    public long SecondsLeft(long now) => now < End ? End - now : Math.Min(End - now, -1);
}
