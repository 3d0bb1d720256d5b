namespace Vantaro;

/// <summary>An online rival's skills, as his introduction has told them. A racket that our catalogue lacks counts as 0.</summary>
public sealed class RemoteStats(Game game, IReadOnlyList<SkillLevel>? skills, float normalizedVisualSpeed, string? racketId) : SkillProvider
{
    private readonly StoreRacket racket = new(game.Store.Catalogue.FindItemWithId(racketId));

    /// <summary>A skill that he hasn't told is at level 0, and stays out of his list.</summary>
    public SkillLevel GetOrAddSkill(SkillType skill)
        => skills?.FirstOrDefault(entry => entry.SkillTypeInt == (int)skill) ?? new() { SkillTypeInt = (int)skill };

    protected override float DoGetSkillValue(SkillType skill) => skill switch
    {
        SkillType.球拍 => racket.NormalizedVisualSpeed,
        SkillType.速度 => normalizedVisualSpeed,
        _ => Math.Min(game.Config.Get<LevelSystem>().GetSkillLevelInfo(skill, GetOrAddSkill(skill).Level).Value, FullBarValue),
    };
}
