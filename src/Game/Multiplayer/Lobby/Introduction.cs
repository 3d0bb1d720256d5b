/*
 * Packs the own player's profile, gear and skills into a message and, once the rival's has come,
 * turns the pair into the match's data. Both sides run Conclude on the same two introductions with
 * the places swapped, so IsLater has to answer them oppositely. With stamps 12.5 and 9 the first
 * player gets ActiveTag 0 and the second 1, and both take the first one's room name. That holds
 * between equal stamps only while the two room names differ.
 */
namespace Vantaro;

/// <summary>What two lobbies tell each other, and what both conclude from it without a further message.</summary>
public static class Introduction
{
    /// <summary>
    /// The caller must keep the very record it sends, because Conclude compares its stamp and room
    /// name with the rival's. A changed copy could let both sides think themselves the later.
    /// </summary>
    public static MIntro Create(Game game, string pid, float timeStamp, string supportRoomName)
    {
        var profile = game.PlayerSettings;
        // Fields are named from the receiver's side, so those called Opponent or Remote hold the
        // own player's values here. Conclude therefore reads the own id back from own.OpponentPid.
        return new MIntro
        {
            TimeStamp = timeStamp,
            SupportRoomNameGUID = supportRoomName,
            OpponentPid = pid,
            MyName = game.FriendProfiles.PlayerName,
            OpponentImageUrl = game.FriendProfiles.OnlinePictureUrl,
            MyFlag = profile.Model.Flag,
            EloRank = profile.GetDisplayEloRatingInt(),
            MultiplayerWins = profile.Model.MultiplayerWins,
            MultiplayerLoses = profile.Model.MultiplayerLoses,
            Level = profile.Level(),
            OpponentCoins = game.Wallet.CurrencyCount(game.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType),
            RemoteShoe = game.Store.UsedShoe.ShoeStats,
            ShoeId = game.Store.UsedShoe.Id,
            RemoteRacketId = game.Store.UsedRacket.Id,
            RemoteLookGender = profile.Model.GenderSelect,
            RemoteLooks = [.. profile.Model.Look],
            RemoteSkills = [.. game.Stats.GetOriginalSkillsList()],
        };
    }

    /// <summary>The later of two serves first and names the private room. Between equal stamps the greater name decides.</summary>
    public static bool IsLater(MIntro own, MIntro other) => own.TimeStamp == other.TimeStamp
        ? string.CompareOrdinal(own.SupportRoomNameGUID, other.SupportRoomNameGUID) > 0
        : own.TimeStamp > other.TimeStamp;

    /// <summary>All of a match's data but its room.</summary>
    public static MultiplayerParams Conclude(Game game, MIntro own, MIntro other) => new()
    {
        ActiveTag = IsLater(own, other) ? 0 : 1,
        SupportRoomNameGUID = (IsLater(own, other) ? own : other).SupportRoomNameGUID,
        MultiplayerVersion = other.Version,
        Player1Pid = own.OpponentPid,
        Player2Pid = game.Network.OpponentId,
        OpponentName = other.MyName.Trim().Length > 0 ? other.MyName : "Opponent",
        OpponentFlag = other.MyFlag,
        OpponentImageUrl = other.OpponentImageUrl,
        OpponentLevel = other.Level,
        OpponentCoins = other.OpponentCoins,
        EloRank = other.EloRank,
        MultiplayerWins = other.MultiplayerWins,
        MultiplayerLoses = other.MultiplayerLoses,
        RacketId = other.RemoteRacketId,
        ShoesId = other.ShoeId,
        RemoteShoe = other.RemoteShoe,
        RemoteLookGender = other.RemoteLookGender,
        RemoteLooks = other.RemoteLooks,
        RemoteSkills = new RemoteStats(game, other.RemoteSkills, other.RemoteShoe.NormalizedVisualSpeed, other.RemoteRacketId),
    };
}
