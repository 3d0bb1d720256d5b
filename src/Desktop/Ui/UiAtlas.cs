/*
 * Caches painted glyphs and sprites in one square texture. On a miss, PaintGlyph or PaintSprite
 * hands Paint a box and a drawing action; Paint gets a spot from Reserve, draws into a bitmap and
 * uploads it there. Without room, IsFull is set and the empty entry is cached as well, so the item
 * stays missing until Clear. Clear empties the dictionaries and shelves together, which makes
 * entries handed out earlier invalid. The calls that paint or clear need the GL context to be
 * current.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>One texture for all letters and sprites. Each is painted when it is first asked for, and packed into shelves.</summary>
public sealed unsafe class UiAtlas : IAtlas, IDisposable
{
    /// <summary>Clear pixels around each entry, so that filtering never reads a neighbour.</summary>
    private const int Margin = 1;

    private const int LargestSide = 8192;

    private readonly GL gl;
    private readonly SpritePainter sprites = new();
    private readonly Dictionary<string, SKTypeface> faces = [];
    private readonly Dictionary<GlyphKey, AtlasEntry> glyphEntries = [];
    private readonly Dictionary<(SpriteShape, int, int), AtlasEntry> spriteEntries = [];
    private readonly List<Shelf> shelves = [];
    private int side = 2048;

    public UiAtlas(GL gl)
    {
        this.gl = gl;
        Handle = gl.GenTexture();
        Clear(grows: false);
    }

    public uint Handle { get; }
    public Vector2 White { get; private set; }

    /// <summary>Something found no room, and was left out of the frame.</summary>
    public bool IsFull { get; private set; }

    public AtlasEntry Glyph(GlyphKey key) => glyphEntries.TryGetValue(key, out var entry) ? entry : glyphEntries[key] = PaintGlyph(key);

    public AtlasEntry Sprite(SpriteShape shape, int width, int height)
        => spriteEntries.TryGetValue((shape, width, height), out var entry)
            ? entry
            : spriteEntries[(shape, width, height)] = PaintSprite(shape, width, height);

    /// <summary>
    /// Growing doubles the side from 2048 to 4096 and then 8192, where it stays. Without growing,
    /// the same size starts again empty.
    /// </summary>
    public void Clear(bool grows)
    {
        side = Math.Min(grows ? 2 * side : side, LargestSide);
        glyphEntries.Clear();
        spriteEntries.Clear();
        shelves.Clear();
        IsFull = false;

        gl.BindTexture(TextureTarget.Texture2D, Handle);
        // Null allots the storage without defined contents; each entry later uploads its own clear
        // margin with its pixels.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)side, (uint)side, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        // Must follow the clearing of the shelves, as it reserves room like any entry. The centre
        // of a 2 by 2 block touches four white pixels, so linear filtering there gives pure white.
        White = Paint(new SKRectI(0, 0, 2, 2), canvas => canvas.Clear(SKColors.White)).Texels.Center;
    }

    public void Dispose()
    {
        gl.DeleteTexture(Handle);
        sprites.Dispose();
        foreach (var face in faces.Values)
            face.Dispose();
    }

    private AtlasEntry PaintSprite(SpriteShape shape, int width, int height) => Paint(new SKRectI(0, 0, width, height), canvas =>
    {
        canvas.Scale(width / shape.Size.X, height / shape.Size.Y);
        sprites.Paint(canvas, shape);
    });

    private AtlasEntry PaintGlyph(GlyphKey key)
    {
        if (!faces.TryGetValue(key.Font.File, out var face))
            face = faces[key.Font.File] = SKTypeface.FromFile(key.Font.File);
        using var font = new SKFont(face, key.Em) { Subpixel = true, Hinting = SKFontHinting.None };
        // A glyph without a path still gets an entry, a small clear one, and so isn't painted
        // again.
        using var path = font.GetGlyphPath(key.Glyph) ?? new SKPath();
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

        var bounds = SKRect.Inflate(path.Bounds, key.Outline, key.Outline);
        // Has to match the Translate below, or the shifted glyph would be cut off at the side of
        // its box.
        bounds.Offset(key.Shift, 0);
        // Rounds away from the middle, so partly covered pixels are kept: 0.3 to 5.2 becomes 0 to
        // 6.
        return Paint(SKRectI.Ceiling(bounds, outwards: true), canvas =>
        {
            canvas.Translate(key.Shift, 0);
            canvas.DrawPath(path, paint);
            paint.Style = SKPaintStyle.Stroke;
            // A stroke is centred on the path, so half of its width falls inside the letter;
            // doubling makes the visible part as wide as Outline.
            paint.StrokeWidth = 2 * key.Outline;
            // Skia draws a stroke of width 0 as a hairline, so a glyph without an outline must
            // skip it.
            if (key.Outline > 0)
                canvas.DrawPath(path, paint);
        });
    }

    private AtlasEntry Paint(SKRectI bounds, Action<SKCanvas> paint)
    {
        bounds.Inflate(Margin, Margin);
        if (Reserve(bounds.Width, bounds.Height) is not var (x, y))
        {
            IsFull = true;
            return default;
        }

        using var bitmap = new SKBitmap(bounds.Width, bounds.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        // Moves the box's corner, which may be negative, to the bitmap's first pixel.
        canvas.Translate(-bounds.Left, -bounds.Top);
        paint(canvas);

        gl.BindTexture(TextureTarget.Texture2D, Handle);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)bounds.Width, (uint)bounds.Height,
            PixelFormat.Rgba, PixelType.UnsignedByte, (void*)bitmap.GetPixels());

        // The quad ends in the middle of the margin's pixels: smooth when it is turned, and never touching a neighbour.
        var texels = new Rect(x, y, bounds.Width, bounds.Height).Grown(-0.5f);
        // The first rectangle is where to read, as fractions of the side; the second is where to
        // draw, in pixels from the item's own origin. A sprite 10 wide is 12 with margins: at x =
        // 100 it reads 100.5 to 111.5 and draws from -0.5 to 10.5.
        return new AtlasEntry(new Rect(texels.Min / side, texels.Size / side), texels.Moved(bounds.Left - x, bounds.Top - y));
    }

    /// <summary>
    /// Finds room on a shelf of the same height or opens a new one below the last; null when
    /// neither fits.
    /// </summary>
    private (int X, int Y)? Reserve(int width, int height)
    {
        // Rounding up to a multiple of 8 lets similar heights share a shelf: 17 and 23 both go on
        // one of 24.
        var shelfHeight = (height + 7) / 8 * 8;
        var index = shelves.FindIndex(shelf => shelf.Height == shelfHeight && shelf.Used + width <= side);
        if (index < 0)
        {
            var top = shelves.Count == 0 ? 0 : shelves[^1].Top + shelves[^1].Height;
            if (top + shelfHeight > side || width > side)
                return null;
            index = shelves.Count;
            shelves.Add(new Shelf(top, shelfHeight, 0));
        }
        var found = shelves[index];
        shelves[index] = found with { Used = found.Used + width };
        // This copy predates the update above, so its Used is still the left edge of the new
        // entry.
        return (found.Used, found.Top);
    }

    private readonly record struct Shelf(int Top, int Height, int Used);
}
