namespace Vantaro;

/// <summary>The saved counters and answers of the prompt to rate the game.</summary>
public sealed class RateSettings(Game game)
{
    private AppRateDAO? model;

    public AppRateDAO Model => model ??= game.ProtoIO.LoadFromFileCloudSync<AppRateDAO>(SavedFiles.AppRate, out var saved) ? saved : new();

    /// <summary>The file is read again at the next use.</summary>
    public void ReloadModel() => model = null;

    public bool ShouldShowRate() => game.Config.Get<RateConfig>().IsDue(Model);

    public void OnGameStarted()
    {
        Model.PlayerGamesSinceLastRate++;
        Save();
    }

    public void OnStagePassed()
    {
        Model.StagesPassedSinceLastRate++;
        Save();
    }

    public void OnRateDialogShown()
    {
        Model.TimesRateShown++;
        Model.TimestampWhenAskedForRate = game.Clock.UtcNow.Ticks;
        (Model.PlayerGamesSinceLastRate, Model.StagesPassedSinceLastRate) = (0, 0);
        Save();
    }

    public void OnUserEnjoying(bool enjoying)
    {
        game.Debug.Log($"User enjoying {enjoying}");
        Model.IsUserEnjoying = enjoying;
        Save();
    }

    public void OnUserRated()
    {
        game.Debug.Log("User rated");
        Model.UserRatedApp = true;
        Save();
    }

    private void Save() => game.ProtoIO.SaveToFileCloudSync(SavedFiles.AppRate, Model);
}
