namespace Vantaro;

/// <summary>A Catmull-Rom curve through vectors that are added in the order of their times.</summary>
public sealed class SplineVector3
{
    private const int ExpectedPoints = 50;

    private readonly List<SplinePoint> points = new(ExpectedPoints);

    /// <summary>Evenly spaced points are found without a search.</summary>
    public bool IsDeltaTimeBetweenAllSplinePointsConstant { get; set; }

    public int PointsCount => points.Count;

    public void Add(Vector3 value, float time) => points.Add(new(time, value));

    public void Clear() => points.Clear();

    /// <summary>Before the first point and after the last the curve holds their values. It needs one point at least.</summary>
    public Vector3 ValueAtTime(float time)
    {
        if (time <= points[0].Time)
            return points[0].Value;
        if (time >= points[^1].Time)
            return points[^1].Value;

        var index = Math.Clamp(ClosestIndexBeforeTime(time), 0, points.Count - 2);
        var from = points[index];
        var to = points[index + 1];
        // Repeating an end point in place of the missing neighbour would halve the speed there.
        var before = index > 0 ? points[index - 1].Value : 2 * from.Value - to.Value;
        var after = index + 2 < points.Count ? points[index + 2].Value : 2 * to.Value - from.Value;
        return Vector3Ex.CatmullRomLerp(before, from.Value, to.Value, after, MathEx.InverseLerp(from.Time, to.Time, time));
    }

    private int ClosestIndexBeforeTime(float time)
    {
        if (IsDeltaTimeBetweenAllSplinePointsConstant)
            return (int)((time - points[0].Time) / (points[1].Time - points[0].Time));

        var next = 0;
        while (next < points.Count && points[next].Time <= time)
            next++;
        return next - 1;
    }

    private readonly record struct SplinePoint(float Time, Vector3 Value);
}
