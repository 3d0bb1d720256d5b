using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>Draws what a game's scene holds. It outlives games: the next call may bring another one.</summary>
public sealed class Presenter(Window window) : IDisposable
{
    public void Draw(Game game)
    {
        window.Gl.Viewport(0, 0, (uint)game.Screen.Width, (uint)game.Screen.Height);
        window.Gl.ClearColor(0.06f, 0.07f, 0.29f, 1);
        window.Gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Dispose()
    {
    }
}
