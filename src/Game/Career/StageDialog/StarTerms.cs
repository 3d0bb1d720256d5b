/*
 * Lists a stage's stars one per row, rebuilt from scratch by each Show, with the wording taken
 * from StageGoal.
 */
namespace Vantaro;

/// <summary>What each of a stage's stars takes, with a tick at those that are won.</summary>
public sealed class StarTerms : Column
{
    public StarTerms() : base(2) => Padding = new Edges(16, 0);

    public void Show(StageDefinition stage, int starsWon)
    {
        Clear();
        for (var stars = 1; stars <= StarRow.Length; stars++)
        {
            // Highlights only the next star to win: with one star won, row 2 is white and the
            // others are quiet.
            var style = TextStyles.Body(22).Colored(stars == starsWon + 1 ? Color.White : Palette.Quiet);
            Add(new Row(10)
            {
                new StarRow(28) { Count = stars },
                new Label(StageGoal.TermsFor(stage, stars), style, Align.Start).Growing(),
                new Sprite("check") { Color = Palette.Energy, IsVisible = stars <= starsWon }.Sized(24),
            }.Sized(0, 38));
        }
    }

    protected override void Draw(Canvas canvas) => canvas.Box(Area, Boxes.Well);
}
