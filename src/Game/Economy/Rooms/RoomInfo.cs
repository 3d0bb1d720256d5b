namespace Vantaro;

/// <summary>The names are part of the relay's lobby names, so a member must never be renamed.</summary>
public enum MultiplayerRoomType
{
    PeeWee,
    Rookie,
    Pro,
    AllStar,
    Legend,
    King,
    Wizard,
    Warrior,
    Ninja,
    Training,
}

/// <summary>One online room: its stake, its looks, and how much skill and equipment count in it.</summary>
public sealed record RoomInfo
{
    public required MultiplayerRoomType Room { get; init; }
    public required string RoomName { get; init; }
    public required string ArenaName { get; init; }
    public required int Fee { get; init; }
    public required int Prize { get; init; }

    /// <summary>The highest player level that is let in; 0 lets in everybody.</summary>
    public int MaxStarRankForEntry { get; init; }

    public int EloRatingK { get; init; }

    /// <summary>Whether its matches count for the competition's leaderboard.</summary>
    public required bool ShouldReportToServer { get; init; }

    public required bool ShouldShowIntro { get; init; }

    /// <summary>Scales both players' skills; 1 lets them count in full.</summary>
    public required float InfluenceOfSkill { get; init; }

    /// <summary>Added after the scaling. A positive offset widens the good timing for both.</summary>
    public required float SkillOffset { get; init; }

    /// <summary>The figure on the room's card. In play, the racket's and the shoes' own influences act.</summary>
    public required float InflounceOfEquipment { get; init; }

    public required float RacketInfluence { get; init; }
    public required float ShoeInfluence { get; init; }

    /// <summary>The outfit of the figure on the room's card.</summary>
    public string Champion { get; init; } = "";

    public required string RoomSprite { get; init; }
    public required string CoinSprite { get; init; }
    public bool UseRibbonSprite { get; init; } = true;
    public string RibbonSprite { get; init; } = "";
    public Color RibbonColor { get; init; } = Color.White;

    /// <summary>Replaces the card's line about the prize, unless empty.</summary>
    public string OverrideWinMsgOnCard { get; init; } = "";

    /// <summary>Replaces the card's line about the fee, unless empty.</summary>
    public string OverrideFeeMsgOnCard { get; init; } = "";

    /// <summary>A fee or a prize in short: "760", "4k".</summary>
    public static string FormatStake(int tokens) => QVFormat.FormatWinnings(tokens);

    public float BlendRacket(float basic, float own) => float.Lerp(basic, own, Math.Clamp(RacketInfluence, 0, 1));

    public float BlendShoe(float basic, float own) => float.Lerp(basic, own, Math.Clamp(ShoeInfluence, 0, 1));
}
