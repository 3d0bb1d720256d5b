/*
 * Lays out two offers, each a panel with a button, above a panel with the game's version and data
 * folder. Build also keeps the bug report button in a field, because OnEnable refreshes it each
 * time it runs.
 */
namespace Vantaro;

/// <summary>The ways to reach the makers, and what they will ask for.</summary>
public sealed class SupportLayer() : MenuScreen("Support")
{
    /// <summary>
    /// Set while Build runs; OnEnable uses it unchecked, so Build has to come first.
    /// </summary>
    private BugReportButton bugReport = null!;

    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(900),
        new ScreenHeader("SUPPORT"),
        Offer("Tell us what you think", "What do you like, what do you miss?", new FeedbackButton(Game)).At(24, 136, 712, 136, Hang.Left),
        Offer("Something went wrong?", "Reports need a connection to our server.", bugReport = new BugReportButton(Game))
            .At(24, 288, 712, 136, Hang.Left),
        new Panel
        {
            new Label($"Vantaro {typeof(Game).Assembly.GetName().Version?.ToString(3)}", TextStyles.Display(30), Align.Start)
                .At(28, 20, 656, 40),
            new Label("Your saved game and any crash reports are in this folder:", TextStyles.Body(), Align.Start).At(28, 62, 656, 32),
            new Box(Boxes.Well)
            {
                new Label(Game.DataFolder, TextStyles.Body().Colored(Color.White), Align.Start) { Wraps = true, ObeysMarks = false },
            }.Padded(20, 4).At(24, 106, 664, 72),
        }.At(24, 440, 712, 202, Hang.Left),
    };

    protected override void OnEnable() => bugReport.Refresh();

    /// <summary>
    /// Texts end at 428 and the button spans 448 to 688, which leaves 24 at the right of the 712
    /// wide panel.
    /// </summary>
    private static Panel Offer(string title, string text, Button button) => new()
    {
        new Label(title, TextStyles.Display(30), Align.Start).At(28, 28, 400, 40),
        new Label(text, TextStyles.Body(), Align.Start).At(28, 72, 400, 32),
        button.At(448, 28, 240, 72),
    };
}
