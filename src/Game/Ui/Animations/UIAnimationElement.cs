namespace Vantaro;

/// <summary>An animation that a screen holds, plays and waits for. Switching it off stops it.</summary>
public abstract class UIAnimationElement : Component
{
    private bool isPlaying;

    public virtual bool IsPlaying => isPlaying;

    /// <summary>Starts it from its beginning.</summary>
    public void Play()
    {
        Stop();
        StartTask(PlayToEnd());
    }

    /// <summary>Leaves everything as it is now.</summary>
    public virtual void Stop()
    {
        StopTasks();
        isPlaying = false;
    }

    protected abstract IEnumerator<Wait> Steps();

    protected virtual void OnEnd() => isPlaying = false;

    protected override void OnDisable() => isPlaying = false;

    private IEnumerator<Wait> PlayToEnd()
    {
        isPlaying = true;
        yield return Wait.For(Steps());
        OnEnd();
    }
}
