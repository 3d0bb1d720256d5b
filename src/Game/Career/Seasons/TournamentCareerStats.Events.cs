using ActiveEvent = Vantaro.Records.TournamentCareerDAO.ActiveInterval.ActiveEvent;
using GenericEventStats = Vantaro.Records.TournamentCareerDAO.GenericEventStats;
using NamedEventPerformance = Vantaro.Records.TournamentCareerDAO.NamedEventPerformance;

namespace Vantaro;

/// <summary>How far a player came in an event. The numbers are saved, and higher is better.</summary>
public enum EventScore
{
    NeverPlayed = 0,
    NotRanked = 6,
    Quarterfinals = 7,
    Semifinals = 8,
    Finals = 9,
    Won = 10,
}

// The results of the active interval's events, and the statistics that outlast it.
public sealed partial class TournamentCareerStats
{
    public ActiveEvent? GetActiveEvent(NamedEventId id) => CurrentEvents.FindBy(entry => entry.EventInfo?.NamedEventId, (int)id);

    public GenericEventStats? GetStatsForEvent(EventDefinitionId id)
        => TournamentCareer.GenericTournamentStats.FindBy(stats => stats.EventId, (int)id);

    /// <summary>The best result ever in a named event.</summary>
    public NamedEventPerformance? GetNamedEventStats(NamedEventId id)
        => TournamentCareer.NamedTournamentPerformances.FindBy(best => best.NamedEventId, (int)id);

    public void ReportGameStarted(SeasonEvent seasonEvent)
    {
        GetGenericEventStats(seasonEvent.EventDefinitionId).TimesPlayed++;
        Save();
    }

    /// <summary>
    /// Enters a match's result. A match reports a loss when it starts, so that leaving it ends the event;
    /// a win then opens the event again at its next round.
    /// </summary>
    public void AdvanceActiveEvent(SeasonEvent seasonEvent, EventScore score, bool isWin)
    {
        if (seasonEvent.GetEvent(game.Config.Get<EventsDB>()) is not { } definition)
        {
            game.Log.Warning($"{seasonEvent.EventName} is left as it is: there is no event {seasonEvent.EventDefinitionId}.");
            return;
        }

        var rounds = definition.TournamentStages.Length;
        var entry = GetActiveEvent(seasonEvent.NamedEventId) ?? CurrentEvents.Added(CreateNewEventEntryForType(seasonEvent.NamedEventId));
        entry.StageIndex = Math.Clamp(entry.StageIndex + (isWin ? 1 : 0), 0, rounds);
        entry.IsStarted = true;
        entry.IsFinished = !isWin || entry.StageIndex == rounds;
        entry.EventInfo!.Score = (int)score;

        if (entry.IsFinished)
        {
            GetGenericEventStats(seasonEvent.EventDefinitionId).NumberOfWins += isWin ? 1 : 0;
            UpdateStatsForNamedEventRecord(seasonEvent.NamedEventId, score);
        }

        Save();
    }

    /// <summary>The same by the event's name; nothing happens when the active interval doesn't hold it.</summary>
    public void ReportEventStageFinished(NamedEventId id, EventScore score, bool isWin)
    {
        if (ActiveInterval.EventsForInterval.FindBy(entry => entry.NamedEventId, id) is { } seasonEvent)
            AdvanceActiveEvent(seasonEvent, score, isWin);
    }

    private GenericEventStats GetGenericEventStats(EventDefinitionId id)
        => GetStatsForEvent(id) ?? TournamentCareer.GenericTournamentStats.Added(new() { EventId = (int)id });

    private void UpdateStatsForNamedEventRecord(NamedEventId id, EventScore score)
    {
        var best = GetNamedEventStats(id) ?? TournamentCareer.NamedTournamentPerformances.Added(new() { NamedEventId = (int)id });
        best.Score = Math.Max(best.Score, (int)score);
    }
}
