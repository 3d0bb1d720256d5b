namespace Vantaro;

/// <summary>The numbers are saved.</summary>
public enum EventDefinitionId
{
    OneStarTournament,
    TwoStarTournament,
    ThreeStarTournament,
}

/// <summary>The kinds of event that seasons are made of: their rounds, opponents and prizes.</summary>
public sealed record EventsDB
{
    public required ImmutableArray<EventDefinition> Tournaments { get; init; }
    public required ImmutableArray<EventDefinition> Exhibitions { get; init; }

    public EventDefinition? GetTournament(EventDefinitionId id) => Tournaments.FindBy(entry => entry.EventId, id);

    public EventDefinition? GetEventById(EventDefinitionId id) => GetTournament(id) ?? Exhibitions.FindBy(entry => entry.EventId, id);
}

public sealed record EventDefinition
{
    public required EventDefinitionId EventId { get; init; }
    public required ImmutableArray<EventStage> TournamentStages { get; init; }

    /// <summary>The event's rating, counted from 0: screens light one star more.</summary>
    public int StarCount => (int)EventId;

    public EventStage GetStage(int index) => TournamentStages.AtClamped(index);
}

/// <summary>One round. It gets harder and richer the more often the player has won the event.</summary>
public sealed record EventStage
{
    public required string StageName { get; init; }

    /// <summary>In rising order of wins.</summary>
    public required ImmutableArray<StageTier> Tiers { get; init; }

    /// <summary>The upper bounds alone decide, and the last tier has none.</summary>
    public StageTier GetActiveTier(int wins) => Tiers.FirstOrDefault(tier => wins <= tier.MaxWinsInclusive) ?? Tiers[^1];
}

public sealed record StageTier
{
    public required int MinWinsInclusive { get; init; }
    public required int MaxWinsInclusive { get; init; }
    public required int CoinsForWin { get; init; }

    /// <summary>Places in the <see cref="PlayerDB"/>; the first is the one who plays.</summary>
    public required ImmutableArray<int> EligibleOpponents { get; init; }
}
