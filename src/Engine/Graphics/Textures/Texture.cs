namespace Vantaro.Engine;

/// <summary>A picture that the window makes when it is first shown. Its v runs from the top down; alpha is multiplied in.</summary>
public abstract class Texture(int width, int height)
{
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    /// <summary>Grows with each change, so that the renderer knows when its copy is old.</summary>
    public int Version { get; private set; }

    /// <summary>Has the picture made anew before it is shown the next time.</summary>
    public void Redraw() => Version++;

    public void Resize(int newWidth, int newHeight)
    {
        var size = (Math.Max(newWidth, 1), Math.Max(newHeight, 1));
        if (size == (Width, Height))
            return;
        (Width, Height) = size;
        Redraw();
    }
}
