/*
 * Achievements that are measured by the present state of other services, such as skills, level,
 * friends or owned items. A report only prompts them to compare that state with the stages already
 * shown; what it says is ignored. As no score is saved, a measure that falls takes reached stages
 * back with it.
 */
namespace Vantaro;

// These keep no count: they read their measure from its service.

public sealed class SkillAchievement : ThresholdAchievement
{
    public required SkillType SkillType { get; init; }

    protected override float Measure => Game.Stats.GetSkillValue(SkillType);
}

/// <summary>Its stages are levels counted from 0.</summary>
public sealed class LevelAchievement : ThresholdAchievement
{
    protected override float Measure => Game.PlayerSettings.Level();

    /// <summary>
    /// Only the text is converted for display. The threshold itself stays counted from 0, as
    /// Level() is.
    /// </summary>
    protected override string TextOf(int stageIndex) => $"{LevelSystem.DisplayLevel(Stages[stageIndex].StageValue)}";
}

public sealed class FacebookFriendsAchievement : ThresholdAchievement
{
    protected override float Measure => Game.Achievements.TeamCount;
}

public sealed class LevelNameAchievement : GameplayAchievement
{
    public required ImmutableArray<Stage> Stages { get; init; }

    public override int TotalStages => Stages.Length;

    /// <summary>
    /// An unknown name gives a level below 0, which any player's level would exceed, so it is ruled
    /// out before the comparison.
    /// </summary>
    protected override bool IsMet(int stageIndex)
        => Game.Config.Get<LevelSystem>().GetLevelForName(TextOf(stageIndex)) is >= 0 and var level && Game.PlayerSettings.Level() >= level;

    protected override string TextOf(int stageIndex) => Stages[stageIndex].LevelName;

    public sealed record Stage(string LevelName, string Reward = "");
}

/// <summary>Each item that is owned is a stage, in any order.</summary>
public sealed class OwnedItemsAchievement : GameplayAchievement
{
    public required ImmutableArray<Stage> EligibleItems { get; init; }

    public override int TotalStages => EligibleItems.Length;

    /// <summary>
    /// Counts owned items wherever they stand. The base would stop at the first gap: with the first
    /// and third of three owned it would give 1, this gives 2.
    /// </summary>
    public override int AchievedStagesCount => OwnedIds.Count();

    private IEnumerable<string> OwnedIds => EligibleItems.Where((_, index) => IsMet(index)).Select(stage => stage.ItemId);

    /// <summary>
    /// The count doesn't tell which items are owned, so the stage itself is asked: with only the
    /// third item owned, index 2 is complete and index 0 isn't. The range is tested first, because
    /// IsMet reads the array at that index.
    /// </summary>
    public override bool HasCompletedStage(int stageIndex) => stageIndex < TotalStages && IsMet(stageIndex);

    public override void OnShowAchievementStageCompleted(int achievedStageCount)
    {
        // The ids are replaced before the base call, which saves, so that they are written
        // together with the stage count.
        Model.Items.Clear();
        Model.Items.AddRange(OwnedIds);
        base.OnShowAchievementStageCompleted(achievedStageCount);
    }

    /// <summary>
    /// An item that the catalogue doesn't hold counts as not owned, and its text is empty.
    /// </summary>
    protected override bool IsMet(int stageIndex) => ItemOf(stageIndex) is { } item && Game.Store.IsOwned(item);

    protected override string TextOf(int stageIndex) => ItemOf(stageIndex)?.Name ?? "";

    private StoreItem? ItemOf(int stageIndex) => Game.Store.Catalogue.FindItemWithId(EligibleItems[stageIndex].ItemId);

    public sealed record Stage(string ItemId, string Reward = "");
}
