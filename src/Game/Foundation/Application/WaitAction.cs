namespace Vantaro;

/// <summary>A wait in a <see cref="QVActionQueue"/>. Its callback runs when the time is over, or when the wait is stopped.</summary>
public sealed class WaitAction(Component component, float seconds, Action? callback) : QueuableAction
{
    private ResumableTask? waiting;

    public override void DoStart(Action onComplete) => waiting = component.WaitAndExecute(seconds, onComplete);

    public override void Stop()
    {
        if (waiting is not { IsRunning: true })
            return;
        waiting.Stop();
        callback?.Invoke();
    }

    public override void OnDone()
    {
        waiting = null;
        callback?.Invoke();
    }
}
