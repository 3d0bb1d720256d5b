namespace Vantaro;

/// <summary>The saved career: the best stars and the running attempt of every stage and skill challenge, each under its key.</summary>
/// <remarks>Callers change the entries they are given and then call <see cref="Save"/>. A reload replaces all entries: keep none.</remarks>
public sealed class PlayerCareer(Game game)
{
    private readonly SavedRecord<CareerScoreDAO> scores = new(game, SavedFiles.CareerScore)
    {
        BringIntoRange = loaded => CareerRanges.BringIntoRange(loaded, game.Config.Get<PlayerCareerStages>()),
    };

    private readonly SavedRecord<CareerProgressDAO> progress = new(game, SavedFiles.CareerProgress)
    {
        BringIntoRange = loaded => CareerRanges.BringIntoRange(loaded, game.Clock.UtcNow),
    };

    public CareerScoreDAO ScoreDAO => scores.Value;

    public CareerProgressDAO ProgressDAO => progress.Value;

    public PlayerCareerStages Ladder => game.Config.Get<PlayerCareerStages>();

    /// <summary>The place of the furthest open stage in the ladder; one past its end when all are passed.</summary>
    public int MaxStageReached => ScoreDAO.MaxStageReached;

    /// <summary>The stage to play next, or the last one when all are passed.</summary>
    public StageDefinition CurrentStage => Ladder.Stages.AtClamped(MaxStageReached);

    public bool IsComplete => MaxStageReached >= Ladder.Stages.Length;

    public CurrentDefinedPointLevelInfo CurrentPlayerLevel => game.Config.Get<LevelSystem>().PlayerLevelForXP(TotalNumberOfStars());

    public CareerScoreDAO.StageScore GetStageScore(string name)
    {
        var entries = ScoreDAO.StageScores;
        return entries.FindBy(entry => entry.Name, name) ?? entries.Added(new() { Name = name });
    }

    public StageProgress GetStageProgress(string name)
    {
        var entries = ProgressDAO.StageProgress;
        return new(this, entries.FindBy(entry => entry.Name, name) ?? entries.Added(new() { Name = name }));
    }

    public int TotalNumberOfStars()
    {
        var total = 0;
        foreach (var entry in ScoreDAO.StageScores)
            total += entry.Stars;
        return total;
    }

    public int StarsOf(StageDefinition stage) => GetStageScore(stage.StageId).Stars;

    /// <summary>Whether the stage is open.</summary>
    public bool IsActive(StageDefinition stage)
        => stage.IsOptional ? StarsOf(Ladder.GetStage(stage.PrevStage)) > 0 : stage.Index <= MaxStageReached;

    public bool IsCurrent(StageDefinition stage) => !stage.IsOptional && stage.Index == MaxStageReached;

    public TimeSpan TimeSincePlayed(StageDefinition stage)
        => game.Clock.UtcNow - SavedTime.FromTicks(GetStageProgress(stage.StageId).Stage.LastPlayedTime);

    /// <summary>The wait before a match of the stage (its own or a sub-stage's) may start; zero or less when there is none.</summary>
    public TimeSpan GetTimeTillNextMatch(StageDefinition stage, GameParameters match)
    {
        var elapsed = TimeSincePlayed(stage);
        var wasClockAhead = elapsed < TimeSpan.Zero;
        return StarsOf(stage) > 0 || wasClockAhead ? TimeSpan.FromTicks(-1) : match.Timeout - elapsed;
    }

    /// <summary>The match of a tournament that is to be played next. It only reads, so it may be asked during a match.</summary>
    public SubStageDefinition? GetActiveSubstage(StageDefinition stage)
        => stage.HasSubStages ? stage.SubStages.AtClamped(GetStageProgress(stage.StageId).NextMatch(stage.SubStages.Length)) : null;

    public void Save()
    {
        scores.Save();
        progress.Save();
    }
}
