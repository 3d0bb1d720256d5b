namespace Vantaro;

/// <summary>How far the player has come in the tree of special skills. Its records lie among the career's, so its stars count.</summary>
public sealed class SkillChallenges(Game game)
{
    public PlayerSkills Tree => game.Config.Get<PlayerSkills>();

    /// <summary>How the player loops in every match; null before the first loop challenge is passed.</summary>
    public LoopParams? LoopParams => CurrentSkillGroupLevel(SkillGroup.LoopShot)?.LoopParams;

    public SkillRun RunOf(SkillItem item) => new(game, item);

    /// <summary>Whether the item is open.</summary>
    public bool IsActive(SkillItem item) => Tree.GetItem(item.Prev) is not { } previous || RunOf(previous).IsPassed;

    public SkillItem? MaxPassedSkillItem(SkillGroup group) => Tree.Skills
        .Where(item => item.SkillGroup == group && RunOf(item).IsPassed)
        .OrderBy(item => item.SkillGroupIndex)
        .LastOrDefault();

    public SkillGroupLevel? CurrentSkillGroupLevel(SkillGroup group) => Tree.GetSkillGroupLevel(MaxPassedSkillItem(group));

    /// <summary>From 0 to 1. A run that is under way counts by its share.</summary>
    public float PercentPassed()
    {
        var enabled = Tree.Skills.Count(item => item.IsEnabled);
        return enabled == 0 ? 1 : Tree.Skills.Sum(item => SharePassed(RunOf(item))) / enabled;
    }

    /// <summary>It only reads: a run whose drill is being played looks like a lost one, and must not be reset.</summary>
    private static float SharePassed(SkillRun run) => run switch
    {
        { IsPassed: true } => 1,
        { Progress.IsLost: true } => 0,
        _ => MathEx.InverseLerp(0, run.Item.Substages.Length - 1, run.Progress.Stage.WonGames),
    };
}
