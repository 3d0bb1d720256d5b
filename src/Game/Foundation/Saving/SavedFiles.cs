namespace Vantaro;

/// <summary>The names of everything in the data folder. Players have these files: a name never changes.</summary>
public static class SavedFiles
{
    public const string Player = "player.bytes";
    public const string TournamentCareerStats = "tournamentCareerStats.bytes";
    public const string PlayedGames = "mp.bytes";
    public const string CareerScore = "cs.bytes";
    public const string CareerProgress = "pg.bytes";
    public const string Inventory = "playerInventory.bytes";
    public const string AdLog = "AdLog.bytes";
    public const string Winnings = "winningsDao.bytes";
    public const string AppRate = "rd.bytes";
    public const string CareerLadder = "careerDao.bytes";
    public const string StoryAchievements = "storyachivements.bytes";
    public const string GameplayAchievements = "gameplayachievements.bytes";
    public const string RequestCache = "requestFileCache.bytes";
    public const string ImageCache = "imageCache.bytes";
    public const string BackendStorage = "backendStorage.bytes";
    public const string CloudSyncInfo = "cloudSyncInfo.bytes";
    public const string SnapshotSync = "snapshotSync.bytes";
    public const string InstallId = "qvuid.txt";
    public const string Server = "server.json";

    /// <summary>Follows the configured name of the ads. The file is a tar archive all the same.</summary>
    public const string AdArchiveEnding = ".zip";

    public static bool IsProgress(string name) => ProgressFile.Named(name) is not null;

    /// <summary>A cache grows to megabytes and can be fetched again, so it has no second copy and its loss is no news.</summary>
    public static bool IsCache(string name)
        => name is RequestCache or ImageCache || name.EndsWith(AdArchiveEnding, StringComparison.Ordinal);

    /// <summary>Even the start state of these has content: zero bytes are damage, although they decode.</summary>
    public static bool IsNeverEmpty(string name) => name is Player or TournamentCareerStats or SnapshotSync;
}
