/*
 * Answers whether a training is open to the player and what stops it from starting. The lock, from
 * level and attributes, is separate from the obstacles, so callers must test both.
 */
namespace Vantaro;

/// <summary>What keeps an unlocked training from starting, in the order in which it is told.</summary>
public enum TrainingObstacle
{
    None,
    AlreadyTraining,
    Funds,
    Energy,
}

public sealed partial class PlayerTraining
{
    public bool IsLocked(TrainingConfig.Training training) => !HasLevelFor(training) || !HasPrereqAttributes(training);

    public bool HasLevelFor(TrainingConfig.Training training) => game.PlayerSettings.Level() >= training.LevelRequired;

    /// <summary>
    /// Fractions are cut off: 4.9 doesn't meet a requirement of 5.
    /// </summary>
    public bool HasPrereqAttributes(TrainingConfig.Training training)
        => training.AttrPrerequisites.All(needed => (int)game.Stats.GetAttributeValue(needed.AttrType) >= needed.AttrVal);

    public bool HasFunds(TrainingConfig.Training training) => game.Wallet.CanBuyItemWithPrice(training.ChargedPrice, training.CurrencyType);

    /// <summary>
    /// Reports only the first obstacle, so a player short of both money and energy hears of the
    /// money.
    /// </summary>
    public TrainingObstacle GetObstacle(TrainingConfig.Training training)
    {
        if (!IsTrainingFinished)
            return TrainingObstacle.AlreadyTraining;
        if (!HasFunds(training))
            return TrainingObstacle.Funds;
        return game.Energy.HasEnoughEnergy(training.EnergyCost) ? TrainingObstacle.None : TrainingObstacle.Energy;
    }
}
