/*
 * Builds a page with the controls, the data folder with the version, and two form buttons. The
 * buttons are made in Build, and OnEnable then decides at each showing which of them can be seen,
 * so Build has to run first.
 */
namespace Vantaro;

/// <summary>How the game is played, where its files are, and the ways to reach the makers.</summary>
public sealed class SupportLayer() : MenuScreen("Support")
{
    /// <summary>
    /// Both are null until Build, since their constructors take Game, which a field initializer
    /// can't read.
    /// </summary>
    private BugReportButton bugReport = null!;
    private FeedbackButton feedback = null!;

    protected override Widget Build()
    {
        bugReport = new BugReportButton(Game);
        feedback = new FeedbackButton(Game);
        // Each starts from a width of 0 and grows, so the row shares its width out between them.
        var forms = new Row(16) { feedback.Sized(0, 64).Growing(), bugReport.Sized(0, 64).Growing() };
        return new Widget
        {
            Veil.FromLeft(900),
            new ScreenHeader("SUPPORT"),
            new ControlsPanel().At(24, 104, 712, 364, Hang.Left),
            BuildAbout().At(24, 480, 712, 136, Hang.Left),
            forms.At(24, 628, 712, 64, Hang.Left),
        };
    }

    protected override void OnEnable()
    {
        // A form without an address could never open, so it gets no button.
        bugReport.IsVisible = Game.SupportMenu.BugReportUrl.Length > 0;
        feedback.IsVisible = Game.SupportMenu.SuggestionUrl.Length > 0;
        bugReport.Refresh();
    }

    private Panel BuildAbout() => new()
    {
        new Label("Your saved game and any crash reports", TextStyles.Body(), Align.Start).At(28, 16, 460, 32),
        new Label($"Vantaro {typeof(Game).Assembly.GetName().Version?.ToString(3)}", TextStyles.Display(24), Align.End)
            .At(496, 16, 188, 32),
        new Box(Boxes.Well)
        {
            new Label(Game.DataFolder, TextStyles.Body().Colored(Color.White), Align.Start) { Wraps = true, ObeysMarks = false },
        }.Padded(20, 4).At(24, 54, 664, 64),
    };
}
