namespace Vantaro;

// What the server's answer means: nothing new, a newer snapshot to take, or a question for the player.
public sealed partial class QVSnapshotCloudSync
{
    /// <summary>The cloud's version, while the player has to choose between it and the local one. A new request drops it.</summary>
    public CloudSnapshot? Conflict { get; private set; }

    private string[] UnansweredUploads => State.ServerSentGuid?.Split(' ') ?? [];

    /// <summary>False when the request failed, or its files can't be read. Nothing has changed then.</summary>
    public bool HandleSyncRequestResult(CloudSyncRequest request)
    {
        game.Debug.Trace("on cloud sync finished");
        if (AnswerTo(request) is not { } answer)
            return false;
        game.Debug.Trace($"{State.ServerSnapAcceptedVersion} {request.SnapshotId} {answer.SnapshotId} server GUID {answer.SnapshotGUID}");

        var isUnchangedHere = request is GetCloudSyncDataRequest && State.LocalGuid == request.SnapshotGuid;
        var isNewer = isUnchangedHere && answer.SnapshotId > request.SnapshotId;
        var isOwn = answer.SnapshotGUID == request.SnapshotGuid || UnansweredUploads.Contains(answer.SnapshotGUID);
        if (!isNewer && (answer.SnapshotGUID.Length == 0 || isOwn))
        {
            game.Debug.Trace("not in conflict");
            UpdateLastKnownServerValues(answer.SnapshotId, answer.SnapshotGUID, State.LocalGuid);
            return true;
        }

        if (CloudSnapshot.Read(answer, game.ConflictResolver.FilesToSync()) is not { } snapshot)
        {
            game.Log.Error("The cloud's saved game can't be read.");
            hasLastRequestFailed = true;
            return false;
        }

        game.Debug.Trace(isNewer ? "shouldTakeNewServerVesion" : "is in conflict");
        if (isNewer)
            TakeTheirs(snapshot);
        else
            Conflict = snapshot;
        return true;
    }

    /// <summary>For the game's last moments: notes that the server took the files, and leaves any other answer to the next start.</summary>
    public void HandleLastRequestResult(CloudSyncRequest request)
    {
        if (AnswerTo(request) is { } answer && answer.SnapshotGUID == request.SnapshotGuid)
            UpdateLastKnownServerValues(answer.SnapshotId, answer.SnapshotGUID, State.LocalGuid);
    }

    public void ResolveConflictUsingServerVersion()
    {
        if (Conflict is not { } theirs)
            return;
        Conflict = null;
        TakeTheirs(theirs);
    }

    /// <summary>The local files count as changed and are sent at once, or another device's next save would replace them unasked.</summary>
    public void ResolveConflictUsingLocalVersion()
    {
        if (Conflict is not { } theirs)
            return;
        Conflict = null;
        UpdateLastKnownServerValues(theirs.Id, theirs.Guid, QVUID.NewGuid());
        SynchronizeNow();
        game.NotificationCenter.Broadcast(NotificationNames.ConflictResolved);
    }

    /// <summary>
    /// The server may take it though its answer never comes, or finds the game closed. What was saved since would then seem to be in
    /// conflict with it.
    /// </summary>
    private void NoteUnansweredUpload(UpdateCloudSyncDataRequest upload)
    {
        State.ServerSentGuid = string.Join(' ', UnansweredUploads.Append(upload.SnapshotGuid).Distinct());
        activeSnapshot.Save();
    }

    private CloudSyncData? AnswerTo(CloudSyncRequest request) => request == outdatedRequest ? null : request.Response;

    private void TakeTheirs(CloudSnapshot theirs)
    {
        // Until all are on the disk the files count as changed: a mixture of two versions must never pass for the cloud's.
        UpdateSnapshot();
        var isWritten = true;
        foreach (var (name, bytes) in theirs.Files)
            isWritten &= bytes.Length == 0 ? game.ProtoIO.Remove(name) : game.ProtoIO.SaveBytes(name, game.FileIO, bytes);
        if (isWritten)
            UpdateLastKnownServerValues(theirs.Id, theirs.Guid, theirs.Guid);

        game.ConflictResolver.OnConflict();
        game.NotificationCenter.Broadcast(NotificationNames.ConflictResolved);
    }

    private void UpdateLastKnownServerValues(int serverSnapshotId, string serverSnapshotGuid, string? localGuid)
    {
        State.ServerSnapAcceptedVersion = serverSnapshotId;
        State.ServerAcceptedGuid = serverSnapshotGuid;
        State.ServerSentGuid = null;
        State.LocalGuid = localGuid;
        activeSnapshot.Save();
    }
}
