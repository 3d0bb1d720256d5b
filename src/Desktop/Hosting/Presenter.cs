namespace Vantaro.Desktop;

/// <summary>Draws what a game's scene holds. It outlives games: the next call may bring another one.</summary>
/// <param name="quality">None for the best that the machine manages.</param>
public sealed class Presenter(Window window, GraphicsQuality? quality) : IDisposable
{
    private readonly WorldRenderer world = new(window.Gl, new ContentFiles(ContentFiles.FindFolder()), quality);

    public void Draw(Game game)
    {
        world.Draw(game);
    }

    public void Dispose()
    {
        world.Dispose();
    }
}
