namespace Vantaro;

/// <summary>
/// A scene's stack of screens. Any component can be a layer and is then switched on and off;
/// a <see cref="UILayer"/> is also told when it is entered and left.
/// </summary>
/// <param name="hasLoadingLayer">Without one the scene is neither uncovered at its start nor covered at its end.</param>
public class NavigationManager(Component? startLayer = null, bool hasLoadingLayer = true) : GameComponent
{
    private readonly List<Component> history = [];
    private readonly List<Component> objects = [];
    private bool isBackRequested;

    /// <summary>Raised after a push, a replace or a pop, when the new top has been entered.</summary>
    public event Action? OnLayerChanged;

    public bool EnableEscape { get; set; } = true;

    /// <summary>True for the frame in which the back key went down, until the top layer changes.</summary>
    public bool ShouldGoBack { get; set; }

    /// <summary>The scene's first screens have been pushed.</summary>
    public bool LoadingOver { get; protected set; }

    public LoadingLayer? Loading { get; private set; }

    public Component? TopLayer => history.Count > 0 ? history[^1] : null;
    public int HistorySize => history.Count;

    /// <summary>The stack, from below.</summary>
    protected IReadOnlyList<Component> History => history;

    protected override int Order => FrameOrder.Navigation;

    public bool ContainsLayer(Component layer) => history.Contains(layer);

    /// <summary>Takes a screen into the scene, switched off until it is pushed. Pushing one that is in no scene does this too.</summary>
    public T Register<T>(T layer) where T : Component
    {
        layer.IsEnabled = false;
        objects.Add(layer);
        return Add(layer);
    }

    public T? GetObject<T>() where T : class
    {
        foreach (var registered in objects)
        {
            if (!registered.IsDestroyed && registered.Find<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The scene's one screen of a kind, made when it is first asked for.</summary>
    public T Layer<T>() where T : Component, new() => GetObject<T>() ?? Register(new T());

    /// <summary>Does what the back key does.</summary>
    public void GoBack() => isBackRequested = true;

    public void Push(Component? layer, bool activate = true)
    {
        Log("Pushed", layer);
        Push(layer, isModal: false, activate);
    }

    /// <summary>The layer below stays visible, but is left.</summary>
    public void PushModal(Component? layer)
    {
        Log("PushModal", layer);
        Push(layer, isModal: true, activate: true);
    }

    /// <summary>The lower layers of such a path wait hidden until those above them are popped.</summary>
    public void PushLayers(IReadOnlyList<Component> layers, bool shouldEnableLast = true)
    {
        for (var index = 0; index < layers.Count; index++)
            Push(layers[index], shouldEnableLast && index == layers.Count - 1);
    }

    public void ReplaceOnTop(Component? layer, bool activate = true)
    {
        if (layer is null || layer == TopLayer)
            return;
        Log("Layer pushed", layer);
        var wasModal = TopLayer is UILayer { Root.IsModal: true };
        if (history.Count > 0)
            RemoveTop();
        Append(layer, wasModal, activate);
    }

    /// <param name="force">Also pops the last layer.</param>
    public void Pop(bool force = false, bool activateNextLayer = true)
    {
        if (history.Count == 0 || (history.Count == 1 && !force))
            return;
        RemoveTop();
        if (TopLayer is { } next)
        {
            if (!activateNextLayer)
                return;
            Activate(next, next.IsEnabled ? null : Arrival.Returned);
        }
        OnLayerChanged?.Invoke();
    }

    /// <summary>Has the top screen read its data again.</summary>
    public void ReloadActiveLayer()
    {
        if (TopLayer is not { } top)
            return;
        top.IsEnabled = false;
        Activate(top, null);
    }

    protected virtual void Init()
    {
    }

    /// <summary>Pushes the first screens. It runs at once, while the loading layer is still fading.</summary>
    protected virtual void OnLoadingOver()
    {
        if (startLayer is not null)
            Push(startLayer);
        LoadingOver = true;
    }

    protected sealed override void OnCreate()
    {
        Game.Navigation = this;
        Init();
        if (hasLoadingLayer)
        {
            Loading = Add(new LoadingLayer());
            Loading.FadeFromTo(1, 0);
        }
        OnLoadingOver();
    }

    protected override void Update()
    {
        var isHeard = EnableEscape && !App.Ui.IsInputBlocked && Loading is not { IsCovering: true };
        ShouldGoBack = (App.Input.WasBackPressed || isBackRequested) && isHeard;
        isBackRequested = false;
    }

    private void Push(Component? layer, bool isModal, bool activate)
    {
        if (layer is null || layer == TopLayer)
            return;
        Log("Layer pushed", layer);
        if (TopLayer is { } below)
        {
            (below as UILayer)?.Leave();
            if (!isModal)
                below.IsEnabled = false;
        }
        Append(layer, isModal, activate);
    }

    private void Append(Component layer, bool isModal, bool activate)
    {
        if (layer.Parent is null)
            Register(layer);

        // One that is still shown further down would stay under the layers in between.
        if (history.Contains(layer))
            layer.IsEnabled = false;
        history.Add(layer);
        ForgetBackKey();

        // What is pushed over a dialog must not end up under the dialogs further down.
        var isOverDialog = history.Exists(lower => lower != layer && lower is UILayer { IsEnabled: true, Root.IsModal: true });
        (layer as UILayer)?.TakePlace(isModal || isOverDialog);
        if (activate)
            Activate(layer, isModal ? Arrival.PushedModally : Arrival.Pushed);
        OnLayerChanged?.Invoke();
    }

    private void RemoveTop()
    {
        var top = history[^1];
        history.RemoveAt(history.Count - 1);
        ForgetBackKey();
        (top as UILayer)?.Leave();
        top.IsEnabled = false;
    }

    private void Activate(Component layer, Arrival? arrival)
    {
        if (arrival is { } how)
            (layer as UILayer)?.PlayEntrance(how);
        layer.IsEnabled = true;
        // A screen may push another as soon as it is switched on, and then that one is the entered one.
        if (layer == TopLayer)
            (layer as UILayer)?.Enter();
    }

    /// <summary>One press closes one screen: the layer that comes to the top must not see it again.</summary>
    private void ForgetBackKey()
    {
        if (ShouldGoBack)
            App.Audio.Play("back");
        (ShouldGoBack, isBackRequested) = (false, false);
        App.Input.TakePress(Key.Escape);
    }

    private void Log(string what, Component? layer)
    {
        if (layer is not null)
            Game.Debug.Log($"{what} {layer.GetType().Name}");
    }
}
