namespace Vantaro;

public sealed partial class QVCloudSyncFileIOSync : ISteppedService
{
    private const double WindowSeconds = 60;

    /// <summary>In real seconds since the start: the calendar may be set back.</summary>
    private double windowStart;

    private int syncCountForMinute;
    private bool wasSuspended;

    /// <summary>In seconds of the world; none while no synchronisation is waiting.</summary>
    private double? dueTime;

    /// <summary>One that is waiting already takes along whatever changes until it runs.</summary>
    public void SyncWithDelay()
    {
        if (dueTime is not null)
            return;
        var now = game.Clock.RealTime;
        syncCountForMinute++;
        if (now > windowStart + WindowSeconds)
            (syncCountForMinute, windowStart) = (0, now);

        game.Debug.Log("Starting sync");
        var config = game.ConfigBase;
        var delay = syncCountForMinute < config.MaxSyncFrequency ? config.CloudSyncTimeDelay : windowStart + WindowSeconds - now;
        dueTime = game.Clock.Time + delay;
    }

    public void Step()
    {
        if (wasSuspended && !game.IsSuspended)
            SyncWithDelay();
        wasSuspended = game.IsSuspended;

        if (dueTime is null || game.Clock.Time < dueTime)
            return;
        dueTime = null;
        Synchronize();
    }
}
