namespace Vantaro;

/// <summary>One step of a <see cref="KineticPlan"/>: queued, then active, then finished. It is never used twice.</summary>
public abstract class KineticPlanElement
{
    private KineticPlan? plan;

    /// <summary>If it is the last to finish, the character goes back to idle.</summary>
    public bool ContinueWithIdle { get; init; } = true;

    public float AnimatorSpeed { get; set; } = 1;
    public Vector3 StartPosition { get; set; }
    public Quaternion StartRotation { get; set; } = Quaternion.Identity;

    public bool IsStarted => plan != null;
    public bool IsActive { get; protected set; }
    public bool IsFinished => IsStarted && !IsActive;

    /// <summary>In seconds of the clip.</summary>
    public float EllapsedTime { get; protected set; }

    public abstract float Length { get; }

    /// <summary>In seconds of the game.</summary>
    public abstract float DurationTillEnd { get; }

    protected KineticPlan Plan => plan ?? throw new InvalidOperationException("The element has not started yet.");
    protected Transform Character => Plan.Transform;
    protected Animator Animator => Plan.Animator;
    protected float DeltaTime => Plan.Game.GameTime.DeltaTime;

    /// <summary>Where the element leaves a character that comes to it in a state.</summary>
    public abstract TransformState GetEndState(TransformState startState);

    internal virtual void OnStart(KineticPlan owner)
    {
        plan = owner;
        EllapsedTime = 0;
        IsActive = true;
    }

    internal abstract void OnAnimatorMove(RootMotion motion);

    internal virtual void OnLateUpdate()
    {
    }
}
