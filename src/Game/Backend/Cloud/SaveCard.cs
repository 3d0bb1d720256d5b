/*
 * Lays out its labels once in the constructor, empty at first, and fills them when Show is given a
 * profile, its scores and the ladder. Show may be called again, since it overwrites each text and
 * StarCount. The card keeps no reference to those records, so a later change to them appears only
 * after another Show.
 */
namespace Vantaro;

/// <summary>What a player would know a saved game by: its name, how far its career has come, and its money.</summary>
public sealed class SaveCard : Box
{
    private readonly Label name = new("", TextStyles.Display(32), Align.Start) { ObeysMarks = false };
    private readonly Label stage = Figure();
    private readonly Label stars = Figure();
    private readonly Label tokens = Figure();
    private readonly Label coins = Figure();
    private readonly Label cash = Figure();

    public SaveCard(string place, string icon) : base(Boxes.Well) => this.With(
        new Sprite(icon) { Color = Palette.Pale }.At(24, 18, 30, 30),
        new Label(place, TextStyles.Body(), Align.Start).At(64, 16, 272, 34),
        name.At(24, 56, 312, 48),
        Line("trophy", stage).At(24, 112, 312, 44),
        Line("star_gold", stars).At(24, 158, 164, 44),
        Line("token", tokens).At(196, 158, 148, 44),
        Line("coin", coins).At(24, 204, 164, 44),
        Line("cash", cash).At(196, 204, 148, 44));

    public int StarCount { get; private set; }

    public void Show(PlayerModel profile, CareerScoreDAO scores, PlayerCareerStages ladder)
    {
        var stages = ladder.Stages.Length;
        StarCount = scores.StageScores.Sum(entry => entry.Stars);
        // A null name counts as empty, and so does one of which Clean leaves nothing.
        name.Text = PlayerName.Clean(profile.Name ?? "") is { Length: > 0 } given ? given : "No name yet";
        // MaxStageReached counts from zero: on a ladder of 40 stages, 0 gives "Stage 1 of 40", 39
        // gives "Stage 40 of 40", and 40 gives "Career complete".
        stage.Text = scores.MaxStageReached < stages ? $"Stage {scores.MaxStageReached + 1} of {stages}" : "Career complete";
        stars.Text = StarCount == 1 ? "1 star" : $"{StarCount} stars";
        tokens.Text = QVFormat.FormatPrice(InRange.Count(profile.Diamonds));
        coins.Text = QVFormat.FormatPrice(InRange.Count(profile.Coins));
        cash.Text = QVFormat.FormatPrice(InRange.Count(profile.QvDollars));
    }

    private static Label Figure() => new("", TextStyles.Display(26), Align.Start);

    private static Row Line(string icon, Label figure) => new(10) { new Sprite(icon).Sized(36), figure.Growing() };
}
