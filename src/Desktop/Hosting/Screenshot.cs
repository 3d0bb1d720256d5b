/*
 * Reads the window's undisplayed picture back from OpenGL and writes it as a PNG. Call it after
 * Presenter.Draw and before Window.Present, since swapping may leave the buffer's content
 * undefined.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Vantaro.Desktop;

public static class Screenshot
{
    /// <summary>What has been drawn into the window and not yet presented.</summary>
    public static SKBitmap Take(Window window)
    {
        var (width, height) = window.Size;
        var rows = new byte[width * height * 4];
        window.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        window.Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rows.AsSpan());
        // Drawing can leave other alpha values behind; 255 agrees with the bitmap's opaque format.
        for (var alpha = 3; alpha < rows.Length; alpha += 4)
            rows[alpha] = byte.MaxValue;

        // OpenGL counts rows from the bottom.
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // With a height of 720, row 0 of the picture comes from row 719. The target offset uses
        // RowBytes, which may exceed width * 4.
        for (var y = 0; y < height; y++)
            rows.AsSpan((height - 1 - y) * width * 4, width * 4).CopyTo(picture.GetPixelSpan()[(y * picture.RowBytes)..]);
        return picture;
    }

    public static void Save(Window window, string file)
    {
        using var picture = Take(window);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        try
        {
            File.WriteAllBytes(file, png.AsSpan());
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            throw new StartException($"Could not write the picture: {error.Message}");
        }
    }
}
