namespace Vantaro;

/// <summary>The ladder of coins for coming back day after day.</summary>
public sealed record DailyPrizesConfig
{
    /// <summary>The least time between two prizes.</summary>
    public required int MinTimeHours { get; init; }

    public required ImmutableArray<DailyPrize> Prizes { get; init; }

    /// <summary>The last rung is paid again on every day beyond the ladder.</summary>
    public DailyPrize PrizeForConsecutiveDays(int consecutiveDays) => Prizes.AtClamped(consecutiveDays);

    /// <summary>The coming noon, but not before <see cref="MinTimeHours"/> have passed.</summary>
    public DateTime NextPrizeTime(DateTime collectedAt)
    {
        var noon = collectedAt.Date.AddHours(12);
        var nextNoon = noon < collectedAt ? noon.AddDays(1) : noon;
        var earliest = collectedAt.AddHours(MinTimeHours);
        return nextNoon >= earliest ? nextNoon : earliest;
    }
}

public sealed record DailyPrize
{
    public required string SpriteName { get; init; }

    /// <summary>Always coins, whatever the sprite shows.</summary>
    public required int Prize { get; init; }
}
