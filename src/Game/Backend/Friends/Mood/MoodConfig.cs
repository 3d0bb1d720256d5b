namespace Vantaro;

/// <summary>The faces that show the player's mood.</summary>
public sealed record MoodConfig
{
    public required ImmutableArray<MoodStage> Stages { get; init; }

    /// <summary>Beyond all stages it is the nearest one's; in a gap between two it is empty.</summary>
    public string GetSpriteForMood(float mood)
    {
        MoodStage? lowest = null, highest = null;
        foreach (var stage in Stages)
        {
            if (stage.IsStageActive(mood))
                return stage.SpriteName;
            if (stage.IsLowerStage(lowest))
                lowest = stage;
            if (stage.IsHigherStage(highest))
                highest = stage;
        }
        return mood <= lowest?.MinMood ? lowest.SpriteName : mood >= highest?.MaxMood ? highest.SpriteName : "";
    }
}

public sealed record MoodStage
{
    public required string SpriteName { get; init; }
    public required float MinMood { get; init; }
    public required float MaxMood { get; init; }

    public bool IsStageActive(float mood) => MinMood <= mood && mood < MaxMood;

    public bool IsLowerStage(MoodStage? other) => other is null || MinMood < other.MinMood;

    public bool IsHigherStage(MoodStage? other) => other is null || MaxMood > other.MaxMood;
}
