namespace Vantaro;

/// <summary>Runs actions one after the other: each starts when the one before has reported that it is complete.</summary>
public sealed class QVActionQueue
{
    private readonly Queue<QueuableAction> actions = new();
    private QueuableAction? currentAction;

    public bool IsEmpty => currentAction is null && actions.Count == 0;

    public void AddActionToExecution(QueuableAction action)
    {
        actions.Enqueue(action);
        RunNextAction();
    }

    /// <summary>Stops the running action. Those that wait get no call.</summary>
    public void ClearActions()
    {
        var stopped = currentAction;
        currentAction = null;
        actions.Clear();
        stopped?.Stop();
    }

    private void RunNextAction()
    {
        if (currentAction is not null || !actions.TryDequeue(out var next))
            return;
        currentAction = next;
        next.DoStart(() => Complete(next));
    }

    private void Complete(QueuableAction action)
    {
        if (action != currentAction)
            return;
        action.OnDone();
        currentAction = null;
        RunNextAction();
    }
}

public abstract class QueuableAction
{
    public abstract void DoStart(Action onComplete);

    public abstract void Stop();

    public abstract void OnDone();
}
