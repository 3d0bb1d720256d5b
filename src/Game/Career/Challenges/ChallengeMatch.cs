/*
 * Carries one drill through its course and acts as the delegate of its match. ShowMatch announces
 * the drill, then opens the game screen with this object registered for events. BookResult records
 * the outcome and keeps the stars and the earlier level, which MatchComplete and Close rely on, so
 * it has to come before them.
 */
namespace Vantaro;

/// <summary>One drill of a skill challenge, from its announcement to its result. It is played inside the menu.</summary>
public sealed class ChallengeMatch(Game game, SkillRun run, SkillItemSubstage substage) : MatchEventsDelegate
{
    private const float AnnouncementSeconds = 1.5f;
    private const float LossSeconds = 1;
    private const float WinSeconds = 0.5f;

    private int stars;
    private LevelProgressInfo levelBefore;

    private SkillMatchLoading Overlay => game.Navigation.Layer<SkillMatchLoading>();
    private GameScreen Screen => game.Navigation.Layer<GameScreen>();

    public void ShowMatch() => Overlay.Show(substage, AnnouncementSeconds, () =>
    {
        var setUp = run.GetMatchParameters(substage);
        // Set before the screen is shown, so that the match has its delegate from the start.
        setUp.EventsDelegate = this;
        Screen.Show(setUp);
        Overlay.Hide();
    });

    public void StartMatch(TableTennisMatchController match)
    {
        match.Ui.HitsDisplay.SetTitle(substage.Name);
        run.RecordStart(substage);
    }

    public void BookResult(TableTennisMatchController match, MatchResult result)
    {
        // Read before the result is recorded, since new stars can raise the level and Close
        // compares the two.
        levelBefore = LevelProgressInfo.Of(game);
        stars = run.RecordResult(substage, result.Grade);
    }

    public void MatchComplete(TableTennisMatchController match, MatchResult result)
    {
        // With 10 needed for one star and a grade of 7, 3 are missing.
        var missing = substage.GameParams.PointDifferenceOneStars - result.Grade;
        if (stars > 0)
            Overlay.ShowWin(substage, stars, WinSeconds, Close);
        else
            Overlay.ShowLose(substage, $"挑战失败.\n[FFFF00]{missing} 距目标剩余[-]", $"Failed: {missing} more to hit", LossSeconds, Close);
    }

    private void Close()
    {
        // Only a win in the last drill unlocks the skill. The list of drills is then closed too,
        // and otherwise it stays for the next attempt.
        var isUnlocked = stars > 0 && substage.IsLast;
        if (isUnlocked)
            game.Navigation.Layer<PlayerSkillTrainLayer>().Close();
        Screen.Close();
        Overlay.Hide();
        if (!isUnlocked)
            return;
        game.Audio.Play("unlock");
        game.Dialog.ShowOk("技能解锁", $"{run.Item.Name} 已解锁! 好样儿的, 你可以在赛场上使用该技能!", "Ok", _ =>
        {
            game.Dialog.Close();
            var level = LevelProgressInfo.Of(game);
            if (levelBefore.LevelIndex < level.LevelIndex)
                game.LevelUp.DoShowLevelProgress(levelBefore, level);
        });
    }
}
