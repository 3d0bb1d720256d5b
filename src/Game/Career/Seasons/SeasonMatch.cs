namespace Vantaro;

/// <summary>Ties one match to its event of the season.</summary>
public sealed class SeasonMatch(Game game, SeasonEvent seasonEvent) : MatchEventsDelegate
{
    /// <summary>An event counts as lost until it is won, so that leaving the match is no way to try again.</summary>
    public void StartMatch(TableTennisMatchController match)
    {
        game.CareerStats.ReportGameStarted(seasonEvent);
        game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, false);
    }

    public void BookResult(TableTennisMatchController match, MatchResult result)
        => game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, result.IsWon);

    public void MatchComplete(TableTennisMatchController match, MatchResult result) => match.OnGameWon(result.IsWon);
}
