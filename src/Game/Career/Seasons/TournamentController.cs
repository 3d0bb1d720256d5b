/*
 * Moves the career on by one interval when it is enabled and CareerStats reports the active one
 * finished; the move also saves. PrintCareerInfo is separate and changes nothing: it writes the
 * career to the log.
 */
namespace Vantaro;

/// <summary>Turns the calendar's page when it is switched on and the month's events are over, also into the next season.</summary>
public sealed class TournamentController : GameComponent
{
    protected override void OnEnable()
    {
        // One enabling advances one interval at most, as the check isn't repeated after the move.
        if (!Game.CareerStats.IsSeasonIntervalFinished())
            return;
        Game.Debug.Trace("advancing");
        Game.CareerStats.AdvanceSeasonInterval();
    }

    public void PrintCareerInfo()
    {
        var career = Game.CareerStats.TournamentCareer;
        var active = career.ActiveSeasonInterval!;
        Print(active.SeasonId, active.SeasonIntervalId);
        foreach (var entry in active.CurrentEvents)
            Print(entry.StageIndex, entry.IsStarted, entry.IsFinished, entry.EventInfo?.NamedEventId, entry.EventInfo?.Score);
        foreach (var stats in career.GenericTournamentStats)
            Print(stats.EventId, stats.TimesPlayed, stats.NumberOfWins, stats.NumberOfLosses);
        foreach (var best in career.NamedTournamentPerformances)
            Print(best.NamedEventId, best.Score);
    }

    /// <summary>
    /// Each value gets a line of its own without a label, so the order of the arguments is the only
    /// key to the log. A null becomes an empty line and keeps the positions.
    /// </summary>
    private void Print(params ReadOnlySpan<object?> values)
    {
        foreach (var value in values)
            Game.Log.Info($"{value}");
    }
}
