namespace Vantaro;

/// <summary>Brings loaded career records into range: the player's own, and those of friends.</summary>
public static class CareerRanges
{
    private const int MaxStars = 3;

    public static void BringIntoRange(CareerScoreDAO scores, PlayerCareerStages ladder)
    {
        foreach (var entry in scores.StageScores)
            entry.Stars = InRange.Count(entry.Stars, MaxStars);

        // A stage with stars has been passed, so the one after it is open.
        var passed = scores.StageScores.Where(entry => entry.Stars > 0).Select(entry => entry.Name).ToHashSet();
        var open = ladder.Stages.LastOrDefault(stage => passed.Contains(stage.StageId))?.Index + 1 ?? 0;
        scores.MaxStageReached = Math.Clamp(scores.MaxStageReached, open, ladder.Stages.Length);
    }

    public static void BringIntoRange(CareerProgressDAO progress, DateTime utcNow)
    {
        foreach (var run in progress.StageProgress)
        {
            run.PlayedGames = InRange.Count(run.PlayedGames);
            run.WonGames = InRange.Count(run.WonGames, run.PlayedGames);
            run.MaxWonGames = InRange.Count(run.MaxWonGames);
            run.LastPlayedTime = InRange.Ticks(run.LastPlayedTime, utcNow);
            foreach (var match in run.SubStages)
            {
                match.PlayerScore = InRange.Count(match.PlayerScore, MaxStars);
                match.OpponentScore = InRange.Count(match.OpponentScore, MaxStars);
            }
        }
    }
}
