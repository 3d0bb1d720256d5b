namespace Vantaro;

public static class FirstFrames
{
    private const float LongestStep = 0.05f;

    /// <summary>Real time for a move that must not be swallowed by the one long frame in which a new scene is first drawn.</summary>
    public static float Step(Clock clock) => Math.Min(clock.RealDelta, LongestStep);

    /// <param name="apply">Gets the share of the time, from 0 to 1.</param>
    public static IEnumerator<Wait> Animate(Clock clock, float seconds, Action<float> apply)
    {
        for (var time = 0f; time < seconds; time += Step(clock))
        {
            apply(time / seconds);
            yield return Wait.NextFrame;
        }
        apply(1);
    }
}
