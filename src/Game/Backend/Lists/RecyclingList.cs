namespace Vantaro;

/// <summary>A virtualised list of any length: only the rows near its window exist, and they are filled anew as it scrolls.</summary>
/// <param name="fill">A row has shown other items before, so this sets all that it shows.</param>
public sealed class RecyclingList<TItem, TRow>(Func<TRow> createRow, Action<TRow, TItem> fill) : ScrollView(new Widget())
    where TRow : Widget
{
    private const int Spare = -1;

    /// <summary>Rows are kept this far beyond the window, so that the arrow keys always find a next one.</summary>
    private const float Reach = 120;

    private readonly List<Slot> slots = [];

    /// <summary>Where each line starts, and where one more would.</summary>
    private readonly List<float> tops = [0];

    private int? indexToCentre;
    private (int First, int End) filled;

    public float RowHeight { get; init; } = 64;

    /// <summary>For items of different heights; the first of a line decides.</summary>
    public Func<TItem, float>? HeightOf { get; init; }

    public float Gap { get; init; } = 8;
    public int Columns { get; init; } = 1;

    public IReadOnlyList<TItem> Items { get; private set; } = [];

    /// <summary>Those that show an item now, in the list's order.</summary>
    public IEnumerable<TRow> Rows => slots.Where(slot => slot.Index != Spare).OrderBy(slot => slot.Index).Select(slot => slot.Row);

    /// <summary>It stays scrolled as far as it was, and each place keeps its row, and with it the focus.</summary>
    public void Show(IEnumerable<TItem> items)
    {
        Items = [.. items];
        tops.RemoveRange(1, tops.Count - 1);
        for (var index = 0; index < Items.Count; index += Columns)
            tops.Add(tops[^1] + (HeightOf?.Invoke(Items[index]) ?? RowHeight) + Gap);
        Content.Size = new Vector2(0, Math.Max(1, tops[^1] - Gap));
        Use(Math.Min(filled.First, Items.Count), Math.Min(filled.End, Items.Count));
        Refill();
    }

    /// <summary>For when what the rows show of their items has changed.</summary>
    public void Refill()
    {
        foreach (var slot in slots)
        {
            if (slot.Index != Spare)
                fill(slot.Row, Items[slot.Index]);
        }
    }

    /// <summary>Jumps so that an item is in the middle, as far as the ends allow. A hidden list does so when it is shown.</summary>
    public void Centre(int index) => indexToCentre = index;

    /// <summary>Where an item lies now, measured from the top of the window.</summary>
    public Rect RectOf(int index) => PlaceOf(index).Moved(Padding.Left, Padding.Top - Position);

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        if (indexToCentre is not { } index)
            return;
        indexToCentre = null;
        Ui!.Arrange();
        ScrollTo(index < Items.Count ? Padding.Top + PlaceOf(index).Center.Y - Bounds.Height / 2 : 0, atOnce: true);
    }

    protected override void ArrangeChildren()
    {
        // Held arrow keys run ahead of the scrolling.
        var ahead = Math.Clamp(Destination - Position, -Bounds.Height, Bounds.Height);
        var first = LineAt(Position + Math.Min(ahead, 0) - Reach);
        var last = LineAt(Position + Math.Max(ahead, 0) + Bounds.Height + Reach);
        Use(Math.Min(first * Columns, Items.Count), Math.Min((last + 1) * Columns, Items.Count));
        foreach (var slot in slots)
        {
            if (slot.Index != Spare)
                slot.Row.Place = new Place(PlaceOf(slot.Index), Hang.TopLeft);
        }
        base.ArrangeChildren();
    }

    private Rect PlaceOf(int index)
    {
        var (line, column) = Math.DivRem(index, Columns);
        var step = (Area.Inset(Padding).Width + Gap) / Columns;
        return new Rect(column * step, tops[line], step - Gap, tops[line + 1] - tops[line] - Gap);
    }

    private int LineAt(float y)
    {
        var found = tops.BinarySearch(y);
        return found >= 0 ? found : Math.Max(0, ~found - 1);
    }

    private void Use(int first, int end)
    {
        foreach (var slot in slots)
        {
            if (slot.Index < first || slot.Index >= end)
                slot.Index = Spare;
        }
        for (var index = first; index < end; index++)
        {
            if (index >= filled.First && index < filled.End)
                continue;
            var slot = TakeSlot();
            slot.Index = index;
            fill(slot.Row, Items[index]);
        }
        foreach (var slot in slots)
            slot.Row.IsVisible = slot.Index != Spare;
        filled = (first, end);
    }

    private Slot TakeSlot()
    {
        if (slots.Find(static slot => slot.Index == Spare) is { } spare)
            return spare;
        var row = createRow();
        Content.Add(row);
        return slots.Added(new Slot(row));
    }

    private sealed class Slot(TRow row)
    {
        public TRow Row => row;
        public int Index { get; set; }
    }
}
