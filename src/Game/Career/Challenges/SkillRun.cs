namespace Vantaro;

/// <summary>The player's way through the drills of one skill challenge. A drill counts as lost from its start until it is won.</summary>
public sealed class SkillRun(Game game, SkillItem item)
{
    /// <summary>Skipping drills costs this much more than their coins and energy.</summary>
    private const double ContinueFactor = 1.65;

    public SkillItem Item => item;
    public StageProgress Progress => game.Career.GetStageProgress(item.StageScoreId);

    /// <summary>The best rating of a whole run.</summary>
    public int Stars => game.Career.GetStageScore(item.StageScoreId).Stars;

    public bool IsPassed => Stars > 0;
    public bool IsUnderWay => Progress.Stage.PlayedGames > 0;

    /// <summary>The loop that passing the item gives, if that is what it gives.</summary>
    public LoopParams? LoopParams
        => game.Challenges.Tree.GetSkillGroupLevel(item) is { SkillGroup: SkillGroup.LoopShot } level ? level.LoopParams : null;

    public int StarsOf(SkillItemSubstage substage) => Progress.GetSubStageProgress(substage.Index).PlayerScore;

    /// <summary>The rating of this run: one star short of all, or of two in each, is still enough.</summary>
    public int GetStarsCount()
    {
        var count = item.Substages.Length;
        var total = item.Substages.Sum(StarsOf);
        return total >= 3 * count - 1 ? 3 : total >= 2 * count - 1 ? 2 : 1;
    }

    /// <summary>A run that was lost or won through makes way for a new one.</summary>
    public void RestartIfOver()
    {
        if (Progress.IsWon(item.Substages.Length))
            Progress.Reset();
        Progress.MakeSane();
    }

    public int CoinsForContinue(int index)
    {
        var energy = game.Config.Get<EnergyControlConfig>();
        var sum = item.Substages.Take(index + 1).Select(substage => substage.GameParams)
            .Sum(rules => rules.CoinsRequired + EnergyControlConfig.CoinsForTime(energy.TimeToGainEnergy(rules.EnergyRequired)));
        return (int)Math.Round(sum * ContinueFactor);
    }

    /// <summary>Drills that are skipped count with the best stars ever won in them.</summary>
    public void ContinueFromSubstage(int index)
    {
        var run = Progress.Stage;
        for (var skipped = run.WonGames; skipped < index; skipped++)
        {
            var entry = Progress.GetSubStageProgress(skipped);
            entry.PlayerScore = Math.Max(1, entry.OpponentScore);
        }
        run.LastPlayedTime = 0;
        run.WonGames = index;
        run.PlayedGames = index;
        game.Career.Save();
    }

    public MatchParams GetMatchParameters(SkillItemSubstage substage)
    {
        var setUp = substage.GameParams.GetMatchParameters(game);
        setUp.LoopParams = substage.UseSkill ? LoopParams : null;
        setUp.OverrideLoop = setUp.LoopParams is not null;
        return setUp;
    }

    public void RecordStart(SkillItemSubstage substage)
    {
        Progress.Stage.PlayedGames++;
        game.Career.Save();
        game.Analytics.SkillStarted(item.NameId, substage.Name);
    }

    /// <returns>The stars of the drill; none has lost the run.</returns>
    public int RecordResult(SkillItemSubstage substage, int targetsHit)
    {
        var stars = substage.GameParams.GetStarCountWithZero(targetsHit);
        if (stars > 0)
            RecordWin(substage, stars);
        game.Analytics.SkillEnd(item.NameId, substage.Name, won: stars > 0);
        return stars;
    }

    private void RecordWin(SkillItemSubstage substage, int stars)
    {
        Progress.WinSubStage(stars);
        if (substage.IsLast)
        {
            game.Career.GetStageScore(item.StageScoreId).Stars = Math.Max(Stars, GetStarsCount());
            game.Analytics.SkillUnlocked(item.NameId);
        }
        game.Career.Save();
    }
}
