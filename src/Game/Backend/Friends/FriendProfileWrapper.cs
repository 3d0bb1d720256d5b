/*
 * Joins a player's identity with a career record, which is either passed in or taken from a
 * friend's fetched files and then brought into the ladder's range. Stars and stage are worked out
 * from the record at each read, so they follow when CareerScore is replaced.
 */
namespace Vantaro;

/// <summary>A member of the team: a friend, or the player.</summary>
public sealed class FriendProfileWrapper(CareerScoreDAO careerScore, string? name, string? id, string? url)
{
    public FriendProfileWrapper(Game game, FriendsProfiles.FriendProfileData data)
        : this(CareerOf(game, data), data.Name, data.Id, data.Picture?.Data?.Url)
    {
    }

    public CareerScoreDAO CareerScore { get; internal set; } = careerScore;
    public string PlayerName { get; } = ForeignText.Name(name);
    public string PictureUrl { get; } = url ?? "";
    public string FbIdForApp { get; } = id ?? "";

    public int StarsCollected => CareerScore.StageScores.Sum(stage => stage.Stars);
    public int MaxStageReached => CareerScore.MaxStageReached;

    /// <summary>
    /// Asking can change the record: a stage without a score gets a new entry there.
    /// </summary>
    public CareerScoreDAO.StageScore GetStageScore(string stageName)
        => CareerScore.StageScores.FindBy(stage => stage.Name, stageName) ?? CareerScore.StageScores.Added(new() { Name = stageName });

    private static CareerScoreDAO CareerOf(Game game, FriendsProfiles.FriendProfileData data)
    {
        var career = data.GetCareerScore(game.Config.Get<FriendProfileConfig>().GetKeyForFile(ProfileFileHandle.CareerStage));
        CareerRanges.BringIntoRange(career, game.Career.Ladder);
        return career;
    }
}
