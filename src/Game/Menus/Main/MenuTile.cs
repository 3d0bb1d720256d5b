namespace Vantaro;

/// <summary>A small tile of a menu: an icon over a word, and a red dot while something waits behind it.</summary>
public sealed class MenuTile : Card
{
    private const float Side = 88;

    private readonly Box dot = new Box(new BoxStyle(Color.Hex(0xFF3B4E), 12).Lined(Color.White, 3)).Hidden();

    public MenuTile(string text, string icon, Action? onPress = null) : base(onPress)
    {
        dot.Name = $"{text} dot";
        this.Sized(Side).With(
            new Sprite(icon).Around(Side / 2, 35, 44, 44),
            new Label(text, TextStyles.Body(19).Colored(Color.White)).At(4, 58, Side - 8, 24),
            dot.Around(Side - 8, 6, 24, 24));
    }

    /// <summary>Asked in every frame.</summary>
    public Func<bool>? HasNews { get; set; }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        dot.IsVisible = HasNews?.Invoke() ?? false;
    }
}
