namespace Vantaro;

public partial class Game
{
    /// <summary>The configured kind, except that a named server turns local saving into snapshots.</summary>
    public QVFileIOCloudSyncTypes CloudSyncType => ConfigBase.CloudSyncType == QVFileIOCloudSyncTypes.QVSaveLocalOnly && Server.IsNamed
        ? QVFileIOCloudSyncTypes.QVSnapshotCloudSync
        : ConfigBase.CloudSyncType;
}
