/*
 * Runs the game's services through short scenarios and returns a sentence that tells the outcome.
 * Where an action has conditions, they are tested first and a refusal is returned before anything
 * is spent or started. Train and GoToGym pick a training and leave the tests to Start. The class
 * keeps no state of its own beyond the game.
 */
namespace Vantaro.Workbench;

/// <summary>What the screens do to a profile, in short: each checks, acts and tells what happened.</summary>
public sealed class ProfileActions(Game game)
{
    private const string TooLittleEnergy = "Too little energy: wait a while.";

    private TrainingConfig Trainings => game.Config.Get<TrainingConfig>();

    public string WinStage()
    {
        var stage = game.Career.CurrentStage;
        // CurrentStage alone does not tell whether the ladder is climbed; IsCurrent does.
        if (!game.Career.IsCurrent(stage))
            return "The ladder is climbed.";
        if (!game.Energy.HasEnoughEnergy(stage.GameParams.EnergyRequired))
            return TooLittleEnergy;

        // Next leaves out its upper bound, so this gives 1, 2 or 3 stars.
        var stars = game.Random.Next(1, 4);
        var coins = stage.GameParams.GetCoinsForStars(stars);
        game.Energy.SpendEnergy(stage.GameParams.EnergyRequired);
        game.Wallet.AddCurrency(CurrencyType.Coins, coins);
        game.Career.GetStageScore(stage.StageId).Stars = stars;
        game.Career.ScoreDAO.MaxStageReached++;
        // Comes last, so that the save takes in both the stars and the stage reached.
        game.Career.Save();
        return $"Won {stage.Name}: {stars} of 3 stars and {coins} coins.";
    }

    public string WinEventRound()
    {
        var season = game.CareerStats;
        // A finished interval is moved on before the search, which looks through the events of the
        // active one.
        if (season.IsSeasonIntervalFinished())
            season.AdvanceSeasonInterval();

        // An event that has no active record yet gives null, which also passes the pattern, so
        // both new and half-played events qualify. First throws if none does.
        var open = season.ActiveInterval.EventsForInterval
            .First(entry => season.GetActiveEvent(entry.NamedEventId) is not { IsFinished: true });
        season.ReportGameStarted(open);
        season.AdvanceActiveEvent(open, EventScore.NotRanked, isWin: true);
        return $"Won a round of the {open.EventName}.";
    }

    public string EarnCoins()
    {
        game.Wallet.AddCurrency(CurrencyType.Coins, 1000);
        return "Earned 1000 coins.";
    }

    public string CollectGifts()
    {
        if (!game.Wallet.IsDailyCoinsActive && !game.Wallet.IsNextCoinsActive)
            return "No gift is due.";

        game.Wallet.CollectDailyCoins();
        if (game.Wallet.IsNextCoinsActive)
            game.Wallet.CollectFreeCoins();
        game.Mood.UpdateMood(0.1f);
        return "Collected what was due.";
    }

    public string BuyNext(StoreItem used)
    {
        // Takes the first item in catalogue order with a higher Index than the one in use, which
        // is the next step up as long as the catalogue is sorted by Index.
        if (game.Store.Catalogue.GetItemsForType(used.Type).FirstOrDefault(item => item.Index > used.Index) is not { } better)
            return "The shop has nothing better.";
        if (!better.Price.IsPlayerAbleToBuy(game.Wallet))
            return $"{better.Name} is too dear: {better.Price.ToPriceString()}.";

        game.Store.Buy(better);
        game.Store.Use(better);
        return $"Bought {better.Name} for {better.Price.ToPriceString()}.";
    }

    /// <summary>
    /// Takes the first training listed for the skill, so the config must hold at least one.
    /// </summary>
    public string Train(SkillType skill) => Start(Trainings.GetTrainingsForSkill(skill)[0]);

    public string GoToGym() => Start(Trainings.AttributeTrainings[0]);

    public string WaitAnHour()
    {
        game.Clock.ShiftCalendar(TimeSpan.FromHours(1));
        return "An hour has passed.";
    }

    public string Reload()
    {
        game.SavedRecords.ReloadAll();
        return "Read everything from the disk again.";
    }

    private string Start(TrainingConfig.Training training)
    {
        // The order decides which refusal is reported when several apply: a running training, then
        // energy, then price.
        if (!game.Training.IsTrainingFinished)
            return "Another training is still running.";
        if (!game.Energy.HasEnoughEnergy(training.EnergyCost))
            return TooLittleEnergy;
        if (!game.Wallet.CanBuyItemWithPrice(training.Price, training.CurrencyType))
            return $"{training.TrainingName} is too dear.";

        game.Training.StartTraining(training);
        return $"Started {training.TrainingName}.";
    }
}
