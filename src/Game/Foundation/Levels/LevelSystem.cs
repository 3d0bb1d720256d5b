/*
 * Answers level questions on separate scales. Stars are looked up in the named levels, whose
 * starting totals are summed when the list is set, while experience is measured on one quadratic
 * curve and then matched to those same names. Skill points go through a table of widths or a
 * reference curve, attribute points through a curve only. A skill or attribute without an entry
 * yields zero or null instead of failing, but the star lookups need at least one named level.
 */
namespace Vantaro;

/// <summary>Turns counts into levels: stars into the player's level, points into the levels of skills and attributes.</summary>
public sealed record LevelSystem
{
    /// <summary>The player levels, from the lowest up.</summary>
    public required ImmutableArray<DefinedPoints> Points { get; init => field = WithTotalStars(value); }

    public required ImmutableArray<SkillLevelDefinition> LevelDefinitions { get; init; }
    public required ImmutableArray<AttributeLevelReferenceInfo> AttributeRefencePoints { get; init; }
    public ImmutableArray<SkillLevelReferenceInfo> SkillReferencePoints { get; init; } = [];

    /// <summary>The top of the experience scale, which runs beside the stars and unlocks nothing.</summary>
    public required QuadraticReferencePoint MaxPlayerLevel { get; init; }

    public int XpPerMatch { get; init; } = 5;
    public int XpPerAttributeTraining { get; init; } = 3;
    public int XpPerMinigame { get; init; } = 4;
    public int XpPerSocial { get; init; } = 2;

    /// <summary>Code, files and messages count levels from 0; players read them from 1.</summary>
    public static int DisplayLevel(int levelIndex) => levelIndex + 1;

    public CurrentDefinedPointLevelInfo PlayerLevelForXP(int totalStars)
    {
        var index = FindLevelForXP(totalStars);
        var point = Points[index];
        // Stars past the last level's width stay at progress 1, and a zero width gives 0 instead
        // of a division by zero. With a start of 10 and a width of 20, 15 stars give 0.25.
        var width = point.StarsNeededToNextLevel;
        var progress = width == 0 ? 0 : Math.Clamp((float)(totalStars - point.TotalStars) / width, 0, 1);
        return new(index, point, progress, totalStars);
    }

    public int FindLevelForXP(int totalStars)
    {
        // Reaching a start exactly enters that level: with starts 0, 10 and 30, 10 stars give
        // index 1 and 30 give 2. Negative counts stay at 0.
        var index = 0;
        while (index < Points.Length - 1 && Points[index + 1].TotalStars <= totalStars)
            index++;
        return index;
    }

    /// <summary>The stars with which a level begins.</summary>
    public int GetXPForLevel(int levelIndex) => Points.AtClamped(levelIndex).TotalStars;

    public int GetLevelForName(string name) => Points.FindBy(point => point.LevelName, name)?.Level ?? -1;

    public bool IsMaxLevelReached(int experience) => experience >= MaxPlayerLevel.TotalXPAtLevel;

    /// <summary>The level on the experience scale; -1 where the named levels end below the top of that scale.</summary>
    public int GetLevelPointDefinitionIndex(int experience)
    {
        if (IsMaxLevelReached(experience))
            return Points.Length - 1;
        // Finds the first level that costs more than the experience and steps back one. On a curve
        // of 100 points at level 10, level 3 costs 9, so 5 points give level 2.
        for (var index = 0; index < Points.Length; index++)
        {
            if (MaxPlayerLevel.PointsForLevel(Points[index].Level) > experience)
                return Math.Max(0, index - 1);
        }

        return -1;
    }

    /// <summary>
    /// An index of -1 falls back to the last name.
    /// </summary>
    public string FindLevelName(int experience)
        => (GetLevelPointDefinitionIndex(experience) is >= 0 and var index ? Points[index] : Points[^1]).LevelName;

    public SkillLevelDefinition? GetSkillLevelDefinition(SkillType skill) => LevelDefinitions.FindBy(table => table.SkillType, skill);

    public LevelInfo GetSkillLevelInfo(SkillType skill, float points)
        => GetSkillLevelDefinition(skill)?.GetLevelForSkillPoints(points) ?? default;

    public QuadraticReferencePoint? GetSkillReferencePoint(SkillType skill)
        => SkillReferencePoints.FindBy(reference => reference.SkillType, skill)?.ReferencePoint;

    /// <summary>
    /// Reads the reference curve, not the width table that GetSkillLevelInfo uses.
    /// </summary>
    public int GetSkillPointsValForLevel(SkillType skill, int level) => GetSkillReferencePoint(skill)?.CappedPointsForLevel(level) ?? 0;

    public QuadraticReferencePoint? GetAttributeReferencePoint(AttributeType attribute)
        => AttributeRefencePoints.FindBy(reference => reference.AttrType, attribute)?.ReferencePoint;

    public int GetAttributeValue(AttributeType attribute, float points) => GetAttributeReferencePoint(attribute)?.LevelFor(points) ?? 0;

    public float GetAttributeProgress(AttributeType attribute, float points)
        => GetAttributeReferencePoint(attribute)?.ProgressFor(points) ?? 0;

    public int GetAttrPointsValForLevel(AttributeType attribute, int level)
        => GetAttributeReferencePoint(attribute)?.CappedPointsForLevel(level) ?? 0;

    /// <summary>
    /// Each start is the sum of the widths below it, so widths 10, 20, 30 give 0, 10, 30. This
    /// relies on list order and overwrites any total already set.
    /// </summary>
    private static ImmutableArray<DefinedPoints> WithTotalStars(ImmutableArray<DefinedPoints> points)
        => [.. points.Select((point, index) => point with { TotalStars = points.Take(index).Sum(below => below.StarsNeededToNextLevel) })];
}
