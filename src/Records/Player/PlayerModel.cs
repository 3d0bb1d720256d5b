namespace Vantaro.Records;

/// <summary>The saved profile. A reload replaces it, so ask the profile service each time and keep no reference.</summary>
public sealed partial class PlayerModel
{
    /// <summary>2 for a profile of this game; below 1 it is an old one that waits for its upgrade.</summary>
    public int Version { get; set; }

    /// <summary>UTC ticks.</summary>
    public long CreationTime { get; set; }

    public string? Name { get; set; }

    /// <summary>The number of the player's country.</summary>
    public int Flag { get; set; }

    public int GenderSelect { get; set; }
    public List<CharacterLookProperty> Look { get; init; } = [];
    public List<UsedItemProperty> UsedItems { get; init; } = [];
    public int UsedRacket { get; set; }

    public int Coins { get; set; }
    public int QvDollars { get; set; }

    /// <summary>Shown to the player as tokens.</summary>
    public int Diamonds { get; set; }

    public List<InAppPurchaseDAO> Purchases { get; init; } = [];

    /// <summary>Local ticks from which the daily coins can be collected again.</summary>
    public long TimeToNextDailyCoins { get; set; }

    /// <summary>Days in a row on which the daily coins were collected.</summary>
    public int DailyCoinsCount { get; set; }

    /// <summary>UTC ticks.</summary>
    public long TimeWhenLastCollectedFreeCoins { get; set; }

    public int TimesCollectedFreeCoins { get; set; }

    public List<SkillLevel> Skills { get; init; } = [];
    public List<SkillLevel> Attributes { get; init; } = [];

    /// <summary>The boosts that the running training gives when it ends.</summary>
    public List<Training> ActiveTraining { get; init; } = [];

    /// <summary>Local ticks at which the running training ends.</summary>
    public long TimeToTrainingFinished { get; set; }

    /// <summary>Experience points, despite the name.</summary>
    public float GamesWon { get; set; }

    /// <summary>As it stood at <see cref="LastTimeTookEnergy"/>; the refill since then comes on top.</summary>
    public float Energy { get; set; }

    /// <summary>Local ticks.</summary>
    public long LastTimeTookEnergy { get; set; }

    public float EnergyDrinkCount { get; set; }

    /// <summary>From 0 to 1, as it stood at <see cref="LastTimeMoodBoost"/>.</summary>
    public float Mood { get; set; }

    /// <summary>Local ticks.</summary>
    public long LastTimeMoodBoost { get; set; }

    /// <summary>The online rating; 0 means unrated.</summary>
    public float EloRating { get; set; }

    /// <summary>The best score reported to the platform's leaderboard.</summary>
    public int Score { get; set; }

    public int MultiplayerWins { get; set; }
    public int MultiplayerLoses { get; set; }
    public int LeagueGamesPlayed { get; set; }
    public int ArcadeGamesPlayed { get; set; }

    /// <summary>The player's favourite chat messages.</summary>
    public List<string> MultiplayerMessages { get; init; } = [];

    public string? Pid { get; set; }
    public bool HasLoggedIntoFacebook { get; set; }
    public bool CanCloudSync { get; set; }

    public bool ShownTutorial { get; set; }
    public bool ShownMainMenuTutorial { get; set; }
    public bool HasShownTrainingTutorial { get; set; }
    public bool MultiplayerTutorialShown { get; set; }
    public bool MultiplayerMatchPlayed { get; set; }
    public bool PlayerRatedApp { get; set; }
    public bool PlayerLikedFacebookPage { get; set; }

    public int UsedCameraView { get; set; }

    /// <summary>From 0 to 100, like the music's.</summary>
    public float SfxVolume { get; set; }

    public float MusicVolume { get; set; }
    public bool NotificationsOff { get; set; }

    /// <summary>Belongs to the device, so it has no field number: the profile service keeps it in the preference store.</summary>
    public HandednessSettings Handedness { get; set; }
}
