namespace Vantaro.Desktop;

/// <summary>Draws what a game's scene holds. It outlives games: the next call may bring another one.</summary>
/// <param name="quality">None for the best that the machine manages.</param>
public sealed class Presenter(Window window, GraphicsQuality? quality) : IDisposable
{
    private readonly WorldRenderer world = new(window.Gl, new ContentFiles(ContentFiles.FindFolder()), quality);

    private UiRenderer Widgets => field ??= new(window.Gl, world.Textures.HandleOf);

    public void Draw(Game game)
    {
        world.Draw(game);
        Widgets.Draw(game);
    }

    public void Dispose()
    {
        Widgets.Dispose();
        world.Dispose();
    }
}
