/*
 * Fits a text into a room by trying sizes from large to small. Set has the text shaped into
 * letters once, with widths in ems, then breaks and checks the lines again for each size; if even
 * the smallest fails, it cuts them, and at last it gives the letters their positions. Lines are
 * index ranges into the shaped letters, so these must stay unchanged until the placing is done.
 */
using System.Runtime.InteropServices;

namespace Vantaro.Engine;

public readonly record struct TextRequest(string Text, TextStyle Style, Vector2 Room, Align Align, bool Wraps, bool ObeysMarks);

/// <summary>A text broken into lines and fitted into a room. It does its work again only when the request changes.</summary>
public sealed class TextLayout
{
    /// <summary>A room that was made from this text's own size must hold it, whatever the rounding.</summary>
    private const float Slack = 0.05f;

    private readonly List<Letter> shaped = [];
    private readonly List<Line> lines = [];
    private readonly List<Letter> placed = [];
    private TextRequest request;

    /// <summary>
    /// A view into the list itself, so don't hold it across a Set that changes the request.
    /// </summary>
    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(placed);
    public TextStyle Style => request.Style;
    public Vector2 Size { get; private set; }
    public int LineCount => lines.Count;

    /// <summary>The height of a line after shrinking.</summary>
    public float FittedSize { get; private set; }

    public float Em { get; private set; }

    /// <summary>Even the smallest size was too large, and it ends in "…".</summary>
    public bool IsCut { get; private set; }

    private float MaxWidth => request.Room.X + Slack;
    private float LineStep => FittedSize * Style.LineSpacing;
    /// <summary>
    /// The first line takes the full size and each further one a step. At size 20 and spacing 1.2,
    /// a room 68 high gives 48.05 / 24 + 1, so 3 lines. The clamp keeps at least one line in a low
    /// room and turns an endless height into a number that fits an int.
    /// </summary>
    private int MaxLines => (int)Math.Clamp((request.Room.Y + Slack - FittedSize) / LineStep + 1, 1, 10_000);

    public void Set(FontSet fonts, in TextRequest wanted)
    {
        if (request == wanted)
            return;
        request = wanted;
        TextShaper.Shape(fonts, request, shaped);

        var main = fonts.Main(Style.Face);
        var smallest = Math.Min(Style.MinSize, Style.Size);
        // Goes down by 1 but ends exactly on the smallest size: 20.5, 19.5, 18.5, 18. A style that
        // starts below its MinSize gets one try at its own size.
        for (FittedSize = Style.Size; ; FittedSize = Math.Max(smallest, FittedSize - 1))
        {
            // BreakLines needs this first, as it turns widths from ems into interface units.
            Em = FittedSize / main.LineHeight;
            BreakLines();
            IsCut = !Fits();
            if (!IsCut || FittedSize <= smallest)
                break;
        }
        if (IsCut)
            Cut(TextShaper.Make(main, '…', null).Width * Em);
        PlaceLetters(main);
    }

    private void BreakLines()
    {
        lines.Clear();
        var start = 0;
        var lastBreak = 0;
        var width = 0f;
        for (var index = 0; index < shaped.Count; index++)
        {
            var letter = shaped[index];
            if (letter.Character == '\n')
            {
                lines.Add(MakeLine(start, index));
                (start, width) = (index + 1, 0);
                continue;
            }
            if (index > start && TextShaper.CanBreakBetween(shaped[index - 1].Character, letter.Character))
                lastBreak = index;
            width += letter.Width * Em;
            // Blanks may hang over the edge, since a wrapped line loses them at its end. The first
            // letter of a line stays even if it is too wide; otherwise the loop would add empty
            // lines.
            if (!request.Wraps || width <= MaxWidth || letter.IsBlank || index == start)
                continue;

            // A break at or before the start belongs to an earlier line; without a newer one the
            // word itself is split. Letters from the break up to this one move down, so their
            // width is summed anew.
            var end = lastBreak > start ? lastBreak : index;
            lines.Add(MakeLine(start, TrimEnd(start, end)));
            (start, width) = (end, MakeLine(end, index + 1).Width);
        }
        lines.Add(MakeLine(start, shaped.Count));
    }

    private bool Fits()
    {
        foreach (var line in lines)
        {
            if (line.Width > MaxWidth)
                return false;
        }
        return lines.Count <= MaxLines;
    }

    /// <summary>
    /// Puts dots on lines that are too wide, and on the last one kept if others were dropped. With
    /// letters 10 wide, dots 15 and a room of 100, a line of 110 shrinks to 80 and ends up 95 wide.
    /// </summary>
    private void Cut(float dotsWidth)
    {
        var dropped = Math.Max(0, lines.Count - MaxLines);
        lines.RemoveRange(lines.Count - dropped, dropped);
        for (var index = 0; index < lines.Count; index++)
        {
            var (start, end, width, _) = lines[index];
            if (width <= MaxWidth && (dropped == 0 || index < lines.Count - 1))
                continue;
            while (end > start && width + dotsWidth > MaxWidth)
                width -= shaped[--end].Width * Em;
            var line = MakeLine(start, TrimEnd(start, end));
            lines[index] = line with { Width = line.Width + dotsWidth, EndsInDots = true };
        }
    }

    private void PlaceLetters(Font main)
    {
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        Size = new Vector2(widest, FittedSize + (lines.Count - 1) * LineStep);

        placed.Clear();
        var pen = new Vector2(0, main.Ascent * Em);
        foreach (var line in lines)
        {
            // Aligns within the widest line, not within the room.
            pen.X = (widest - line.Width) * request.Align.Share();
            for (var index = line.Start; index < line.End; index++)
            {
                var letter = shaped[index];
                var sink = FontSet.IsChinese(letter.Character) ? 0.02f * FittedSize : 0;
                placed.Add(letter with { Position = pen + new Vector2(0, sink) });
                pen.X += letter.Width * Em;
            }
            if (line.EndsInDots)
                placed.Add(TextShaper.Make(main, '…', null) with { Position = pen });
            pen.Y += LineStep;
        }
    }

    private int TrimEnd(int start, int end)
    {
        while (end > start && shaped[end - 1].IsBlank)
            end--;
        return end;
    }

    private Line MakeLine(int start, int end)
    {
        var width = 0f;
        for (var index = start; index < end; index++)
            width += shaped[index].Width * Em;
        return new Line(start, end, width, false);
    }

    private readonly record struct Line(int Start, int End, float Width, bool EndsInDots);
}
