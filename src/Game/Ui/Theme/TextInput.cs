namespace Vantaro;

/// <summary>A white field with a pencil. Square brackets can't be typed, so that no text of a player holds colour marks.</summary>
public class TextInput : TextField
{
    public TextInput(string text = "", Action<string>? onChange = null) : base(TextStyles.Dark(42))
    {
        Text = text;
        OnChange = onChange;
        Forbidden = "[]";
        Padding = new Edges(28, 0, 72, 0);
    }

    /// <summary>Holds over the size that follows from the height.</summary>
    public float? TextSize { get; init; }

    protected override (Rect Rect, float Radius) Outline => (Area, 22);

    protected override float StateScale => 1;

    protected override Vector2 MeasureContent(float availableWidth) => new(400, 80);

    protected override void ArrangeChildren()
    {
        Label.Style = TextStyles.Dark(TextSize ?? MathF.Round(Bounds.Height * 0.52f));
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Area, Boxes.White.Rounded(22).Lined(RingColor, HasFocus ? 4 : 0));
        canvas.Sprite("edit", Rect.Around(new Vector2(Area.Right - 42, Area.Center.Y), new Vector2(36)), Color.Hex(0x7C88CC));
    }

    /// <summary>Its own yellow line stands for the ring of the keys.</summary>
    protected override void DrawOverChildren(Canvas canvas)
    {
        if (CaretX is { } x)
            canvas.Box(Rect.Around(new Vector2(x + 2, Area.Center.Y), new Vector2(4, Bounds.Height * 0.58f)), new(Palette.Orange, 2));
    }
}
