namespace Vantaro.Server;

/// <summary>A score, and below it the seconds that were left of the week when it was reached: who was there first is ahead.</summary>
public static class Standing
{
    public const int TimeBits = 20;

    public static long Of(long score, long secondsLeft) => Math.Min(score, int.MaxValue) << TimeBits | secondsLeft;

    public static long ScoreOf(long standing) => standing >> TimeBits;
}

/// <summary>The standings that agree in their highest significant bits, from <c>First</c> up to but without <c>End</c>.</summary>
public readonly record struct Cell(int Bits, long First, long End)
{
    public const int CoarseBits = 6;
    public const int FineBits = 13;

    public static Cell Coarse(long standing) => Around(standing, CoarseBits);

    public static Cell Fine(long standing) => Around(standing, FineBits);

    private static Cell Around(long standing, int bits)
    {
        var width = 1L << Math.Max(0, BitOperations.Log2((ulong)standing) + 1 - bits);
        var first = standing & -width;
        return new(bits, first, first + width);
    }
}
