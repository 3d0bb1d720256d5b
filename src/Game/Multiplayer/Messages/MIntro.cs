namespace Vantaro;

/// <summary>The introduction that two lobbies exchange: who the sender is, and what he plays with. "Opponent" means the sender.</summary>
public sealed partial record MIntro
{
    public const int CurrentVersion = 4;
    public const int MaxNameLength = 40;

    public int Version { get; init; } = CurrentVersion;

    /// <summary>The later one serves first, and names the private room.</summary>
    public float TimeStamp { get; init; }

    public int MyFlag { get; init; }
    public string MyName { get; init; } = "";
    public float EloRank { get; init; }
    public int MultiplayerWins { get; init; }
    public int MultiplayerLoses { get; init; }
    public int Level { get; init; }
    public int OpponentCoins { get; init; }

    /// <summary>The private room to meet in after a drop. The win is claimed under it too, so it must be new for every pairing.</summary>
    public required string SupportRoomNameGUID { get; init; }

    public ShoeStats RemoteShoe { get; init; }
    public string RemoteRacketId { get; init; } = "";
    public int RemoteLookGender { get; init; }
    public ImmutableArray<CharacterLookProperty> RemoteLooks { get; init; } = [];
    public ImmutableArray<SkillLevel> RemoteSkills { get; init; } = [];

    /// <summary>Only a claim: believe <see cref="QVNetwork.OpponentId"/>.</summary>
    public string OpponentPid { get; init; } = "";

    public string OpponentImageUrl { get; init; } = "";
    public string ShoeId { get; init; } = "";
    public PlayerPositions.PlayerPosition? Position { get; init; }

    public static bool HasPidInIntro(int version) => version > 1;
    public static bool CanUseSkillInfoScreen(int version) => version > 1;
    public static bool ShouldSwitchStartingPlayerOnRematch(int version) => version > 1;
    public static bool HasShoeId(int version) => version > 2;
    public static bool HasPlayerPosition(int version) => version > 3;
}
