/*
 * Sets up a game with some money, skill levels and a scripted player, opens the profile page, and
 * gives each training screen and dialog a button of its own. Most buttons go through the local
 * Show, which first winds the menu back to a common depth and then opens its screen. All of them
 * act on the one game, so what a button changes in stats, inventory or clock is still there for
 * the next.
 */
namespace Vantaro.Workbench;

/// <summary>The profile screen and all that lies behind it. A scripted person plays the drills.</summary>
public sealed class TrainingBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Wallet.AddCurrency(CurrencyType.QVDollars, 186);
        game.Stats.UpdateSkill(21, SkillType.进攻);
        game.Stats.UpdateSkill(14, SkillType.防守);
        game.Stats.UpdateAttribute(7, AttributeType.Strength);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        game.Scene.Add(new TargetAim(game.Scene.Add(new ScriptedPlayer())));
        menu.PushProfile();

        var catalogue = game.Config.Get<TrainingConfig>();
        Show("Attack", () => menu.PushTraining(SkillType.进攻));
        Show("Gym", () => menu.PushTraining(AttributeType.Strength));
        Show("Details", () => menu.Layer<TrainingInfo>().Show(catalogue.AttributeTrainings[1]));
        Show("Result", () => menu.Layer<TrainingCompleteDialog>().Show(SampleResult, () => { }));
        Show("Player card", () =>
        {
            // The skills and the strength set above are reset here for good, so screens opened
            // afterwards start from the reset stats.
            game.Stats.ResetAllStats();
            menu.Layer<CardProfile>().Show();
        });
        Show("More balls", () => menu.Layer<ChallengeFailDialog>().Show("Out of balls!", _ => { }));
        Show("Drill", () =>
        {
            menu.PushTraining(SkillType.进攻);
            menu.Layer<GameScreen>().Show(catalogue.SkillTrainings[0]);
        });
        Show("Guided training", () =>
        {
            // Show has already wound the history back to two entries at most. This takes off one
            // more, so the tutorial starts a level below the other screens.
            menu.Pop();
            menu.Add(new TrainingTutorialManager());
        });
        Button("Hire the trainer", () => game.Inventory.BuyItem(PlayerInventory.Item.Trainer));
        Button("An hour later", () => game.Clock.ShiftCalendar(TimeSpan.FromHours(1)));

        // Without the loop each press would stack another screen on the last. With five entries in
        // the history it pops three, then opens. The trainer and the clock use Button directly, so
        // that the open screen stays and can be watched as it reacts.
        void Show(string text, Action open) => Button(text, () =>
        {
            while (menu.HistorySize > 2)
                menu.Pop();
            open();
        });
    }

    private static TrainingCompleteStats SampleResult => new(SkillType.进攻, PreviousSkillLevel: 3.8f, CurrentSkillLevel: 4.31f, Stars: 3)
    {
        AchievementString = "击中 14 / 20",
        ImprovementPercent = 46,
        BonusPercent = 10,
    };
}
