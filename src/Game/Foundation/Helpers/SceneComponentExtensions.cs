namespace Vantaro;

public static class SceneComponentExtensions
{
    /// <summary>
    /// Calls back after so many seconds of the world, unless the component is switched off first.
    /// Without a time to wait it calls back at once, and there is no task.
    /// </summary>
    public static ResumableTask? WaitAndExecute(this Component component, float seconds, Action? callback)
    {
        if (seconds > 0)
            return component.StartTask(ExecuteAfter(seconds, callback));
        callback?.Invoke();
        return null;
    }

    public static ResumableTask? WaitAndExecute<T>(this Component component, float seconds, Action<T>? callback, T argument)
        => component.WaitAndExecute(seconds, () => callback?.Invoke(argument));

    /// <summary>Puts it at the origin of the world, without a turn or a scale of its own.</summary>
    public static void ResetTransformation(this Transform transform)
    {
        transform.Position = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }

    private static IEnumerator<Wait> ExecuteAfter(float seconds, Action? callback)
    {
        yield return Wait.Seconds(seconds);
        callback?.Invoke();
    }
}
