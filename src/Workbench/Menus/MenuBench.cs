/*
 * Sets up a player with progress, then adds the main menu and a button for each screen.
 * MakeRegular writes that progress into the game's own settings, career and achievements; the menu
 * benchmarks call it too, so a change to it also changes what they measure.
 */
namespace Vantaro.Workbench;

/// <summary>The main menu of somebody who has played for a while, with a way to each of its screens.</summary>
public sealed class MenuBench : Bench
{
    public override void Build(Game game)
    {
        // Comes before the menu is created, so that it is built for the finished player.
        MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        Button("Settings", () => menu.Push(menu.Layer<SettingsLayer>()));
        Button("Name", menu.PushNameAndFlagMenu);
        Button("Support", () => menu.Push(menu.Layer<SupportLayer>()));
        Button("Support forms", () =>
        {
            OfferForms(game);
            // A new layer, made once both form addresses are in the config.
            menu.Push(new SupportLayer());
        });
        Button("Credits", () => menu.Push(menu.Layer<CreditsLayer>()));
        Button("Arcade", () => menu.Push(menu.Layer<ArcadeSelectLayer>()));
        Button("Rate prompt", () => menu.PushModal(menu.Layer<RateLayerContoller>()));
        Button("Rate dialog", () => game.UIDialog.ShowRate());
        Button("Splash", game.ScreenNavigation.ReturnHome);
    }

    public static void OfferForms(Game game) => game.Config.Change<ConfigBase>(
        config => config with { SuggestionUrl = "http://localhost/suggestion", BugReportUrl = "http://localhost/bug" });

    public static void MakeRegular(Game game)
    {
        game.PlayerSettings.Model.ShownTutorial = true;
        game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        game.PlayerSettings.Model.HasShownTrainingTutorial = true;
        game.PlayerSettings.Model.Coins = 128450;
        game.PlayerSettings.PickFlag(12);
        game.PlayerSettings.SetName("Maximilian");
        game.Career.ScoreDAO.MaxStageReached = 6;
        // Even stage indexes get three stars, odd ones two.
        foreach (var stage in game.Career.Ladder.Stages.Take(6))
            game.Career.GetStageScore(stage.StageId).Stars = 3 - stage.Index % 2;
        game.Career.Save();
        // Reports the reached stages as shown, so none is left to be announced.
        foreach (var achievement in game.Achievements.Achievements.Where(each => each.ShouldShowAchievementStageCompleted))
            achievement.OnShowAchievementStageCompleted(achievement.AchievedStagesCount);
    }
}
