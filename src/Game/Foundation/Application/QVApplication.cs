namespace Vantaro;

/// <summary>Ends the game, after giving one last action the time to finish.</summary>
public sealed class QVApplication : GameComponent
{
    /// <summary>A server that never answers must not keep the window open. What is unsent is sent at the next start.</summary>
    private const float LongestWait = 5;

    private OnQuitBehaviour? onQuitBehaviour;
    private ResumableTask? quitting;

    /// <summary>Replaces the one that was added before.</summary>
    public void AddOnQuitBehaviour(OnQuitBehaviour behaviour)
    {
        Game.Debug.Trace("QVApplication.instance.AddOnQuitBehaviour");
        onQuitBehaviour = behaviour;
    }

    public void Quit()
    {
        Game.Debug.Trace("QVApplication.instance.Quit");
        if (quitting is not null)
            return;
        onQuitBehaviour?.Run();
        DoQuit();
    }

    /// <summary>Waits for the last action without starting it.</summary>
    public void DoQuit() => quitting ??= StartTask(QuitWhenFinished());

    public void CancelQuit()
    {
        Game.Debug.Trace("QVApplication.instance.CancelQuit");
        StopTasks();
        quitting = null;
    }

    private IEnumerator<Wait> QuitWhenFinished()
    {
        Game.Debug.Trace("QVApplication.instance.DoQuitExecute");
        var deadline = Game.Clock.RealTime + LongestWait;
        while (onQuitBehaviour is { IsFinished: false } && Game.Clock.RealTime < deadline)
            yield return Wait.NextFrame;
        Game.Debug.Trace("Quitting");
        Game.Quit();
    }

    /// <summary>Work that is started when the game is to end. Its owner sets <see cref="IsFinished"/> when it is done.</summary>
    public sealed class OnQuitBehaviour(Action? action)
    {
        public bool IsFinished { get; set; }

        public void Run()
        {
            if (action is null)
                IsFinished = true;
            else
                action();
        }
    }
}
