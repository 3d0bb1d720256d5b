namespace Vantaro.Server;

/// <summary>Runs work in the background, one after the other, in the order in which it was added.</summary>
public sealed class WorkQueue
{
    private readonly Lock adding = new();

    /// <summary>Ends when all that has been added so far has. It never fails.</summary>
    public Task Drained { get; private set; } = Task.CompletedTask;

    public Task Add(Func<Task> work)
    {
        lock (adding)
        {
            var task = Drained.ContinueWith(_ => work(), TaskScheduler.Default).Unwrap();
            Drained = task.ContinueWith(_ => { }, TaskScheduler.Default);
            return task;
        }
    }
}
