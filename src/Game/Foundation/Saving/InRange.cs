namespace Vantaro;

/// <summary>Bounds for the numbers of a loaded record: far beyond what play reaches, and far from where sums and dates overflow.</summary>
public static class InRange
{
    public const int LargestCount = 100_000_000;

    /// <summary>No wait of the game is that long.</summary>
    private static TimeSpan FurthestAhead => TimeSpan.FromDays(31);

    public static int Count(int value, int max = LargestCount) => Math.Clamp(value, 0, max);

    /// <summary>What is no number counts as nothing.</summary>
    public static float Amount(float value, float max = LargestCount) => float.IsNaN(value) ? 0 : Math.Clamp(value, 0, max);

    /// <summary>A date that lies further ahead than any wait would bar the game until then, so it counts as long past.</summary>
    public static long Ticks(long ticks, DateTime now) => ticks < 0 || ticks > (now + FurthestAhead).Ticks ? 0 : ticks;
}
