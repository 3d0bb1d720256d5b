namespace Vantaro;

/// <summary>What the lobby has learned about an online rival and their room.</summary>
public sealed record MultiplayerParams
{
    public string? ArenaName { get; init; }
    public MultiplayerRoomType RoomType { get; init; }

    /// <summary>A rated match with prizes, not a friendly one.</summary>
    public bool UseRoomParams { get; init; }

    /// <summary>0 in the first match of a pairing.</summary>
    public int RematchNumber { get; init; }

    public bool IsRematch => RematchNumber > 0;

    /// <summary>Who serves first: 0 is the local player.</summary>
    public int ActiveTag { get; init; }

    public int MultiplayerVersion { get; init; }

    /// <summary>The room to come back to after a dropped connection.</summary>
    public string? SupportRoomNameGUID { get; init; }

    public string? Player1Pid { get; init; }
    public string? Player2Pid { get; init; }

    public string OpponentName { get; init; } = "";
    public int OpponentFlag { get; init; }
    public string OpponentImageUrl { get; init; } = "";
    public int OpponentLevel { get; init; }
    public int OpponentCoins { get; init; }
    public float EloRank { get; init; }
    public int MultiplayerWins { get; init; }
    public int MultiplayerLoses { get; init; }
    public bool MultiplayerLosesKnown { get; init; }

    public SkillProvider? RemoteSkills { get; init; }

    public string? RacketId { get; init; }
    public string? ShoesId { get; init; }
    public ShoeStats RemoteShoe { get; init; }
    public int RemoteLookGender { get; init; }
    public ImmutableArray<CharacterLookProperty> RemoteLooks { get; init; } = [];
}
