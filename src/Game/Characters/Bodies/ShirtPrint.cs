namespace Vantaro;

/// <summary>
/// Name and number as a mask for the shirt's shader: the chest on the left, the back on the right, white letters in a black outline.
/// </summary>
public static class ShirtPrint
{
    /// <summary>The layout below is written for halves of this many pixels.</summary>
    private const int LayoutSize = 512;

    public static Painting? For(Outfit outfit, BodyDetail detail)
    {
        if (outfit is { Name: "", Number: null })
            return null;
        var size = detail == BodyDetail.Menu ? LayoutSize : LayoutSize / 2;
        return new Painting(2 * size, size, painter => Paint(painter, outfit, (float)size / LayoutSize));
    }

    private static void Paint(IPainter painter, Outfit outfit, float scale)
    {
        var number = $"{outfit.Number}";
        Write(number, new Vector2(352, 128), size: 92, maxWidth: 120);
        Write(outfit.Name.ToUpperInvariant(), new Vector2(768, 86), size: 84, maxWidth: 300);
        Write(number, new Vector2(768, 250), size: 250, maxWidth: 260);

        void Write(string text, Vector2 centre, float size, float maxWidth)
        {
            if (text.Length == 0)
                return;
            painter.Text(text, centre * scale, new Lettering(size * scale, Color.White)
            {
                MaxWidth = maxWidth * scale,
                OutlineWidth = (6.5f + size / 60) * scale,
                OutlineColor = Color.Black,
            });
        }
    }
}
