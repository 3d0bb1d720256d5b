namespace Vantaro;

/// <summary>
/// An icon and a short text on a dark, round plate: a price, a cost in energy, a time. Without a size it is as wide as they are.
/// </summary>
public class Pill : Row
{
    public Pill(string icon, string text, float height = 40) : base(6)
    {
        Icon = new Sprite(icon) { IsVisible = icon.Length > 0 }.Sized(MathF.Round(height * 0.72f));
        Label = new Label(text, TextStyles.Display(Math.Max(18, MathF.Round(height * 0.62f))));
        Size = new Vector2(0, height);
        Padding = new Edges(height * 0.36f, 0);
        this.With(Icon, Label);
    }

    public Sprite Icon { get; }
    public Label Label { get; }
    public BoxStyle Style { get; set; } = Boxes.Pill;

    protected override void Draw(Canvas canvas) => canvas.Box(Area, Style);
}

/// <summary>A counter of the header: a large icon, the amount, a bar under it if wanted, and a plus where more can be got.</summary>
public class CurrencyPill : Row
{
    public CurrencyPill(string icon, Action? onPlus = null) : base(6)
    {
        Icon = new Sprite(icon).Sized(46);
        IconButton = new Pressable { IsEnabled = false }.Named(icon).Sized(46).With(Icon);
        Plus = Button.WithIcon("plus", onPlus!, ButtonKind.Green).Named($"{icon} plus").Sized(32, 30);
        Plus.IsVisible = onPlus is not null;
        Plus.Offset = new Vector2(0, -1.5f);
        Size = new Vector2(0, 44);
        Padding = new Edges(-2, 0, onPlus is null ? 16 : 8, 0);
        AmountButton = new Pressable { IsEnabled = false }.Named($"{icon} amount").With(new Column(0) { Amount, Bar }.Padded(2, 0));
        this.With(IconButton, AmountButton, Plus);
    }

    public Sprite Icon { get; }

    /// <summary>Holds the icon; switched off until somebody gives it a use.</summary>
    public Pressable IconButton { get; }

    /// <summary>Holds amount and bar; switched off like the icon's button.</summary>
    public Pressable AmountButton { get; }

    public Label Amount { get; } = new("0", TextStyles.Display(25));
    public BarSliderControl Bar { get; }
        = new BarSliderControl { TrackStyle = new BoxStyle(Color.White.Faded(0.2f), 3) }.Sized(62, 6).Hidden();
    public Button Plus { get; }

    protected override void Draw(Canvas canvas) => canvas.Box(Area, Boxes.Pill);
}
