namespace Vantaro;

/// <summary>The current run through a stage's matches. A match counts as played from its start, so leaving it loses the run.</summary>
public readonly struct StageProgress(PlayerCareer career, CareerProgressDAO.Stage stage)
{
    public CareerProgressDAO.Stage Stage => stage;

    public bool IsLost => stage.WonGames < stage.PlayedGames;

    public bool IsWon(int subStageCount) => stage.WonGames >= subStageCount;

    public bool IsOver(int subStageCount) => IsLost || stage.PlayedGames >= subStageCount;

    /// <summary>After a run that was lost or won through, the first match of a new one.</summary>
    public int NextMatch(int subStageCount) => IsOver(subStageCount) ? 0 : stage.PlayedGames;

    /// <summary>Whether this is the furthest sub-stage that any run has reached.</summary>
    public bool IsMaxWon(int index) => index == stage.MaxWonGames;

    public bool IsPassed(int index) => index < stage.WonGames;

    public bool IsActive(int index) => index == stage.WonGames;

    public bool IsLocked(int index) => index > stage.WonGames;

    public CareerProgressDAO.SubStage GetSubStageProgress(int index)
    {
        while (stage.SubStages.Count <= index)
            stage.SubStages.Add(new());
        return stage.SubStages[index];
    }

    /// <summary>Counts the sub-stage that was being played as won. It doesn't save.</summary>
    public void WinSubStage(int stars)
    {
        var entry = GetSubStageProgress(stage.WonGames);
        entry.PlayerScore = stars;
        // The saved record's name for the best stars ever won in this match.
        entry.OpponentScore = Math.Max(stars, entry.OpponentScore);
        stage.WonGames++;
        stage.MaxWonGames = Math.Max(stage.MaxWonGames, stage.WonGames);
    }

    /// <summary>Starts a new run. The bests of earlier runs and the time of the last start stay.</summary>
    public void Reset()
    {
        stage.PlayedGames = 0;
        stage.WonGames = 0;
        stage.SubStages.ForEach(subStage => subStage.PlayerScore = 0);
        career.Save();
    }

    /// <summary>Brings the counters to a match that can be played. Screens call it to draw, so it saves only a real change.</summary>
    public void MakeSane(StageDefinition? definition = null)
    {
        if (IsLost)
            Reset();

        var last = definition is { HasSubStages: true } ? definition.SubStages.Length - 1 : int.MaxValue;
        var next = Math.Clamp(stage.WonGames, 0, last);
        if (stage.PlayedGames == next && stage.WonGames == next)
            return;
        stage.PlayedGames = next;
        stage.WonGames = next;
        career.Save();
    }
}
