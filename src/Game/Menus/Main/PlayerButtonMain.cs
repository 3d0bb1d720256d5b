/*
 * A pressable card that sets the player's face beside the name, flag, level name and star. The
 * constructor lays out empty labels, Show fills them from a profile, and MeasureContent sizes the
 * card to the result.
 */
namespace Vantaro;

/// <summary>Who is playing: face, name, flag and level. It grows with a long name.</summary>
public sealed class PlayerButtonMain : Card
{
    private const float SmallestWidth = 272;
    private const float LargestWidth = 420;

    /// <summary>
    /// A typed name may contain brackets, which must appear as they are and not act as colour
    /// marks.
    /// </summary>
    private readonly Label name = new("", TextStyles.Display(26), Align.Start) { ObeysMarks = false };
    private readonly Sprite flag = new();
    private readonly Label levelName = new("", TextStyles.Body(18), Align.Start);
    private readonly LevelStar level = new();

    public PlayerButtonMain(PlayerFace face, Action onPress) : base(onPress)
    {
        Name = "player";
        var texts = new Column(0) { name.Sized(0, 30), new Row(6, Align.Start) { flag.Sized(33, 22), levelName }.Sized(0, 24) };
        Add(new Row(10) { face.Tile.Sized(52), texts.Growing(), level.Sized(58) }.Padded(8, 0));
    }

    public void Show(QVPlayerSettings profile)
    {
        name.Text = profile.GetName();
        GameConstants.SetFlag(flag, profile.Model.Flag);
        levelName.Text = profile.LevelName();
        level.LevelIndex = profile.Level();
    }

    /// <summary>
    /// Only the width follows the content: 200 becomes 272, 350 stays and 500 becomes 420.
    /// </summary>
    protected override Vector2 MeasureContent(float availableWidth)
        => new(Math.Clamp(base.MeasureContent(availableWidth).X, SmallestWidth, LargestWidth), 68);
}
