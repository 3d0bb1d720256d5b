namespace Vantaro;

/// <summary>Ties one match to its event of the season.</summary>
public sealed class SeasonMatch(Game game, SeasonEvent seasonEvent) : MatchEventsDelegate
{
    /// <summary>The round that the player has reached, in the tier that the wins in events of this kind have earned.</summary>
    public static (EventStage Stage, StageTier Tier) NextRound(Game game, SeasonEvent seasonEvent, EventDefinition tournament)
    {
        var stage = tournament.GetStage(game.CareerStats.GetActiveEvent(seasonEvent.NamedEventId)?.StageIndex ?? 0);
        return (stage, stage.GetActiveTier(game.CareerStats.GetStatsForEvent(seasonEvent.EventDefinitionId)?.NumberOfWins ?? 0));
    }

    public static MatchParams SetUp(Game game, SeasonEvent seasonEvent, StageTier tier)
    {
        var match = MatchParams.CreateAgainst(game, tier.EligibleOpponents[0]);
        match.SeasonEvent = seasonEvent;
        match.PointsToWinGame = seasonEvent.PointsToWinGame;
        match.GamesToWinMatch = seasonEvent.GamesToWinMatch;
        match.CoinsToWin = tier.CoinsForWin;
        match.EventsDelegate = new SeasonMatch(game, seasonEvent);
        match.WayOut = () => game.ScreenNavigation.LoadMain(MenuParams.ShowScreen.Season);
        return match;
    }

    /// <summary>An event counts as lost until it is won, so that leaving the match is no way to try again.</summary>
    public void StartMatch(TableTennisMatchController match)
    {
        game.CareerStats.ReportGameStarted(seasonEvent);
        game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, false);
    }

    public void BookResult(TableTennisMatchController match, MatchResult result)
    {
        if (result.IsWon)
            game.Wallet.AddCurrency(CurrencyType.Coins, match.Params.CoinsToWin);
        game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, result.IsWon);
        FreeMatch.BookPlayed(game, result);
    }

    public void MatchComplete(TableTennisMatchController match, MatchResult result) => match.ShowResults(
        match.DescribeResult() with { Winnings = result.IsWon ? match.Params.CoinsToWin : 0, Currency = CurrencyType.Coins });
}
