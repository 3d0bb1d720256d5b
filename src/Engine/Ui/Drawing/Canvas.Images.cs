/*
 * Turns sprites and laid-out text into textured quads: the code works out how many pixels a shape
 * or letter covers, asks the atlas for a painting of that size and adds the quads to List under
 * the current Clip. Begin and Enter must have run first, since they set the transform, scale and
 * tint used here. An atlas entry has two rectangles, Pixels for where the painted part lies within
 * the requested size and Texels for where it lies in the texture. Sprite, NineSlice and Glyphs end
 * in Image, while SpriteQuad builds its own vertices because its corners need not form a
 * rectangle.
 */
namespace Vantaro.Engine;

public sealed partial class Canvas
{
    private const float LargestSpritePixels = 640;
    private const float GradientFoot = 0.7f;

    /// <summary>Below this em size, letters set on whole pixels look unevenly spaced.</summary>
    private const float FineSpacingPixels = 32;

    /// <summary>
    /// Pixels of the atlas for one unit. While a tween scales a widget it moves in steps, or each frame would paint new letters.
    /// </summary>
    private float PaintScale
        => IsUpright ? scale : pixelsPerUnit * MathF.Pow(2, MathF.Ceiling(3 * MathF.Log2(scale / pixelsPerUnit) - 0.02f) / 3);

    /// <summary>An icon or a flag, stretched over the rectangle.</summary>
    public void Sprite(string name, Rect rect, Color color) => Sprite(ui.Sprites.Get(name), rect, color);

    public void Sprite(SpriteShape shape, Rect rect, Color color)
    {
        if (rect.IsEmpty || !IsSeen(rect))
            return;
        var pixels = Vector2.Clamp(Vector2.Round(rect.Size * PaintScale), Vector2.One, new Vector2(LargestSpritePixels));
        var entry = atlas.Sprite(shape, (int)pixels.X, (int)pixels.Y);
        // Upright, the rectangle moves to whole pixels and takes the painted size, so one texel
        // meets one pixel. A painting at the size limit is left out, as it has to stretch over the
        // whole rectangle.
        if (IsUpright && Math.Max(pixels.X, pixels.Y) < LargestSpritePixels)
            rect = new Rect(Snapped(rect).Min, pixels / scale);

        // The painted part may be smaller than the sprite, so it is placed by its offset. With 32
        // units painted at 64 pixels, a part that starts at pixel 4 is drawn 2 units in.
        var unitsPerTexel = rect.Size / pixels;
        Image(new Rect(rect.Min + entry.Pixels.Min * unitsPerTexel, entry.Pixels.Size * unitsPerTexel), entry.Texels, Pack(color));
    }

    /// <param name="borders">In the shape's own units; they keep their form while the middle stretches.</param>
    public void NineSlice(SpriteShape shape, Rect rect, Edges borders, float borderScale, Color color)
    {
        if (rect.IsEmpty || !IsSeen(rect))
            return;
        var pixels = Vector2.Clamp(Vector2.Round(shape.Size * borderScale * PaintScale), Vector2.One, new Vector2(LargestSpritePixels));
        var entry = atlas.Sprite(shape, (int)pixels.X, (int)pixels.Y);
        var texel = entry.Texels.Size / entry.Pixels.Size;
        // Extends the painted part back to the texels of the whole shape, because the borders are
        // measured from the shape's own edges.
        var whole = new Rect(entry.Texels.Min - entry.Pixels.Min * texel, pixels * texel);
        var texelsPerUnit = whole.Size / shape.Size;
        var (start, end) = (borders.Start, borders.Total - borders.Start);

        ReadOnlySpan<Vector2> places = [rect.Min, rect.Min + start * borderScale, rect.Max - end * borderScale, rect.Max];
        ReadOnlySpan<Vector2> texels = [whole.Min, whole.Min + start * texelsPerUnit, whole.Max - end * texelsPerUnit, whole.Max];
        // Runs row by row: slice 5 is column 2, row 1.
        for (var slice = 0; slice < 9; slice++)
            Image(Slice(places, slice % 3, slice / 3), Slice(texels, slice % 3, slice / 3), Pack(color));
    }

    /// <summary>A sprite pulled to four corners, clockwise from its top left. However they move, it is painted only once.</summary>
    /// <param name="paintSize">About the size at which it is seen.</param>
    /// <param name="trim">Pixels left out at each edge, so that neighbours join without a seam.</param>
    public void SpriteQuad(SpriteShape shape, Vector2 paintSize, ReadOnlySpan<Vector2> corners, Color color, float trim = 0)
    {
        // Uses pixelsPerUnit and not PaintScale, so the widget's own scaling or turning asks for
        // no new painting.
        var pixels = Vector2.Clamp(Vector2.Round(paintSize * pixelsPerUnit), Vector2.One, new Vector2(LargestSpritePixels));
        var entry = atlas.Sprite(shape, (int)pixels.X, (int)pixels.Y);
        var texel = entry.Texels.Size / entry.Pixels.Size;
        var texels = new Rect(entry.Texels.Min + (new Vector2(trim) - entry.Pixels.Min) * texel, (pixels - new Vector2(2 * trim)) * texel);

        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var corner = 0; corner < 4; corner++)
        {
            var (position, uv) = (Vector2.Transform(corners[corner], toPixels), texels.Min + texels.Size * CornerShare(corner));
            quad[corner] = new UiVertex(position, uv, Vector2.Zero, Uncut, Vector2.UnitY, Pack(color), 0);
        }
        List.AddQuad(quad, Clip);
    }

    public void Text(TextLayout text, Vector2 topLeft, int letterCount = int.MaxValue)
    {
        var style = text.Style;
        if (!IsSeen(new Rect(topLeft, text.Size).Grown(style.Outline + style.Drop)))
            return;
        var letters = text.Letters[..Math.Clamp(letterCount, 0, text.Letters.Length)];
        var shrink = text.FittedSize / style.Size;
        var outline = style.Outline * shrink;

        // Drop, outline and face are added in this order, since later quads cover earlier ones.
        // Only the face takes the colours of marks.
        if (style.Drop > 0)
            Glyphs(letters, topLeft + new Vector2(0, style.Drop * shrink), text.Em, outline, style.OutlineColor, false);
        if (outline > 0)
            Glyphs(letters, topLeft, text.Em, outline, style.OutlineColor, false);
        Glyphs(letters, topLeft, text.Em, 0, style.Color, true, style.HasGradient ? GradientFoot : 1);
    }

    private static Rect Slice(ReadOnlySpan<Vector2> cuts, int column, int row)
        => Rect.Between(new Vector2(cuts[column].X, cuts[row].Y), new Vector2(cuts[column + 1].X, cuts[row + 1].Y));

    private void Glyphs(ReadOnlySpan<Letter> letters, Vector2 origin, float em, float outline, Color color, bool obeysMarks, float foot = 1)
    {
        var paintScale = PaintScale;
        // Small letters may stand on thirds of a pixel, at the cost of up to three paintings of
        // each.
        var steps = em * paintScale < FineSpacingPixels ? 3 : 1;
        foreach (var letter in letters)
        {
            if (letter.IsBlank)
                continue;
            var pen = origin + letter.Position;
            var shift = 0f;
            if (IsUpright)
            {
                var pixel = Vector2.Transform(pen, toPixels);
                // Endless keeps the dividend positive, as a negative one would give a negative
                // remainder. With 3 steps, 10.4 becomes 4106.4, then 12319 thirds: pixel 10 and a
                // shift of 1/3.
                var (whole, step) = Math.DivRem((int)MathF.Round((pixel.X + Endless) * steps), steps);
                shift = (float)step / steps;
                // Goes back to units by undoing only the translation and scale, which is enough
                // because nothing is turned here.
                pen = (new Vector2(whole - Endless, MathF.Round(pixel.Y)) - toPixels.Translation) / scale;
            }
            var entry = atlas.Glyph(new GlyphKey(letter.Font, letter.Glyph, em * paintScale, outline * paintScale, shift));
            var rect = new Rect(pen + entry.Pixels.Min / paintScale, entry.Pixels.Size / paintScale);
            var fill = obeysMarks && letter.Mark is { } mark ? mark : color;
            Image(rect, entry.Texels, Pack(fill), foot < 1 ? Pack(fill.WithBrightness(foot)) : null);
        }
    }

    private void Image(Rect rect, Rect texels, uint top, uint? bottom = null)
    {
        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var corner = 0; corner < 4; corner++)
        {
            var share = CornerShare(corner);
            var position = Vector2.Transform(rect.Min + rect.Size * share, toPixels);
            // Without a bottom colour the upper one fills all four corners.
            var fill = share.Y == 0 ? top : bottom ?? top;
            quad[corner] = new UiVertex(position, texels.Min + texels.Size * share, Vector2.Zero, Uncut, Vector2.UnitY, fill, 0);
        }
        List.AddQuad(quad, Clip);
    }
}
