namespace Vantaro;

/// <summary>
/// A scene's stack of screens. Any component can be a layer and is then switched on and off;
/// a <see cref="UILayer"/> is also told when it is entered and left.
/// </summary>
/// <param name="hasLoadingLayer">Without one the scene is neither uncovered at its start nor covered at its end.</param>
public partial class NavigationManager(Component? startLayer = null, bool hasLoadingLayer = true) : GameComponent
{
    private readonly List<Entry> history = [];
    private readonly List<Component> objects = [];
    private bool isBackRequested;

    /// <summary>Raised after a push, a replace or a pop, when the new top has been entered.</summary>
    public event Action? OnLayerChanged;

    public bool EnableEscape { get; set; } = true;

    /// <summary>True for the frame in which the back key went down, until the top layer changes.</summary>
    public bool ShouldGoBack { get; set; }

    /// <summary>The scene's first screens have been pushed.</summary>
    public bool LoadingOver { get; protected set; }

    /// <summary>The world's time when the scene was loaded.</summary>
    public double CreatedAt { get; private set; }

    public LoadingLayer? Loading { get; private set; }

    public Component? TopLayer => history.Count > 0 ? history[^1].Layer : null;
    public int HistorySize => history.Count;

    /// <summary>The stack, from below.</summary>
    protected IEnumerable<Component> History => history.Select(entry => entry.Layer);

    protected override int Order => FrameOrder.Navigation;

    public bool ContainsLayer(Component layer) => IndexOf(layer) >= 0;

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

    /// <summary>All below is hidden, dialogs included, until the layer is closed.</summary>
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
        var wasModal = history is [.., { IsModal: true }];
        if (history.Count > 0)
            RemoveTop();
        Append(new Entry(layer, wasModal), activate);
    }

    /// <summary>Takes a layer off the stack wherever it lies. What has come up above it stays.</summary>
    public void Close(Component layer)
    {
        if (layer == TopLayer)
        {
            Pop(force: true);
        }
        else if (IndexOf(layer) is >= 0 and var index)
        {
            history.RemoveAt(index);
            layer.IsEnabled = false;
            if (TopLayer is { IsEnabled: true })
                Uncover();
        }
    }

    /// <summary>Closes whatever is on top, which is right for the back key. A screen that is done calls <see cref="Close"/>.</summary>
    /// <param name="force">Also pops the last layer.</param>
    public void Pop(bool force = false, bool activateNextLayer = true)
    {
        if (history.Count == 0 || (history.Count == 1 && !force))
            return;
        RemoveTop();
        if (history.Count > 0)
        {
            if (!activateNextLayer)
                return;
            ShowTop();
        }
        OnLayerChanged?.Invoke();
    }

    /// <summary>Has the top screen read its data again.</summary>
    public void ReloadActiveLayer()
    {
        if (history is not [.., var top])
            return;
        top.IsReloading = true;
        top.Layer.IsEnabled = false;
        ShowTop();
    }

    protected virtual void Init()
    {
    }

    /// <summary>Other layers may be seen now, in whatever way they came. The top one is entered next.</summary>
    protected virtual void OnLayersShown()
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
        CreatedAt = Game.Clock.Time;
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
        var isHeard = EnableEscape && !IsBusy;
        ShouldGoBack = (App.Input.WasBackPressed || isBackRequested) && isHeard;
        isBackRequested = false;
        ShowWhatWaits();
    }

    private int IndexOf(Component layer)
    {
        var index = history.Count - 1;
        while (index >= 0 && history[index].Layer != layer)
            index--;
        return index;
    }

    private void Push(Component? layer, bool isModal, bool activate)
    {
        if (layer is null || layer == TopLayer)
            return;
        Log("Layer pushed", layer);
        (TopLayer as UILayer)?.Leave();
        if (!isModal)
            history.ForEach(static below => below.Layer.IsEnabled = false);
        Append(new Entry(layer, isModal), activate);
    }

    private void Append(Entry entry, bool activate)
    {
        var layer = entry.Layer;
        if (layer.Parent is null)
            Register(layer);

        // One that is still shown further down would stay under the layers in between.
        if (ContainsLayer(layer))
            layer.IsEnabled = false;
        history.Add(entry);
        ForgetBackKey();

        (layer as UILayer)?.TakePlace(entry.IsModal);
        if (activate)
            ShowTop();
        OnLayerChanged?.Invoke();
    }

    private void RemoveTop()
    {
        var top = history[^1].Layer;
        history.RemoveAt(history.Count - 1);
        ForgetBackKey();
        (top as UILayer)?.Leave();
        top.IsEnabled = false;
    }

    private void ShowTop()
    {
        var top = history[^1].Layer;
        Uncover();
        // A screen may push another as soon as it is switched on, and then that one is the entered one.
        if (top == TopLayer)
            (top as UILayer)?.Enter();
    }

    /// <summary>Switches on, from below, the topmost screen and the modal layers above it.</summary>
    private void Uncover()
    {
        var top = history[^1];
        var lowest = Math.Max(0, history.FindLastIndex(entry => !entry.IsModal));
        for (var index = lowest; index < history.Count && history[^1] == top; index++)
        {
            var entry = history[index];
            if (entry.Layer.IsEnabled && entry.WasShown)
                continue;
            if (entry.NextArrival is { } arrival)
                (entry.Layer as UILayer)?.PlayEntrance(arrival);
            entry.WasShown = true;
            entry.IsReloading = false;
            entry.Layer.IsEnabled = true;
        }
        OnLayersShown();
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

    private sealed class Entry(Component layer, bool isModal)
    {
        public Component Layer => layer;
        public bool IsModal => isModal;

        /// <summary>False for the lower layers of a path, until they are first uncovered.</summary>
        public bool WasShown { get; set; }

        public bool IsReloading { get; set; }

        public Arrival? NextArrival => (WasShown, IsModal) switch
        {
            (true, _) when IsReloading => null,
            (_, true) => Arrival.PushedModally,
            (true, _) => Arrival.Returned,
            _ => Arrival.Pushed,
        };
    }
}
