namespace Vantaro.Engine;

/// <summary>A text. One that doesn't fit gets smaller and at last ends in "…". "[FFFF00]" colours what follows, up to "[-]".</summary>
public class Label(string text, TextStyle style, Align align = Align.Center) : Widget
{
    private readonly TextLayout layout = new();
    private TextLayout? unbounded;

    public Label(string text = "") : this(text, new TextStyle(Typeface.Display, 28))
    {
    }

    public string Text { get; set; } = text;
    public TextStyle Style { get; set; } = style;
    public Align Align { get; set; } = align;
    public Align VerticalAlign { get; set; } = Align.Center;

    /// <summary>Breaks lines at its width. A "\n" always breaks.</summary>
    public bool Wraps { get; set; }

    /// <summary>False shows colour marks as they are written, for texts that people type.</summary>
    public bool ObeysMarks { get; set; } = true;

    /// <summary>How many letters are drawn, for a text that ticks in.</summary>
    public int ShownLetters { get; set; } = int.MaxValue;

    /// <summary>The text as it was last laid out.</summary>
    public TextLayout Layout => layout;

    /// <summary>The part of the area that the letters take.</summary>
    public Rect TextRect => new((Bounds.Size - layout.Size) * new Vector2(Align.Share(), VerticalAlign.Share()), layout.Size);

    public override string ToString() => $"\"{Text}\"";

    protected override Vector2 MeasureContent(float availableWidth)
    {
        if (Ui is not { } ui)
            return Vector2.Zero;
        unbounded ??= new TextLayout();
        unbounded.Set(ui.Fonts, Request(new Vector2(Wraps ? availableWidth : float.PositiveInfinity, float.PositiveInfinity)));
        return unbounded.Size;
    }

    protected override void ArrangeChildren()
    {
        if (Ui is { } ui)
            layout.Set(ui.Fonts, Request(Bounds.Size));
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas) => canvas.Text(layout, TextRect.Min, ShownLetters);

    private TextRequest Request(Vector2 room) => new(Text, Style, room, Align, Wraps, ObeysMarks);
}
