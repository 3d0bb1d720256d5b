namespace Vantaro;

/// <summary>The one timed training: paid at its start, kept in the profile, turned into points when its time has come.</summary>
public sealed partial class PlayerTraining(Game game)
{
    private const float TrainerMultiplier = 2;

    /// <summary>Drills chosen in this run of the game, over all trainings.</summary>
    private int drillsChosen;
    private TimeSpan? longestDuration;

    /// <summary>Raised when the points have been added.</summary>
    public event Action? OnTrainingFinished;

    public bool IsTrainingFinished => TimeTillTrainingFinished == TimeSpan.Zero;

    public TimeSpan TimeTillTrainingFinished
    {
        get
        {
            PullBackFinishTime();
            var left = FinishTime - game.Clock.Now;
            return left > TimeSpan.Zero ? left : TimeSpan.Zero;
        }
    }

    /// <summary>What every boost is multiplied by: more than 1 once the trainer is hired.</summary>
    public float Multiplier => game.Inventory.IsOwned(PlayerInventory.Item.Trainer) ? TrainerMultiplier : 1;

    private TrainingConfig Catalogue => game.Config.Get<TrainingConfig>();

    private TimeSpan LongestDuration => longestDuration ??= Catalogue.GetLongestDuration();

    private PlayerModel Model => game.PlayerSettings.Model;

    private bool IsRunning => Model.ActiveTraining.Count > 0;

    private DateTime FinishTime => SavedTime.FromTicks(Model.TimeToTrainingFinished);

    public float MaxMultiplier(TrainingConfig.Training training) => training.StatUpdateInfo.IsEmpty ? 1 : Multiplier;

    public float TotalBoost(StatUpdateInfo update) => update.Boost * Multiplier;

    /// <summary>The drill to play now: each call moves on to the next of the training's list.</summary>
    public TrainingGameDefinition GetTrainingGameDefinition(TrainingConfig.Training training)
    {
        var drills = training.AvailableTrainings;
        return Catalogue.GetTrainingGameDefinition(drills.IsEmpty ? "" : drills[drillsChosen++ % drills.Length]);
    }

    /// <summary>Never refuses: callers check money, energy and <see cref="IsTrainingFinished"/> first.</summary>
    public void StartTraining(TrainingConfig.Training training)
    {
        // The one before may be over, but still be waiting for the cloud's version.
        ApplyTrainingIfFinished();

        // The boosts enter the profile before the payments save it, so nothing is ever paid for a training that isn't there.
        Model.TimeToTrainingFinished = (game.Clock.Now + training.GetTrainingDuration()).Ticks;
        Model.ActiveTraining.AddRange(training.StatUpdateInfo.Select(ToBoost));

        if (training.ChargedPrice > 0)
            game.Wallet.BuyItem(training.Price, training.CurrencyType);
        game.Energy.SpendEnergy(training.EnergyCost);
        AddTrainingToScheduler(Model);

        var skill = training.StatUpdateInfo.FirstOrDefault()?.SkillType ?? default;
        if (training.Price > 0)
            game.Analytics.MoneySpentOnTraining(skill.ToString(), training.Price);
    }

    /// <summary>Ends the running training now, with all its points.</summary>
    public void CompleteTraining()
    {
        Model.TimeToTrainingFinished = game.Clock.Now.Ticks;
        ApplyTrainingIfFinished();
    }

    /// <summary>Lets the running training of a profile, also of one that is just being loaded, end by itself.</summary>
    public void AddTrainingToScheduler(PlayerModel profile)
    {
        if (profile.ActiveTraining.Count > 0)
            game.Scheduler.AddListener(ApplyTrainingIfFinished, SavedTime.FromTicks(profile.TimeToTrainingFinished));
    }

    /// <summary>Looks at the profile as it is now, so a call that was scheduled for an earlier one does no harm.</summary>
    public void ApplyTrainingIfFinished()
    {
        if (!IsRunning || !IsTrainingFinished)
            return;
        Model.ActiveTraining.ForEach(game.Stats.AddBoost);
        Model.ActiveTraining.Clear();
        game.PlayerSettings.Save();
        OnTrainingFinished?.Invoke();
    }

    private Training ToBoost(StatUpdateInfo update)
        => new() { TrainingType = update.TrainingType, StatIndex = update.Stat.Index, StatVal = TotalBoost(update) };

    /// <summary>A clock that was set back must not block the trainings for longer than any of them takes.</summary>
    private void PullBackFinishTime()
    {
        var latest = IsRunning ? game.Clock.Now + LongestDuration : game.Clock.Now;
        if (FinishTime <= latest)
            return;
        Model.TimeToTrainingFinished = latest.Ticks;
        game.PlayerSettings.Save();
        AddTrainingToScheduler(Model);
    }
}
