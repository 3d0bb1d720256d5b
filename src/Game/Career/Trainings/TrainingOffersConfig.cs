namespace Vantaro;

/// <summary>What is offered around the trainings: the trainer, the player card's gift, and more balls after a failed drill.</summary>
public sealed record TrainingOffersConfig
{
    /// <summary>In QVDollars.</summary>
    public required int TrainerCost { get; init; }

    /// <summary>The skill points of a full gain on the player card.</summary>
    public required float SkillGain { get; init; }

    public required ImmutableArray<SkillGainDescription> Gains { get; init; }
    public required int PriceForBalls { get; init; }
    public required CurrencyType CurrencyForBalls { get; init; }

    /// <summary>How long the offer of more balls stands.</summary>
    public required float AllowedDurationToPress { get; init; }
}

/// <summary>A playing style, and each skill's share of a full gain in it.</summary>
public sealed record SkillGainDescription
{
    public required string Type { get; init; }
    public required string Title { get; init; }
    public required ImmutableDictionary<SkillType, float> Gains { get; init; }
}
