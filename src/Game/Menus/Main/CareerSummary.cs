/*
 * Builds a card once and refills it from the career on each Refresh; nothing here updates the
 * texts by itself, so a caller must do so after the career has changed. Refresh fills in the
 * heading, counts and bar, then passes the next opponent to ShowOpponent for name, flag and
 * figure. The portrait is made on the first Refresh and is null until then.
 */
namespace Vantaro;

/// <summary>The main menu's card of where the career stands: who is next, and how far the player has come.</summary>
public sealed class CareerSummary : GameComponent
{
    private static readonly Vector2 FigureSize = new(190, 196);

    private readonly Picture figure = new();
    private readonly Label heading = new("", TextStyles.Body(20), Align.Start);
    private readonly Label stage = new("", TextStyles.Display(22).Colored(Palette.Yellow), Align.Start);
    private readonly Label opponent = new("", TextStyles.Outlined(48), Align.Start);
    private readonly Sprite flag = new();
    private readonly Label country = new("", TextStyles.Body().Colored(Color.White), Align.Start);
    private readonly Label stages = new("", TextStyles.Display(26), Align.Start);
    private readonly Label stars = new("", TextStyles.Display(26), Align.End);
    private readonly Bar progress = new(Boxes.GoldFill);
    private CharacterPortrait? portrait;

    /// <summary>
    /// The plate covers only the upper 196 of the card, with square lower corners where the counts
    /// and the bar begin beneath it.
    /// </summary>
    public CareerSummary() => Card = new Card(style: Boxes.Glass.Rounded(26)) { IsFocusable = false }.With(
        new Box(Boxes.Plate(0x4D5FE6, 0x2C35A8, 26) with { BottomRadius = 0 }).At(0, 0, 400, FigureSize.Y),
        new Sprite("glow") { Color = Color.Hex(0x8FD8FF, 0.6f) }.At(204, 0, 196, FigureSize.Y),
        figure.At(204, 0, FigureSize.X, FigureSize.Y),
        heading.At(24, 20, 190, 26),
        stage.At(24, 46, 190, 28),
        opponent.At(24, 78, 190, 56),
        flag.At(24, 142, 45, 30),
        country.At(78, 142, 140, 30),
        stages.At(24, 212, 190, 34),
        new Row(6, Align.End) { new Sprite("star_gold").Sized(30), stars }.At(216, 212, 160, 34),
        progress.At(24, 254, 352, 20));

    /// <summary>A tap on it does what the button above it does, so the keys pass it by.</summary>
    public Card Card { get; }

    public void Refresh()
    {
        var career = Game.Career;
        var ladder = career.Ladder.Stages;
        var current = career.CurrentStage;
        var subStage = career.GetActiveSubstage(current);
        // Capped at the ladder's length: with 10 stages and 12 reached, passed is 10, so the bar
        // is full and the heading turns to the title.
        var passed = Math.Min(career.MaxStageReached, ladder.Length);

        heading.Text = passed < ladder.Length ? "NEXT MATCH" : "DEFEND YOUR TITLE";
        stage.Text = subStage is null ? current.Title : $"{current.Title} {subStage.Name}";
        stages.Text = $"{passed} of {ladder.Length} passed";
        stars.Text = $"{ladder.Sum(career.StarsOf)} / {3 * ladder.Length}";
        // The cast keeps the fraction: 3 of 10 gives 0.3, where whole numbers would give 0.
        progress.Fill = (float)passed / ladder.Length;
        // An active substage's opponent takes precedence over the stage's own, matching the stage
        // line above.
        ShowOpponent(Game.Config.Get<PlayerDB>().GetPlayer((subStage?.GameParams ?? current.GameParams).Opponent));
    }

    protected override void LateUpdate() => portrait?.FitTo(FigureSize);

    private void ShowOpponent(TournamentPlayer player)
    {
        var home = GameConstants.CountryForFlag(player.Flag);
        opponent.Text = player.PlayerName;
        flag.SpriteName = home.SpriteName;
        country.Text = home.CountryName;

        var outfit = Game.Outfits.EmptyHanded(Game.Outfits.Opponent(player));
        // Made once and then reused, so later opponents only change its outfit.
        portrait ??= Add(new CharacterPortrait(Game, outfit, PortraitFraming.Bust, (int)FigureSize.X, (int)FigureSize.Y));
        portrait.Dress(outfit);
        figure.Texture = portrait.Texture;
    }
}
