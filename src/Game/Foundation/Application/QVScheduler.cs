namespace Vantaro;

/// <summary>Calls back at a date and time of the local calendar, in whatever scene the game then is.</summary>
public sealed class QVScheduler(Game game) : ISteppedService
{
    private readonly List<ScheduleListener> listeners = [];

    public void AddListener(Action actionTrigger, DateTime triggerTime) => listeners.Add(new(actionTrigger, triggerTime));

    /// <summary>Fires what is due, the last added first. What a callback adds waits for the next frame.</summary>
    /// <remarks>While the cloud may hold a newer version, a change that nobody has made by hand would only put the two in conflict.</remarks>
    public void Step()
    {
        for (var i = listeners.Count - 1; i >= 0; i--)
        {
            var listener = listeners[i];
            if (listener.TriggerTime > game.Clock.Now || game.CloudSync.IsVersionUndecided)
                continue;

            // Removed first: a callback that throws must not do so again in every frame.
            listeners.RemoveAt(i);
            listener.ActionTrigger();
        }
    }

    private readonly record struct ScheduleListener(Action ActionTrigger, DateTime TriggerTime);
}
