/*
 * Works out a slope per second for each inner key once, then answers a time with a cubic between
 * the two keys around it. The first and last slopes stay zero, so the path starts and ends at
 * rest. Nothing changes after construction, so times can be asked for in any order.
 */
namespace Vantaro.Engine;

public readonly record struct PoseKey(float Time, Pose Pose);

/// <summary>Key poses with a smooth path through them: fast parts stay fast, and nothing overshoots.</summary>
public sealed class PoseTrack
{
    private const float SteepestSlope = 2.4f;

    private readonly float[] times;
    private readonly Pose[] poses;
    private readonly Pose[] slopes;

    public PoseTrack(IReadOnlyList<PoseKey> keys)
    {
        times = [.. keys.Select(key => key.Time)];
        poses = [.. keys.Select(key => key.Pose)];
        // The pattern also refuses an empty list. Rising times keep each span above zero, which
        // the divisions below rely on.
        if (times is not [0, ..] || times.Zip(times.Skip(1)).Any(pair => pair.First >= pair.Second))
            throw new ArgumentException("The keys' times must start at 0 and rise.", nameof(keys));

        slopes = new Pose[poses.Length];
        for (var key = 1; key < poses.Length - 1; key++)
            slopes[key] = SlopeAt(key);
    }

    public float Length => times[^1];

    public Pose At(float time)
    {
        if (time >= Length)
            return poses[^1];
        if (time <= 0)
            return poses[0];

        // Time now lies between 0 and Length, so the search stops before it runs past the last
        // key.
        var key = 0;
        while (time > times[key + 1])
            key++;

        var span = times[key + 1] - times[key];
        var weights = new CubicWeights((time - times[key]) / span);
        var pose = default(Pose);
        pose.Add(poses[key], weights.Start);
        // Slopes are per second but the weights run from 0 to 1 over the span, hence the factor.
        pose.Add(slopes[key], weights.StartSlope * span);
        pose.Add(poses[key + 1], weights.End);
        pose.Add(slopes[key + 1], weights.EndSlope * span);
        return pose;
    }

    /// <summary>A value is flat where it turns round.</summary>
    private Pose SlopeAt(int key)
    {
        var slope = default(Pose);
        for (var i = 0; i < slope.Values.Length; i++)
        {
            var before = (poses[key].Values[i] - poses[key - 1].Values[i]) / (times[key] - times[key - 1]);
            var after = (poses[key + 1].Values[i] - poses[key].Values[i]) / (times[key + 1] - times[key]);
            // Slopes 2 and 4 give their mean, 3; 1 and 10 give 2.4 instead of 5.5. Opposite signs
            // or a flat side leave zero.
            if (before * after > 0)
                slope.Values[i] = float.MinMagnitude((before + after) / 2, SteepestSlope * float.MinMagnitude(before, after));
        }
        return slope;
    }
}
