namespace Vantaro;

/// <summary>The levels of one skill. The table goes on without end in steps of its last level.</summary>
public sealed record SkillLevelDefinition
{
    public required SkillType SkillType { get; init; }

    /// <summary>The width of each level.</summary>
    public required ImmutableArray<float> SkillPointsToNextLevel { get; init; }

    public LevelInfo GetLevelForSkillPoints(float points)
    {
        var start = 0f;
        for (var level = 0; level < SkillPointsToNextLevel.Length; level++)
        {
            var width = SkillPointsToNextLevel[level];
            if (start + width > points)
                return new(level, (points - start) / width, width);
            start += width;
        }

        var lastWidth = SkillPointsToNextLevel[^1];
        var beyond = (points - start) / lastWidth;
        return new(SkillPointsToNextLevel.Length + (int)beyond, beyond % 1, lastWidth);
    }
}

/// <summary>Where a number of points stands in a skill's table; all zero for a skill without one.</summary>
public readonly record struct LevelInfo(int LevelIndex, float SubLevelProgress, float SkillPointsToNextLevel)
{
    public float Value => LevelIndex + SubLevelProgress;
}
