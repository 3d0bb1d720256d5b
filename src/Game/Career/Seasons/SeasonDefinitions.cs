namespace Vantaro;

/// <summary>The season calendar. It has no dates: an interval, shown as a month, ends when the player is through with it.</summary>
public sealed record SeasonDefinitions
{
    public required ImmutableArray<Season> Seasons { get; init; }

    public required int MatchEnergyCost { get; init; }

    /// <summary>The price of a chance at a round's coins. Food for that much energy must cost more than it brings.</summary>
    public required int TradeEnergyCost { get; init; }

    public Season? GetSeason(SeasonId seasonId) => Seasons.FindBy(season => season.SeasonId, seasonId);

    public int GetSeasonIndex(SeasonId seasonId) => GetSeason(seasonId) is { } season ? Seasons.IndexOf(season) : -1;

    public SeasonInterval? GetIntervalForIds(SeasonId seasonId, SeasonIntervalId intervalId)
        => GetSeason(seasonId)?.GetInterval(intervalId);

    /// <summary>After a season's last interval comes the next season, and after the last season the first.</summary>
    public NextIntervalInfo GetInfoForNextInterval(SeasonId seasonId, SeasonIntervalId intervalId)
    {
        var season = GetSeason(seasonId);
        if (season?.SeasonIntervals.ElementAtOrDefault(season.GetIntervalIndex(intervalId) + 1) is { } next)
            return new(season, next);

        var nextSeason = Seasons[(GetSeasonIndex(seasonId) + 1) % Seasons.Length];
        return new(nextSeason, nextSeason.SeasonIntervals[0]);
    }
}

public readonly record struct NextIntervalInfo(Season Season, SeasonInterval SeasonInterval);

public sealed record Season
{
    public required SeasonId SeasonId { get; init; }
    public required string SeasonName { get; init; }
    public required ImmutableArray<SeasonInterval> SeasonIntervals { get; init; }

    public SeasonInterval? GetInterval(SeasonIntervalId intervalId) => SeasonIntervals.FindBy(interval => interval.IntervalId, intervalId);

    public int GetIntervalIndex(SeasonIntervalId intervalId) => GetInterval(intervalId) is { } interval ? IndexOf(interval) : -1;

    /// <summary>None after the last one, and for an interval of another season.</summary>
    public SeasonInterval? GetNextInterval(SeasonInterval current)
        => IndexOf(current) is >= 0 and var index ? SeasonIntervals.ElementAtOrDefault(index + 1) : null;

    private int IndexOf(SeasonInterval interval) => SeasonIntervals.IndexOf(interval, 0, ReferenceEqualityComparer.Instance);
}

public sealed record SeasonInterval
{
    public required SeasonIntervalId IntervalId { get; init; }
    public required string IntervalName { get; init; }
    public required ImmutableArray<SeasonEvent> EventsForInterval { get; init; }
}

public sealed record SeasonEvent
{
    /// <summary>The key of its saved progress, so an interval holds each at most once.</summary>
    public required NamedEventId NamedEventId { get; init; }

    public required string EventName { get; init; }
    public required GameConstants.Flags Country { get; init; }
    public required EventDefinitionId EventDefinitionId { get; init; }
    public int PointsToWinGame { get; init; } = 11;
    public int GamesToWinMatch { get; init; } = 1;

    public EventDefinition? GetEvent(EventsDB events) => events.GetEventById(EventDefinitionId);
}
