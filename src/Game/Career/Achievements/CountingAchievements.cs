/*
 * Achievements whose score lives in their saved record and moves only by reports. The shared base
 * drops reports of another type, asks the subclass for the new score, saves it if it differs and
 * announces a stage that is due. The subclasses decide only what a report is worth: one for a
 * fitting match, the amount gained, or a run that a loss sets back to 0.
 */
namespace Vantaro;

/// <summary>An achievement that keeps its own count, moved by one kind of report.</summary>
public abstract class CountingAchievement<TReport> : ThresholdAchievement where TReport : UpdateAchievementParams
{
    protected override float Measure => Model.ScoreAchieved;

    public sealed override void UpdateAchievement(UpdateAchievementParams? updateParams)
    {
        if (updateParams is not TReport report)
            return;
        // The subclass adds in long, so a score of 2147483647 plus 1 stays at the int maximum
        // instead of wrapping to a negative number.
        var score = (int)Math.Clamp(ScoreAfter(report, Model.ScoreAchieved), 0, int.MaxValue);
        if (score != Model.ScoreAchieved)
        {
            Model.ScoreAchieved = score;
            Game.Achievements.Save();
        }
        // Also reached when the score hasn't moved, because an earlier stage may still wait to be
        // shown.
        AnnounceIfDue();
    }

    /// <summary>
    /// Returns the whole new score, not the change. Returning the old score means that the report
    /// doesn't count, and nothing is saved.
    /// </summary>
    protected abstract long ScoreAfter(TReport report, long score);
}

/// <summary>Counts the matches that meet all its conditions.</summary>
public sealed class MatchAchievement : CountingAchievement<UpdateAchievementOnMatchResultParams>
{
    public required bool ShouldWin { get; init; }
    public int MinimumScoreDifference { get; init; }
    public bool CareerMatchesOnly { get; init; }
    public bool MultiplayerMatchesOnly { get; init; }
    public bool CanUseAnyMultiplayerRoom { get; init; }
    public ImmutableArray<MultiplayerRoomType> MultiplayerRoomsEligible { get; init; } = [];

    public bool IsRoomEligible(MultiplayerRoomType roomType) => MultiplayerRoomsEligible.Contains(roomType);

    protected override long ScoreAfter(UpdateAchievementOnMatchResultParams report, long score) => Counts(report) ? score + 1 : score;

    /// <summary>
    /// All conditions must hold, so setting both the career and the multiplayer condition would
    /// count nothing. The difference is the lead of whoever won: with ShouldWin false and a minimum
    /// of 3, losses by 3 or more count.
    /// </summary>
    private bool Counts(UpdateAchievementOnMatchResultParams result)
        => result.IsPlayerWinner == ShouldWin
            && result.ScoreDifference >= MinimumScoreDifference
            && (!CareerMatchesOnly || result.MatchParams.MatchType == MatchType.SinglePlayer)
            && (!MultiplayerMatchesOnly || IsEligibleOnlineMatch(result.MatchParams));

    /// <summary>
    /// When any room will do, the room isn't looked at. Otherwise a match without room parameters
    /// doesn't count, and an empty list of rooms admits none.
    /// </summary>
    private bool IsEligibleOnlineMatch(MatchParams match)
        => match.MatchType == MatchType.MultiPlayer
            && (CanUseAnyMultiplayerRoom || (match.MultiplayerParams is { UseRoomParams: true } room && IsRoomEligible(room.RoomType)));
}

public enum CollectionType { Stars, Coins, Tokens, QVDollars, Medals, SentEnergy }

/// <summary>Adds up what was gained of one thing, whatever has been spent since.</summary>
public sealed class CollectorAchievement : CountingAchievement<UpdateAchievementResourceCollected>
{
    public required CollectionType CollectionType { get; init; }
    public bool IgnoreMatchType { get; init; }
    public ImmutableArray<MatchType> EligibleMatchTypes { get; init; } = [];

    protected override long ScoreAfter(UpdateAchievementResourceCollected report, long score)
        => report.CollectionType == CollectionType && IsMatchEligible(report.MatchParams) ? score + report.ScoreEarned : score;

    /// <summary>
    /// A gain outside a match has no match to compare, so it counts only with IgnoreMatchType.
    /// </summary>
    private bool IsMatchEligible(MatchParams? match)
        => IgnoreMatchType || (match is not null && EligibleMatchTypes.Contains(match.MatchType));
}

public enum WinType { Games, Tournaments }

/// <summary>Counts wins until the next loss.</summary>
public sealed class SuccessInARowAchievement : CountingAchievement<UpdateAchievementOnMatchResultParams>
{
    public required WinType WinType { get; init; }

    /// <summary>
    /// Win, win, loss, win gives 1, 2, 0, 1. A report without this win type leaves the run alone: a
    /// lost game that ends no tournament breaks a run of games, but not one of tournaments.
    /// </summary>
    protected override long ScoreAfter(UpdateAchievementOnMatchResultParams report, long score)
        => !report.WinTypes.Contains(WinType) ? score : report.IsPlayerWinner ? score + 1 : 0;
}
