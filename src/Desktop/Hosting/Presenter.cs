namespace Vantaro.Desktop;

/// <summary>Draws what a game's scene holds. It outlives games: the next call may bring another one.</summary>
public sealed class Presenter : IDisposable
{
    private readonly WorldRenderer world;
    private readonly UiRenderer widgets;

    /// <param name="quality">None for the best that the machine manages.</param>
    public Presenter(Window window, GraphicsQuality? quality)
    {
        var content = new ContentFiles(ContentFiles.FindFolder());
        world = new WorldRenderer(window.Gl, content, quality);
        widgets = new UiRenderer(window.Gl, content, world.Textures.HandleOf);
    }

    public void Draw(Game game)
    {
        world.Draw(game);
        widgets.Draw(game);
    }

    public void Dispose()
    {
        widgets.Dispose();
        world.Dispose();
    }
}
