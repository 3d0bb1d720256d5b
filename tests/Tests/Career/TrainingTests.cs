/*
 * Checks timed trainings on the game's services, without any screen: payment at the start, credit
 * at the end, and both across restarts, reloads and clock changes. Most tests start the shared
 * Workout, move the calendar with Pass and compare the two values from StrengthAndAttack. Moving
 * the calendar is not enough for a credit, because the end of a training is noticed in a frame.
 * StartAgain gives a further game that continues from the saved state.
 */
namespace Vantaro.Tests;

public sealed class TrainingTests : IDisposable
{
    /// <summary>Brings the first level of strength and of attack.</summary>
    private static readonly TrainingConfig.Training Workout = new()
    {
        TrainingName = "Workout",
        Price = 20,
        DurationInMinutes = 5,
        StatUpdateInfo =
        [
            new() { TrainingType = TrainingType.Attribute, AttrType = AttributeType.Strength, Boost = 1 },
            new() { TrainingType = TrainingType.Skill, SkillType = SkillType.进攻, Boost = 3 },
        ],
    };

    private readonly TestGame game = new();

    /// <summary>
    /// Three points of attack fill the first level and a third of the second, hence 1 + 1/3. That
    /// fits levels that need 2 and then 3 points.
    /// </summary>
    private static (float, float) AfterOneWorkout => (1, 4 / 3f);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(CurrencyType.Coins)]
    [InlineData(CurrencyType.QVDollars)]
    public void A_training_is_paid_at_its_start_and_counts_at_its_end(CurrencyType currency)
    {
        // Dollars alone are topped up: the coin case ends with the same 5 after a price of 20, so
        // a new profile already holds 25 coins.
        game.Wallet.AddCurrency(CurrencyType.QVDollars, 25);
        var finished = 0;
        game.Training.OnTrainingFinished += () => finished++;

        game.Training.StartTraining(Workout with { CurrencyType = currency });
        Assert.Equal((5, 40), (game.Wallet.CurrencyCount(currency), game.Energy.GetCurrentEnergyValue()));
        Pass(game, minutes: 4);
        Assert.Equal((0, 0), StrengthAndAttack(game));

        Pass(game, minutes: 1);
        Assert.Equal(AfterOneWorkout, StrengthAndAttack(game));
        Assert.Equal(1, finished);
    }

    [Fact]
    public void A_training_that_ends_while_the_game_is_closed_counts_once()
    {
        game.Training.StartTraining(Workout);
        game.Clock.ShiftCalendar(TimeSpan.FromHours(1));

        using var second = game.StartAgain();
        // Loading alone credits nothing; the first frame does. The third game then has the values
        // before its first frame, because they were saved, and its own frame must not add them
        // again.
        Assert.Equal((0, 0), StrengthAndAttack(second));
        Run.Frames(1, second);
        Assert.Equal(AfterOneWorkout, StrengthAndAttack(second));

        using var third = second.StartAgain();
        Assert.Equal(AfterOneWorkout, StrengthAndAttack(third));
        Run.Frames(1, third);
        Assert.Equal(AfterOneWorkout, StrengthAndAttack(third));
    }

    [Fact]
    public void A_training_that_comes_with_a_reloaded_profile_ends_too()
    {
        // Makes sure this game has no training of its own, so what is credited below can only come
        // from the reloaded records.
        Assert.True(game.Training.IsTrainingFinished);
        using var otherDevice = game.StartAgain();
        otherDevice.Training.StartTraining(Workout);

        game.SavedRecords.ReloadAll();
        Pass(game, minutes: 5);

        Assert.Equal(AfterOneWorkout, StrengthAndAttack(game));
    }

    [Fact]
    public void A_clock_set_back_blocks_no_longer_than_the_longest_training()
    {
        game.Training.StartTraining(Workout);
        game.Clock.ShiftCalendar(TimeSpan.FromDays(-400));
        // By the calendar the end is now 400 days and 5 minutes away. The wait is capped at the
        // longest training, one hour, so 60 minutes later the credit arrives.
        Assert.Equal(TimeSpan.FromHours(1), game.Training.TimeTillTrainingFinished);

        Pass(game, minutes: 60);
        Assert.Equal(AfterOneWorkout, StrengthAndAttack(game));

        // A finished training must not come back to life when the clock is set back once more.
        game.Clock.ShiftCalendar(TimeSpan.FromDays(-400));
        Assert.True(game.Training.IsTrainingFinished);
    }

    /// <summary>
    /// Doubled, the 3 points become 6: two levels of 2 and 3 points, and 1 of the 4 points of the
    /// next, which is 2.25. Hired after the start, the trainer changes nothing and the value stays
    /// 4/3.
    /// </summary>
    [Theory]
    [InlineData(true, 2.25)]
    [InlineData(false, 4 / 3f)]
    public void The_trainer_doubles_only_trainings_that_start_with_him(bool isHiredBefore, float attack)
    {
        if (isHiredBefore)
            game.Inventory.BuyItem(PlayerInventory.Item.Trainer);
        game.Training.StartTraining(Workout);
        game.Inventory.BuyItem(PlayerInventory.Item.Trainer);
        Pass(game, minutes: 5);

        Assert.Equal(attack, game.Stats.GetSkillValue(SkillType.进攻));
    }

    [Fact]
    public void Drills_rotate_by_one_counter_for_all_trainings()
    {
        var trainings = game.Config.Get<TrainingConfig>().GetTrainingsForSkill(SkillType.防守);
        TrainingConfig.Training[] played = [trainings[0], trainings[0], trainings[0], trainings[1]];

        // Each call moves the counter on. The first training alternates between two drills at
        // counts 0, 1 and 2, and the second training is asked at count 3 instead of starting at 0.
        Assert.Equal(
            ["Basics", "SideToSide", "Basics", "Precision"],
            played.Select(training => game.Training.GetTrainingGameDefinition(training).Name).ToList());
    }

    /// <summary>
    /// Shifts the calendar, then runs one frame, in which the training service can notice that the
    /// time is up.
    /// </summary>
    private static void Pass(Game game, int minutes)
    {
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(minutes));
        Run.Frames(1, game);
    }

    private static (float, float) StrengthAndAttack(Game game)
        => (game.Stats.GetAttributeValue(AttributeType.Strength), game.Stats.GetSkillValue(SkillType.进攻));
}
