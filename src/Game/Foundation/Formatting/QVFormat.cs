using System.Diagnostics.CodeAnalysis;

namespace Vantaro;

/// <summary>Names, numbers and times as the screens show them.</summary>
public static class QVFormat
{
    public static string FirstName(string? name) => (name ?? "").Trim().Split(' ')[0];

    public static string ScoreNameFormat(string? name) => FirstName(name).ToUpperInvariant();

    [return: NotNullIfNotNull(nameof(text))]
    public static string? FirstLetterToUpper(string? text)
        => string.IsNullOrEmpty(text) ? text : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>Puts the player's name wherever the text says "[name]".</summary>
    public static string FormatText(string text, string? playerName) => text.Replace("[name]", FirstLetterToUpper(playerName));

    public static string SingularPlural(string singular, string plural, int number) => number == 1 ? singular : plural;

    public static string RandomFrom(IReadOnlyList<string> variants, Random random) => variants[random.Next(variants.Count)];

    /// <summary>Empty texts at the start get no glue.</summary>
    public static string Implode(IEnumerable<string> list, string glue) => string.Join(glue, list.SkipWhile(string.IsNullOrEmpty));

    public static string IndexName(int index) => $"{index:D5}";

    public static string FormatRank(int rank) => (rank % 100, rank % 10) switch
    {
        _ when rank == 0 => "0",
        (11 or 12 or 13, _) => $"{rank}th",
        (_, 1) => $"{rank}st",
        (_, 2) => $"{rank}nd",
        (_, 3) => $"{rank}rd",
        _ => $"{rank}th",
    };

    /// <summary>Whole millions or thousands from the given amounts on. Cuts and never rounds: 1999 is "1k".</summary>
    public static string FormatWinnings(long winnings, long minForM = 1_000_000, long minForK = 1000)
    {
        if (winnings >= minForM)
            return $"{winnings / 1_000_000}M";
        return winnings >= minForK ? $"{winnings / 1000}k" : $"{winnings}";
    }

    /// <summary>"1 234 567". With <paramref name="padLeadingGroup"/>, 5 is "005".</summary>
    public static string FormatPrice(long price, bool padLeadingGroup = false) => GroupDigits(price, ' ', padLeadingGroup);

    /// <summary>"1,234,567".</summary>
    public static string FormatScore(long score, bool padLeadingGroup = false) => GroupDigits(score, ',', padLeadingGroup);

    /// <summary>A share from 0 to 1.</summary>
    public static float WinPercent(int wins, int losses) => wins + losses == 0 ? 0 : (float)wins / (wins + losses);

    /// <summary>Whole per cent, without the sign.</summary>
    public static string FormatPercent(float share) => $"{(int)(share * 100)}";

    public static string FormatTime(int time) => $"{time:D2}";

    /// <summary>"03:04", with hours and days in front when there are any. A time that has run out is "00:00".</summary>
    public static string FormatTimeSpan(TimeSpan span) => span switch
    {
        { Ticks: < 0 } => "00:00",
        { Days: > 0 } => $"{span.Days:D2}:{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}",
        { Hours: > 0 } => $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}",
        _ => $"{span.Minutes:D2}:{span.Seconds:D2}",
    };

    /// <summary>"1d 2h 3m and 4s", with the given words for the units. Parts that are 0 are left out.</summary>
    public static string FormatTimeSpanHuman(TimeSpan span, string hours, string minutes, string seconds, bool useAnd)
    {
        var text = Part(span.Days, "d") + Part(span.Hours, hours) + Part(span.Minutes, minutes);
        if (span.Seconds < 1)
            return text;
        return $"{text}{(useAnd && text.Length > 0 ? "and " : "")}{span.Seconds}{seconds}";

        static string Part(int amount, string unit) => amount > 0 ? $"{amount}{unit} " : "";
    }

    private static string GroupDigits(long number, char separator, bool padLeadingGroup)
    {
        if (number >= 1000)
            return $"{GroupDigits(number / 1000, separator, padLeadingGroup)}{separator}{number % 1000:D3}";
        return padLeadingGroup ? $"{number:D3}" : $"{number}";
    }
}
