namespace Vantaro;

/// <summary>The set-up of one match. A screen fills it, and everything in the match reads it.</summary>
public sealed class MatchParams
{
    public MatchEventsDelegate EventsDelegate { get; set; } = new FreeMatch();
    public GameDoneListener? GameDoneListener { get; set; }
    public MatchType MatchType { get; set; }

    /// <summary>Builds the scene with the start script that is to run this match.</summary>
    public Func<MatchParams, GameScene> CreateScene { get; set; } = setUp => new MatchScene(setUp);

    public Func<TableTennisGameStartScript, MatchParams, TableTennisGameTypeBase, TableTennisMatchController> CreateController { get; set; }
        = (starter, setUp, rules) => new TableTennisMatchController(starter, setUp, rules);

    /// <summary>Rules in place of those that the start script has for the <see cref="MatchType"/>.</summary>
    public Func<TableTennisGameTypeBase>? CreateGameType { get; set; }

    /// <summary>Where leaving leads, in place of the main menu or the career's map.</summary>
    public Action? WayOut { get; set; }

    public required string Player1Name { get; set; }
    public required int Player1Flag { get; set; }
    public PlayerType P1Type { get; set; } = PlayerType.Avatar;

    public string Player2Name { get; set; } = "Opponent";
    public int Player2Flag { get; set; }
    public PlayerType P2Type { get; set; } = PlayerType.Avatar;
    public TournamentPlayer? OpponentDefinition { get; set; }

    /// <summary>The tuning of an opponent who is a bare racket. Its name is the outfit of an opponent who is not from the roster.</summary>
    public AiPlayerDefinition? AiDefinition { get; set; }

    /// <summary>A computer player who takes the player's place, to measure opponents against each other.</summary>
    public TournamentPlayer? StandIn { get; set; }

    public bool SkipsIntro { get; set; }

    /// <summary>The intro needs two whole characters, and somebody to tap it away.</summary>
    public bool HasIntro => !SkipsIntro && StandIn is null && P1Type == PlayerType.Avatar && P2Type == PlayerType.Avatar;

    public int PointsToWinGame { get; set; } = 11;

    /// <summary>In sets. So many that a match without a number of its own goes on until it is left.</summary>
    public int GamesToWinMatch { get; set; } = 30;

    /// <summary>Chooses the arena where <see cref="ArenaName"/> names none.</summary>
    public RoomLook RoomLook { get; set; } = RoomLook.ClubRoom;

    public string? ArenaName { get; set; }

    public GameParameters? GameParams { get; set; }
    public SeasonEvent? SeasonEvent { get; set; }
    public int CoinsToWin { get; set; }

    /// <summary>Who leaves it has spent that energy for nothing.</summary>
    public bool HasCostEnergy => SeasonEvent is not null || GameParams is { EnergyRequired: > 0 };

    public int BallsAvailable { get; set; } = 1;
    public HitTargetsDefinition? HitTargetsDefinition { get; set; }

    /// <summary>Skills and their differences count times the scale, plus the offset.</summary>
    public float SkillPointsScale { get; set; } = 1;

    public float SkillPointsOffset { get; set; }
    public FloatRange MaxSkillPointsDifference { get; set; } = new(-1000, 1000);

    public PlayerEquipmentOverride ShoeOverride { get; set; }
    public PlayerEquipmentOverride RacketOverride { get; set; }

    /// <summary>With <see cref="OverrideLoop"/>, the player loops by these instead of by the skill.</summary>
    public LoopParams? LoopParams { get; set; }

    public bool OverrideLoop { get; set; }

    public MultiplayerParams MultiplayerParams { get; private set; } = new();

    /// <summary>Who serves first online: 0 is the local player.</summary>
    public int InitPlayerTag { get; set; }

    public int EloRatingK { get; private set; }
    public float InfluenceOfEquipment { get; private set; } = 1;

    public static MatchParams CreateDefault(Game game)
        => new() { Player1Name = game.PlayerSettings.GetName(), Player1Flag = game.PlayerSettings.Model.Flag };

    public static MatchParams CreateTutorialParams(Game game)
    {
        var tutorial = CreateDefault(game);
        tutorial.MatchType = MatchType.Tutorial;
        tutorial.ArenaName = game.Config.Get<TutorialConfig>().ArenaName;
        tutorial.EventsDelegate = new FreeLessons();
        return tutorial;
    }

    /// <summary>One set against a player of the roster, by the place in it.</summary>
    public static MatchParams CreateAgainst(Game game, int opponent)
    {
        var match = CreateDefault(game);
        match.SetOpponent(game.Config.Get<PlayerDB>().GetPlayer(opponent));
        match.GamesToWinMatch = 1;
        return match;
    }

    public void SetOpponent(TournamentPlayer opponent)
    {
        OpponentDefinition = opponent;
        Player2Name = opponent.PlayerName;
        Player2Flag = (int)opponent.Flag;
    }

    /// <summary>Makes this one set against an online rival. A room's numbers and arena hold over all others.</summary>
    public void SetMultiplayer(MultiplayerParams online, RoomInfo? room, ConfigBase config)
    {
        MatchType = MatchType.MultiPlayer;
        MultiplayerParams = online;
        InitPlayerTag = online.ActiveTag;
        GamesToWinMatch = 1;
        (Player2Name, Player2Flag) = (PlayerName.Clean(online.OpponentName), online.OpponentFlag);
        P1Type = P2Type = PlayerType.Avatar;
        ArenaName = room?.ArenaName ?? online.ArenaName;
        SkillPointsScale = room?.InfluenceOfSkill ?? config.MultiplayerSkillPointsScale;
        SkillPointsOffset = room?.SkillOffset ?? config.MultiplayerSkillPointsOffset;
        InfluenceOfEquipment = room?.InflounceOfEquipment ?? InfluenceOfEquipment;
        EloRatingK = room?.EloRatingK ?? 0;
    }

    /// <summary>The same rival in the same room once more.</summary>
    public void SetRematch(MultiplayerParams online) => (MultiplayerParams, InitPlayerTag) = (online, online.ActiveTag);
}

/// <summary>An item that the player's character wears in one match instead of the own. It changes the look alone.</summary>
public readonly record struct PlayerEquipmentOverride(string? StoreItemName)
{
    public bool ShouldUseOverride => StoreItemName is not null;

    public StoreItem? FindIn(StoreItemsConfig catalogue) => catalogue.FindItemForName(StoreItemName);
}
