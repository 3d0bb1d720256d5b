/*
 * Builds the labels and flags once from the sub-stage, then keeps only the countdown text current.
 * Update and the constructor both go through ShowTime, which asks the career for the time left and
 * lets the countdown turn it into words. The flags are read at construction, so a later change of
 * the player's flag needs a new strip.
 */
namespace Vantaro;

/// <summary>The orange strip on a cup's button: its next match, both flags, and when it starts.</summary>
public sealed class SubStageStrip : Box
{
    private readonly PlayerCareer career;
    private readonly StageDefinition stage;
    private readonly GameParameters match;
    private readonly Label startsIn = new("", TextStyles.Display(19).Colored(Color.Hex(0xFFF3C4)).Outlined(ButtonKind.Orange.Lip, 1.6f, 1));
    private readonly MatchCountdown countdown = new("开始时间: ", "现在开始!");

    public SubStageStrip(Game game, StageDefinition stage, SubStageDefinition subStage) : base(Boxes.Coral.Rounded(18))
    {
        career = game.Career;
        this.stage = stage;
        match = subStage.GameParams;
        var opponent = match.GetOpponent(game);
        this.With(
            new Label(subStage.Name, TextStyles.Display(21).Outlined(ButtonKind.Orange.Lip, 1.8f, 1)).At(40, 5, 126, 28),
            new Sprite(GameConstants.CountryForFlag(game.PlayerSettings.Model.Flag).SpriteName).At(9, 10, 30, 20),
            new Sprite(GameConstants.CountryForFlag(opponent.Flag).SpriteName).At(167, 10, 30, 20),
            startsIn.At(8, 33, 190, 24));
        // Fills the label at once; it was created with an empty text and would otherwise wait for
        // the first Update.
        ShowTime();
    }

    protected override void Update(float seconds) => ShowTime();

    private void ShowTime() => startsIn.Text = countdown.TextFor(career.GetTimeTillNextMatch(stage, match));
}
