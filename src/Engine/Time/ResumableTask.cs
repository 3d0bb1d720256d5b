/*
 * Runs nested iterators as one task, the innermost on top of a stack. Resume advances the top one
 * until it yields a wait without inner steps, which BeginWait turns into the limits that IsDue
 * checks against the clock. Finishing, stopping and throwing all lead to Stop, which disposes what
 * the stack still holds.
 */
namespace Vantaro.Engine;

/// <summary>A story over many frames. However it ends, its <c>finally</c> blocks run.</summary>
public sealed class ResumableTask
{
    // Frame lengths are floats: without this, sixty frames of 1/60 s may fall short of a second.
    private const double Rounding = 1e-5;

    private readonly Stack<IEnumerator<Wait>> stack = new();
    private readonly Clock clock;
    private bool isExecuting;
    private long waitingSinceFrame;
    private double dueTime;
    private double dueRealTime;
    private Func<bool>? condition;

    internal ResumableTask(IEnumerator<Wait> steps, Component owner, Clock clock)
    {
        stack.Push(steps);
        Owner = owner;
        this.clock = clock;
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }

    /// <summary>
    /// The condition comes last, so it is not called before a later frame and both due times are
    /// reached.
    /// </summary>
    internal bool IsDue => IsRunning && clock.FrameCount > waitingSinceFrame
        && clock.Time >= dueTime && clock.RealTime >= dueRealTime && (condition?.Invoke() ?? true);

    /// <summary>Ends the task. One that stops itself still runs on to its next wait.</summary>
    public void Stop()
    {
        IsRunning = false;
        // The finally in Resume calls Stop again once the running steps have yielded, and they are
        // disposed then.
        if (isExecuting)
            return;
        while (stack.TryPop(out var steps))
            steps.Dispose();
    }

    internal void Resume()
    {
        // Stays false if the steps throw, so the finally below ends the task.
        var isWaiting = false;
        isExecuting = true;
        try
        {
            isWaiting = RunToNextWait();
        }
        finally
        {
            isExecuting = false;
            if (!isWaiting || !IsRunning)
                Stop();
        }
    }

    private bool RunToNextWait()
    {
        while (IsRunning && stack.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                // The loop goes on with the outer steps in the same frame.
                stack.Pop().Dispose();
            }
            else if (steps.Current.Steps is { } inner)
            {
                stack.Push(inner);
            }
            else
            {
                BeginWait(steps.Current);
                return true;
            }
        }
        return false;
    }

    private void BeginWait(Wait wait)
    {
        waitingSinceFrame = clock.FrameCount;
        // At time 10 a wait of 1 s is due from 10.99999; without a duration, waitingSinceFrame
        // still holds it until the next frame.
        dueTime = clock.Time + wait.ScaledDuration - Rounding;
        dueRealTime = clock.RealTime + wait.RealDuration - Rounding;
        condition = wait.Condition;
    }
}
