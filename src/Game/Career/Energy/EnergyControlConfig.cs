namespace Vantaro;

/// <summary>How energy comes back, and what it costs not to wait.</summary>
public sealed record EnergyControlConfig
{
    private const double CoinsPerHour = 70;

    /// <summary>A refill is priced as this share of the wait for a full bar.</summary>
    private const float RefillShare = 0.7f;

    public required float MaxEnergy { get; init; }
    public required int SecondsToRefreshPoint { get; init; }

    /// <summary>The price of skipping a wait: at least one coin.</summary>
    public static int CoinsForTime(TimeSpan wait) => Math.Max(1, (int)MathF.Round((float)(wait.TotalHours * CoinsPerHour)));

    public int EnergyRefillPrice() => CoinsForTime(TimeSpan.FromSeconds((int)(MaxEnergy * SecondsToRefreshPoint * RefillShare)));

    public float GetEnergyForTimespan(TimeSpan time) => (float)(time.TotalSeconds / SecondsToRefreshPoint);

    /// <summary>Counts whole points only.</summary>
    public TimeSpan TimeToGainEnergy(float energyGain) => TimeSpan.FromSeconds((long)energyGain * SecondsToRefreshPoint);
}
