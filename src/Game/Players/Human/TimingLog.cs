namespace Vantaro;

/// <summary>The timings of many hits, to tune the bands by.</summary>
public sealed class TimingLog
{
    private readonly List<float> values = [];

    public float Mean => values.Count > 0 ? values.Average() : 0;

    public float StandardDeviation
    {
        get
        {
            var mean = Mean;
            return values.Count > 1 ? MathF.Sqrt(values.Sum(value => (value - mean) * (value - mean)) / (values.Count - 1)) : 0;
        }
    }

    public void Add(float seconds) => values.Add(seconds);

    /// <summary>Tells the figures and starts anew.</summary>
    public string TakeResult()
    {
        var result = $"HIT STATS - MEAN: {Mean} STD_DEV: {StandardDeviation}";
        values.Clear();
        return result;
    }
}
