/*
 * Draws a painting's boxes, gradients, polygons, texts and icons with SkiaSharp into a new bitmap.
 * Paint keeps the canvas in a field and hands this painter to the painting, which calls back into
 * the drawing methods; they work only during that call. Text splits a string into runs of one
 * typeface each, measures them, squeezes them to the allowed width and writes them. Typefaces are
 * read on first use and kept until Dispose.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>Turns paintings into pixels.</summary>
internal sealed class SkiaPainter(ContentFiles content) : IPainter, IDisposable
{
    private const float IconUnits = 64;

    /// <summary>A text that is too long gets narrower down to this share, and only then smaller.</summary>
    private const float NarrowestLetters = 0.6f;

    /// <summary>A text is set in the first of these that has all its letters.</summary>
    private static readonly ImmutableArray<string> FaceNames =
        ["LilitaOne-Regular", "Baloo2-ExtraBold", "NotoSansSC-Black", "NotoSansSC-Black-Rare"];

    /// <summary>
    /// Holds null for a file that could not be read, so later requests fail without reading it
    /// again.
    /// </summary>
    private readonly Dictionary<string, SKTypeface?> faces = [];
    private SKCanvas canvas = null!;

    /// <summary>
    /// The caller owns the bitmap. Paintings can't be nested: an inner call would replace the
    /// canvas and leave the outer painting with a disposed one.
    /// </summary>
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
        // The unit vector keeps one component of the size, so a downward gradient of 200 by 50
        // ends 50 below its start.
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
        using var font = new SKFont { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        font.Size = lettering.Size;
        var runs = RunsOf(text);
        // Measured at full size and natural letter width. The minimum of 1 keeps the division
        // below from dividing by zero.
        var width = MathF.Max(runs.Sum(run => Measure(run, font)), 1);
        var fit = MathF.Min(1, lettering.MaxWidth / width);
        // With 150 allowed, a width of 200 gives a fit of 0.75 and only narrows the letters. A
        // width of 400 gives 0.375: the letters stop at 0.6 and the size shrinks by 0.625, which
        // together make 0.375 again.
        font.ScaleX = MathF.Max(fit, NarrowestLetters);
        font.Size *= fit / font.ScaleX;

        // The pen starts at the left end of the baseline, half a capital's height below the
        // center. The metrics are read after the size is final, with the face that the last
        // measured run left in the font.
        var start = new Vector2(center.X - width * fit / 2, center.Y + font.Metrics.CapHeight / 2);
        if (lettering.OutlineWidth > 0)
        {
            using var outline = PaintOf(lettering.OutlineColor);
            outline.Style = SKPaintStyle.Stroke;
            outline.StrokeJoin = SKStrokeJoin.Round;
            // A stroke lies half inside the letter, where the fill covers it, so twice the width
            // leaves the wanted width outside. All runs are outlined before any is filled, or an
            // outline could cover its neighbour's fill.
            outline.StrokeWidth = 2 * lettering.OutlineWidth;
            Write(runs, start, font, outline);
        }
        using var fill = PaintOf(lettering.Color);
        Write(runs, start, font, fill);
    }

    public void Icon(string name, Vector2 center, float size)
    {
        using var icon = IconFile.Load(content.PathOf($"icons/{name}.svg"));
        var scale = size / IconUnits;
        // For a size of 32 the scale is 0.5 and the icon's corner lies 16 left of and above the
        // center.
        canvas.DrawPicture(icon, SKMatrix.CreateScaleTranslation(scale, scale, center.X - size / 2, center.Y - size / 2));
    }

    public void Dispose()
    {
        foreach (var face in faces.Values)
            face?.Dispose();
    }

    private static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);

    private static SKPaint PaintOf(Color color) => new() { Color = ToSkia(color), IsAntialias = true };

    private static float Measure(Run run, SKFont font)
    {
        font.Typeface = run.Face;
        return font.MeasureText(run.Text);
    }

    private void Write(List<Run> runs, Vector2 pen, SKFont font, SKPaint paint)
    {
        foreach (var run in runs)
        {
            // Measuring also puts the run's face into the font, so it has to come before the
            // drawing.
            var width = Measure(run, font);
            canvas.DrawText(run.Text, pen.X, pen.Y, SKTextAlign.Left, font, paint);
            pen.X += width;
        }
    }

    /// <summary>A text that no one face can set, such as a name in two scripts, is set letter by letter.</summary>
    private List<Run> RunsOf(string text) => FaceFor(text) is { } face
        ? [new Run(text, face)]
        : [.. text.EnumerateRunes().Where(letter => !IsInvisible(letter)).Select(RunOf)];

    /// <summary>The joiners and variation selectors inside an emoji.</summary>
    private static bool IsInvisible(Rune letter)
        => Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.NonSpacingMark;

    private Run RunOf(Rune letter)
        => FaceFor($"{letter}") is { } face ? new Run($"{letter}", face) : RunOf(new Rune(FontSet.StandInFor(letter)));

    /// <summary>
    /// The faces are tried lazily and in order, so a later font file is not read until a text needs
    /// it.
    /// </summary>
    private SKTypeface? FaceFor(string text) => FaceNames.Select(Face).FirstOrDefault(face =>
    {
        using var font = face.ToFont();
        return font.ContainsGlyphs(text);
    });

    private SKTypeface Face(string name)
    {
        if (!faces.TryGetValue(name, out var face))
            faces[name] = face = SKTypeface.FromFile(content.PathOf($"fonts/{name}.ttf"));
        return face ?? throw new InvalidDataException($"The font {name} can't be read.");
    }

    private readonly record struct Run(string Text, SKTypeface Face);
}
