namespace Vantaro;

/// <summary>Starts the career's matches and books their results. Stars only grow, and coins are paid for new progress alone.</summary>
public sealed class CareerStages(Game game)
{
    private const int MostStars = 3;

    private int? openedStage;

    private PlayerCareer Career => game.Career;

    /// <summary>Loads the stage's next match. Its wait and its energy are the caller's to check.</summary>
    public void Play(StageDefinition stage) => game.ScreenNavigation.LoadMatch(GetMatchParameters(stage));

    public MatchParams GetMatchParameters(StageDefinition stage)
    {
        var subStage = stage.Type == StageType.Tutorial ? null : Career.GetActiveSubstage(stage);
        var match = (subStage?.GameParams ?? stage.GameParams).GetMatchParameters(game);
        match.MatchType = stage.Type switch
        {
            StageType.Tutorial => MatchType.Tutorial,
            StageType.HitTargets => MatchType.HitTargets,
            StageType.ReturnBalls => MatchType.ReturnBalls,
            _ => match.MatchType,
        };
        match.EventsDelegate = new StageMatch(game, stage);
        match.ArenaName = subStage?.ArenaName ?? stage.ArenaName;
        return match;
    }

    public void SkipWait(StageDefinition stage)
    {
        RunOf(stage).Stage.LastPlayedTime = 0;
        Career.Save();
    }

    /// <summary>The place of the stage that the last win has opened. It is told once, so that the map shows it once.</summary>
    public int? TakeOpenedStage()
    {
        var taken = openedStage;
        openedStage = null;
        return taken;
    }

    /// <summary>From here on the match counts as lost until it is won, so a loss needs no booking.</summary>
    public void RecordStart(StageDefinition stage)
    {
        if (stage.HasSubStages && RunOf(stage).IsOver(stage.SubStages.Length))
            RunOf(stage).Reset();
        var run = RunOf(stage).Stage;
        if (stage.HasSubStages)
            run.PlayedGames++;
        run.LastPlayedTime = game.Clock.UtcNow.Ticks;
        if (stage is { Type: StageType.Tutorial, IsOptional: false } && Career.MaxStageReached <= stage.Index)
            PassTutorial(stage);

        Save();
        game.RateSettings.OnGameStarted();
        game.Analytics.StageStarted(stage.HasSubStages ? $"{stage.StageId}{run.PlayedGames}" : stage.StageId);
    }

    /// <param name="result">What the stage grades: in a classic match the lead in points.</param>
    public StageReward RecordWin(StageDefinition stage, int result)
    {
        var reward = stage.HasSubStages ? WinSubStage(stage, result) : CompleteStage(stage, result);
        game.PlayerSettings.Model.Coins += reward.Coins;
        Save();
        game.AchievementReports.ReportCollected(CurrencyType.Coins, reward.Coins);
        game.Social.SubmitScore(Career.TotalNumberOfStars());
        return reward;
    }

    public StageReward RecordTutorialComplete(StageDefinition stage)
    {
        var score = Career.GetStageScore(stage.StageId);
        if (score.Stars == 0 && !stage.IsOptional)
            OpenStageAfter(stage);
        var newStars = MostStars - score.Stars;
        score.Stars = MostStars;
        Career.Save();
        return new(MostStars, newStars, Coins: 0);
    }

    /// <summary>A tutorial never bars the way: its start is enough to pass it.</summary>
    private void PassTutorial(StageDefinition stage)
    {
        OpenStageAfter(stage);
        var score = Career.GetStageScore(stage.StageId);
        if (score.Stars == 0)
        {
            game.PlayerSettings.Model.Coins += stage.GameParams.Coins1Star;
            game.AchievementReports.ReportCollected(CurrencyType.Coins, stage.GameParams.Coins1Star);
            game.AchievementReports.ReportCollected(CollectionType.Stars, 1);
        }
        score.Stars = Math.Max(1, score.Stars);
        game.RateSettings.OnStagePassed();
    }

    private StageReward WinSubStage(StageDefinition stage, int result)
    {
        var run = RunOf(stage);
        var rules = stage.SubStages[run.Stage.WonGames].GameParams;
        var stars = rules.GetStarCount(result);
        var isFurthestRun = run.Stage.WonGames >= run.Stage.MaxWonGames;
        run.WinSubStage(stars);

        var coins = isFurthestRun ? rules.GetCoinsForStars(stars) : 0;

        if (run.IsWon(stage.SubStages.Length))
        {
            var cup = CompleteStage(stage, run.Stage.SubStages.Sum(match => match.PlayerScore));
            return cup with { Coins = cup.Coins + coins };
        }
        if (isFurthestRun)
            game.Analytics.StageEnd($"{stage.StageId}{run.Stage.PlayedGames}");
        return new(stars, NewStars: 0, coins);
    }

    private StageReward CompleteStage(StageDefinition stage, int result)
    {
        var score = Career.GetStageScore(stage.StageId);
        var starsBefore = score.Stars;
        var stars = stage.GameParams.GetStarCount(result);
        score.Stars = Math.Max(starsBefore, stars);
        if (starsBefore > 0)
            return new(stars, score.Stars - starsBefore, Coins: 0);

        game.RateSettings.OnStagePassed();
        if (!stage.IsOptional)
            OpenStageAfter(stage);
        game.Analytics.StageEnd(stage.StageId);
        return new(stars, stars, stage.GameParams.GetCoinsForStars(stars));
    }

    private void OpenStageAfter(StageDefinition stage)
    {
        var next = stage.Index + 1;
        if (Career.MaxStageReached >= next)
            return;
        Career.ScoreDAO.MaxStageReached = next;
        if (Career.Ladder.Stages.ElementAtOrDefault(next) is not { } opened)
            return;

        openedStage = next;
        if (opened.StartsWithTimeout)
            RunOf(opened).Stage.LastPlayedTime = game.Clock.UtcNow.Ticks;
    }

    private StageProgress RunOf(StageDefinition stage) => Career.GetStageProgress(stage.StageId);

    /// <summary>The profile first: should the game die between the two files, a prize is paid twice rather than lost.</summary>
    private void Save()
    {
        game.PlayerSettings.Save();
        Career.Save();
    }
}
