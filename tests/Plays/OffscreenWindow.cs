// SDL and an OpenGL context want one thread at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Vantaro.Plays;

/// <summary>A real window that nobody sees, for tests that look at pictures.</summary>
public sealed class OffscreenWindow : IDisposable
{
    private readonly Presenter presenter;

    public OffscreenWindow(GraphicsQuality? quality = null)
    {
        Window = new Window(Screen.Design, isOffscreen: true);
        presenter = new Presenter(Window, quality ?? GraphicsQuality.Low);
    }

    public Window Window { get; }

    public SkiaSharp.SKBitmap Picture(Game game)
    {
        presenter.Draw(game);
        return Screenshot.Take(Window);
    }

    public void Dispose()
    {
        presenter.Dispose();
        Window.Dispose();
    }
}
