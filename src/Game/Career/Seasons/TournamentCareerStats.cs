/*
 * Holds the player's saved place in the calendar and answers where other intervals lie relative to
 * it. All state lives in the TournamentCareerDAO behind Saved, which the events half of the class
 * reads and changes too. Moving on goes through BeginSeasonInterval, which puts a fresh
 * ActiveSeasonInterval in place of the old one and saves. AdvanceSeasonInterval and
 * AdvanceToNextSeason only choose the target from the calendar.
 */
using ActiveEvent = Vantaro.Records.TournamentCareerDAO.ActiveInterval.ActiveEvent;
using ActiveSeasonInterval = Vantaro.Records.TournamentCareerDAO.ActiveInterval;

namespace Vantaro;

/// <summary>The player's saved way through the seasons. This half tells and moves the place in the calendar.</summary>
public sealed partial class TournamentCareerStats(Game game)
{
    public TournamentCareerDAO TournamentCareer => Saved.Value;

    public SeasonId ActiveSeasonId => (SeasonId)Active.SeasonId;

    public SeasonIntervalId ActiveIntervalId => (SeasonIntervalId)Active.SeasonIntervalId;

    /// <summary>Loading sees to it that the calendar has it.</summary>
    public SeasonInterval ActiveInterval => Calendar.GetIntervalForIds(ActiveSeasonId, ActiveIntervalId)!;

    /// <summary>
    /// Made on first use, so the record isn't touched until something asks for the career.
    /// </summary>
    private SavedRecord<TournamentCareerDAO> Saved => field ??= new(game, SavedFiles.TournamentCareerStats)
    {
        CreateStart = () => new() { ActiveSeasonInterval = FirstInterval() },
        BringIntoRange = BringIntoRange,
    };

    private SeasonDefinitions Calendar => game.Config.Get<SeasonDefinitions>();

    private ActiveSeasonInterval Active => TournamentCareer.ActiveSeasonInterval!;

    /// <summary>
    /// Read anew through Active each time. A list held across BeginSeasonInterval would belong to
    /// the interval before.
    /// </summary>
    private List<ActiveEvent> CurrentEvents => Active.CurrentEvents;

    // These three compare ids only: ask them about the intervals of the active season.
    public bool IsCurrentInterval(SeasonInterval interval) => interval.IntervalId == ActiveIntervalId;

    public bool IsAfterCurrentInterval(SeasonInterval interval) => interval.IntervalId > ActiveIntervalId;

    public bool IsBeforeCurrentInterval(SeasonInterval interval) => interval.IntervalId < ActiveIntervalId;

    /// <summary>
    /// Looks in the active entries by NamedEventId only, so it is meaningful just for the current
    /// interval; ask IsCurrentInterval first. An event without an entry counts as not played.
    /// </summary>
    public bool IsPlayedAllEvents(SeasonInterval interval)
        => interval.EventsForInterval.All(entry => GetActiveEvent(entry.NamedEventId) is { IsStarted: true, IsFinished: true });

    /// <summary>
    /// The count guards against missing entries: with 1 entry for 2 events the interval isn't
    /// finished, even if that one is. TrueForAll alone would also accept an empty list.
    /// </summary>
    public bool IsSeasonIntervalFinished()
        => CurrentEvents.Count >= ActiveInterval.EventsForInterval.Length && CurrentEvents.TrueForAll(entry => entry.IsFinished);

    /// <summary>
    /// True between rounds: after winning the first of three rounds, an event is started but not
    /// finished.
    /// </summary>
    public bool IsAnyEventActive() => CurrentEvents.Exists(entry => entry is { IsStarted: true, IsFinished: false });

    /// <summary>Drops the progress in the events of the interval before; the statistics stay.</summary>
    public void BeginSeasonInterval(Season season, SeasonInterval interval)
    {
        TournamentCareer.ActiveSeasonInterval = GetNewSeasonIntervalInfo(season, interval);
        Save();
    }

    public void AdvanceSeasonInterval()
    {
        var (season, interval) = Calendar.GetInfoForNextInterval(ActiveSeasonId, ActiveIntervalId);
        BeginSeasonInterval(season, interval);
    }

    /// <summary>Only the last interval leads to the next season; from any other the same season starts again.</summary>
    public void AdvanceToNextSeason()
    {
        var season = Calendar.GetInfoForNextInterval(ActiveSeasonId, ActiveIntervalId).Season;
        BeginSeasonInterval(season, season.SeasonIntervals[0]);
    }

    public void Save() => Saved.Save();

    private void BringIntoRange(TournamentCareerDAO career)
    {
        // Must come first, since the loop below needs an interval that exists. A place that the
        // calendar doesn't know falls back to the first interval and loses its event progress,
        // while the statistics are kept.
        if (!IsInCalendar(career.ActiveSeasonInterval))
            career.ActiveSeasonInterval = FirstInterval();
        foreach (var entry in career.ActiveSeasonInterval!.CurrentEvents)
            entry.StageIndex = InRange.Count(entry.StageIndex);
        foreach (var stats in career.GenericTournamentStats)
        {
            stats.TimesPlayed = InRange.Count(stats.TimesPlayed);
            stats.NumberOfWins = InRange.Count(stats.NumberOfWins);
            stats.NumberOfLosses = InRange.Count(stats.NumberOfLosses);
        }
    }

    /// <summary>
    /// Casting an unknown number to an enum doesn't throw in C#, so a saved id that the calendar
    /// lacks is caught by the lookup returning null.
    /// </summary>
    private bool IsInCalendar(ActiveSeasonInterval? saved)
        => saved is not null && Calendar.GetIntervalForIds((SeasonId)saved.SeasonId, (SeasonIntervalId)saved.SeasonIntervalId) is not null;

    private ActiveSeasonInterval FirstInterval() => GetNewSeasonIntervalInfo(Calendar.Seasons[0], Calendar.Seasons[0].SeasonIntervals[0]);

    private static ActiveSeasonInterval GetNewSeasonIntervalInfo(Season season, SeasonInterval interval) => new()
    {
        SeasonId = (int)season.SeasonId,
        SeasonIntervalId = (int)interval.IntervalId,
        CurrentEvents = [.. interval.EventsForInterval.Select(entry => CreateNewEventEntryForType(entry.NamedEventId))],
    };

    /// <summary>
    /// Sets only the name and leaves the rest at the record's defaults. AdvanceActiveEvent also
    /// uses it when an event has no entry yet.
    /// </summary>
    private static ActiveEvent CreateNewEventEntryForType(NamedEventId id) => new() { EventInfo = new() { NamedEventId = (int)id } };
}
