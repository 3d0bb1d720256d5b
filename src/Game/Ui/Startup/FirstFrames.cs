namespace Vantaro;

public static class FirstFrames
{
    private const float LongestStep = 0.05f;

    /// <summary>A move in real time that isn't swallowed by the one long frame in which a new scene is first drawn.</summary>
    /// <param name="apply">Gets the share of the time, from 0 to 1.</param>
    public static IEnumerator<Wait> Animate(Clock clock, float seconds, Action<float> apply)
    {
        for (var time = 0f; time < seconds; time += Math.Min(clock.RealDelta, LongestStep))
        {
            apply(time / seconds);
            yield return Wait.NextFrame;
        }
        apply(1);
    }
}
