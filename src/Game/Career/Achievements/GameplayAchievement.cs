namespace Vantaro;

/// <param name="Reward">A note for the designers; nothing is paid.</param>
public sealed record AchievementStage(int StageValue, string Reward = "");

/// <summary>A goal in stages. Its record remembers how many of the reached ones the player has been shown.</summary>
public abstract class GameplayAchievement : ReferencableObject
{
    /// <summary>Also the key of its saved record: a new name starts from nothing.</summary>
    public required string Name { get; init; }

    public required string Description { get; init; }
    public required string Icon { get; init; }
    public required Color Color { get; init; }

    /// <summary>The place in the registry's order.</summary>
    public int Index { get; private set; }

    public abstract int TotalStages { get; }

    /// <summary>Stages count from the first: one that is missed blocks the later ones.</summary>
    public virtual int AchievedStagesCount
    {
        get
        {
            var count = 0;
            while (count < TotalStages && IsMet(count))
                count++;
            return count;
        }
    }

    public bool ShouldShowAchievementStageCompleted => Model.StageReported < AchievedStagesCount;

    public GameplayAchievementDAO Model => Registry.GetOrCreateGameplayAchievementForName(Name);

    protected Game Game { get; private set; } = null!;

    private QVStoryAchivementsController Registry => Game.Achievements;

    public void Init(Game game, int index)
    {
        Game = game;
        Index = index;
    }

    public override ReferencableObject GetReference() => new() { Id = Id, ReferenceName = Name };

    public virtual bool HasCompletedStage(int stageIndex) => stageIndex < AchievedStagesCount;

    public string GetStageText(int stageIndex) => stageIndex < TotalStages ? TextOf(stageIndex) : "";

    public virtual void OnShowAchievementStageCompleted(int achievedStageCount)
    {
        Model.StageReported = achievedStageCount;
        Registry.Save();
    }

    /// <summary>The kinds that keep a count hear only their own kind of report. The others read their measure anew at any.</summary>
    public virtual void UpdateAchievement(UpdateAchievementParams? updateParams) => AnnounceIfDue();

    public void AnnounceIfDue()
    {
        if (ShouldShowAchievementStageCompleted)
            Registry.AchievementAccomplishedNotify(this);
    }

    protected abstract bool IsMet(int stageIndex);

    protected abstract string TextOf(int stageIndex);
}

/// <summary>An achievement whose stages are thresholds of one number.</summary>
public abstract class ThresholdAchievement : GameplayAchievement
{
    public required ImmutableArray<AchievementStage> Stages { get; init; }

    public override int TotalStages => Stages.Length;

    protected abstract float Measure { get; }

    protected override bool IsMet(int stageIndex) => Measure >= Stages[stageIndex].StageValue;

    protected override string TextOf(int stageIndex) => $"{Stages[stageIndex].StageValue}";
}
