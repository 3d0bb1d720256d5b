/*
 * Reads the player's mood anew on each update and shows it twice, as the fill of a bar and as the
 * face that MoodConfig picks for it. It listens to no event, so a change in Game.Mood appears with
 * the next update.
 */
namespace Vantaro;

/// <summary>A card of 202 x 100 with the player's mood as a face. Pressed, it says how to raise it.</summary>
public sealed class MoodDisplayController : Card
{
    private readonly Game game;
    private readonly MoodConfig config;
    private readonly Sprite display = new();
    private readonly Bar bar = new(Boxes.GoldFill);

    public MoodDisplayController(Game game)
    {
        this.game = game;
        config = game.Config.Get<MoodConfig>();
        this.With(
            display.At(12, 11, 52, 52),
            new Label("Mood", TextStyles.Display(23), Align.Start).At(72, 18, 80, 38),
            new Sprite("info") { Color = Palette.Quiet }.At(160, 24, 26, 26),
            bar.At(18, 69, 166, 12));
        UpdateSprite();
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        UpdateSprite();
    }

    protected override void OnPressed()
        => game.Dialog.ShowOk("Send gift?", "Send gifts, invites and requests to your friends to improve your mood", "Ok");

    private void UpdateSprite()
    {
        // The face is looked up with what the bar holds after this line, so both come from a
        // single reading of the mood.
        bar.Fill = game.Mood.GetMood();
        display.SpriteName = config.GetSpriteForMood(bar.Fill);
    }
}
