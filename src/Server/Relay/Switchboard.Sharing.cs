namespace Vantaro.Server;

// With several instances. Both players of a room are on one of them; the directory tells which.
public sealed partial class Switchboard
{
    /// <summary>All writes to the directory, so that they arrive in the order in which they happened.</summary>
    private readonly WorkQueue writes = new();

    private readonly Dictionary<Room, long> listedIds = [];
    private RoomDirectory? directory;

    /// <summary>The directory has missed a change. The next renewal writes all rooms anew.</summary>
    private volatile bool isStale;

    public async Task StartSharing(RoomDirectory shared)
    {
        await shared.Open();
        lock (coreLock)
        {
            directory = shared;
            core.RoomFilled += room => Amend(room, shared.StopOffering);
            core.RoomClosed += room =>
            {
                Amend(room, shared.Remove);
                listedIds.Remove(room);
            };
        }
        await writes.Add(Rewrite);
    }

    /// <summary>Due each second.</summary>
    public async Task Renew(CancellationToken _)
    {
        if (!await directory!.Renew() || isStale)
            await writes.Add(Rewrite);
    }

    private Task StopSharing()
        => directory is null ? Task.CompletedTask : writes.Add(() => Attempt("Leaving the directory", directory.Close));

    private async Task Route(Seat seat, RelayRequest request, bool mayMove, CancellationToken giveUp)
    {
        if (TryServeHere(seat, request))
            return;

        var creates = request.Kind is RelayFrame.Create or RelayFrame.JoinOrCreate && seat.MayCreate(request.Name);
        if (creates && await Create(seat, request, giveUp))
            return;

        var elsewhere = mayMove && request.Kind != RelayFrame.Create
            ? await Ask(() => directory!.FindAddress(seat.Label, request), giveUp)
            : null;
        var refusal = request.Kind == RelayFrame.Create ? RelayRefusal.NameTaken : RelayRefusal.Busy;
        if (elsewhere is not null)
            seat.Peer.Send(RelayFrames.Moved(elsewhere));
        else if (creates)
            seat.Peer.Send(RelayFrames.Refused(request.Kind, refusal));
        else
            Serve(seat, request);
    }

    private bool TryServeHere(Seat seat, RelayRequest request)
    {
        lock (coreLock)
        {
            var isHere = core.Find(seat, request) is not null;
            if (isHere)
                core.Serve(seat, request);
            return isHere;
        }
    }

    /// <summary>The row comes first: its unique name decides a race. False when another instance has the name.</summary>
    private async Task<bool> Create(Seat seat, RelayRequest request, CancellationToken giveUp)
    {
        // It is settled under the lock, so that the game is never both seated and told "busy".
        var outcome = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        using var registration = giveUp.Register(() => Settle(outcome, () => outcome.SetCanceled(giveUp)));
        _ = writes.Add(async () =>
        {
            if (!outcome.Task.IsCompleted && !isStale && !await Attempt("Listing a room", () => ListAndSeat(seat, request, outcome)))
                isStale = true;
            Settle(outcome, outcome.SetCanceled);
        });
        return await outcome.Task;
    }

    private async Task ListAndSeat(Seat seat, RelayRequest request, TaskCompletionSource<bool> outcome)
    {
        // A request ahead in the queue may have made the room.
        Settle(outcome, () =>
        {
            if (TryServeHere(seat, request))
                outcome.SetResult(true);
        });
        if (outcome.Task.IsCompleted)
            return;

        var id = await directory!.Add(new(seat.Label, request));
        var isUsed = false;
        Settle(outcome, () =>
        {
            if (id is not null)
                core.Serve(seat, request);
            isUsed = seat.Room is { } room && listedIds.TryAdd(room, id!.Value);
            outcome.SetResult(id is not null);
        });
        if (id is not null && !isUsed)
            await directory.Remove(id.Value);
    }

    private void Settle(TaskCompletionSource<bool> outcome, Action settle)
    {
        lock (coreLock)
        {
            if (!outcome.Task.IsCompleted)
                settle();
        }
    }

    /// <summary>By id, since names come again.</summary>
    private void Amend(Room room, Func<long, Task> change)
    {
        if (isStopping || !listedIds.TryGetValue(room, out var id))
            return;

        _ = writes.Add(async () =>
        {
            if (!isStale && !await Attempt("Changing a listed room", () => change(id)))
                isStale = true;
        });
    }

    private async Task Rewrite()
    {
        KeyValuePair<Room, long>[] rooms;
        lock (coreLock)
            rooms = [.. listedIds];
        isStale = true;
        await directory!.Rewrite(rooms);
        isStale = false;
    }
}
