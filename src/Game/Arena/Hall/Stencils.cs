/*
 * Paints the words for boards and ribbons. Both methods return a Painting with a callback that
 * draws with Ink and Accent, which are channels rather than final colours, so one painting serves
 * arenas of different colours. Boards makes a fixed number of cells and repeats words to fill
 * them, while Ribbon divides a fixed length among its words. Stands relies on RibbonAspect to lay
 * ribbons out undistorted.
 */
namespace Vantaro;

/// <summary>The paintings of the surface "sign": red is lettering and green the accent, whose colours the arena gives.</summary>
public static class Stencils
{
    public const int BoardCells = 4;

    /// <summary>A ribbon's painting is so many times as long as it is high.</summary>
    public const int RibbonAspect = 8;

    private static Color Ink => new(1, 0, 0);
    private static Color Accent => new(0, 1, 0);

    /// <summary>Boards side by side; every second one has the accent's colour.</summary>
    public static Painting Boards(IReadOnlyList<string> words)
    {
        const int width = 384;
        const int height = 192;
        return new(BoardCells * width, height, painter =>
        {
            painter.Box(Vector2.Zero, new(BoardCells * width, height), Color.Black);
            for (var cell = 0; cell < BoardCells; cell++)
            {
                // Even cells get a stripe of 14 pixels at the bottom, odd ones are filled.
                var top = cell % 2 == 0 ? height - 14 : 0;
                painter.Box(new(cell * width, top), new(width, height - top), Accent);
                // Words start over when they run out: three of them give a, b, c, a. The list must
                // not be empty.
                painter.Text(words[cell % words.Count], new((cell + 0.5f) * width, 92), new(76, Ink) { MaxWidth = width - 56 });
            }
        });
    }

    public static Painting Ribbon(IReadOnlyList<string> words)
    {
        const int height = 128;
        const int length = height * RibbonAspect;
        return new(length, height, painter =>
        {
            // Begins and ends with the accent, so that repeats join without a seam.
            painter.Gradient(Vector2.Zero, new(length, height), isDownward: false, Accent, Color.Black, Accent, Color.Black, Accent);
            painter.Box(new(0, 0), new(length, 4), Accent with { R = 0.55f });
            painter.Box(new(0, height - 4), new(length, 4), Accent with { R = 0.25f });
            var cell = (float)length / words.Count;
            foreach (var (index, word) in words.Index())
            {
                // Moved right to make room for the arrows. The width left for a word is positive
                // for up to six words: 1024 / 6 - 150 is about 20.
                painter.Text(word, new((index + 0.5f) * cell + 30, height / 2), new(62, Ink) { MaxWidth = cell - 150 });
                for (var arrow = 0; arrow < 3; arrow++)
                    Chevron(painter, index * cell + 4 + arrow * 20, Ink.WithAlpha(0.3f + 0.25f * arrow));
            }
        })
        { Repeats = true };
    }

    private static void Chevron(IPainter painter, float x, Color color)
        => painter.Polygon(color, new(x, 34), new(x + 10, 34), new(x + 30, 64), new(x + 10, 94), new(x, 94), new(x + 20, 64));
}
