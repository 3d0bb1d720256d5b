/*
 * Shows the active season as a scrolling list of intervals and moves the career on when one is
 * finished. Init is the centre: OnEnable, the reset, the skip and the next-season button all end
 * in it. It first advances the stats if the active interval is played out, then fills the list,
 * then starts the task that scrolls to the right place. The stats hold the state, while this layer
 * keeps only widgets, which it reuses across seasons.
 */
namespace Vantaro;

/// <summary>The season's calendar. Opening it turns the page when all events of the month are over.</summary>
public sealed class CareerSeasonLayer() : MenuScreen("Season")
{
    /// <summary>How long a month that has just ended stays in the middle.</summary>
    private const float FarewellSeconds = 0.8f;

    /// <summary>Behind the list, so that the faded months can still be read.</summary>
    private static readonly Color Shade = Palette.Night.Faded(0.86f);

    private readonly Column table = new Column(16, Align.Start).Padded(12, 16);
    private readonly List<SeasonIntervalDisplay> intervals = [];
    private readonly Pill seasonEnd = new("flag", "", 48);
    private readonly ScreenHeader header = new();
    private ScrollView scrollView = null!;
    private Button nextSeason = null!;

    private TournamentCareerStats Stats => Game.CareerStats;
    private SeasonDefinitions Calendar => Game.Config.Get<SeasonDefinitions>();
    /// <summary>
    /// The active id must be in the calendar: GetSeason returns null for an unknown one, and the
    /// operator here only quiets the compiler.
    /// </summary>
    private Season ActiveSeason => Calendar.GetSeason(Stats.ActiveSeasonId)!;

    public void Init()
    {
        var season = ActiveSeason;
        // Noted before the stats may move on, because the farewell starts from the month that has
        // just ended.
        var before = Stats.ActiveInterval;
        // Moves on by one interval per Init at most. After the season's last interval
        // GetNextInterval gives null, so the stats stay put and the next-season button below
        // appears instead.
        if (Stats.IsPlayedAllEvents(before) && season.GetNextInterval(before) is { } next)
            Stats.BeginSeasonInterval(season, next);

        header.Title = season.SeasonName.ToUpperInvariant();
        ShowIntervals(season);
        // Reads the active interval again, as it may have changed above; a fresh month with events
        // still to play keeps the button hidden.
        nextSeason.IsVisible = Stats.IsPlayedAllEvents(Stats.ActiveInterval);
        if (nextSeason.IsVisible)
            nextSeason.Focus();
        // A scroll left over from an earlier Init would pull the list towards an outdated month.
        StopTasks();
        // DisplayOf looks into the list that ShowIntervals fills, so this has to come after it.
        StartTask(Centre(DisplayOf(before), DisplayOf(Stats.ActiveInterval)));
    }

    public void OnResetButtonPressed() => Begin(Calendar.Seasons[0], Calendar.Seasons[0].SeasonIntervals[0]);

    public void OnNextSeasonButtonPressed()
    {
        Stats.AdvanceToNextSeason();
        Init();
    }

    /// <summary>Gives up the events of the running month.</summary>
    public void SkipTo(SeasonInterval interval) => Begin(ActiveSeason, interval);

    protected override Widget Build()
    {
        scrollView = new ScrollView(table);
        nextSeason = new Button("Next season", OnNextSeasonButtonPressed, ButtonKind.Orange, "calendar");
        var reset = new Button("Reset", OnResetButtonPressed, ButtonKind.Red) { IsVisible = Game.ConfigBase.Debug };
        return new Widget
        {
            new Veil(new BoxStyle(Color.Clear, Shade) { IsSideways = true }).At(320, 0, 140, 720, Hang.Right | Hang.Tall),
            new Veil(new BoxStyle(Shade)).At(460, 0, 820, 720, Hang.Right | Hang.Tall),
            Veil.FromTop(),
            header,
            scrollView.At(408, 84, 860, 636, Hang.Right | Hang.Tall),
            nextSeason.At(24, 624, 320, 72, Hang.BottomLeft),
            reset.At(24, 100, 120, 52, Hang.TopLeft),
        };
    }

    protected override void OnEnable() => Init();

    private void Begin(Season season, SeasonInterval interval)
    {
        Stats.BeginSeasonInterval(season, interval);
        Init();
    }

    /// <summary>
    /// An id that the active season lacks gives index -1, on which the list throws, so pass only
    /// intervals of that season.
    /// </summary>
    private SeasonIntervalDisplay DisplayOf(SeasonInterval interval) => intervals[ActiveSeason.GetIntervalIndex(interval.IntervalId)];

    private void ShowIntervals(Season season)
    {
        // The list only grows. After a season of 12 intervals, one of 10 reuses the first ten
        // displays and the loop below hides the other two.
        while (intervals.Count < season.SeasonIntervals.Length)
            table.Add(intervals.Added(new SeasonIntervalDisplay(Game, this)));
        foreach (var (index, display) in intervals.Index())
        {
            display.IsVisible = index < season.SeasonIntervals.Length;
            if (display.IsVisible)
                display.Init(season.SeasonIntervals[index]);
        }
        seasonEnd.Label.Text = $"End of {season.SeasonName}";
        table.Add(seasonEnd.Sized(320, 48));
    }

    private IEnumerator<Wait> Centre(SeasonIntervalDisplay first, SeasonIntervalDisplay current)
    {
        // Jumps without animation, so the list opens on the old month before any scroll begins.
        UITools.CenterOnScroll(first, scrollView, atOnce: true);
        // No month ended on this Init, so there is nothing to bid farewell to.
        if (first == current)
            yield break;
        // Set back to full strength first, so that the fade to the finished look can be seen.
        first.Alpha = 1;
        first.FadeTo(SeasonIntervalDisplay.FinishedAlpha, FarewellSeconds);
        // Waits as long as the fade lasts, so the list leaves the old month only when it has
        // dimmed.
        yield return Wait.RealSeconds(FarewellSeconds);
        UITools.CenterOnScroll(current, scrollView);
        current.Pop(0.94f, 0.35f);
        App.Audio.Play("unlock");
    }
}
