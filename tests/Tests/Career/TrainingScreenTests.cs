/*
 * Drives the career's training menus as a player would, through taps, keys and posted input
 * events, then checks what is shown, charged and credited. The inherited helpers find and press
 * controls, while the tests read coins, energy, skill values and the top layer from the running
 * game. Run calls move time on, so a check on a dialog or a payment has to come after enough of
 * it. Tests whose outcome depends on money or energy set the balance first. CloseResult is the
 * shared way out of a finished drill.
 */
using static Vantaro.SkillType;

namespace Vantaro.Tests;

public sealed class TrainingScreenTests : TrainingMenu
{
    /// <summary>
    /// Row labels count from 1 in the order of the training list, so "00002" is the training at
    /// index 1 and "00004" the one at index 3.
    /// </summary>
    private const string FreeRow = "00001";
    private const string PaidRow = "00002";

    private float Attack => Game.Stats.GetSkillValue(进攻);
    private TrainingConfig Catalogue => Game.Config.Get<TrainingConfig>();
    /// <summary>
    /// Kept as a float so that 1 / FirstLevelPoints gives a fraction of the level. If the first
    /// level needs 2 points, one point makes a skill value of 0.5.
    /// </summary>
    private float FirstLevelPoints => Game.Config.Get<LevelSystem>().GetSkillLevelInfo(进攻, 0).SkillPointsToNextLevel;

    /// <summary>
    /// The factor is the share of the bonus on top of the training's own points: 1 + 10% = 1.1, and
    /// a trainer doubles that to 2.2. A bonus of 0% leaves the plain boost.
    /// </summary>
    [Theory]
    [InlineData(true, false, "完美训练", "奖励: 10%", 1.1f)]
    [InlineData(false, false, "不赖的训练", "奖励: 0%", 1)]
    [InlineData(true, true, "完美训练", "奖励: 10%", 2.2f)]
    public void A_training_is_charged_once_and_its_bonus_is_a_share_of_its_points(
        bool returns, bool hasTrainer, string verdict, string bonus, float boosts)
    {
        var training = Catalogue.GetTrainingsForSkill(进攻)[1];
        // Taken before the first tap, because the check after the start compares the new balances
        // with these: one price and 10 energy less.
        var (coins, energy) = (Coins, Energy);
        Script.Returns = returns;
        if (hasTrainer)
            Game.Inventory.BuyItem(PlayerInventory.Item.Trainer);

        Tap("进攻");
        Hammer(PaidRow);
        Tap("开始训练");
        Assert.Equal((coins - training.Price, energy - 10), (Coins, Energy));

        Run.Until(() => Game.Top is TrainingCompleteDialog, Game);
        Game.Tap("OK");
        CloseResult(verdict, bonus);
        // Adds up the entries of all skills, so points that landed in a skill other than 进攻 would
        // show up here too.
        Assert.Equal(boosts * training.BoostFor(进攻), Game.PlayerSettings.Model.Skills.Sum(skill => skill.Level), 1e-4f);
        Assert.IsType<ProfileLayer>(Game.Top);
    }

    [Fact]
    public void An_achievement_that_a_training_reaches_covers_neither_its_drill_nor_its_result()
    {
        // Stops as soon as another half point would reach level 2. The skill is then just short of
        // the achievement, and the training that follows carries it over.
        while (Game.Stats.GetProjectedSkillValue(进攻, 0.5f) < 2)
            Game.Stats.UpdateSkill(0.5f, 进攻);

        Tap("进攻", FreeRow, "开始训练");
        // Also ends when the achievement appears, so one that comes too early, over the drill or
        // the result, fails the next assertion instead of being missed.
        Run.Until(() => Game.Shows("Hard Hitter") || Game.Top is TrainingCompleteDialog { IsOkActive: true }, Game);
        Assert.False(Game.Shows("Hard Hitter"));

        Game.Tap("OK");
        Assert.True(Game.Shows("Hard Hitter"));
    }

    [Fact]
    public void Ten_drills_in_a_row_leave_nothing_behind_whether_they_are_played_out_or_left()
    {
        var counts = new List<(int, int, int)>();
        // Drills 0, 4 and 8 are played out and closed by their result; the other seven are left
        // through the pause menu after 4.5 seconds. Energy is refilled each time, so that no round
        // depends on what the earlier ones used up.
        for (var drill = 0; drill < 10; drill++)
        {
            Game.Energy.SetEnergy(50);
            Game.Menu!.PushTraining(进攻);
            Game.Menu.Layer<GameScreen>().Show(Catalogue.SkillTrainings[0]);
            Game.TrainerDialog.OnOk();
            Script.Returns = drill % 4 == 0;
            if (Script.Returns)
            {
                CloseResult();
            }
            else
            {
                Run.For(4.5f, Game);
                Game.Press(Key.Escape);
                Assert.True(Game.Shows("(比赛失败)\nGive up"));
                Game.PressByKeys("菜单");
            }
            Assert.IsType<ProfileLayer>(Game.Top);
            counts.Add((Game.Scene.FindAll<Component>().Count(), Game.Ui.Roots.Count(), Game.Navigation.HistorySize));
        }

        // The component, root and history counts after drills 2 to 10 must be one and the same
        // triple. The first drill is skipped, so objects created once and kept do not count as a
        // leak, but growth from one drill to the next does.
        Assert.Single(counts.Skip(1).Distinct());
        Assert.Null(Game.Scene.Find<PhysicsBall>());
        Assert.Equal((1, true, true), (Game.Clock.TimeScale.Value, Game.Menu!.Stage.Character.IsActive, Game.Shows("energy plus")));
    }

    [Fact]
    public void A_drill_whose_screen_is_reloaded_ends_with_its_points_instead_of_an_empty_hall()
    {
        Tap("进攻", FreeRow, "开始训练");
        Game.Navigation.ReloadActiveLayer();
        Run.Frames(1, Game);
        Assert.IsType<ProfileLayer>(Game.Top);
        // The reloaded drill still credits one point, which is 1 / FirstLevelPoints of the first
        // level.
        Assert.Equal(1 / FirstLevelPoints, Attack, 1e-4f);
    }

    /// <summary>
    /// The cases also fix the order of the reasons. With no coins and no energy a running training
    /// is named first, then the lack of coins leads to the store. Energy is asked for once the
    /// coins suffice; 9 is one short of the 10 that this row costs.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0, "You're already training! wait for the current training to finish!")]
    [InlineData(false, 0, 0, "观看视频")] // the store
    [InlineData(false, 20, 9, "来点能量?")]
    public void A_training_that_cannot_start_says_why_and_charges_nothing(bool isTraining, int coins, int energy, string text)
    {
        if (isTraining)
            Game.Training.StartTraining(Catalogue.AttributeTrainings[0]);
        // Set after the other training has started, so whatever that one cost does not disturb the
        // final comparison.
        Game.PlayerSettings.Model.Coins = coins;
        Game.Energy.SetEnergy(energy);
        Tap("进攻", PaidRow);

        See(text);
        // Energy is above zero in the third case alone, and that is the one that must end in the
        // energy dialog.
        Assert.Equal(energy > 0, Game.Top is EnergyDialog);
        Assert.Equal((coins, energy, 0), (Coins, Energy, Attack));
    }

    [Fact]
    public void A_locked_row_tells_the_level_and_the_stars_or_the_attributes_that_are_missing()
    {
        var locked = Catalogue.GetTrainingsForSkill(进攻)[3];
        var stars = Game.Config.Get<LevelSystem>().GetXPForLevel(locked.LevelRequired) - 15;
        Tap("进攻", "00004");
        // LevelRequired counts from 0 while the text counts from 1, hence the + 1.
        See($"训练未解锁!\n需要等级 {locked.LevelRequired + 1} 以解锁! 获得 {stars} 颗星星以解锁该训练");
        Tap("Ok", "back", "Strength", PaidRow);
        See("解锁先决条件:\n   Strength : 2");
    }

    /// <summary>
    /// A second press 0.15 seconds after the first must be ignored, while one after 0.3 seconds
    /// counts as meant and starts the drill. Rows without coordinates leave x at 0 and press Enter
    /// instead of tapping.
    /// </summary>
    [Theory]
    [InlineData(0.15f, false, "进攻", "00004", 700, 440)] // a training lies under the dialog's button
    [InlineData(0.15f, false, "Unlock Special Skills", "loop-1", 210, 566)] // and a drill under the skill's disc
    [InlineData(0.3f, true, "Unlock Special Skills", "loop-1", 210, 566)]
    [InlineData(0.15f, false, "Unlock Special Skills", "loop-1")]
    [InlineData(0.3f, true, "Unlock Special Skills", "loop-1")]
    public void The_second_half_of_a_double_press_pays_for_nothing_that_the_first_has_uncovered(
        float pause, bool starts, string screen, string control, float x = 0, float y = 0)
    {
        Tap(screen);
        See(control);
        if (Game.Find(control) is TrainingButton)
            Tap(control, "训练未解锁");
        for (var half = 0; half < 2; half++)
        {
            // The coordinates are in interface units, and input events want pixels, so they are
            // scaled before they are posted.
            if (x > 0)
                Game.Input.PostTap(new Vector2(x, y) * Game.Ui.PixelsPerUnit);
            else
                Game.Input.PostKeyPress(Key.Enter);
            Run.For(pause, Game);
        }

        // The energy is on its way from the header.
        Assert.Equal(starts, Game.Ui.IsInputBlocked);
    }

    [Fact]
    public void An_impatient_second_click_pays_for_nothing_on_a_screen_that_has_not_been_seen_yet()
    {
        Tap("Unlock Special Skills");
        See("loop-1");
        var disc = new Vector2(210, 566) * Game.Ui.PixelsPerUnit;
        Game.Input.PostTap(disc);
        Run.Frames(1, Game);

        // Both events carry an age and arrive together with one long frame. That frame lasts 0.5
        // seconds, more than the 0.3 after which a second press is accepted elsewhere, so the
        // length of the frame must not make this click look like a late one.
        Game.Input.Post(InputEvent.Down(disc), age: 0.1);
        Game.Input.Post(InputEvent.Up(disc), age: 0.05);
        Game.Frame(0.5f);

        Assert.False(Game.Ui.IsInputBlocked);
    }

    [Fact]
    public void The_trainer_is_paid_once_and_doubles_a_raise_that_is_the_same_at_every_visit()
    {
        var percent = (int)(100 / FirstLevelPoints);
        // Adds the difference to the present balance, which makes it exactly 250 whatever the
        // profile began with. One payment of 100 then leaves 150; a second would leave 50.
        Game.Wallet.AddCurrency(CurrencyType.QVDollars, 250 - Game.Wallet.CurrencyCount(CurrencyType.QVDollars));
        // Enters the screen twice, so a raise that accumulated from visit to visit would show a
        // different percentage.
        Tap("进攻", "back", "进攻");
        See($"提升 进攻 水平 {percent}%");

        Hammer("100 (Cash)");
        Hammer("Hire 100 (Cash)");
        See($"提升 进攻 水平 [FFFF00]2 x [-]{percent}%");
        Assert.Equal((150, true), (Game.Wallet.CurrencyCount(CurrencyType.QVDollars), Game.Shows("hired")));
        Assert.IsType<TrainingAspectLayer>(Game.Top);
    }

    [Fact]
    public void A_gym_training_is_started_by_keys_from_its_panel_and_applied_once_after_the_game_was_closed()
    {
        var energy = Energy;
        See("Speed");
        Game.PressByKeys("Speed");
        Game.PressByKeys(FreeRow);
        Hammer("Train");
        See("Active Training");
        Assert.Equal(energy - 5, Energy);

        Game.Clock.ShiftCalendar(TimeSpan.FromMinutes(6));
        // The first start credits the training that ended meanwhile and the second must not credit
        // it again: Speed stays at 1 and no other attribute has risen.
        for (var start = 0; start < 2; start++)
        {
            using var next = Game.StartAgain().StartToMenu();
            Assert.Equal([((int)AttributeType.Speed, 1f)],
                next.PlayerSettings.Model.Attributes.Where(entry => entry.Level > 0).Select(entry => (entry.SkillTypeInt, entry.Level)));
        }
    }

    [Fact]
    public void The_player_card_gives_what_it_shows_and_only_once()
    {
        Tap("YOUR STYLE", "attack");
        // The cast cuts off decimals, as the card does. A second credit would change the skill's
        // displayed count and break the comparison with this text.
        var promised = $"{(int)(100 * Game.Config.Get<LevelSystem>().GetSkillLevelInfo(进攻, 3).Value)}";
        See(promised);
        Assert.False(Game.Shows("Reset"));

        Hammer("TAKE IT");
        Assert.Equal(promised, Game.Stats.GetSkillValueCountString(进攻));
        Assert.False(Game.Shows("YOUR STYLE"));
    }

    /// <summary>
    /// The balance is set to 10 and the balls cost 2, so buying leaves 8. Without a purchase the
    /// offer has to run out within the 6 seconds and answer false.
    /// </summary>
    [Theory]
    [InlineData(true, 8)]
    [InlineData(false, 10)]
    public void The_offer_of_more_balls_answers_once_also_while_the_world_stands_still(bool buys, int dollarsLeft)
    {
        var answers = new List<bool>();
        Game.Wallet.AddCurrency(CurrencyType.QVDollars, 10 - Game.Wallet.CurrencyCount(CurrencyType.QVDollars));
        // Holds the game's time scale; the dialog's countdown must still run, or the case without
        // a purchase would never get its answer.
        Game.Clock.TimeScale.IsHeld = true;
        Game.Navigation.Layer<ChallengeFailDialog>().Show("Out of balls!", answers.Add);
        if (buys)
            Hammer("MORE BALLS");
        Run.For(6, Game);
        Assert.Equal([buys], answers);
        Assert.Equal(dollarsLeft, Game.Wallet.CurrencyCount(CurrencyType.QVDollars));
    }

    [Fact]
    public void The_offer_of_more_balls_waits_in_the_store_and_buys_with_what_was_got_there()
    {
        var answers = new List<bool>();
        Game.Navigation.Layer<ChallengeFailDialog>().Show("Out of balls!", answers.Add);
        Tap("MORE BALLS");
        // The same 6 seconds let an untouched offer expire in the test above. Here the store is
        // open, so no answer may come until the player returns.
        Run.For(6, Game);
        Game.Wallet.AddCurrency(CurrencyType.QVDollars, 3);
        Game.Press(Key.Escape);
        Run.For(3, Game);
        Assert.Equal([true], answers);
        // The 3 dollars added in the store less the price of 2 leave 1, which proves that the
        // purchase went through after the return and just once.
        Assert.Equal(1, Game.Wallet.CurrencyCount(CurrencyType.QVDollars));
    }

    [Fact]
    public void The_card_of_the_shoes_leads_to_their_shop_and_shows_the_new_pair_afterwards()
    {
        var pair = Game.Store.Catalogue.GetItemsForType(ItemType.Shoe)[1];
        Tap("速度");
        See(pair.Name);
        Assert.IsType<EquipmentShopLayer>(Game.Top);

        Game.Store.Use(pair);
        Game.Press(Key.Escape);
        See(pair.Name);
        Assert.IsType<ProfileLayer>(Game.Top);
    }

    [Fact]
    public void The_result_announces_each_level_that_was_gained()
    {
        var dialog = Game.Navigation.Layer<TrainingCompleteDialog>();
        dialog.Show(new(防守, PreviousSkillLevel: 2.8f, CurrentSkillLevel: 4.1f, Stars: 2) { ImprovementPercent = 0.25f }, () => { });
        var panel = dialog.Root.Tree().OfType<TrainingResultPanel>().Single();
        List<string> told = [panel.Level.Text];
        // The condition also records: each poll appends the level text when it differs from the
        // last one noted, and the wait ends once OK is active. Repeated polls of an unchanged text
        // add nothing.
        Run.Until(() => (told[^1] == panel.Level.Text || told.Added(panel.Level.Text) is not null) && dialog.IsOkActive, Game);

        Assert.Equal(["防守 2", "已升级!", "防守 3", "已升级!", "防守 4"], told);
        // The stars follow the new level, 4, and not the Stars value of 2. The improvement is
        // printed as it stands, without a factor of 100.
        Assert.Equal((4, "防守 已提升: .25%"), (panel.LevelStars.NumStars, panel.Improvement.Text));
        // The slider shows the part of the level already gained: 4.1 is level 4 and a tenth.
        Assert.Equal(0.1f, panel.Slider.Fill, 1e-4f);
    }

    /// <summary>
    /// Waits until the result accepts OK, since Enter pressed earlier would be lost, checks any
    /// given texts, then allows half a second for the layers to change. Without arguments it merely
    /// closes the dialog.
    /// </summary>
    private void CloseResult(params string[] texts)
    {
        Run.Until(() => Game.Top is TrainingCompleteDialog { IsOkActive: true }, Game);
        foreach (var text in texts)
            See(text);
        Game.Press(Key.Enter);
        Run.For(0.5f, Game);
    }
}
