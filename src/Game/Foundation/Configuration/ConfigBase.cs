namespace Vantaro;

/// <summary>The game-wide settings. Read it as <see cref="Game.ConfigBase"/>, which follows <see cref="ActiveConfig"/>.</summary>
public sealed record ConfigBase
{
    /// <summary>Turns on the debug log, and keeps online matches apart from those of players.</summary>
    public required bool Debug { get; init; }

    /// <summary>The name of another file in content/config that replaces this record whole.</summary>
    public required string ActiveConfig { get; init; }

    /// <summary>The game's name as the feedback forms send it.</summary>
    public required string AppName { get; init; }

    public required string AppNameForDisplay { get; init; }
    public required string StyleName { get; init; }

    public required QVFileIOCloudSyncTypes CloudSyncType { get; init; }

    /// <summary>The seconds that a change waits before it is sent.</summary>
    public required float CloudSyncTimeDelay { get; init; }

    public required float CloudSyncTimeDelayWhenRequestFails { get; init; }

    /// <summary>Synchronisations a minute.</summary>
    public required int MaxSyncFrequency { get; init; }

    /// <summary>The only scene in which the cloud is synchronised; empty for every scene.</summary>
    public required string MenuSceneName { get; init; }

    /// <summary>Only games with the same one meet online. Its number rises whenever a message or the ball's flight changes.</summary>
    public required string MatchServerApp { get; init; }

    /// <summary>How often a player may lose the connection in one online match.</summary>
    public required int MaxDisconnects { get; init; }

    public required bool UseProfilePictureInMultiplayer { get; init; }
    public required float MultiplayerSkillPointsScale { get; init; }
    public required float MultiplayerSkillPointsOffset { get; init; }
    public required int EloCap { get; init; }

    public required bool CanUseFacebook { get; init; }
    public required string FacebookAppId { get; init; }
    public required string FacebookTestAccessToken { get; init; }

    /// <summary>The error text of a server reply which means that the social login has lapsed.</summary>
    public required string FacebookError { get; init; }

    public required SocialProvider SocialProvider { get; init; }
    public required string LeaderboardId { get; init; }
    public required string GameCenterCategory { get; init; }

    public required bool CanUseRate { get; init; }

    /// <summary>The store whose pages the support menu opens.</summary>
    public required string RateProvider { get; init; }

    public required string SuggestionUrl { get; init; }
    public required string BugReportUrl { get; init; }

    public required InAppProvider InAppProvider { get; init; }

    /// <summary>The name of our own bundle of ads and of its cache file.</summary>
    public required string InAppAdsName { get; init; }

    public required bool UseHttpsForAdBundles { get; init; }
    public required string InterstitialAdId { get; init; }
    public required string AmazonAppKey { get; init; }

    /// <summary>Whether players who installed the game during the promotion are spared the ads.</summary>
    public required bool NoAdsOnPromotionDay { get; init; }

    public required int PromotionCoins { get; init; }
    public required string PromotionStart { get; init; }
    public required string PromotionEnd { get; init; }
    public required string PromotionMessage { get; init; }

    /// <summary>An hour of the day.</summary>
    public required int NotificationEarliestTime { get; init; }

    /// <summary>An hour of the day.</summary>
    public required int NotificationLatestTime { get; init; }

    /// <summary>Decibels at the lower end of a volume slider.</summary>
    public required int MinAudioVal { get; init; }

    /// <summary>Decibels at the upper end of a volume slider.</summary>
    public required int MaxAudioVal { get; init; }

    /// <summary>Both volumes of a new profile, from 0 to 100.</summary>
    public required int InitialVolumeLevel { get; init; }

    public required int CoinsCap { get; init; }
    public required int TokensCap { get; init; }
    public required int QvDollarsCap { get; init; }
    public required int FreeCoins { get; init; }
    public required CurrencyType FreeCoinsCurrencyType { get; init; }
    public required int CoinsForLike { get; init; }

    public bool ShouldShowAmazonAds => AmazonAppKey.Length > 0;

    public bool IsSyncEnabledInScene(string sceneName) => MenuSceneName.Length == 0 || MenuSceneName == sceneName;

    public string GetMatchServerAppName() => Debug ? MatchServerApp + "testing" : MatchServerApp;
}

public enum QVFileIOCloudSyncTypes
{
    WhisperSync,
    QVCloudSync,
    QVSaveLocalOnly,
    QVSnapshotCloudSync,
}

public enum SocialProvider
{
    GooglePlayServices,
    AmazonGameCircle,
}

public enum InAppProvider
{
    GooglePlayServices,
    AmazonInApp,
}
