/*
 * Carries a stage's match from start to result screen. StartMatch records the start, BookResult
 * turns the result into a report and keeps it, and MatchComplete decides what the player sees
 * next. BookResult has to come before MatchComplete, because ShowReport hands on the stored
 * report.
 */
namespace Vantaro;

/// <summary>Ties one match to its stage: books its start and its end, then shows statistics and result.</summary>
public sealed class StageMatch(Game game, StageDefinition stage) : MatchEventsDelegate
{
    /// <summary>
    /// Null until BookResult has run.
    /// </summary>
    private StageReport report = null!;

    public StageDefinition Stage => stage;

    public void StartMatch(TableTennisMatchController match)
    {
        game.Debug.Log("MATCH STARTED");
        game.Stages.RecordStart(stage);
    }

    public void BookResult(TableTennisMatchController match, MatchResult result)
    {
        game.Debug.Log("MATCH COMPLETE");
        // Taken before Book, since recording a win can add stars and raise the level.
        // CareerWinDialog compares this value with the level afterwards.
        var levelBefore = LevelProgressInfo.Of(game);
        report = Book(match.Params.MatchType, result) with { LevelBefore = levelBefore };
    }

    public void MatchComplete(TableTennisMatchController match, MatchResult result)
    {
        // The training call comes first and bypasses both statistics and report. Otherwise only a
        // classic game has a summary to show, and closing it leads to the report.
        if (!result.IsWon && !game.PlayerSettings.Model.HasShownTrainingTutorial)
            CallToTraining(match);
        else if (match.GameType is TableTennisClassic classic)
            match.Starter.CreateWorldObject(new StatsDisplay()).ShowMatchSummary(classic, () => ShowReport(match));
        else
            ShowReport(match);
    }

    private StageReport Book(MatchType type, MatchResult result)
    {
        // A tutorial is recorded as complete whatever the result says.
        if (type == MatchType.Tutorial)
            return StagePress.TutorialComplete(game.Stages.RecordTutorialComplete(stage));

        var press = new StagePress(game, stage);
        if (!result.IsWon)
            return press.Lost();
        if (type is not (MatchType.HitTargets or MatchType.ReturnBalls))
            return press.Won(game.Stages.RecordWin(stage, result.Grade));
        // In a drill the grade is the score, and one below the one-star mark records no win. With
        // a mark of 5, a 4 fails and a 5 passes.
        return result.Grade < stage.GameParams.PointDifferenceOneStars
            ? press.DrillFailed(result.Grade)
            : press.DrillPassed(game.Stages.RecordWin(stage, result.Grade), result.Grade);
    }

    /// <summary>The first loss leads to the guided training instead of the statistics.</summary>
    private void CallToTraining(TableTennisMatchController match)
    {
        match.Ui.IsShown = false;
        game.ScreenNavigation.MenuParams.ShowTrainingTutorial = true;
        game.TrainerDialog.ShowOk("是时候训练了!", "该训练了! 被击败,但别被击倒, 这就是胜利!", "即刻训练\nTrain now",
            _ => game.ScreenNavigation.LoadMain());
    }

    private void ShowReport(TableTennisMatchController match)
    {
        // The dialog takes the hall for itself: players, cameras and score boards make way.
        match.Starter.DestroyInstantiatedWorldObjects();
        game.Navigation.Layer<CareerWinDialog>().Show(report);
    }
}
