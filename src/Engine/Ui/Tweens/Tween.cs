/*
 * Turns elapsed seconds into an eased share and hands it to a callback. The widget that owns the
 * tween calls Advance and then drops it once it is done; a looping tween runs until it is stopped.
 */
namespace Vantaro.Engine;

/// <summary>A change of a widget over time.</summary>
public sealed class Tween
{
    private readonly float duration;
    private readonly Action<float> apply;
    private readonly Ease ease;
    private float time;
    private bool isLooping;
    private bool goesBack;
    private Action? onEnd;

    internal Tween(string kind, float duration, Action<float> apply, Ease ease)
    {
        Kind = kind;
        // Keeps the divisions in Advance defined for a duration of 0.
        this.duration = Math.Max(duration, 1e-6f);
        this.apply = apply;
        this.ease = ease;
    }

    /// <summary>It has reached its end, or was stopped or replaced.</summary>
    public bool IsDone { get; private set; }

    internal string Kind { get; }

    public Tween After(float delay)
    {
        // Time below 0 is waiting, during which nothing is applied.
        time = -delay;
        return this;
    }

    public Tween Then(Action action)
    {
        onEnd += action;
        return this;
    }

    /// <summary>Starts over for ever.</summary>
    public Tween Loop()
    {
        isLooping = true;
        return this;
    }

    /// <summary>Goes there and back for ever.</summary>
    public Tween PingPong()
    {
        goesBack = true;
        return Loop();
    }

    public void Stop() => IsDone = true;

    internal void Advance(float seconds)
    {
        time += seconds;
        if (IsDone || time < 0)
            return;

        if (isLooping)
        {
            time %= goesBack ? 2 * duration : duration;
            // Mirrors the second half of a there-and-back: duration 2 at time 3 gives 1 - |1 -
            // 1.5| = 0.5. A plain loop stays below 1 and passes unchanged.
            apply(ease.At(1 - Math.Abs(1 - time / duration)));
            return;
        }
        apply(ease.At(time / duration));
        IsDone |= time >= duration;
        if (time >= duration)
            onEnd?.Invoke();
    }
}
