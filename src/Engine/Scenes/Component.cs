namespace Vantaro.Engine;

/// <summary>
/// A thing in a scene. It may hold others, which move, sleep and end with it; one that does nothing else is a plain group.
/// Its hooks come in the order of its life: OnCreate, OnEnable, OnStart, each frame Update, Animate and LateUpdate,
/// then OnDisable and OnDestroy.
/// </summary>
public class Component
{
    private readonly List<Component> children = [];
    private App? app;
    private bool isCreated;
    private bool isStarted;
    private bool hasStartedTasks;

    public App App => app ?? throw new InvalidOperationException($"This {GetType().Name} has not been added to a scene yet.");

    public Scene Scene { get; private set; } = null!;
    public Component? Parent { get; private set; }
    public IReadOnlyList<Component> Children => children;
    public Transform Transform { get; } = new();

    /// <summary>The component's own switch. Switching it off ends its tasks and those of all that it holds.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FollowSwitches();
        }
    } = true;

    /// <summary>In a scene, and switched on together with all that hold it.</summary>
    public bool IsActive => IsEnabled && !IsDestroyed && app is not null && (Parent?.IsActive ?? true);

    public bool IsDestroyed { get; private set; }

    /// <summary>Within each step of a frame lower numbers come first, equal ones in the order in which they were added.</summary>
    protected internal virtual int Order => 0;

    /// <summary>Between OnEnable and OnDisable.</summary>
    internal bool IsAwake { get; private set; }

    /// <summary>Takes in a child. If this component is in a scene, the child is created and enabled before the call returns.</summary>
    public T Add<T>(T child) where T : Component
    {
        if (child.Parent is not null || child.app is not null)
            throw new InvalidOperationException($"This {child.GetType().Name} has been added before.");
        ObjectDisposedException.ThrowIf(IsDestroyed, this);

        children.Add(child);
        child.Parent = this;
        child.Transform.Parent ??= Transform;
        if (app is not null)
            child.Join(app, Scene);
        return child;
    }

    /// <summary>This component or the first below it of a type, whether switched on or not.</summary>
    public T? Find<T>() where T : class
    {
        if (this is T self)
            return self;
        foreach (var child in children)
        {
            if (child.Find<T>() is { } found)
                return found;
        }
        return null;
    }

    public IEnumerable<T> FindAll<T>() where T : class
    {
        var below = children.SelectMany(child => child.FindAll<T>());
        return this is T self ? below.Prepend(self) : below;
    }

    /// <summary>Ends the component and all that it holds, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        FollowSwitches();
        while (children.Count > 0)
        {
            var last = children[^1];
            children.RemoveAt(children.Count - 1);
            last.Destroy();
        }
        if (isCreated)
            OnDestroy();
        Parent?.children.Remove(this);
        app?.Schedule.NoteDestroyed();
    }

    /// <summary>Runs the steps to their first wait at once. On a component that is not active nothing runs.</summary>
    public ResumableTask StartTask(IEnumerator<Wait> steps)
    {
        hasStartedTasks = true;
        return App.Tasks.Start(steps, this);
    }

    public void StopTasks()
    {
        if (hasStartedTasks)
            App.Tasks.StopAllOf(this);
    }

    /// <summary>Once, when it comes into a scene, even if it is switched off.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    /// <summary>Once, before its first frame.</summary>
    protected virtual void OnStart() { }

    protected virtual void Update() { }

    /// <summary>After all updates and tasks: animators advance and move their roots.</summary>
    protected virtual void Animate() { }

    protected virtual void LateUpdate() { }

    /// <summary>The window was minimised or the machine went to sleep, or it is back.</summary>
    protected internal virtual void OnPause(bool isPaused) { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    internal void StartIfDue()
    {
        if (isStarted || !IsAwake)
            return;
        isStarted = true;
        OnStart();
    }

    internal void Run(FrameStep step)
    {
        StartIfDue();
        if (!IsAwake)
            return;
        if (step == FrameStep.Update)
            Update();
        else if (step == FrameStep.Animate)
            Animate();
        else
            LateUpdate();
    }

    private protected void Join(App joined, Scene scene)
    {
        (app, Scene) = (joined, scene);
        joined.Schedule.Add(this);
        foreach (var child in children.ToArray())
        {
            if (!child.IsDestroyed)
                child.Join(joined, scene);
        }
        OnCreate();
        isCreated = true;
        FollowSwitches();
    }

    /// <summary>Children wake before their parent and fall asleep after it, so its hooks can always use them.</summary>
    private void FollowSwitches()
    {
        if (!IsActive)
            FallAsleep();

        // A hook may add or destroy children. Visiting one twice does no harm, so start again when the list has shrunk.
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            child.FollowSwitches();
            if (i >= children.Count || children[i] != child)
                i = -1;
        }

        if (isCreated && !IsAwake && IsActive)
        {
            IsAwake = true;
            OnEnable();
        }
    }

    private void FallAsleep()
    {
        var wasAwake = IsAwake;
        IsAwake = false;
        StopTasks();
        if (wasAwake)
            OnDisable();
    }
}
