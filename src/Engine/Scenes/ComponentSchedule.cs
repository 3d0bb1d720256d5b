namespace Vantaro.Engine;

internal enum FrameStep { Update, Animate, LateUpdate }

/// <summary>All components of a game in the order of their turns. One that is added during a step joins at the next step.</summary>
internal sealed class ComponentSchedule
{
    private readonly List<Component> ordered = [];
    private readonly List<Component> added = [];
    private bool holdsDestroyed;

    public void Add(Component component) => added.Add(component);

    public void NoteDestroyed() => holdsDestroyed = true;

    public void Run(FrameStep step)
    {
        TakeInChanges();
        foreach (var component in ordered)
            component.Run(step);
    }

    public void TellPause(bool isPaused)
    {
        foreach (var component in ordered.Concat(added).ToArray())
        {
            if (component.IsAwake)
                component.OnPause(isPaused);
        }
    }

    private void TakeInChanges()
    {
        if (holdsDestroyed)
        {
            holdsDestroyed = false;
            ordered.RemoveAll(static component => component.IsDestroyed);
        }

        // All newcomers start before any of them updates, also those that an OnStart adds.
        for (var i = 0; i < added.Count; i++)
        {
            if (added[i].IsDestroyed)
                continue;
            Insert(added[i]);
            added[i].StartIfDue();
        }
        added.Clear();
    }

    private void Insert(Component component)
    {
        var index = ordered.Count;
        while (index > 0 && ordered[index - 1].Order > component.Order)
            index--;
        ordered.Insert(index, component);
    }
}
