namespace Vantaro.Engine;

/// <summary>
/// Lets what was shown before a change fade out together with its speed, so that any clip can follow any
/// other at any moment.
/// </summary>
public sealed class PoseFade
{
    /// <summary>In a shorter step, the difference of two poses says too little about their speed.</summary>
    private const float ShortestMeasuredStep = 0.003f;

    private Pose shown, shownSpeed;
    private Pose leftOver, leftOverSpeed;
    private float time, duration;
    private bool hasShown, isStarting;

    /// <summary>The next pose will be a jump, which is spread over this time.</summary>
    public void Start(float seconds)
    {
        time = 0;
        duration = seconds;
        isStarting = true;
    }

    /// <summary>The next pose is shown as it is.</summary>
    public void Cut() => (hasShown, shownSpeed) = (false, default);

    public void Apply(ref Pose pose, float seconds)
    {
        if (!hasShown)
        {
            shown = pose;
            duration = 0;
            hasShown = true;
        }

        if (isStarting)
        {
            leftOver = shown;
            leftOverSpeed = shownSpeed;
            isStarting = false;
            leftOver.Add(pose, -1);
        }

        if (time < duration)
        {
            time += seconds;
            var weights = new CubicWeights(MathF.Min(1, time / duration));
            pose.Add(leftOver, weights.Start);
            pose.Add(leftOverSpeed, weights.StartSlope * duration);
        }

        if (seconds > ShortestMeasuredStep)
        {
            shownSpeed = default;
            shownSpeed.Add(pose, 1 / seconds);
            shownSpeed.Add(shown, -1 / seconds);
        }
        shown = pose;
    }
}
