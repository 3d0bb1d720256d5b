using System.Globalization;

namespace Vantaro;

/// <summary>A skill or an attribute: whatever a training can raise.</summary>
public readonly record struct TrainedStat(TrainingType Type, int Index)
{
    public string Name => IsSkill ? $"{(SkillType)Index}" : $"{(AttributeType)Index}";
    public bool IsSkill => Type == TrainingType.Skill;

    public string Icon => IsSkill
        ? ((SkillType)Index).SpriteName
        : (AttributeType)Index switch
        {
            AttributeType.Strength => "dumbbell",
            AttributeType.Speed => "speed",
            _ => "heart",
        };

    public static implicit operator TrainedStat(SkillType skill) => new(TrainingType.Skill, (int)skill);

    public static implicit operator TrainedStat(AttributeType attribute) => new(TrainingType.Attribute, (int)attribute);

    /// <summary>The level and its fraction that the player has, or would have with more points.</summary>
    public float ValueOf(PlayerStats stats, float addedPoints = 0) => IsSkill
        ? Math.Max(stats.GetSkillValue((SkillType)Index), stats.GetProjectedSkillValue((SkillType)Index, addedPoints))
        : stats.GetProjectedAttributeValue((AttributeType)Index, addedPoints);

    /// <summary>What some points are worth, in percent of a level.</summary>
    public float PercentOfLevel(PlayerStats stats, float points)
        => IsSkill && stats.GetLevelInfo((SkillType)Index).SkillPointsToNextLevel is > 0 and var width
            ? 100 * points / width
            : 100 * (ValueOf(stats, points) - ValueOf(stats));

    /// <summary>Whole percent, or two decimals without a leading zero for less than one.</summary>
    public static string FormatPercent(float percent)
        => percent < 1 ? percent.ToString("###.00", CultureInfo.InvariantCulture) : $"{(int)(percent + 0.001f)}";
}
