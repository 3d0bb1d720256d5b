namespace Vantaro;

public partial class Game
{
    /// <summary>The configured kind, except that a named server turns local saving into snapshots.</summary>
    public QVFileIOCloudSyncTypes CloudSyncType => ConfigBase.CloudSyncType == QVFileIOCloudSyncTypes.QVSaveLocalOnly && Server.IsNamed
        ? QVFileIOCloudSyncTypes.QVSnapshotCloudSync
        : ConfigBase.CloudSyncType;

    /// <summary>It is another one as soon as a server is named or dropped: ask each time.</summary>
    public QVFileIOCloudSync CloudSync => CloudSyncType switch
    {
        QVFileIOCloudSyncTypes.WhisperSync => WhisperSync,
        QVFileIOCloudSyncTypes.QVCloudSync => SyncByFile,
        QVFileIOCloudSyncTypes.QVSnapshotCloudSync => SyncBySnapshot,
        _ => LocalOnly,
    };

    /// <summary>Nothing goes to a server, or comes from it, before the player has logged in there.</summary>
    public bool IsCloudSyncAllowed => Server.IsNamed && PlayerSettings.Model.CanCloudSync;

    public ConflictResolverBase ConflictResolver => field ??= new ConflictResolverVantaro(this);
    public SnapshotSyncManager SnapshotSyncManager => field ??= Kept.Add(new SnapshotSyncManager());

    private QVFileIOCloudSync LocalOnly => field ??= new(FileIO);
    private QVWhisperSyncFileIOSync WhisperSync => field ??= new(this);
    private QVCloudSyncFileIOSync SyncByFile => field ??= Stepped.Add(new QVCloudSyncFileIOSync(this));
    private QVSnapshotCloudSync SyncBySnapshot => field ??= Stepped.Add(new QVSnapshotCloudSync(this));
}
