namespace Vantaro;

/// <summary>A box that can be pressed as a whole: a tile, a row, a card. Navy glass unless it is given another style.</summary>
public class Card(Action? onPress = null, BoxStyle? style = null) : Pressable(onPress)
{
    public BoxStyle Style { get; set; } = style ?? Boxes.Glass;

    protected override (Rect Rect, float Radius) Outline => (Area with { Height = Area.Height + Style.LipDepth }, Style.Radius);

    protected override void Draw(Canvas canvas)
    {
        var top = Color.Lerp(Style.Top, Color.White, 0.1f * Hover);
        var bottom = Color.Lerp(Style.Bottom, Color.White, 0.05f * Hover);
        canvas.Box(Area, Style with { Top = top, Bottom = bottom }, Sink);
    }
}

/// <summary>Navy glass that a touch doesn't pass through.</summary>
public class Panel : Box
{
    public Panel(float radius = 22) : base(Boxes.Glass.Rounded(radius)) => BlocksPointer = true;
}
