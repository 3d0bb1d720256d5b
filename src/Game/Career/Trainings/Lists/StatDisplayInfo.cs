namespace Vantaro;

/// <summary>The values behind a training's bars. They run after the player's real ones, so that a raise is seen to arrive.</summary>
/// <param name="boost">The training's points for the stat, without the trainer.</param>
public sealed class StatDisplayInfo(PlayerStats stats, TrainedStat stat, float boost, float multiplier)
{
    private const float FillRate = 1;
    private const float FillApproach = 0.95f;
    private const float LeastFill = 0.1f;

    private float value = stat.ValueOf(stats);

    public float Current => FillAt(value);
    public float AfterTraining => FillAt(stat.ValueOf(stats, boost));
    public float AfterTrainingWithTrainer => FillAt(stat.ValueOf(stats, boost * multiplier));

    public string LevelLine
    {
        get
        {
            var percent = TrainedStat.FormatPercent(stat.PercentOfLevel(stats, boost));
            return multiplier > 1 ? $"提升 {stat.Name} 水平 [FFFF00]{(int)multiplier} x [-]{percent}%" : $"提升 {stat.Name} 水平 {percent}%";
        }
    }

    public void Advance(float seconds)
    {
        var real = stat.ValueOf(stats);
        value = MathEx.Lerp(value, real, FillRate * seconds);
        // The last bit before a level that has been reached would take for ever.
        if (value % 1 > FillApproach && (int)real > (int)value)
            value = (int)value + 1;
    }

    private float FillAt(float shown) => MathEx.Lerp(LeastFill, 1, shown - (int)value);
}
