namespace Vantaro.Engine;

/// <summary>One running game. It knows no window: input and seconds go in, and its scene holds what is to be drawn and heard.</summary>
public partial class App : IDisposable
{
    private Scene? nextScene;

    public App(AppOptions options)
    {
        Options = options;
        HttpHandler = options.HttpHandler;
        Log = new Log(options.WriteLog);
        Clock = new Clock(options.StartDate);
        Random = new Random(options.Seed);
        Content = new ContentFiles(options.ContentFolder);
        Config = new ConfigRecords(Content);
        Tasks = new TaskRunner(Clock);
        Kept = new Scene();
        Scene = new Scene();
        Kept.Open(this);
        Scene.Open(this);
    }

    public AppOptions Options { get; }

    /// <summary>That of the options, until a bench puts made-up replies in its place.</summary>
    public HttpMessageHandler? HttpHandler { get; set; }

    public string DataFolder => Options.DataFolder;
    public Log Log { get; }
    public Clock Clock { get; }
    public Random Random { get; }
    public ContentFiles Content { get; }
    public ConfigRecords Config { get; }
    public Input Input { get; } = new();
    public Arrivals Arrivals { get; } = new();
    public SteppedServices Stepped { get; } = new();
    public Screen Screen { get; set; } = Screen.Design;

    /// <summary>The display must not go to sleep, though nobody touches a key for a while.</summary>
    public bool KeepsScreenAwake { get; set; } = true;

    public Scene Scene { get; private set; }

    /// <summary>Holds the components that outlive scene changes.</summary>
    public Scene Kept { get; }

    /// <summary>The window is minimised or the machine sleeps.</summary>
    public bool IsSuspended { get; private set; }

    /// <summary>The game wants its window closed.</summary>
    public bool HasQuit { get; private set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Raised when the old scene is gone and the new one has been created.</summary>
    public event Action<Scene>? OnSceneLoaded;

    /// <summary>Another window has taken the keys.</summary>
    public event Action? OnFocusLost;

    internal ComponentSchedule Schedule { get; } = new();
    internal TaskRunner Tasks { get; }

    /// <summary>The only way forward in time.</summary>
    public void Frame(float seconds)
    {
        Clock.Advance(seconds);
        audio?.Advance(Clock);
        Arrivals.TakeIn();
        Stepped.Step();
        Input.BeginFrame(Clock.RealTime);
        Ui.TakeInput();
        RigidBodies.Advance(Clock.Delta);
        Schedule.Run(FrameStep.Update);
        Tasks.Step();
        Schedule.Run(FrameStep.Animate);
        Schedule.Run(FrameStep.LateUpdate);
        Ui.Advance(Clock.RealDelta);
        ChangeScene();
        Ui.Arrange();
    }

    /// <summary>Replaces the scene at the end of this frame. Of several calls in one frame the last one holds.</summary>
    public void LoadScene(Scene scene) => nextScene = scene;

    /// <summary>Replaces the scene at once. Only for whoever drives the frames, and never during one.</summary>
    public void OpenScene(Scene scene)
    {
        LoadScene(scene);
        ChangeScene();
    }

    public void SetSuspended(bool isSuspended)
    {
        if (IsSuspended == isSuspended)
            return;
        IsSuspended = isSuspended;
        Schedule.TellPause(isSuspended);
    }

    public void LoseFocus()
    {
        Input.PostReleaseOfAll();
        OnFocusLost?.Invoke();
    }

    /// <summary>The player wants to close the window. A game may finish something before it calls <see cref="Quit"/>.</summary>
    public virtual void RequestQuit() => Quit();

    public void Quit() => HasQuit = true;

    public virtual void Dispose()
    {
        Scene.Destroy();
        Kept.Destroy();
        Stepped.Dispose();
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }

    private void ChangeScene()
    {
        if (nextScene is not { } scene)
            return;
        nextScene = null;
        Scene.Destroy();
        Clock.TimeScale.Reset();
        Scene = scene;
        scene.Open(this);
        OnSceneLoaded?.Invoke(scene);
    }
}
