/*
 * Tests the season calendar and the saved record of its events without any screens. Stats,
 * Calendar and FirstEvent read from the game anew at each use, so they follow when the month turns
 * or the config is changed. Progress goes in through the report and advance calls, while the turn
 * of the month happens when a TournamentController enters the scene.
 */
using static Vantaro.SeasonId;
using static Vantaro.SeasonIntervalId;

namespace Vantaro.Tests;

public sealed class SeasonTests : IDisposable
{
    private readonly TestGame game = new();

    private TournamentCareerStats Stats => game.CareerStats;

    private SeasonDefinitions Calendar => game.Config.Get<SeasonDefinitions>();

    private SeasonEvent FirstEvent => Stats.ActiveInterval.EventsForInterval[0];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The last interval of a season leads to the first of the other season. An interval that the
    /// season doesn't have leads to the first of the same season.
    /// </summary>
    [Theory]
    [InlineData(Season1, Interval1, Season1, Interval2)]
    [InlineData(Season1, Interval6, Season2, Interval1)]
    [InlineData(Season2, Interval6, Season1, Interval1)]
    [InlineData(Season2, Interval13, Season2, Interval1)]  // not in the calendar
    public void The_calendar_goes_round(SeasonId season, SeasonIntervalId interval, SeasonId nextSeason, SeasonIntervalId nextInterval)
    {
        var next = Calendar.GetInfoForNextInterval(season, interval);
        Assert.Equal((nextSeason, nextInterval), (next.Season.SeasonId, next.SeasonInterval.IntervalId));
    }

    [Theory]
    [InlineData("W", 1, false, 0)]
    [InlineData("WL", 1, true, 0)]
    [InlineData("W-", 1, true, 0)]  // left in the middle
    [InlineData("WWW", 3, true, 1)]
    public void An_event_goes_on_until_it_is_lost_or_won_through(string results, int round, bool isFinished, int eventsWon)
    {
        foreach (var result in results)
        {
            // The start of a game counts it as played, and a loss is noted at once. The real
            // result then replaces that loss, so a match left in the middle ("-") stays lost: "W-"
            // ends finished in round 1 with two games played.
            Stats.ReportGameStarted(FirstEvent);
            Stats.AdvanceActiveEvent(FirstEvent, EventScore.NotRanked, isWin: false);
            if (result != '-')
                Stats.AdvanceActiveEvent(FirstEvent, EventScore.NotRanked, isWin: result == 'W');
        }

        // The results are checked as they come back from disk, not as they were in memory.
        game.SavedRecords.ReloadAll();
        var entry = Stats.GetActiveEvent(FirstEvent.NamedEventId)!;
        var totals = Stats.GetStatsForEvent(FirstEvent.EventDefinitionId)!;
        Assert.Equal((round, isFinished, !isFinished), (entry.StageIndex, entry.IsFinished, Stats.IsAnyEventActive()));
        Assert.Equal((results.Length, eventsWon), (totals.TimesPlayed, totals.NumberOfWins));
    }

    [Fact]
    public void The_month_turns_when_all_its_events_are_over_and_the_bests_stay()
    {
        Stats.ReportEventStageFinished(NamedEventId.IrelandOpen, EventScore.Finals, isWin: false);
        game.Scene.Add(new TournamentController());
        // One of the two events is still open, so the first controller must leave the month as it
        // is.
        Assert.Equal(Interval1, Stats.ActiveIntervalId);

        Stats.ReportEventStageFinished(NamedEventId.GermanyOpen, EventScore.NotRanked, isWin: false);
        game.Scene.Add(new TournamentController());
        Assert.Equal(Interval2, Stats.ActiveIntervalId);
        // With the new month the event's entry is fresh again, while its best result is kept apart
        // from it.
        Assert.False(Stats.GetActiveEvent(NamedEventId.IrelandOpen)!.IsStarted);

        // A quarterfinal is worse than the final reached before, so the best score must not move.
        Stats.ReportEventStageFinished(NamedEventId.IrelandOpen, EventScore.Quarterfinals, isWin: false);
        Assert.Equal((int)EventScore.Finals, Stats.GetNamedEventStats(NamedEventId.IrelandOpen)?.Score);
    }

    [Fact]
    public void A_saved_month_that_has_left_the_calendar_becomes_the_first()
    {
        // Season 2 is begun and a game is counted in it, so that the save holds a month which the
        // shortened calendar below no longer has.
        Stats.BeginSeasonInterval(Calendar.Seasons[1], Calendar.Seasons[1].SeasonIntervals[0]);
        Stats.ReportGameStarted(FirstEvent);

        using var next = game.StartAgain();
        next.Config.Change<SeasonDefinitions>(calendar => calendar with { Seasons = [calendar.Seasons[0]] });
        Assert.Equal((Season1, Interval1), (next.CareerStats.ActiveSeasonId, next.CareerStats.ActiveIntervalId));
        // Losing the month must not lose the totals. FirstEvent still comes from the old game,
        // whose calendar has both seasons.
        Assert.Equal(1, next.CareerStats.GetStatsForEvent(FirstEvent.EventDefinitionId)?.TimesPlayed);
    }

    [Fact]
    public void An_event_without_a_definition_is_left_as_it_is()
    {
        // Without tournaments the event's definition can't be found, so even a win must change
        // nothing and throw nothing.
        game.Config.Change<EventsDB>(events => events with { Tournaments = [] });
        Stats.AdvanceActiveEvent(FirstEvent, EventScore.NotRanked, isWin: true);
        Assert.False(Stats.GetActiveEvent(FirstEvent.NamedEventId)!.IsStarted);
    }

    /// <summary>
    /// The tier is chosen by the number of earlier wins. From three wins on the prize stays at 45,
    /// and even the largest int must find that last tier.
    /// </summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(2, 38)]
    [InlineData(3, 45)]
    [InlineData(int.MaxValue, 45)]
    public void An_event_pays_more_the_more_often_it_was_won(int wins, int coins)
        => Assert.Equal(coins, FirstEvent.GetEvent(game.Config.Get<EventsDB>())!.GetStage(0).GetActiveTier(wins).CoinsForWin);
}
