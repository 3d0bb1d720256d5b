using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>Turns paintings into pixels.</summary>
internal sealed class SkiaPainter(ContentFiles content) : IPainter, IDisposable
{
    private const float IconUnits = 64;

    /// <summary>A text is set in the first of these that has all its letters.</summary>
    private static readonly ImmutableArray<string> FaceNames = ["LilitaOne-Regular", "Baloo2-ExtraBold", "NotoSansSC-Black"];

    private readonly Dictionary<string, SKTypeface?> faces = [];
    private SKCanvas canvas = null!;

    public SKBitmap Paint(Painting painting)
    {
        var bitmap = new SKBitmap(painting.Width, painting.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            painting.Paint(this);
        }
        return bitmap;
    }

    public void Box(Vector2 topLeft, Vector2 size, Color color, float radius = 0)
    {
        using var paint = PaintOf(color);
        canvas.DrawRoundRect(topLeft.X, topLeft.Y, size.X, size.Y, radius, radius, paint);
    }

    public void Gradient(Vector2 topLeft, Vector2 size, bool isDownward, params ReadOnlySpan<Color> colors)
    {
        var end = topLeft + size * (isDownward ? Vector2.UnitY : Vector2.UnitX);
        using var shader = SKShader.CreateLinearGradient(topLeft, end, Array.ConvertAll(colors.ToArray(), ToSkia), SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(topLeft.X, topLeft.Y, size.X, size.Y, paint);
    }

    public void Polygon(Color color, params ReadOnlySpan<Vector2> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(Array.ConvertAll(corners.ToArray(), corner => (SKPoint)corner));
        using var path = builder.Detach();
        using var paint = PaintOf(color);
        canvas.DrawPath(path, paint);
    }

    public void Text(string text, Vector2 center, Lettering lettering)
    {
        using var font = new SKFont { Size = lettering.Size, Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        foreach (var name in FaceNames)
        {
            font.Typeface = Face(name);
            if (font.ContainsGlyphs(text))
                break;
        }
        font.Size *= MathF.Min(1, lettering.MaxWidth / MathF.Max(font.MeasureText(text), 1));

        var baseline = center.Y + font.Metrics.CapHeight / 2;
        if (lettering.OutlineWidth > 0)
        {
            using var outline = PaintOf(lettering.OutlineColor);
            outline.Style = SKPaintStyle.Stroke;
            outline.StrokeJoin = SKStrokeJoin.Round;
            outline.StrokeWidth = 2 * lettering.OutlineWidth;
            canvas.DrawText(text, center.X, baseline, SKTextAlign.Center, font, outline);
        }
        using var fill = PaintOf(lettering.Color);
        canvas.DrawText(text, center.X, baseline, SKTextAlign.Center, font, fill);
    }

    public void Icon(string name, Vector2 center, float size)
    {
        using var icon = IconFile.Load(content.PathOf($"icons/{name}.svg"));
        var scale = size / IconUnits;
        canvas.DrawPicture(icon, SKMatrix.CreateScaleTranslation(scale, scale, center.X - size / 2, center.Y - size / 2));
    }

    public void Dispose()
    {
        foreach (var face in faces.Values)
            face?.Dispose();
    }

    private static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);

    private static SKPaint PaintOf(Color color) => new() { Color = ToSkia(color), IsAntialias = true };

    private SKTypeface Face(string name)
    {
        if (!faces.TryGetValue(name, out var face))
            faces[name] = face = SKTypeface.FromFile(content.PathOf($"fonts/{name}.ttf"));
        return face ?? throw new InvalidDataException($"The font {name} can't be read.");
    }
}
