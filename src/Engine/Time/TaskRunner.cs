namespace Vantaro.Engine;

/// <summary>Resumes a game's tasks once a frame, in the order in which they were started.</summary>
internal sealed class TaskRunner(Clock clock)
{
    private readonly List<ResumableTask> tasks = [];

    public ResumableTask Start(IEnumerator<Wait> steps, Component owner)
    {
        var task = new ResumableTask(steps, owner, clock);
        if (!owner.IsActive)
        {
            task.Stop();
            return task;
        }
        tasks.Add(task);
        task.Resume();
        return task;
    }

    public void StopAllOf(Component owner)
    {
        // A clean-up may start another task, which is not meant.
        for (int i = 0, count = tasks.Count; i < count; i++)
        {
            if (tasks[i].Owner == owner)
                tasks[i].Stop();
        }
    }

    public void Step()
    {
        for (var i = 0; i < tasks.Count; i++)
        {
            if (tasks[i].IsDue)
                tasks[i].Resume();
        }
        tasks.RemoveAll(static task => !task.IsRunning);
    }
}
