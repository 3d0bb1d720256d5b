namespace Vantaro;

/// <summary>An amount of energy as it stood at a moment. Time adds to it, up to the maximum.</summary>
public readonly record struct EnergyStore(float Amount, DateTime Since)
{
    public float ValueAt(DateTime now, EnergyControlConfig config)
    {
        // Nothing comes until the first point is whole; from then on it grows smoothly.
        var gain = config.GetEnergyForTimespan(now - Since);
        return gain < 1 || Amount >= config.MaxEnergy ? Amount : Math.Min(Amount + gain, config.MaxEnergy);
    }

    /// <summary>The moment at which time alone has brought a larger amount.</summary>
    public DateTime TimeOf(float amount, EnergyControlConfig config)
        => Since.AddSeconds(Math.Max(1, amount - Amount) * config.SecondsToRefreshPoint);

    /// <summary>The same energy with the gain so far folded in. A moment in the future, left by a wrong clock, becomes now.</summary>
    public EnergyStore Refreshed(DateTime now, EnergyControlConfig config)
    {
        var value = ValueAt(now, config);
        return value > Amount || Since > now ? new(value, now) : this;
    }

    /// <summary>Another amount from now on. The begun wait for the next point is kept; a full bar was not waiting.</summary>
    public EnergyStore With(float amount, DateTime now, EnergyControlConfig config)
    {
        var refreshed = Refreshed(now, config);
        return new(amount, refreshed.Amount >= config.MaxEnergy ? now : refreshed.Since);
    }
}
