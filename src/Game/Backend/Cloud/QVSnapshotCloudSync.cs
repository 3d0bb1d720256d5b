namespace Vantaro;

/// <summary>The synchronisation in which all files travel as one snapshot. This half knows when to ask the server, and what.</summary>
/// <remarks>Every save gives the local files a new GUID. The server numbers the snapshots, and takes only the one after its own.</remarks>
public sealed partial class QVSnapshotCloudSync(Game game) : QVFileIOCloudSync(game.FileIO), ISteppedService
{
    private readonly SavedRecord<SnapshotSyncInfo> activeSnapshot = new(game, SavedFiles.SnapshotSync) { CreateStart = NeverSynced };
    private readonly Queue<Action<CloudSyncRequest>> pendingSyncRequests = [];
    private CloudSyncRequest? inProgressRequest;
    private bool hasLastRequestFailed;
    private float unsentSeconds;

    /// <summary>It was on its way when the player changed, so its answer tells of somebody else's save.</summary>
    private CloudSyncRequest? outdatedRequest;

    public bool IsSynchronizationInProgress => inProgressRequest is not null;

    public override bool IsVersionUndecided => game.SnapshotSyncManager.IsVersionUndecided;

    public bool HaveLocalChanges => State.ServerAcceptedGuid != State.LocalGuid;

    private SnapshotSyncInfo State => activeSnapshot.Value;

    private QVSnapshotFileIO SyncFileIO => field ??= new(game.FileIO, this);

    public override QVFileIO GetDefaultFileIO() => game.IsCloudSyncAllowed ? SyncFileIO : game.FileIO;

    public override QVFileIO GetCloudFileIO() => SyncFileIO;

    public override void ForgetServerState()
    {
        outdatedRequest = inProgressRequest;
        Conflict = null;
        activeSnapshot.Replace(NeverSynced());
    }

    /// <summary>Counts the local files as changed.</summary>
    public void UpdateSnapshot()
    {
        State.LocalGuid = QVUID.NewGuid();
        activeSnapshot.Save();
    }

    /// <summary>Sends changes that have waited long enough, in a scene that may be disturbed by the answer.</summary>
    public void Step()
    {
        var isWaiting = HaveLocalChanges && !IsSynchronizationInProgress && Conflict is null;
        unsentSeconds = isWaiting ? unsentSeconds + game.Clock.RealDelta : 0;
        var delay = hasLastRequestFailed ? game.ConfigBase.CloudSyncTimeDelayWhenRequestFails : game.ConfigBase.CloudSyncTimeDelay;
        if (isWaiting && unsentSeconds >= delay && game.IsSyncEnabledInCurrentScene && game.IsCloudSyncAllowed)
        {
            unsentSeconds = 0;
            SynchronizeIfPossible();
        }
    }

    public void SynchronizeIfPossible()
    {
        if (!IsSynchronizationInProgress && Conflict is null)
            SynchronizeNow();
    }

    /// <summary>One request runs at a time; this one waits its turn.</summary>
    /// <param name="onComplete">Decides what the answer means, in place of <see cref="HandleSyncRequestResult"/>.</param>
    public void SynchronizeNow(Action<CloudSyncRequest>? onComplete = null)
    {
        game.Debug.Trace("Sync now");
        pendingSyncRequests.Enqueue(onComplete ?? (request => HandleSyncRequestResult(request)));
        HandlePendingRequests();
    }

    /// <summary>The local files count as changed: nobody knows what they hold that the cloud's don't.</summary>
    private static SnapshotSyncInfo NeverSynced() => new()
    {
        LocalSnapVersion = -1,
        LocalGuid = QVUID.NewGuid(),
        ServerSnapSentVersion = -1,
        ServerSnapAcceptedVersion = -1,
    };

    private void HandlePendingRequests()
    {
        if (IsSynchronizationInProgress || !pendingSyncRequests.TryDequeue(out var onComplete))
            return;
        Conflict = null;
        inProgressRequest = CreateRequest();
        var unanswered = State.ServerSentGuid;
        if (inProgressRequest is UpdateCloudSyncDataRequest upload)
            NoteUnansweredUpload(upload);
        game.Backend.GetCSData(inProgressRequest, request =>
        {
            inProgressRequest = null;
            hasLastRequestFailed = !request.IsSuccess;
            // It never left. An earlier one may have, whose answer was lost.
            if (request.Status == RequestStatus.NotSent && request != outdatedRequest)
                State.ServerSentGuid = unanswered;
            onComplete(request);
            HandlePendingRequests();
        });
    }

    private CloudSyncRequest CreateRequest()
    {
        game.Debug.Trace(HaveLocalChanges ? "cloud sync update" : "cloud sync get");
        if (!HaveLocalChanges)
        {
            var get = new GetCloudSyncDataRequest(game);
            get.SetVersionInfo(State.ServerSnapAcceptedVersion, State.LocalGuid);
            return get;
        }

        var update = new UpdateCloudSyncDataRequest(game);
        update.AddData(GetSnapshotForSync());
        update.SetVersionInfo(Math.Clamp(State.ServerSnapAcceptedVersion, -1, int.MaxValue - 1) + 1, State.LocalGuid);
        return update;
    }

    /// <summary>The files are read first: one that turns out to be lost changes the state.</summary>
    private CloudSyncData GetSnapshotForSync() => new()
    {
        Files =
        [
            .. game.ConflictResolver.FilesToSync().Select(name => new CloudSyncData.CloudSyncFile
            {
                Key = name,
                Guid = "",
                Data = Convert.ToBase64String(ProgressFile.Named(name)!.ReadChecked(game)),
            }),
        ],
        SnapshotId = State.LocalSnapVersion,
        SnapshotGUID = State.LocalGuid ?? "",
    };
}
