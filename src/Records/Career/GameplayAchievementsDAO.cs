namespace Vantaro.Records;

/// <summary>The progress of the achievements that are earned by playing and collecting.</summary>
public sealed class GameplayAchievementsDAO : IRecord<GameplayAchievementsDAO>
{
    public List<GameplayAchievementDAO> Achievements { get; init; } = [];

    public static FieldList<GameplayAchievementsDAO> Fields => new()
    {
        { 1, r => r.Achievements },
    };
}

public sealed class GameplayAchievementDAO : IRecord<GameplayAchievementDAO>
{
    public int ScoreAchieved { get; set; }

    /// <summary>The number of stages that were already shown and rewarded.</summary>
    public int StageReported { get; set; }

    public string? Name { get; set; }

    /// <summary>The items that were owned when a stage was last shown.</summary>
    public List<string> Items { get; init; } = [];

    public static FieldList<GameplayAchievementDAO> Fields => new()
    {
        { 1, r => r.ScoreAchieved, (r, v) => r.ScoreAchieved = v },
        { 2, r => r.StageReported, (r, v) => r.StageReported = v },
        { 3, r => r.Name, (r, v) => r.Name = v },
        { 4, r => r.Items },
    };
}
