/*
 * Shows a row of equal cells with a plate that slides to the selected one. Update moves the plate,
 * ArrangeChildren tints the cells by their distance from it, and Draw paints it at the same
 * position.
 */
namespace Vantaro;

public readonly record struct Tab(string Text, string Icon = "")
{
    public static implicit operator Tab(string text) => new(text);
}

/// <summary>One strip of tabs, 56 high. A white plate glides to the chosen one.</summary>
public class Tabs : ChoiceControl
{
    private const float Rim = 6;
    private const float TextSize = 25;

    private readonly List<Row> cells;
    /// <summary>
    /// Measured in cells, so 0.5 is halfway between the first two; null until the first Update,
    /// when it starts at the selection without a glide.
    /// </summary>
    private float? plate;

    public Tabs(IEnumerable<Tab> tabs, Action<int>? onChange = null)
    {
        OnChange = onChange;
        cells = [.. tabs.Select(MakeCell)];
        Add(new Row(0).Padded(Rim, Rim).With(cells));
    }

    public override int Count => cells.Count;

    /// <summary>
    /// Relies on MakeCell putting the sprite first, which it does even for a tab without an icon.
    /// </summary>
    protected Sprite IconOf(int index) => (Sprite)cells[index].Children[0];

    protected override Vector2 MeasureContent(float availableWidth) => new(132 * Count, 56);

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        // The exponential makes the glide independent of the frame rate; a step of 1/60 second
        // leaves about two thirds of the gap.
        plate = float.Lerp(Selected, plate ?? Selected, MathF.Exp(-24 * seconds));
    }

    protected override void ArrangeChildren()
    {
        for (var index = 0; index < Count; index++)
            cells[index].Color = Color.Lerp(Palette.Navy, Palette.Quiet, Math.Min(1, Math.Abs(index - (plate ?? Selected))));
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        var inner = Area.Grown(-Rim);
        var width = inner.Width / Count;
        canvas.Box(Area, Boxes.Pill.Rounded(20));
        canvas.Box(inner with { X = inner.X + width * (plate ?? Selected), Width = width }, Boxes.White.Rounded(14));
    }

    private static Row MakeCell(Tab tab) => new Row
    {
        new Sprite(tab.Icon) { IsVisible = tab.Icon.Length > 0 }.Sized(30),
        new Label(tab.Text, TextStyles.Display(TextSize)) { IsVisible = tab.Text.Length > 0 },
    }.Padded(6, 0).Growing();
}
