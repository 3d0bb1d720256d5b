namespace Vantaro.Engine;

/// <summary>A picture file below the content folder. Only the window reads it, so its size isn't known here.</summary>
public sealed class ImageTexture(string fileName) : Texture(0, 0)
{
    public string FileName { get; } = fileName;
}
