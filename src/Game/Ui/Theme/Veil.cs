namespace Vantaro;

/// <summary>Navy over the hall, so that what stands before it can be read. It stays where it is while a screen's parts slide.</summary>
public sealed class Veil(BoxStyle style) : Box(style)
{
    /// <summary>Over everything, as behind a dialog.</summary>
    public Veil(float alpha = 0.6f) : this(new BoxStyle(Palette.Night)) => Alpha = alpha;

    public static Veil FromLeft(float width = 620)
        => new Veil(new BoxStyle(Palette.Night.Faded(0.92f), Color.Clear) { IsSideways = true })
            .At(0, 0, width, 720, Hang.Left | Hang.Tall);

    public static Veil FromRight(float width = 810)
        => new Veil(new BoxStyle(Color.Clear, Palette.Night.Faded(0.92f)) { IsSideways = true })
            .At(1280 - width, 0, width, 720, Hang.Right | Hang.Tall);

    /// <summary>Behind the header.</summary>
    public static Veil FromTop(float height = 140)
        => new Veil(new BoxStyle(Palette.Night.Faded(0.85f), Color.Clear)).At(0, 0, 1280, height, Hang.Top | Hang.Wide);
}
