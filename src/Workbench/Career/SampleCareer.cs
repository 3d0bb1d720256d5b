namespace Vantaro.Workbench;

/// <summary>Moves a career on by booking results, without playing the matches.</summary>
public static class SampleCareer
{
    public static StageDefinition FirstCup(Game game) => game.Career.Ladder.Stages.First(stage => stage.HasSubStages);

    public static void Erase(Game game)
    {
        game.Career.ScoreDAO.StageScores.Clear();
        game.Career.ScoreDAO.MaxStageReached = 0;
        game.Career.ProgressDAO.StageProgress.Clear();
        game.Career.Save();
    }

    /// <summary>Wins all stages before one, with two stars each.</summary>
    public static void Reach(Game game, StageDefinition stage)
    {
        while (game.Career.MaxStageReached < stage.Index)
            Play(game, game.Career.CurrentStage, stars: 2);
    }

    /// <summary>Plays the stage's next match. Without a star it is lost.</summary>
    public static StageReport Play(Game game, StageDefinition stage, int stars)
    {
        var rules = game.Stages.GetMatchParameters(stage).GameParams!;
        var level = LevelProgressInfo.Of(game);
        game.Stages.RecordStart(stage);
        var press = new StagePress(game, stage);
        var report = stars == 0 ? press.Lost() : press.Won(game.Stages.RecordWin(stage, LeadFor(rules, stars)));
        return report with { LevelBefore = level };
    }

    private static int LeadFor(GameParameters rules, int stars) => stars switch
    {
        1 => rules.PointDifferenceTwoStars - 1,
        2 => rules.PointDifferenceTwoStars,
        _ => rules.PointDifferenceTreeStars,
    };
}
