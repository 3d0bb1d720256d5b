namespace Vantaro;

/// <summary>The player's energy: spent to play, given back by time, saved with the profile.</summary>
public sealed class EnergyManager(Game game)
{
    private EnergyControlConfig Config => game.Config.Get<EnergyControlConfig>();

    private EnergyStore Store
    {
        get => new(game.PlayerSettings.Model.Energy, SavedTime.FromTicks(game.PlayerSettings.Model.LastTimeTookEnergy));
        set => game.PlayerSettings.SetEnergy(value.Amount, value.Since);
    }

    public float GetCurrentEnergyValue()
    {
        // With an empty bar the player can spend nothing, so nothing else would ever mend a time that lies in the future.
        if (Store.Since > game.Clock.Now)
            RefreshEnergy();
        return Store.ValueAt(game.Clock.Now, Config);
    }

    /// <summary>Above 1 when food or gifts have lifted the energy over the maximum.</summary>
    public float GetCurrentEnergyPercent() => GetCurrentEnergyValue() / Config.MaxEnergy;

    public bool HasEnoughEnergy(float energyCost) => energyCost <= GetCurrentEnergyValue();

    public TimeSpan TimeTillEnergy(float energy) => HasEnoughEnergy(energy) ? TimeSpan.Zero : Store.TimeOf(energy, Config) - game.Clock.Now;

    public void RefreshEnergy()
    {
        var refreshed = Store.Refreshed(game.Clock.Now, Config);
        if (refreshed != Store)
            Store = refreshed;
    }

    /// <summary>Never refuses: callers ask <see cref="HasEnoughEnergy"/> first.</summary>
    public void SpendEnergy(float energyToSpend) => SetEnergy(GetCurrentEnergyValue() - energyToSpend);

    public void GainEnergy(float energyToGain) => SetEnergy(GetCurrentEnergyValue() + energyToGain);

    public void SetEnergy(float energy) => Store = Store.With(energy, game.Clock.Now, Config);
}
