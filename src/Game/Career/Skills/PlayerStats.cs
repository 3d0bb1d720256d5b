namespace Vantaro;

/// <summary>The player's own skills and attributes: points in the profile, turned into levels by the <see cref="LevelSystem"/>.</summary>
public sealed class PlayerStats(Game game) : SkillProvider
{
    /// <summary>Keeps the top level from reading as the next one with an empty bar.</summary>
    private const float AlmostWhole = 0.999f;

    private LevelSystem Levels => game.Config.Get<LevelSystem>();

    private List<SkillLevel> Skills => game.PlayerSettings.Model.Skills;

    private List<SkillLevel> Attributes => game.PlayerSettings.Model.Attributes;

    /// <summary>The value that the skill would have with more points. Racket and speed are bought, not trained.</summary>
    public float GetProjectedSkillValue(SkillType skill, float addedPoints) => skill switch
    {
        SkillType.球拍 => game.Store.UsedRacket.NormalizedVisualSpeed,
        SkillType.速度 => game.Store.UsedShoe.NormalizedVisualSpeed,
        _ => Levels.GetSkillLevelInfo(skill, Points(Skills, (int)skill) + addedPoints).Value,
    };

    public LevelInfo GetLevelInfo(SkillType skill) => Levels.GetSkillLevelInfo(skill, Points(Skills, (int)skill));

    public float GetAttributeValue(AttributeType attribute) => GetProjectedAttributeValue(attribute, 0);

    public float GetProjectedAttributeValue(AttributeType attribute, float addedPoints)
    {
        var points = Points(Attributes, (int)attribute) + addedPoints;
        return Levels.GetAttributeValue(attribute, points) + Math.Min(Levels.GetAttributeProgress(attribute, points), AlmostWhole);
    }

    public float GetAttributeProgress(AttributeType attribute, float addedPoints = 0)
        => Levels.GetAttributeProgress(attribute, Points(Attributes, (int)attribute) + addedPoints);

    /// <summary>The entries of attack and defence, as an online rival is told them.</summary>
    public List<SkillLevel> GetOriginalSkillsList()
        => Skills.FindAll(entry => (SkillType)entry.SkillTypeInt is SkillType.进攻 or SkillType.防守);

    public void UpdateSkill(float change, SkillType skill)
    {
        GetOrAdd(Skills, (int)skill).Level += change;
        Save();
    }

    public void UpdateAttribute(float change, AttributeType attribute)
    {
        GetOrAdd(Attributes, (int)attribute).Level += change;
        Save();
    }

    public void ResetAllStats()
    {
        Skills.Clear();
        Attributes.Clear();
        Save();
    }

    /// <summary>Does not save, so that the boosts and the end of their training reach the disk in one write.</summary>
    internal void AddBoost(Training boost)
        => GetOrAdd(boost.TrainingType == TrainingType.Attribute ? Attributes : Skills, boost.StatIndex).Level += boost.StatVal;

    protected override float DoGetSkillValue(SkillType skill) => GetProjectedSkillValue(skill, 0);

    /// <summary>An entry that is made here holds nothing yet, so it can wait for the next save.</summary>
    private static float Points(List<SkillLevel> entries, int type) => GetOrAdd(entries, type).Level;

    private static SkillLevel GetOrAdd(List<SkillLevel> entries, int type)
        => entries.FindBy(entry => entry.SkillTypeInt, type) ?? entries.Added(new() { SkillTypeInt = type });

    private void Save() => game.PlayerSettings.Save();
}
