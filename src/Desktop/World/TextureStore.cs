/*
 * Keeps a copy on the graphics card for each texture the game uses and brings it up to date when
 * it is asked for. HandleOf compares versions and uploads paintings, received images and image
 * files through a Skia bitmap. Views take another way: WorldRenderer gets their copy from CopyOf,
 * fills it and sets its version. Until a copy has a version, a clear texture of one pixel stands
 * in for it.
 */
using Silk.NET.OpenGL;
using SkiaSharp;
using Texture = Vantaro.Engine.Texture;

namespace Vantaro.Desktop;

/// <summary>The game's textures on the graphics card. Views are drawn into them by <see cref="WorldRenderer"/>.</summary>
public sealed unsafe class TextureStore : IDisposable
{
    private readonly GpuCache<Texture, GpuTexture> copies;
    private readonly GpuTexture clear;
    private readonly SkiaPainter painter;
    private readonly ContentFiles content;
    private readonly GraphicsQuality quality;

    internal TextureStore(GL gl, ContentFiles content, GraphicsQuality quality)
    {
        this.content = content;
        this.quality = quality;
        painter = new(content);
        copies = new(_ => new(gl));
        clear = new(gl);
        var pixel = 0u;
        clear.Fill(1, 1, (nint)(&pixel));
    }

    /// <summary>
    /// Its name in OpenGL; a clear texture for none, and for a view not drawn yet. May change what the active unit holds.
    /// </summary>
    public uint HandleOf(Texture? texture)
    {
        if (texture is null)
            return clear.Handle;

        // A view is left as it is even when its version differs, because its picture comes from
        // rendering and not from a bitmap.
        var copy = copies.Get(texture);
        if (texture is not ViewTexture && copy.Version != texture.Version)
            Upload(texture, copy);
        return copy.Version is null ? clear.Handle : copy.Handle;
    }

    public void Dispose()
    {
        copies.Dispose();
        clear.Dispose();
        painter.Dispose();
    }

    /// <summary>
    /// Gives the copy without updating it; whoever draws the view must set the version, or HandleOf
    /// goes on returning the clear texture.
    /// </summary>
    internal GpuTexture CopyOf(ViewTexture view) => copies.Get(view);

    internal void Sweep() => copies.Sweep();

    /// <summary>
    /// The version is set last, so an upload that throws is tried again at the next request. A
    /// texture that is neither a painting nor a received image must be an ImageTexture, or the cast
    /// fails.
    /// </summary>
    private void Upload(Texture texture, GpuTexture copy)
    {
        using var bitmap = texture switch
        {
            Painting painting => painter.Paint(painting),
            ReceivedImage received => Decode(received),
            _ => Load((ImageTexture)texture),
        };
        copy.Fill(bitmap.Width, bitmap.Height, bitmap.GetPixels(), texture is Painting { Repeats: true });
        copy.MakeMipmaps(quality);
        copy.Version = texture.Version;
    }

    /// <summary>A picture that is broken, or larger than its header said, stays clear.</summary>
    private static SKBitmap Decode(ReceivedImage image)
    {
        var bitmap = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var data = SKData.CreateCopy(image.Bytes.Span);
        using var codec = SKCodec.Create(data);
        // Without a codec the size is null and differs too, so unknown formats end here as well. A
        // partly decoded picture is erased as a whole.
        if (codec?.Info.Size != bitmap.Info.Size || codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
            bitmap.Erase(SKColors.Transparent);
        return bitmap;
    }

    /// <summary>
    /// Unlike a received image, a content file that can't be read throws. Whatever the file's own
    /// format, the pixels come out as premultiplied RGBA.
    /// </summary>
    private SKBitmap Load(ImageTexture image)
    {
        using var codec = SKCodec.Create(content.PathOf(image.FileName)) ?? throw Unreadable();
        var format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return SKBitmap.Decode(codec, format) ?? throw Unreadable();

        InvalidDataException Unreadable() => new($"The picture {image.FileName} can't be read.");
    }
}
