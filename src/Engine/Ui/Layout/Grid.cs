/*
 * Measures and places children row by row; those out of the flow take no cell and are placed
 * freely. Both passes use CellWidth and MeasureRow, so the same width gives the same row heights.
 */
namespace Vantaro.Engine;

/// <summary>A table: fills columns of equal width row by row, from the top. Each row is as high as its highest child.</summary>
public class Grid(int columns, float gap = 8) : Widget
{
    /// <summary>
    /// Must be at least 1, as widths are divided by it and rows advance by it.
    /// </summary>
    public int Columns { get; set; } = columns;
    public Vector2 Gap { get; set; } = new(gap);

    protected override Vector2 MeasureContent(float availableWidth)
    {
        var cellWidth = CellWidth(availableWidth);
        var widest = 0f;
        var height = 0f;
        for (var first = NextInFlow(0); first < Children.Count;)
        {
            (var size, first) = MeasureRow(first, cellWidth);
            widest = Math.Max(widest, size.X);
            height += size.Y + Gap.Y;
        }
        // Each column and row was counted with a gap, so one comes off: three columns of 50 with
        // gap 8 give 58 * 3 - 8 = 166. Max keeps an empty grid from going negative.
        return Vector2.Max(new Vector2((widest + Gap.X) * Columns, height) - Gap, Vector2.Zero) + Padding.Total;
    }

    protected override void ArrangeChildren()
    {
        var cellWidth = CellWidth(Bounds.Width);
        // Starts one gap too high with no height, so that the first row lands exactly on the top
        // padding.
        var cell = new Rect(Padding.Left, Padding.Top - Gap.Y, cellWidth, 0);
        var count = 0;
        for (var index = 0; index < Children.Count; index++)
        {
            var child = Children[index];
            if (!child.IsInFlow)
            {
                ArrangeFreely(child);
                continue;
            }
            cell = count++ % Columns == 0
                ? new Rect(Padding.Left, cell.Bottom + Gap.Y, cellWidth, MeasureRow(index, cellWidth).Size.Y)
                : cell.Moved(cellWidth + Gap.X, 0);
            child.Arrange(Rect.Around(cell.Center, child.SizeOr(cell.Size)));
        }
    }

    /// <summary>
    /// Without padding, a width of 316 in three columns with gap 8 gives 324 / 3 - 8 = 100.
    /// </summary>
    private float CellWidth(float width) => (width - Padding.Total.X + Gap.X) / Columns - Gap.X;

    private (Vector2 Size, int NextRow) MeasureRow(int index, float cellWidth)
    {
        var size = Vector2.Zero;
        for (var column = 0; column < Columns && index < Children.Count; column++, index = NextInFlow(index + 1))
            size = Vector2.Max(size, Children[index].Measure(cellWidth));
        return (size, index);
    }

    private int NextInFlow(int index)
    {
        while (index < Children.Count && !Children[index].IsInFlow)
            index++;
        return index;
    }
}
