/*
 * Shows one interval as a titled box of event cards and picks the event to play next. Init may be
 * called again and again: it works out from CareerStats whether the interval is running, finished
 * or still to come, restyles the box and hands over to ShowEvents, which fills the cards.
 */
namespace Vantaro;

/// <summary>One month of the calendar with its events in two columns. The running one is blue, in a white frame.</summary>
public sealed class SeasonIntervalDisplay : Box
{
    public const float FinishedAlpha = 0.5f;

    private static readonly BoxStyle Current = Boxes.Plate(0x3E9BFF, 0x1A5FD0, 30).Lined(Color.White, 6);

    private readonly Game game;
    private readonly CareerSeasonLayer seasonLayer;
    private readonly Label titleLabel = new("", TextStyles.Display(28), Align.Start);
    private readonly Grid table = new(2, 16);
    private readonly List<SeasonEventButton> eventButtons = [];

    public SeasonIntervalDisplay(Game game, CareerSeasonLayer seasonLayer) : base(Boxes.Glass)
    {
        this.game = game;
        this.seasonLayer = seasonLayer;
        this.Sized(836, 0).Add(new Column(8, Align.Start) { titleLabel, table });
    }

    public void Init(SeasonInterval interval)
    {
        var stats = game.CareerStats;
        // The active interval stops running once all its events are finished. It then counts as
        // finished and is dimmed, although the calendar hasn't moved on yet.
        var isRunning = stats.IsCurrentInterval(interval) && !stats.IsPlayedAllEvents(interval);
        var isFinished = !isRunning && !stats.IsAfterCurrentInterval(interval);
        // A tween left over from earlier would go on changing the values that are set next.
        StopTweens();
        Scale = 1;
        Alpha = isFinished ? FinishedAlpha : 1;
        Style = isRunning ? Current : Boxes.Glass.Rounded(26);
        Padding = new Edges(24, isRunning ? 18 : 12, 24, isRunning ? 30 : 20);
        titleLabel.Text = interval.IntervalName + (isFinished ? " - Finished" : isRunning ? " (Current)" : "");
        titleLabel.Style = isRunning ? TextStyles.Outlined(38) : TextStyles.Display(28);
        titleLabel.Size = new Vector2(0, isRunning ? 48 : 38);
        ShowEvents(interval, isRunning);
    }

    private void ShowEvents(SeasonInterval interval, bool isRunning)
    {
        var events = interval.EventsForInterval;
        // The unfinished event with the highest StageIndex wins, and the first in the list on a
        // tie. Null, when nothing is running, matches no event, so no card is marked.
        var next = isRunning ? NextEvent(interval) : null;
        // Cards are added but never removed. After an interval of 5 events, one of 3 reuses the
        // first three cards and hides the other two.
        while (eventButtons.Count < events.Length)
            table.Add(eventButtons.Added(new SeasonEventButton(game, seasonLayer)));
        foreach (var (index, button) in eventButtons.Index())
        {
            button.IsVisible = index < events.Length;
            if (button.IsVisible)
                button.Init(events[index], interval, isLarge: isRunning, isNext: ReferenceEquals(events[index], next));
        }
    }

    /// <summary>An event that is under way comes before one that hasn't begun.</summary>
    private SeasonEvent? NextEvent(SeasonInterval interval) => interval.EventsForInterval
        .Where(entry => game.CareerStats.GetActiveEvent(entry.NamedEventId) is not { IsFinished: true })
        .MaxBy(entry => game.CareerStats.GetActiveEvent(entry.NamedEventId)?.StageIndex ?? 0);
}
