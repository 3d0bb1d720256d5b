/*
 * Lays out its labels and sprites once, in the constructor, and takes their contents from Show.
 * The texts are empty until then. It keeps no hold on the profile, so Show has to be called again
 * after a change of name, flag or level.
 */
namespace Vantaro;

/// <summary>Who is playing: face, name, flag and level.</summary>
public sealed class PlayerButtonMain : Card
{
    private readonly Label name = new("", TextStyles.Display(26), Align.Start) { ObeysMarks = false };
    private readonly Sprite flag = new();
    private readonly Label levelName = new("", TextStyles.Body(18), Align.Start);
    private readonly Label stars = new("", TextStyles.Display(22).Outlined(Color.Hex(0x8A4A08)));

    public PlayerButtonMain(PlayerFace face, Action onPress) : base(onPress)
    {
        Name = "player";
        this.With(
            face.Tile.At(8, 8, 52, 52),
            name.At(70, 6, 190, 30, Hang.Wide),
            flag.At(70, 38, 33, 22),
            levelName.At(110, 37, 150, 24, Hang.Wide),
            new Sprite("star_gold") { stars.At(0, 5, 58, 54) }.At(264, 4, 58, 58, Hang.Right));
    }

    public void Show(QVPlayerSettings profile)
    {
        name.Text = profile.GetName();
        // The profile's flag is only a key; the country looked up for it names the sprite.
        flag.SpriteName = GameConstants.CountryForFlag(profile.Model.Flag).SpriteName;
        levelName.Text = profile.LevelName();
        stars.Text = $"{LevelSystem.DisplayLevel(profile.Level())}";
    }
}
