namespace Vantaro;

/// <summary>Ties one match to its stage: books its start and its end, then shows statistics and result.</summary>
public sealed class StageMatch(Game game, StageDefinition stage) : MatchEventsDelegate
{
    private StageReport report = null!;

    public void StartMatch(TableTennisMatchController match)
    {
        game.Debug.Log("MATCH STARTED");
        game.Stages.RecordStart(stage);
    }

    public void BookResult(TableTennisMatchController match, MatchResult result)
    {
        game.Debug.Log("MATCH COMPLETE");
        var levelBefore = LevelProgressInfo.Of(game);
        report = Book(match.Params.MatchType, result) with { LevelBefore = levelBefore };
    }

    public void MatchComplete(TableTennisMatchController match, MatchResult result)
    {
        if (match.GameType is TableTennisClassic classic)
            match.Starter.CreateWorldObject(new StatsDisplay()).ShowMatchSummary(classic, () => ShowReport(match));
        else
            ShowReport(match);
    }

    private StageReport Book(MatchType type, MatchResult result)
    {
        if (type == MatchType.Tutorial)
            return StagePress.TutorialComplete(game.Stages.RecordTutorialComplete(stage));

        var press = new StagePress(game, stage);
        if (!result.IsWon)
            return press.Lost();
        var reward = game.Stages.RecordWin(stage, result.Grade);
        return type == MatchType.SinglePlayer ? press.Won(reward) : press.Passed(reward);
    }

    private void ShowReport(TableTennisMatchController match)
    {
        // The dialog takes the hall for itself: players, cameras and score boards make way.
        match.Starter.DestroyInstantiatedWorldObjects();
        game.Navigation.Layer<CareerWinDialog>().Show(report);
    }
}
