namespace Vantaro;

/// <summary>Ties one match to its stage: books its start and its end, then shows statistics and result.</summary>
public sealed class StageMatch(Game game, StageDefinition stage) : MatchEventsDelegate
{
    private bool isComplete;

    public void StartMatch(TableTennisMatchController match)
    {
        game.Debug.Log("MATCH STARTED");
        game.Stages.RecordStart(stage);
    }

    public void MatchComplete(TableTennisMatchController match)
    {
        if (isComplete)
            return;
        isComplete = true;
        game.Debug.Log("MATCH COMPLETE");

        var levelBefore = LevelProgressInfo.Of(game);
        var report = Book(match) with { LevelBefore = levelBefore };
        if (match.GameType is TableTennisClassic classic)
            match.Starter.CreateWorldObject(new StatsDisplay()).ShowMatchSummary(classic, () => ShowReport(match, report));
        else
            ShowReport(match, report);
    }

    private StageReport Book(TableTennisMatchController match)
    {
        if (match.Params.MatchType == MatchType.Tutorial)
            return StagePress.TutorialComplete(game.Stages.RecordTutorialComplete(stage));

        var press = new StagePress(game, stage);
        if (match.GameType is not TableTennisClassic classic)
            return press.Passed(game.Stages.RecordWin(stage, result: 0));
        if (classic.PlayerThatWon is not { TeamTag: 0 })
            return press.Lost();
        return press.Won(game.Stages.RecordWin(stage, classic.Score[0].TotalPoints - classic.Score[1].TotalPoints));
    }

    private void ShowReport(TableTennisMatchController match, StageReport report)
    {
        // The dialog takes the hall for itself: players, cameras and score boards make way.
        match.Starter.DestroyInstantiatedWorldObjects();
        game.Navigation.Layer<CareerWinDialog>().Show(report);
    }
}
