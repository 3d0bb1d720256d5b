namespace Vantaro;

/// <summary>One game of Vantaro. Each subsystem adds its services as lazy properties, in a file of its own folder.</summary>
public partial class Game(AppOptions options) : App(options)
{
    /// <summary>Opens the first scene, as a player's start of the game does.</summary>
    public void Start() => OpenScene(new BootScene());

    public override void RequestQuit() => Application.Quit();

    public override void Dispose()
    {
        base.Dispose();
        UnsavedFiles.TryAgain();
        GC.SuppressFinalize(this);
    }
}
