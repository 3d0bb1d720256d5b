namespace Vantaro;

/// <summary>Where the pointer has been of late, by the times of its own events. So a swipe measures the same at any frame rate.</summary>
/// <param name="toWorld">The place of the racket's plane that is seen at a pixel.</param>
public sealed class PointerTrail(Func<Vector2, Vector3?> toWorld)
{
    private const float LongestSwipe = 0.32f;

    /// <summary>A pointer that hasn't moved for so long has rested, and what came before is no part of the swipe.</summary>
    private const float StaleSeconds = 0.067f;

    /// <summary>A swipe is at least this long before a back-swing can end it.</summary>
    private const float ShortestSwipe = 0.05f;

    private const float BackSwingShare = 0.2f;
    private const float UsualStepSeconds = 1 / 60f;

    private readonly List<(Vector2 Pixel, double Time)> samples = [];

    public int Count => samples.Count;

    public void Clear() => samples.Clear();

    public void Add(Vector2 pixel, double time)
    {
        if (Count > 0 && samples[^1].Pixel == pixel)
            return;
        samples.Add((pixel, time));
        while (Count > 2 && samples[1].Time < time - 2 * LongestSwipe)
            samples.RemoveAt(0);
    }

    /// <summary>The way over the time of the swipe that was under way at a moment, back to its back-swing or its rest.</summary>
    /// <remarks>All pixels are projected by today's camera, so that the camera's own movement doesn't count.</remarks>
    public Vector3 VelocityAt(double moment, float tableSide)
    {
        if (Count < 2 || moment - samples[^1].Time > StaleSeconds)
            return Vector3.Zero;

        var way = Vector3.Zero;
        var seconds = 0f;
        var laterStepSeconds = UsualStepSeconds;
        for (var i = Count - 1; i > 0 && seconds < LongestSwipe; i--)
        {
            var stepSeconds = (float)(samples[i].Time - samples[i - 1].Time);
            var followsRest = stepSeconds > StaleSeconds;
            stepSeconds = followsRest ? laterStepSeconds : stepSeconds;
            laterStepSeconds = stepSeconds;

            var counted = MathF.Min(stepSeconds - MathF.Max(0, (float)(samples[i].Time - moment)), LongestSwipe - seconds);
            var step = toWorld(samples[i].Pixel) - toWorld(samples[i - 1].Pixel) ?? Vector3.Zero;
            if (counted >= 0)
            {
                way += stepSeconds > 0 ? step * counted / stepSeconds : step;
                seconds += counted;
            }
            if (followsRest || (seconds >= ShortestSwipe && step.Normalized().Z * tableSide > BackSwingShare))
                break;
        }
        return seconds > 0 ? way / seconds : Vector3.Zero;
    }
}
