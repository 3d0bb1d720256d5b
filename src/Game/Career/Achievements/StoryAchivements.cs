namespace Vantaro;

public enum AchievementType
{
    SkillAchievement,
    MatchAchievement,
    ItemAchievement,
    CollectorAchievement,
    SuccessInARowAchievement,
    LevelAchievement,
    LevelNameAchievement,
    FacebookFriendsAchievement,
}

/// <summary>All achievements by their kinds, the order in which they are shown, and the goals of the story.</summary>
public sealed record StoryAchivements
{
    public required ImmutableArray<SkillAchievement> SkillAchievements { get; init; }
    public required ImmutableArray<MatchAchievement> MatchAchievements { get; init; }
    public required ImmutableArray<OwnedItemsAchievement> ItemAchievements { get; init; }
    public required ImmutableArray<CollectorAchievement> CollectorAchievements { get; init; }
    public required ImmutableArray<SuccessInARowAchievement> SuccessInARowAchievements { get; init; }
    public required ImmutableArray<LevelAchievement> LevelAchievements { get; init; }
    public required ImmutableArray<LevelNameAchievement> LevelNameAchievements { get; init; }
    public required ImmutableArray<FacebookFriendsAchievement> FacebookFriendAchievements { get; init; }

    /// <summary>The order of the table. Achievements that it doesn't name follow at its end.</summary>
    public required ImmutableArray<ReferencableObject> Achievements { get; init; }

    /// <summary>A goal's place in this list is the key of its conversation.</summary>
    public required ImmutableArray<GenericAchivement> Story { get; init; }

    public IReadOnlyList<GameplayAchievement> GetAchievementsForType(AchievementType type) => type switch
    {
        AchievementType.SkillAchievement => SkillAchievements,
        AchievementType.MatchAchievement => MatchAchievements,
        AchievementType.ItemAchievement => ItemAchievements,
        AchievementType.CollectorAchievement => CollectorAchievements,
        AchievementType.SuccessInARowAchievement => SuccessInARowAchievements,
        AchievementType.LevelAchievement => LevelAchievements,
        AchievementType.LevelNameAchievement => LevelNameAchievements,
        AchievementType.FacebookFriendsAchievement => FacebookFriendAchievements,
        _ => [],
    };
}

/// <summary>Points to an achievement by its kind and its place among those of that kind.</summary>
public sealed record AchievementResource(AchievementType AchievementType, int AchievementIndex, string Name)
{
    public GameplayAchievement? AchievementIn(StoryAchivements config)
        => config.GetAchievementsForType(AchievementType).ElementAtOrDefault(AchievementIndex);
}
