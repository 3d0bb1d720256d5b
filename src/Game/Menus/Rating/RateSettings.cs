/*
 * Keeps the record from which RateConfig.IsDue decides whether to prompt. Each event method
 * changes Model and saves at once, so the counts outlast a restart.
 */
namespace Vantaro;

/// <summary>The saved counters and answers of the prompt to rate the game.</summary>
public sealed class RateSettings(Game game)
{
    private readonly SavedRecord<AppRateDAO> saved = new(game, SavedFiles.AppRate) { BringIntoRange = BringIntoRange };

    public AppRateDAO Model => saved.Value;

    public bool ShouldShowRate() => game.Config.Get<RateConfig>().IsDue(Model);

    public void OnGameStarted()
    {
        Model.PlayerGamesSinceLastRate++;
        saved.Save();
    }

    public void OnStagePassed()
    {
        Model.StagesPassedSinceLastRate++;
        saved.Save();
    }

    /// <summary>
    /// Games and stages start again from zero, but TimesRateShown keeps growing, since IsDue
    /// compares it with MaxAskTimes. With a limit of 3, the third showing is the last.
    /// </summary>
    public void OnRateDialogShown()
    {
        Model.TimesRateShown++;
        Model.TimestampWhenAskedForRate = game.Clock.UtcNow.Ticks;
        (Model.PlayerGamesSinceLastRate, Model.StagesPassedSinceLastRate) = (0, 0);
        saved.Save();
    }

    public void OnUserEnjoying(bool enjoying)
    {
        game.Debug.Log($"User enjoying {enjoying}");
        Model.IsUserEnjoying = enjoying;
        saved.Save();
    }

    public void OnUserRated()
    {
        game.Debug.Log("User rated");
        Model.UserRatedApp = true;
        saved.Save();
    }

    /// <summary>
    /// Handed to SavedRecord, it passes the three counters through InRange.Count, because IsDue
    /// compares them with its thresholds unchecked.
    /// </summary>
    private static void BringIntoRange(AppRateDAO counters)
    {
        counters.PlayerGamesSinceLastRate = InRange.Count(counters.PlayerGamesSinceLastRate);
        counters.StagesPassedSinceLastRate = InRange.Count(counters.StagesPassedSinceLastRate);
        counters.TimesRateShown = InRange.Count(counters.TimesRateShown);
    }
}
