/*
 * Builds one opponent's row from the ladder's state at construction. One star is enough to count
 * as passed, which is also what opens the next opponent, so the highlight moves on after any win.
 */
using static Vantaro.CareerSettings;

namespace Vantaro;

/// <summary>An opponent in a group's list: face, flag, stars, and the lead that the next star takes.</summary>
public sealed class CareerListButton : LadderRow
{
    public CareerListButton(OlderLadder ladder, CareerOpponent opponent, Texture face, Action onPress)
        : base(opponent.Name, ladder.IsActive(opponent), isPassed: ladder.StarsOf(opponent) > 0, onPress)
    {
        var stars = ladder.StarsOf(opponent);
        // The hint names the lead for one star more than the player has. With 0 stars any win will
        // do and with 3 nothing is left to gain, so both give an empty text, which hides the
        // label.
        var subtitle = stars switch
        {
            1 => $"Win with {opponent.ScoreDiffFor2Stars} lead for 2 stars!",
            2 => $"Win with {opponent.ScoreDiffFor3Stars} lead for 3 stars!",
            _ => "",
        };
        var flag = new Sprite(GameConstants.CountryForFlag(opponent.Flag).SpriteName).Sized(48, 32);
        Content.With(
            new Box(Boxes.Teal.Rounded(18).Lined(Color.White, 3)) { new Picture(face, 15) }.Padded(3, 3).At(16, 16, 96, 96),
            new Column(2)
            {
                new Row(14, Align.Start) { flag, new Label(opponent.Name, TextStyles.Outlined(40)) }.Sized(0, 50),
                new Label(subtitle, TextStyles.Body(), Align.Start) { IsVisible = subtitle.Length > 0 },
            }.At(136, 16, 320, 96),
            new StarRow(52) { Count = stars }.At(464, 38, 156, 52));
    }
}
