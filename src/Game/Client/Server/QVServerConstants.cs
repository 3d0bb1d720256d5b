namespace Vantaro;

/// <summary>What the game is to a server, and the paths of its calls. Its address is <see cref="NamedServer"/>'s.</summary>
public sealed record QVServerConstants
{
    public required string AppName { get; init; }

    /// <summary>The keys of the signature. Game and server must have the same; they prove nothing about the player.</summary>
    public required string PublicKey { get; init; }

    public required string PrivateKey { get; init; }

    public required int LeadVersion { get; init; }
    public required int FbInvitePagesToFetch { get; init; }
    public required int MaxEntriesPerLead { get; init; }

    /// <summary>The kind of leaderboard that screens and prizes ask for.</summary>
    public required DataProvider PrizeLeaderboardType { get; init; }

    public string NonceUrlPath { get; init; } = ServerPaths.Nonce;
    public string LeadUrlPath { get; init; } = ServerPaths.Lead;
    public string UpdateUrlPath { get; init; } = ServerPaths.UpdateScore;
    public string GetIdUrlPath { get; init; } = ServerPaths.GetId;
    public string GetPrizesUrlPath { get; init; } = ServerPaths.GetPrizes;
    public string AckPrizesUrlPath { get; init; } = ServerPaths.AckPrizes;
    public string GetActiveCompetitionUrlPath { get; init; } = ServerPaths.ActiveCompetition;
    public string GetCloudSyncUrlPath { get; init; } = ServerPaths.GetSave;
    public string UpdateCloudSyncUrlPath { get; init; } = ServerPaths.UpdateSave;
    public string FBLoginUrlPath { get; init; } = ServerPaths.Login;
    public string FBInvitableFriendsPath { get; init; } = ServerPaths.InvitableFriends;
    public string FBPlayingFriendsPath { get; init; } = ServerPaths.PlayingFriends;
    public string PlayerGetMessagesPath { get; init; } = ServerPaths.GetMessages;
    public string MarkMessageReadPath { get; init; } = ServerPaths.MarkAsRead;
    public string GetFriendProfilesPath { get; init; } = ServerPaths.FriendProfiles;
    public string GetSegmentedLeaderboards { get; init; } = ServerPaths.SegmentedLead;
    public string GetPlayerPositionList { get; init; } = ServerPaths.GetPositions;
}

public enum DataProvider
{
    NonSegmented,
    Segmented,

    /// <summary>Made-up standings, without a call.</summary>
    Test,
}
