namespace Vantaro;

/// <summary>A row of cells of one whole width, in the order of their names unless told otherwise.</summary>
public sealed class QVUIHorizontalLayout : Row
{
    public QVUIHorizontalLayout(IEnumerable<Widget> cells, bool sorted = true) : base(0, Align.Start)
        => this.With(sorted ? cells.OrderBy(cell => cell.Name, StringComparer.Ordinal) : cells);

    protected override void ArrangeChildren()
    {
        var count = 0;
        foreach (var cell in this)
            count += cell.IsVisible ? 1 : 0;
        foreach (var cell in this)
            cell.Size = cell.Size with { X = MathF.Floor(Bounds.Width / Math.Max(count, 1)) };
        base.ArrangeChildren();
    }
}
