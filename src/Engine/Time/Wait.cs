namespace Vantaro.Engine;

/// <summary>What a resumable task waits for. Every wait lasts at least until the next frame, unless it says otherwise.</summary>
public readonly struct Wait
{
    public static Wait NextFrame => default;

    internal float ScaledDuration { get; private init; }
    internal float RealDuration { get; private init; }
    internal Func<bool>? Condition { get; private init; }
    internal IEnumerator<Wait>? Steps { get; private init; }

    /// <summary>Seconds of the world, which stand still in a pause.</summary>
    public static Wait Seconds(float seconds) => new() { ScaledDuration = seconds };

    public static Wait RealSeconds(float seconds) => new() { RealDuration = seconds };

    public static Wait Until(Func<bool> condition) => new() { Condition = condition };

    public static Wait For(ResumableTask task) => Until(() => !task.IsRunning);

    /// <summary>Runs other steps as a part of this task: they begin at once, and this task goes on as soon as they end.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { Steps = steps };
}
