using Silk.NET.OpenGL;
using Texture = Vantaro.Engine.Texture;

namespace Vantaro.Desktop;

/// <summary>The game's textures on the graphics card. Paintings are painted here; views are drawn by <see cref="WorldRenderer"/>.</summary>
public sealed unsafe class TextureStore : IDisposable
{
    private readonly GpuCache<Texture, GpuTexture> copies;
    private readonly GpuTexture clear;
    private readonly SkiaPainter painter;
    private readonly GraphicsQuality quality;

    internal TextureStore(GL gl, SkiaPainter painter, GraphicsQuality quality)
    {
        this.painter = painter;
        this.quality = quality;
        copies = new(_ => new(gl));
        clear = new(gl);
        var pixel = 0u;
        clear.Fill(1, 1, (nint)(&pixel));
    }

    /// <summary>Its name in OpenGL; a clear texture for none, and for a view not drawn yet. May change what the active unit holds.</summary>
    public uint HandleOf(Texture? texture)
    {
        if (texture is null)
            return clear.Handle;

        var copy = copies.Get(texture);
        if (texture is Painting painting && copy.Version != painting.Version)
            Paint(painting, copy);
        return copy.Version is null ? clear.Handle : copy.Handle;
    }

    public void Dispose()
    {
        copies.Dispose();
        clear.Dispose();
        painter.Dispose();
    }

    internal GpuTexture CopyOf(ViewTexture view) => copies.Get(view);

    internal void Sweep() => copies.Sweep();

    private void Paint(Painting painting, GpuTexture copy)
    {
        using var bitmap = painter.Paint(painting);
        copy.Fill(bitmap.Width, bitmap.Height, bitmap.GetPixels(), painting.Repeats);
        copy.MakeMipmaps(quality);
        copy.Version = painting.Version;
    }
}
