/*
 * Draws a dialog's panel with a title band and an optional close button, and keeps its content
 * below the band. The title and the button are placed by hand through PlaceBand, before the base
 * class measures or arranges.
 */
namespace Vantaro;

/// <summary>The panel of every dialog: a band in the table's blue with the title, and the table's white edge under it.</summary>
public class DialogFrame : Box
{
    public const float BandHeight = 72;

    private readonly Label title = new();

    /// <param name="onClose">With it the band has a close button.</param>
    public DialogFrame(string title = "", Action? onClose = null) : base(Boxes.Dialog)
    {
        Title = title;
        BlocksPointer = true;
        // The top padding of 92 is the band's 72 and a gap of 20.
        Padding = new Edges(28, BandHeight + 20, 28, 28);
        this.title.Style = TextStyles.Display(38).Outlined(Color.Hex(0x123A8C), 2.6f, 2);
        Close = Button.WithIcon("close", onClose!);
        // The button is made even without a handler and only hidden, so Close is never null.
        Close.IsVisible = onClose is not null;
        this.With(this.title, Close);
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    public Button Close { get; }

    protected override Vector2 MeasureContent(float availableWidth)
    {
        PlaceBand(0);
        return base.MeasureContent(availableWidth);
    }

    protected override void ArrangeChildren()
    {
        // Measuring placed the band for a width of 0; here the real width is known.
        PlaceBand(Place?.Rect.Width ?? Bounds.Width);
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        canvas.Box(Area with { Height = BandHeight + 1 }, Boxes.Band);
        canvas.Fill(new Rect(1, BandHeight, Bounds.Width - 2, 5), Color.White);
        canvas.Box(Area, BoxStyle.Ring(Color.Hex(0xE4EAFF), 3, Style.Radius));
    }

    private void PlaceBand(float width)
    {
        // Equal margins keep the title's box central: at width 600 with a close button it runs
        // from 80 to 520.
        var margin = Close.IsVisible ? 80 : 24;
        title.At(margin, 2, width - 2 * margin, BandHeight, Hang.Top | Hang.Wide);
        Close.At(width - 70, 11, 56, 48, Hang.TopRight);
    }
}
