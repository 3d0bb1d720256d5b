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
        var hue = Color.Lerp(shirt?.ColourRed ?? Palette.Blue, Palette.Blue, 0.25f);
        return Own with { Top = Color.Lerp(hue, Color.White, 0.68f), Bottom = Color.Lerp(hue, Color.White, 0.3f) };
    }

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        var side = Bounds.Height + Overhang;
        if (Figure is not null)
            canvas.Picture(Figure, new Rect((Bounds.Width - side) / 2, -Overhang, side, side));
    }
}
