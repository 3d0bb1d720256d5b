/*
 * Tracks a local GUID for each synchronised file beside the last two states the server reported,
 * and keeps this record on disk. SetGuid marks a file as changed and schedules a run; Synchronize
 * then uploads the staged files, or merely asks for the server's state when there are none. Both
 * requests end in OnCloudSyncFinished, which notes the answer, saves the record and lets the
 * conflict resolver act before listeners hear of it. The saved files themselves are not
 * overwritten here.
 */
using CloudSyncFile = Vantaro.Records.CloudSyncData.CloudSyncFile;
using CloudSyncFileInfo = Vantaro.Records.CloudSyncInfo.CloudSyncFileInfo;

namespace Vantaro;

/// <summary>The synchronisation with a version for each file. It sends changes, and only notes what the server has.</summary>
public sealed partial class QVCloudSyncFileIOSync : QVFileIOCloudSync
{
    private readonly Game game;
    private readonly SavedRecord<CloudSyncInfo> cloudSyncInfo;
    private readonly QVCloudSyncFileIO syncFileIO;

    public QVCloudSyncFileIOSync(Game game) : base(game.FileIO)
    {
        this.game = game;
        cloudSyncInfo = new(game, SavedFiles.CloudSyncInfo) { CreateStart = () => new() };
        syncFileIO = new(game.FileIO, this);
        // TrackAllFiles ends in SyncWithDelay, which measures from windowStart, so the window and
        // the record above must be set up first.
        windowStart = game.Clock.RealTime;
        TrackAllFiles();
    }

    /// <summary>Raised after every request, whatever its outcome.</summary>
    public event Action<QVCloudSyncFileIOSync>? OnNewCloudData;

    private List<CloudSyncFileInfo> Files => cloudSyncInfo.Value.Files;

    public override QVFileIO GetDefaultFileIO() => syncFileIO;

    public override QVFileIO? GetCloudFileIO() => null;

    public override bool IsInConflict(string name) => GetCloudSyncFileInfo(name)?.IsInConflict ?? false;

    public override void Synchronize()
    {
        if (!game.IsCloudSyncAllowed)
            return;
        game.Debug.Log("Sending sync");
        // Comes before the check for staged changes, so that a file which the resolver marks with
        // SetGuid still goes out with this request.
        game.ConflictResolver.OnBeginSync();
        if (HasStagedChanges())
        {
            var update = new UpdateCloudSyncDataRequest(game);
            update.AddData(GetDataListForChangesSinceLastSync());
            game.Backend.UpdateCSData(update, OnCloudSyncFinished);
        }
        else
        {
            game.Backend.GetCSData(new GetCloudSyncDataRequest(game), OnCloudSyncFinished);
        }
    }

    public override void ForgetServerState()
    {
        // With the record emptied, each file to sync gets a new GUID and no server state, so all
        // of them are staged again.
        cloudSyncInfo.Replace(new());
        TrackAllFiles();
    }

    public CloudSyncFileInfo? GetCloudSyncFileInfo(string? filename) => Files.FindBy(file => file.Filename, filename);

    public bool HasStagedChanges() => Files.Exists(IsStaged);

    public void SetGuid(string filename, string guid)
    {
        var file = GetCloudSyncFileInfo(filename) ?? Files.Added(new() { Filename = filename });
        file.LocalGuid = guid;
        cloudSyncInfo.Save();
        SyncWithDelay();
    }

    public byte[] GetLocalBytes(string? filename) => ProgressFile.Named(filename)?.ReadChecked(game) ?? [];

    public byte[]? GetServerBytes(string filename) => Base64Records.ToBytes(GetCloudSyncFileInfo(filename)?.ServerState?.Data);

    public byte[]? GetPreviousServerBytes(string filename)
        => Base64Records.ToBytes(GetCloudSyncFileInfo(filename)?.PreviousServerState?.Data);

    public string GetLocalFileGuid(string filename) => GetCloudSyncFileInfo(filename)?.LocalGuid ?? "";

    public string GetServerFileGuid(string filename) => GetCloudSyncFileInfo(filename)?.ServerState?.Guid ?? "";

    public string GetPreviousServerFileGuid(string filename) => GetCloudSyncFileInfo(filename)?.PreviousServerState?.Guid ?? "";

    /// <summary>
    /// The file must be tracked already: an unknown name throws.
    /// </summary>
    public void MarkResolved(string filename) => GetCloudSyncFileInfo(filename)!.IsInConflict = false;

    private static bool IsStaged(CloudSyncFileInfo file) => file.ServerState is null || file.LocalGuid != file.ServerState.Guid;

    private void TrackAllFiles()
    {
        // The filter runs lazily, between the calls of SetGuid, so a name listed twice is tracked
        // once.
        foreach (var name in game.ConflictResolver.FilesToSync().Where(name => GetCloudSyncFileInfo(name) is null))
            SetGuid(name, QVUID.NewGuid());
        // Needed when no file was new, as SetGuid has then scheduled nothing. Otherwise a run is
        // waiting already and this does nothing.
        SyncWithDelay();
    }

    private CloudSyncData GetDataListForChangesSinceLastSync() => new()
    {
        Files =
        [
            .. Files.FindAll(IsStaged).Select(file => new CloudSyncFile
            {
                Key = file.Filename,
                Guid = file.LocalGuid,
                Revision = file.ServerState?.Revision + 1 ?? 0,
                Data = Convert.ToBase64String(GetLocalBytes(file.Filename)),
            }),
        ],
    };

    private void OnCloudSyncFinished(CloudSyncRequest request)
    {
        game.Debug.Log("on cloud sync finished");
        if (request.Response is { } answer)
        {
            var sent = request.GetRequestData();
            foreach (var file in answer.Files)
                NoteServerState(file, sent?.GetFile(file.Key ?? ""));
            cloudSyncInfo.Save();
            game.ConflictResolver.OnConflict(this);
        }
        OnNewCloudData?.Invoke(this);
    }

    private void NoteServerState(CloudSyncFile held, CloudSyncFile? sent)
    {
        // A file known only to the server takes over its GUID, so it isn't staged for upload.
        var file = GetCloudSyncFileInfo(held.Key) ?? Files.Added(new() { Filename = held.Key, LocalGuid = held.Guid });
        // Compared with the GUID that was sent, not with LocalGuid, which a save may have changed
        // during the request. Such a file stays staged.
        var isOwn = sent is not null && sent.Guid == held.Guid;
        // With A as the known state and B sent, an answer of B is our own upload and A is old
        // news, but C is a conflict.
        file.IsInConflict = !isOwn && (file.ServerState is null || file.ServerState.Guid != held.Guid);
        file.PreviousServerState = file.ServerState;
        file.ServerState = held;
    }
}
