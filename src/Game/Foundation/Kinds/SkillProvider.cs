namespace Vantaro;

/// <summary>Anybody who has skills: the player, a computer opponent, an online rival. A value is a level plus its fraction.</summary>
public abstract class SkillProvider
{
    protected const float FullBarValue = 10;

    public SkillConfig SkillConfig { get; init; } = SkillConfig.OriginalPlayerConfig;

    public ImmutableArray<SkillType> DisplaySkills => SkillConfig.DisplaySkills;

    /// <summary>A composite skill is never below the mean of its parts.</summary>
    public float GetSkillValue(SkillType skill)
    {
        var own = DoGetSkillValue(skill);
        return SkillConfig.GetSkillDescrption(skill) is { IsComposite: true } description
            ? Math.Max(own, GetCompositeSkillValue(description))
            : own;
    }

    public float GetCompositeSkillValue(SkillDescription description)
    {
        var sum = 0f;
        foreach (var part in description.CompositeList)
            sum += GetSkillValue(part);
        return sum / description.CompositeList.Length;
    }

    /// <summary>The value in whole hundredths of a level.</summary>
    public string GetSkillValueCountString(SkillType skill, float gain = 0)
        => $"{(int)MathF.Floor((GetSkillValue(skill) + gain) * 100)}";

    public float GetFillProgress(SkillType skill, float gain = 0) => (GetSkillValue(skill) + gain) / FullBarValue;

    /// <summary>The skill's own value, without regard to its parts.</summary>
    protected abstract float DoGetSkillValue(SkillType skill);
}
