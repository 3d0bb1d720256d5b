/*
 * Shows one tournament in a modal window with a row for each match and a button to play. Show does
 * the filling from the player's progress, so it is called for each opening. The button only
 * invokes the callback it was given; closing the window is left to OnCancel or to that callback.
 */
namespace Vantaro;

/// <summary>A tournament at a glance: its matches as rows, and the stars that it has brought.</summary>
public sealed class TournamentCareerDialog : UILayer
{
    private readonly Sprite flag = new();
    private readonly Column table = new(8, Align.Start);
    private readonly StarRow stars = new(56, middleScale: 1.22f);
    private readonly DialogFrame frame;
    private readonly ScrollView scrollView;
    private Action? onComplete;

    public TournamentCareerDialog()
    {
        scrollView = new ScrollView(table);
        frame = new DialogFrame("", OnCancel).At(320, 120, 640, 480).With(
            flag.At(22, 20, 54, 36),
            scrollView.At(40, 100, 560, 176),
            stars.At(0, 288, 640, 72),
            new Button("开始", OnPlay, ButtonKind.Orange, "play").At(180, 370, 280, 80));
    }

    public void Show(StageDefinition stage, Action? onPlay)
    {
        onComplete = onPlay;
        Navigation.PushModal(this);
        var run = new TournamentRun(Game, stage);
        // Comes before the rows are made, since they read the progress, and before Current picks a
        // child of the table: after a run won through it could point past the last row.
        run.RestartIfOver();

        frame.Title = stage.Title;
        GameConstants.SetFlag(flag, stage.Flag);
        stars.Count = Game.Career.StarsOf(stage);
        table.Clear();
        table.With(stage.SubStages.Select((_, index) => new TournamentCareerDialogStage(Game).Init(stage, index).Sized(560, 52)));
        UITools.CenterOnScroll(table.Children[run.Current], scrollView, atOnce: true);
    }

    /// <summary>
    /// Without a callback the button does nothing.
    /// </summary>
    public void OnPlay() => onComplete?.Invoke();

    public void OnCancel() => Close();

    protected override Widget Build() => new Widget { new Veil(), frame };

    protected override void OnBack() => OnCancel();
}
