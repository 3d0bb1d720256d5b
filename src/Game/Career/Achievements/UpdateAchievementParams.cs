namespace Vantaro;

/// <summary>A report to all gameplay achievements. Each kind tells by its type whether it is meant.</summary>
public abstract record UpdateAchievementParams;

/// <param name="ScoreDifference">By how many points the winner led.</param>
/// <param name="WinTypes">The runs of wins that this result prolongs or ends.</param>
public sealed record UpdateAchievementOnMatchResultParams(
    MatchParams MatchParams, bool IsPlayerWinner, int ScoreDifference, ImmutableArray<WinType> WinTypes) : UpdateAchievementParams;

/// <param name="MatchParams">None for what was gained outside a match.</param>
public sealed record UpdateAchievementResourceCollected(MatchParams? MatchParams, int ScoreEarned, CollectionType CollectionType)
    : UpdateAchievementParams;
