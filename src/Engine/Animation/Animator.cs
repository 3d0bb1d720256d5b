namespace Vantaro.Engine;

/// <summary>
/// The clocks of a character's named states, with parameters, curves and root motion, but without poses.
/// During a cross-fade the old state stays the current one.
/// </summary>
public sealed class Animator
{
    private readonly Dictionary<string, AnimatorState> states = [];
    private readonly Dictionary<string, float> parameters = [];
    private AnimatorState? next;
    private float time, nextTime, fadeLength;

    public Animator(AnimatorState first, IEnumerable<AnimatorState> others)
    {
        Current = first;
        foreach (var state in others.Prepend(first))
            states.TryAdd(state.Name, state);
    }

    /// <summary>Raised by every advance. The animator itself moves nothing.</summary>
    public event Action<RootMotion>? OnRootMotion;

    public float Speed { get; set; } = 1;
    public AnimatorState Current { get; private set; }
    public bool IsInTransition => next != null;

    /// <summary>The current state's clock in lengths of its clip; it runs on beyond 1.</summary>
    public float NormalizedTime => Current.Length > 0 ? time / Current.Length : 1;

    public void Play(string stateName)
    {
        Current = StateNamed(stateName);
        time = 0;
        next = null;
    }

    /// <param name="stateName">The state to fade into, from its start.</param>
    /// <param name="normalizedDuration">The fade's time in lengths of that state's clip.</param>
    public void CrossFade(string stateName, float normalizedDuration)
    {
        next = StateNamed(stateName);
        nextTime = 0;
        fadeLength = normalizedDuration * next.Length;
    }

    /// <summary>A curve of the newest state holds over a value that was set.</summary>
    public float GetFloat(string name)
    {
        var (state, stateTime) = next == null ? (Current, time) : (next, nextTime);
        return state.Curves.TryGetValue(name, out var curve) ? curve.At(stateTime) : parameters.GetValueOrDefault(name);
    }

    public void SetFloat(string name, float value) => parameters[name] = value;

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public void Advance(float seconds)
    {
        var step = seconds * Speed;
        var motion = next?.MotionBetween(nextTime, nextTime + step) ?? Current.MotionBetween(time, time + step);
        time += step;
        nextTime += step;
        if (next != null && nextTime >= fadeLength)
        {
            Current = next;
            time = nextTime;
            next = null;
        }
        OnRootMotion?.Invoke(motion);
    }

    /// <summary>A name without a clip is a state that is over at once.</summary>
    private AnimatorState StateNamed(string name) => states.GetValueOrDefault(name) ?? new(name, 0);
}
