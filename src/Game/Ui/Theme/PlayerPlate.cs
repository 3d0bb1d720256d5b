namespace Vantaro;

/// <summary>A half-length figure on a coloured plate. Its head rises over the plate's edge, which gives a flat card depth.</summary>
public sealed class PlayerPlate(Texture? figure, BoxStyle style) : Box(style)
{
    public static readonly BoxStyle Own = Boxes.Plate(0xFFE27A, 0xF2A02E, 24);

    /// <summary>A square picture.</summary>
    public Texture? Figure { get; set; } = figure;

    /// <summary>How far the picture reaches above the plate.</summary>
    public float Overhang { get; set; } = 36;

    /// <summary>The shirt's colour made light, so that the figure stands out against it.</summary>
    public static BoxStyle ColorsFor(Outfit outfit)
    {
        var shirt = outfit.Parts.FirstOrDefault(part => part.ModelName.Contains("shirt", StringComparison.OrdinalIgnoreCase));
        var cloth = shirt?.ColourRed ?? Palette.Blue;
        var brightest = Math.Max(cloth.R, Math.Max(cloth.G, cloth.B));
        var isColourless = brightest - Math.Min(cloth.R, Math.Min(cloth.G, cloth.B)) < 0.15f;
        var hue = isColourless ? Palette.Blue : cloth.WithBrightness(1 / brightest);
        return Own with { Top = Color.Lerp(hue, Color.White, 0.6f), Bottom = Color.Lerp(hue, Color.White, 0.22f).WithBrightness(0.94f) };
    }

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        var side = Bounds.Height + Overhang;
        if (Figure is not null)
            canvas.Picture(Figure, new Rect((Bounds.Width - side) / 2, -Overhang, side, side));
    }
}
