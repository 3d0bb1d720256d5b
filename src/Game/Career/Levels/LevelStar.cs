namespace Vantaro;

/// <summary>A gold star of any size with a level's number on it.</summary>
/// <param name="game">With it the star follows the player's own level.</param>
public sealed class LevelStar(Game? game = null) : Sprite("star_gold")
{
    private readonly Label number = new();

    /// <summary>Counted from 0.</summary>
    public int LevelIndex { get; set; }

    protected override void ArrangeChildren()
    {
        if (number.Parent is null)
            Add(number);
        LevelIndex = game?.PlayerSettings.Level() ?? LevelIndex;
        UITools.ChangeText(number, LevelSystem.DisplayLevel(LevelIndex));
        number.Style = TextStyles.Display(Math.Max(18, MathF.Round(Bounds.Height * 0.44f))).Outlined(Color.Hex(0x8A3D0C), 2, 1);
        number.Offset = new Vector2(0, Bounds.Height * 0.03f);
        base.ArrangeChildren();
    }
}
