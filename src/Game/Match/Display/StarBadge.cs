namespace Vantaro;

/// <summary>A gold star with a player's level on it.</summary>
public sealed class StarBadge : Sprite
{
    private readonly Label level;

    public StarBadge(float textSize) : base("star_gold")
    {
        level = new Label("", TextStyles.Display(textSize).Outlined(Color.Hex(0x7A3E06), 2.2f, 1)) { Offset = new Vector2(0, 2) };
        Add(level);
    }

    public string Text
    {
        get => level.Text;
        set => level.Text = value;
    }
}
