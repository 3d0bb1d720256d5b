/*
 * Passes each connection's frames to the relay core and answers the requests that need the
 * database. A connection goes through Connect, then Receive for each frame, Answer for each
 * request that Receive returns, and finally Disconnect. Every use of the core takes coreLock;
 * database work is awaited outside it, and what follows from its result takes the lock again.
 */
namespace Vantaro.Server;

/// <summary>The relay's core behind one lock, which is never held across a wait, and what the core needs from the database.</summary>
public sealed partial class Switchboard : IAsyncDisposable
{
    /// <summary>A game's pings wait behind its request, so it is told "busy" well before it would count as silent.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private readonly Lock coreLock = new();
    private readonly RelayCore core;
    private readonly ServerOptions options;
    private readonly Friends friends;
    private readonly Wins wins;
    private readonly WorkQueue meetings = new();
    private readonly long started;
    private bool isStopping;

    public Switchboard(Database database, Friends friends, ServerOptions options)
    {
        this.options = options;
        this.friends = friends;
        wins = new(database);
        started = options.Time.GetTimestamp();
        core = new(options.RelayUsers);
        core.RoomFilled += NoteMeeting;
    }

    /// <summary>
    /// Seconds since construction, from timestamps and not from the wall clock, so setting the
    /// clock doesn't disturb the core's timing.
    /// </summary>
    private double Seconds => options.Time.GetElapsedTime(started).TotalSeconds;

    public Seat? Connect(IPeer peer, long player, string label, long link, int dial)
    {
        lock (coreLock)
        {
            // Read under the lock in which DisposeAsync sets it: a seat is either made in time to
            // be closed there, or not made at all.
            if (!isStopping)
                return core.Connect(peer, player, label, link, dial, Seconds);
        }
        peer.Close(RelayClose.Stopping);
        return null;
    }

    public RelayRequest? Receive(Seat seat, ReadOnlySpan<byte> frame)
    {
        lock (coreLock)
            return core.Receive(seat, frame, Seconds);
    }

    public async Task Answer(Seat seat, RelayRequest request, bool mayMove)
    {
        // One allowance for the whole answer: if a lookup in Route takes 2 s, 1 s is left for the
        // rest.
        using var patience = new CancellationTokenSource(Patience);
        try
        {
            if (request.Kind == RelayFrame.Claim)
                seat.Peer.Send(RelayFrames.Verdict(await Ask(() => wins.Claim(seat, request.Name, options.Now), patience.Token)));
            else if (directory is null)
                Serve(seat, request);
            else if (request.Kind == RelayFrame.List)
                seat.Peer.Send(RelayFrames.Rooms(await Ask(() => directory.ListValues(seat.Label, request.Lobby), patience.Token)));
            else
                await Route(seat, request, mayMove, patience.Token);
        }
        catch (Exception error) when (Database.IsTrouble(error) || error is OperationCanceledException)
        {
            // Giving up ends only the wait. A claim that is already running may still be stored,
            // and asking again then gives the same verdict.
            seat.Peer.Send(RelayFrames.Refused(request.Kind, RelayRefusal.Busy));
        }
    }

    public void Disconnect(Seat? seat)
    {
        lock (coreLock)
        {
            if (seat is not null)
                core.Disconnect(seat);
        }
    }

    public Task Sweep(CancellationToken _)
    {
        lock (coreLock)
            core.Sweep(Seconds);
        return Task.CompletedTask;
    }

    /// <summary>All are closed before any is told that its rival has left: both games must see their own connection end.</summary>
    public async ValueTask DisposeAsync()
    {
        lock (coreLock)
        {
            isStopping = true;
            foreach (var seat in core.Seats)
                seat.Peer.Close(RelayClose.Stopping);
        }
        // Waited for outside the lock. StopSharing then deletes this instance's relay row, and its
        // rooms go with it by cascade, so Amend can skip them once isStopping is set.
        await meetings.Drained;
        await StopSharing();
    }

    /// <summary>A database that hangs blocks its caller, so another thread calls it.</summary>
    private static Task<T> Ask<T>(Func<Task<T>> question, CancellationToken giveUp) => Task.Run(question, giveUp).WaitAsync(giveUp);

    private void Serve(Seat seat, RelayRequest request)
    {
        lock (coreLock)
            core.Serve(seat, request);
    }

    private void NoteMeeting(Room room)
    {
        // A room without two owners, or with one player on both sides, is no meeting.
        if (room.Owners is not var (one, other) || one == other)
            return;

        // The core raises this inside a call made under coreLock, so the database work is only
        // queued here.
        _ = meetings.Add(() => Attempt("Noting a meeting", () => friends.Met(one, other, options.Now)));
    }

    /// <summary>For work that nobody waits for.</summary>
    private async Task<bool> Attempt(string name, Func<Task> work)
    {
        try
        {
            await work();
            return true;
        }
        catch (Exception error)
        {
            // An unexpected exception is logged by type and stack, without its message. The false
            // result makes Create and Amend mark the directory stale.
            var cause = Database.IsTrouble(error) ? Database.Describe(error) : $"{error.GetType()}\n{error.StackTrace}";
            options.Log($"{name} failed: {cause}");
            return false;
        }
    }
}
