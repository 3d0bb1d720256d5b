namespace Vantaro;

/// <summary>The source of all chances of a shot. Each match has its own, so that it can be played again from a seed.</summary>
public sealed class GaussDistribution(Random random)
{
    private const float TableStep = 0.01f;

    /// <summary>The chance that a standard normal value lies between 0 and z, for z = 0, 0.01 … 3.09.</summary>
    private static readonly ImmutableArray<float> StandardNormalTable = [.. Enumerable.Range(0, 310).Select(i => AreaUpTo(i * 0.01))];

    private float? spareValue;

    /// <summary>A standard normal value. The polar method makes two at a time.</summary>
    public float Next()
    {
        if (spareValue is { } spare)
        {
            spareValue = null;
            return spare;
        }

        float a, b, square;
        do
        {
            a = 2 * random.NextSingle() - 1;
            b = 2 * random.NextSingle() - 1;
            square = a * a + b * b;
        }
        while (square is > 1 or 0);

        var scale = MathF.Sqrt(-2 * MathF.Log(square) / square);
        spareValue = a * scale;
        return b * scale;
    }

    public float Next(float mu, float sigma) => mu + Next() * sigma;

    /// <summary>True with the given chance, from 0 to 1. Even a sure thing fails once in 500 draws.</summary>
    public bool GetDecissionWithSuccess(float success) => success != 0 && MathF.Abs(Next()) < GetStandardDeviationForProbability(success);

    /// <summary>The z for which a standard normal value lies between -z and z with the given chance.</summary>
    public static float GetStandardDeviationForProbability(float probability)
    {
        var oneSided = Math.Clamp(probability, 0, 1) / 2;
        var found = StandardNormalTable.BinarySearch(oneSided);
        if (found >= 0)
            return found * TableStep;
        var above = Math.Min(~found, StandardNormalTable.Length - 1);
        var share = new FloatRange(StandardNormalTable[above - 1], StandardNormalTable[above]).InverseLerp(oneSided);
        return (above - 1 + share) * TableStep;
    }

    private static float AreaUpTo(double z)
    {
        // The series z + z³/3 + z⁵/(3·5) + … times the density at z.
        double sum = 0, term = z;
        for (var divisor = 3; term > 1e-12; divisor += 2)
        {
            sum += term;
            term *= z * z / divisor;
        }
        return (float)Math.Round(sum * Math.Exp(-z * z / 2) / Math.Sqrt(Math.Tau), 5);
    }
}
