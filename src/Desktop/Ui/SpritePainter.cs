/*
 * Draws an icon by replaying a picture that is loaded on first use and kept until Dispose, and any
 * other shape as a flag built from its layers. The caller must have scaled the canvas to the
 * shape's units.
 */
using SkiaSharp;

namespace Vantaro.Desktop;

/// <summary>Paints icons and flags in their own units.</summary>
public sealed class SpritePainter : IDisposable
{
    private const float FlagRadius = 9;
    private const float FlagRim = 4;

    private readonly Dictionary<string, SKPicture> icons = [];

    public void Paint(SKCanvas canvas, SpriteShape shape)
    {
        if (shape is IconShape icon)
            canvas.DrawPicture(icons.TryGetValue(icon.File, out var picture) ? picture : icons[icon.File] = IconFile.Load(icon.File));
        else
            PaintFlag(canvas, (FlagShape)shape);
    }

    public void Dispose()
    {
        foreach (var picture in icons.Values)
            picture.Dispose();
    }

    /// <summary>A white frame keeps dark flags apart from the navy panels, and a thin dark rim white ones from white.</summary>
    private static void PaintFlag(SKCanvas canvas, FlagShape flag)
    {
        var outer = SKRect.Create(flag.Size.X, flag.Size.Y);
        // The cloth lies 4 units inside the edge, with corners of radius 9 - 4 + 1 = 6.
        using var cloth = new SKRoundRect(SKRect.Inflate(outer, -FlagRim, -FlagRim), FlagRadius - FlagRim + 1);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x10, 0x14, 0x3C, 0x70) };
        canvas.DrawRoundRect(outer, FlagRadius, FlagRadius, paint);
        paint.Color = SKColors.White;
        // One unit in from the edge, so the dark paint shows as a rim 1 unit wide, and white fills
        // the 3 units from there to the cloth.
        canvas.DrawRoundRect(SKRect.Inflate(outer, -1, -1), FlagRadius - 1, FlagRadius - 1, paint);

        // Nothing restores this clip, so it outlives the method; UiAtlas paints on a fresh canvas
        // for each entry.
        canvas.ClipRoundRect(cloth, antialias: true);
        foreach (var (data, color) in flag.Layers)
        {
            using var path = SKPath.ParseSvgPathData(data);
            paint.ColorF = new SKColorF(color.R, color.G, color.B);
            canvas.DrawPath(path, paint);
        }
    }
}
