/*
 * Fills its parts once, in Init, from the stage's definition and the saved progress. It doesn't
 * follow later changes, so the table makes new rows for each showing.
 */
namespace Vantaro;

/// <summary>One match of a tournament as a row: flag, name and stars. Only the match that comes next is bright.</summary>
public sealed class TournamentCareerDialogStage : Box
{
    private readonly Game game;
    private readonly Sprite flag = new Sprite().Sized(42, 28);
    private readonly Label name = new Label("", TextStyles.Display(26), Align.Start).Growing();
    private readonly StarRow stars = new(34);

    public TournamentCareerDialogStage(Game game) : base(Boxes.Well.Rounded(16))
    {
        this.game = game;
        Size = new Vector2(0, 52);
        Add(new Row(12) { flag, name, stars }.Padded(14, 0));
    }

    public TournamentCareerDialogStage Init(StageDefinition stage, int index)
    {
        var subStage = stage.SubStages[index];
        var run = game.Career.GetStageProgress(stage.StageId);
        var next = run.NextMatch(stage.SubStages.Length);
        name.Text = subStage.Name;
        GameConstants.SetFlag(flag, subStage.GameParams.GetOpponent(game).Flag);
        // From the next match on the row shows no stars, whatever score the progress holds for it.
        stars.Count = index < next ? run.GetSubStageProgress(index).PlayerScore : 0;
        // With match 2 next, rows 0 and 1 are half faded, row 2 is full and row 3 stands at a
        // quarter.
        Alpha = (index - next) switch
        {
            < 0 => 0.5f,
            0 => 1,
            _ => 0.25f,
        };
        return this;
    }
}
