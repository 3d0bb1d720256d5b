/*
 * Draws an SVG icon into a bitmap and gives it to SDL as the window's icon.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Vantaro.Desktop;

public static unsafe class WindowIcon
{
    private const int Side = 128;
    private const float IconSide = 64;

    public static void Set(SDL_Window* window)
    {
        using var icon = IconFile.Load(new ContentFiles(ContentFiles.FindFolder()).PathOf("icons/paddle1.svg"));
        using var bitmap = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(Side / IconSide);
        canvas.DrawPicture(icon);

        // The surface borrows the bitmap's memory, so the bitmap must outlive it. Skia's Rgba8888
        // names bytes in order, SDL's ABGR8888 a packed number; on little-endian machines both are
        // the same layout.
        var surface = SDL_CreateSurfaceFrom(Side, Side, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }
}
