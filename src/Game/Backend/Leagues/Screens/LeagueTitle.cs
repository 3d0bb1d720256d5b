/*
 * Shows a league's name and counts down to the end of its competition. Show stores the end; Update
 * then works out the seconds left from the app's clock and rewrites the text when that number
 * changes.
 */
namespace Vantaro;

/// <summary>The league's name over the time that it still runs.</summary>
public sealed class LeagueTitle : Panel
{
    private readonly Label leagueNameLabel = new("", TextStyles.Display(24), Align.End) { ObeysMarks = false };
    private readonly Label timerLabel = new("", TextStyles.Body(20).Colored(Color.Hex(0xFFE9A8)));
    private readonly Row timer;
    private DateTime compEnd;
    /// <summary>
    /// Null equals no number, so the first Update after Show writes the text, even with 0 seconds
    /// left.
    /// </summary>
    private long? shownSeconds;

    public LeagueTitle() : base(20)
    {
        timer = new Row(6, Align.End) { new Sprite("clock") { Color = timerLabel.Style.Color }.Sized(20), timerLabel };
        Add(new Column(0) { leagueNameLabel, timer }.Padded(16, 0));
    }

    /// <param name="end">In local time. Without it there is no timer.</param>
    public void Show(string leagueName, DateTime? end = null)
    {
        leagueNameLabel.Text = leagueName;
        timer.IsVisible = end is not null;
        compEnd = end ?? default;
        shownSeconds = null;
    }

    protected override void Update(float seconds)
    {
        // Rounded up: 0.4 seconds left still counts as 1, and the competition has ended only at 0.
        // A past end is held at 0.
        var left = (long)Math.Max(0, Math.Ceiling((compEnd - Ui!.App.Clock.Now).TotalSeconds));
        if (left == shownSeconds)
            return;
        shownSeconds = left;
        var words = QVFormat.FormatTimeSpanHuman(TimeSpan.FromSeconds(left), "h", "m", "s", useAnd: false);
        timerLabel.Text = left == 0 ? "Competition ended" : $"Ends in: {words}";
    }
}
