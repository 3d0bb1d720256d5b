/*
 * Builds a key from a caption, a smaller second line and an icon, and derives its measures from
 * the height. Measuring and arranging both go through Dress, which sets text sizes, colours, gaps
 * and visibility before the row is laid out. Draw paints the box from ShownKind, which a subclass
 * can override to change the colours while Kind stays as it was set.
 */
namespace Vantaro;

/// <summary>An icon and a text on a bright key that stands on its lip. Text, icon and corners follow its height.</summary>
public class Button : Pressable
{
    private readonly Sprite icon = new();
    private readonly Label caption = new();
    private readonly Label detail = new();
    private readonly Column texts;
    private readonly Row face;

    public Button(string text, Action? onPress = null, ButtonKind? kind = null, string icon = "") : base(onPress)
    {
        Text = text;
        Kind = kind ?? ButtonKind.Blue;
        Icon = icon;
        texts = new Column(0) { caption, detail };
        // The parameter hides the field of the same name, so the sprite needs "this".
        face = new Row { this.icon, texts };
        Add(face);
    }

    public string Text
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <summary>A smaller second line.</summary>
    public string Detail
    {
        get => detail.Text;
        set => detail.Text = value;
    }

    public string Icon
    {
        get => icon.SpriteName;
        set => icon.SpriteName = value;
    }

    public ButtonKind Kind { get; set; }

    /// <summary>Holds over the size that follows from the height.</summary>
    public float? TextSize { get; set; }

    /// <summary>
    /// An orange button stays the default even after false has been set here.
    /// </summary>
    public override bool IsDefault
    {
        get => base.IsDefault || Kind == ButtonKind.Orange;
        set => base.IsDefault = value;
    }

    /// <summary>
    /// The lip lies below Area, so the outline is made taller to take it in.
    /// </summary>
    protected override (Rect Rect, float Radius) Outline => (Area with { Height = Area.Height + LipDepth }, Radius);

    protected virtual ButtonKind ShownKind => IsEnabled ? Kind : ButtonKind.Grey;

    /// <summary>
    /// A 56 by 56 button gets about 16; the cap of 28 is reached at a shorter side of about 97.
    /// </summary>
    private float Radius => Math.Min(28, Math.Min(Bounds.Width, Bounds.Height) * 0.29f);
    private float LipDepth => Math.Min(7, Bounds.Height / 9);

    /// <summary>A button with nothing but an icon, which is also its name.</summary>
    public static Button WithIcon(string icon, Action onPress, ButtonKind? kind = null)
        => new Button("", onPress, kind, icon).Named(icon).Sized(56);

    /// <summary>For somebody who is looking for the way on: it jumps, and Enter presses it.</summary>
    public void PointOut()
    {
        Focus();
        Pop(from: 1.15f, 0.35f);
        Ui?.App.Audio.Play("tab");
    }

    protected override Vector2 MeasureContent(float availableWidth)
    {
        // Dress must run before the row is measured, since it sets fonts, gap and padding. Without
        // a set height it assumes 80, the height returned below.
        Dress(Size.Y > 0 ? Size.Y : 80);
        return new Vector2(face.Measure(availableWidth).X + 24, 80);
    }

    protected override void ArrangeChildren()
    {
        // The final height can differ from the one assumed while measuring, so everything is sized
        // again before the children are placed.
        Dress(Bounds.Height);
        Travel = LipDepth * 5 / 7;
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        var (top, bottom, lip) = ShownKind;
        var style = new BoxStyle(Color.Lerp(top, Color.White, 0.14f * Hover), Color.Lerp(bottom, top, 0.3f * Hover), Radius)
        {
            Line = Color.White.Faded(0.22f),
            LineWidth = Bounds.Height < 60 ? 2 : 3,
            Lip = lip,
            LipDepth = LipDepth,
            Sheen = Bounds.Height < 40 ? 0 : 0.22f,
        };
        canvas.Box(Area, style.Shadowed(Palette.Shadow, 2 * LipDepth, LipDepth / 2), Sink);
    }

    private void Dress(float height)
    {
        var lip = ShownKind.Lip;
        var color = IsEnabled ? Color.White : Color.Hex(0xC2C6DE);
        // At a height of 80 the caption gets 34, or 30 when a second line has to fit under it.
        // From 100 up a lone caption takes a larger share, 52 at 100.
        var size = TextSize ?? Math.Clamp(MathF.Round(height * (Detail.Length > 0 ? 0.37f : height >= 100 ? 0.52f : 0.43f)), 20, 58);
        caption.Style = TextStyles.Display(size).Colored(color).Outlined(lip);
        detail.Style = TextStyles.Display(Math.Max(18, MathF.Round(size * 0.62f))).Colored(color).Outlined(lip, 1.6f, 1);
        detail.IsVisible = Detail.Length > 0;
        texts.IsVisible = Text.Length > 0;

        icon.IsVisible = Icon.Length > 0;
        // Beside a text the icon follows the text size; alone it follows the height, so a height
        // of 56 gives 37.
        icon.Size = new Vector2(MathF.Round(texts.IsVisible ? size * 1.2f : height * 0.66f));
        icon.DropColor = lip;
        icon.Color = color;
        face.Gap = size * 0.3f;
        face.Padding = new Edges(texts.IsVisible ? Math.Min(16, height / 5) : 0, 0);
    }
}
