/*
 * Binds the configured achievements and story goals to the game, and looks after their two saved
 * records. The achievements are registered on first access and again by MarkDirty.
 * UpdateAchievements hands a report to each of them; one with a stage due comes back through
 * AchievementAccomplishedNotify, which raises the event. Records are found by name and made on
 * demand, and whoever changes one calls Save.
 */
namespace Vantaro;

/// <summary>The registry of achievements and story goals: it binds them to their saved records, and passes reports on to them.</summary>
public sealed class QVStoryAchivementsController(Game game)
{
    private List<GameplayAchievement>? ordered;

    /// <summary>An achievement has a stage that the player hasn't been shown. It is raised again at every report until then.</summary>
    public event Action<GameplayAchievement>? OnAchievementAccomplished;

    /// <summary>In the order of the table.</summary>
    public IReadOnlyList<GameplayAchievement> Achievements => ordered ??= Register();

    /// <summary>
    /// Bound once and then kept: MarkDirty renews the achievements only.
    /// </summary>
    public IReadOnlyList<QVStoryAchivementBase> Story => field ??= BindStory();

    /// <summary>How many friends the player has. It is 0 until whoever loads their profiles sets it.</summary>
    public int TeamCount { get; set; }

    private StoryAchivements Config => game.Config.Get<StoryAchivements>();

    private SavedRecord<AchivementsDAO> StoryModel
        => field ??= new(game, SavedFiles.StoryAchievements) { CreateStart = () => new(), BringIntoRange = Mend };

    private SavedRecord<GameplayAchievementsDAO> GameplayModel
        => field ??= new(game, SavedFiles.GameplayAchievements) { CreateStart = () => new(), BringIntoRange = Mend };

    /// <summary>Registers the achievements anew, after their config was changed.</summary>
    public void MarkDirty() => ordered = Register();

    /// <summary>
    /// The name is the only key, so achievements of the same name would share one record. A new
    /// record is added to the list, but not saved here.
    /// </summary>
    public GameplayAchievementDAO GetOrCreateGameplayAchievementForName(string name)
    {
        var records = GameplayModel.Value.Achievements;
        return records.FindBy(record => record.Name, name) ?? records.Added(new() { Name = name });
    }

    public AchivementDAO GetOrCreateStoryAchivementForName(string name)
    {
        var records = StoryModel.Value.Achivements;
        return records.FindBy(record => record.Name, name) ?? records.Added(new() { Name = name });
    }

    public void UpdateAchievements(UpdateAchievementParams? updateParams)
    {
        foreach (var achievement in Achievements)
            achievement.UpdateAchievement(updateParams);
    }

    public void AchievementAccomplishedNotify(GameplayAchievement achievement) => OnAchievementAccomplished?.Invoke(achievement);

    /// <summary>
    /// Writes both records, whichever of them has changed.
    /// </summary>
    public void Save()
    {
        StoryModel.Save();
        GameplayModel.Save();
    }

    private static void Mend(AchivementsDAO saved)
    {
        foreach (var record in saved.Achivements)
        {
            record.NumStepsCompleted = Math.Max(0, record.NumStepsCompleted);
            record.NumStepsReported = Math.Max(0, record.NumStepsReported);
            record.NumStepsSync = Math.Max(0, record.NumStepsSync);
        }
    }

    /// <summary>
    /// Negative values become 0. A StageReported of -2 would otherwise be less than 0 reached
    /// stages, and the achievement would be announced with nothing achieved.
    /// </summary>
    private static void Mend(GameplayAchievementsDAO saved)
    {
        foreach (var record in saved.Achievements)
        {
            record.ScoreAchieved = Math.Max(0, record.ScoreAchieved);
            record.StageReported = Math.Max(0, record.StageReported);
        }
    }

    private List<GameplayAchievement> Register()
    {
        // Checked before anything is registered: a stage with an unknown level name could never be
        // met, and would block the stages after it without a word.
        RefuseUnknownLevelNames();
        GameplayAchievement[] all = [.. Enum.GetValues<AchievementType>().SelectMany(Config.GetAchievementsForType)];
        var byId = new Dictionary<string, GameplayAchievement>();
        foreach (var achievement in all)
        {
            // The first achievement with an id keeps it, and a later one with the same id gets a
            // new one. So none pushes another out of the dictionary, and a reference to that id
            // finds the first.
            if (!achievement.HasValidId || byId.ContainsKey(achievement.Id))
                achievement.CreateId();
            byId[achievement.Id] = achievement;
        }

        // A reference that matches no achievement gives null, which OfType drops.
        var named = Config.Achievements.Select(reference => byId.GetValueOrDefault(reference.Id)).OfType<GameplayAchievement>();
        // Union keeps the first occurrence of each: the referenced ones lead in the config's
        // order, the rest follow by type. With A, B, C registered and references to C, X and A,
        // the order is C, A, B.
        List<GameplayAchievement> order = [.. named.Union(all)];
        // An achievement reaches its record through the game it is given here, so it can't be
        // asked for its stages before.
        foreach (var (index, achievement) in order.Index())
            achievement.Init(game, index);
        return order;
    }

    private void RefuseUnknownLevelNames()
    {
        var levels = game.Config.Get<LevelSystem>();
        var stages = Config.LevelNameAchievements.SelectMany(achievement => achievement.Stages);
        if (stages.FirstOrDefault(stage => levels.GetLevelForName(stage.LevelName) < 0) is { } unknown)
            throw new InvalidDataException($"{nameof(StoryAchivements)}.json: there is no level named \"{unknown.LevelName}\".");
    }

    /// <summary>
    /// The config's order is kept, and it matters: the story's next goal is the first unfinished
    /// one in this list.
    /// </summary>
    private GenericAchivement[] BindStory()
    {
        foreach (var (index, goal) in Config.Story.Index())
            goal.Init(game, index);
        return [.. Config.Story];
    }
}
