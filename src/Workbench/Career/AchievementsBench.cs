/*
 * Two benches for rewards earned by playing. The first feeds made-up events to the achievements
 * and reloads the layer on top after each, so that the table shows the new state. The second
 * reports one won match to the story's goals, then opens their talks from a list of buttons.
 */
namespace Vantaro.Workbench;

/// <summary>The table of achievements, and their pop-up.</summary>
public sealed class AchievementsBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        menu.Push(menu.Layer<GameplayAchievementsLayer>());

        Button("Win ten matches", () =>
        {
            // One result serves all ten calls below, so the matches differ in nothing.
            var win = new UpdateAchievementOnMatchResultParams(MatchParams.CreateDefault(game), true, 4, [WinType.Games]);
            for (var count = 0; count < 10; count++)
                game.Achievements.UpdateAchievements(win);
            menu.ReloadActiveLayer();
        });
        Button("Collect coins", () =>
        {
            game.Wallet.AddCurrency(CurrencyType.Coins, 2000);
            menu.ReloadActiveLayer();
        });
        Button("Announce again", () =>
        {
            // Built by hand for stage 0. Where the configuration has no such achievement, the null
            // check skips the announcement and only the reload is left.
            var climber = new AchievementResource(AchievementType.LevelAchievement, 0, "Climber");
            climber.AchievementIn(game.Config.Get<StoryAchivements>())?.OnShowAchievementStageCompleted(0);
            menu.ReloadActiveLayer();
        });
    }
}

/// <summary>The story's list, and each of its talks.</summary>
public sealed class StoryBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.AchievementReports.ReportSetupFinished();
        foreach (var goal in game.Achievements.Story)
            goal.ReportGameFinished(new GameFinishedParams(MatchParams.CreateDefault(game), IsPlayerWinner: true, CoinsWon: 120));
        // Only the first goal is reported here; the others wait for their talk, which is opened
        // with reportAchivement set.
        game.Achievements.Story[0].ReportAll();
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        menu.Push(menu.Layer<AchivementsLayer>());

        foreach (var goal in game.Achievements.Story)
            Button($"Talk {goal.Index + 1}", () => Open(goal));

        void Open(QVStoryAchivementBase goal)
        {
            var talk = menu.Layer<StoryDialogController>();
            // A talk that is still on top is popped first, since showing it pushes the same layer
            // again.
            if (menu.TopLayer == talk)
                menu.Pop();
            talk.ShowWithAchivement(goal, reportAchivement: true, push: true);
        }
    }
}
