namespace Vantaro;

/// <summary>The power of the coming shot, from 0 to 1: by the timing, or under power control by the swipe's length or the wait.</summary>
public sealed class ShotPower
{
    public float DesiredPower { get; private set; } = 1;

    public void Reset(PowerConfig config) => DesiredPower = config.UsePowerControl ? 0 : config.StartPower;

    /// <param name="config">The player's.</param>
    /// <param name="normTiming">From -1, early and strong, to 1.</param>
    public void TakeTiming(PowerConfig config, float normTiming)
    {
        if (!config.UsePowerControl)
            DesiredPower = (1 - normTiming) / 2;
    }

    public void TakeSwipe(PowerConfig config, float screenHeights)
    {
        if (!config.TimeIsPower)
            DesiredPower = config.MouseSpeedRange.InverseLerp(screenHeights);
    }

    public void Update(PowerConfig config, bool isSwinging, float seconds)
    {
        if (config.TimeIsPower && isSwinging)
            DesiredPower += config.TimeMultRange.Min * seconds;
    }

    /// <summary>What the hit tables are read with.</summary>
    public float TableValue(PowerConfig config, float timing) => config.UsePowerControl ? (0.5f - DesiredPower) * 2 : timing;
}
