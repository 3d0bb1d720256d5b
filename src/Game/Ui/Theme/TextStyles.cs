namespace Vantaro;

/// <summary>The game's kinds of text. Sizes are heights of a whole line; none is below 18.</summary>
public static class TextStyles
{
    public static readonly TextStyle Logo = Display(92).Outlined(Palette.Ink, 5, 6);
    public static readonly TextStyle Title = Display(44).Outlined(Palette.Ink, 3, 3);

    /// <summary>A few words of English beside a Chinese text, which is still read first. On a button they are its detail.</summary>
    public static readonly TextStyle Gloss = Outlined(20).Colored(Palette.Pale);

    /// <summary>Titles, names and numbers on a panel.</summary>
    public static TextStyle Display(float size) => new(Typeface.Display, size);

    /// <summary>Small and running text on a panel.</summary>
    public static TextStyle Body(float size = 22) => new(Typeface.Body, size) { Color = Palette.Pale, LineSpacing = 1.3f };

    /// <summary>White with a dark edge, for what stands on a bright plate or on the moving hall.</summary>
    public static TextStyle Outlined(float size)
        => Display(size).Outlined(Palette.Ink, Math.Clamp(size / 16, 2, 5), Math.Clamp(size / 16, 1.5f, 5));

    /// <summary>A word over the world, edged in its own colour made dark.</summary>
    public static TextStyle Word(float size, Color color)
        => Display(size).Colored(color).Outlined(color.WithBrightness(0.28f), size / 12.5f, size / 20);

    /// <summary>On white: what is chosen, and what somebody says.</summary>
    public static TextStyle Dark(float size) => Display(size).Colored(Palette.Navy);
}
