namespace Vantaro;

/// <summary>Where a character will be, and in how many seconds.</summary>
public readonly record struct TransformState(Vector3 Position, Quaternion Rotation, float Duration);

/// <summary>A character's root as the rules know it, and the queue of walks, swings and tosses that move it.</summary>
public sealed partial class KineticPlan : GameComponent
{
    private const float FadeToIdle = 0.1f;

    private readonly List<KineticPlanElement> elements = [];
    private Vector3 placeOfRelease;

    public KineticPlan() => ServeHand = Add(new Component());

    /// <summary>There once the plan is in a scene.</summary>
    public Animator Animator { get; private set; } = null!;

    /// <summary>
    /// Holds the ball before a toss. The body that is seen carries it along, but whenever an element calls back,
    /// it is where the toss's record has it.
    /// </summary>
    public Component ServeHand { get; }

    /// <summary>Stops the active element's clock and its root motion.</summary>
    public bool DontMove { get; set; }

    public KineticPlanElement? ActiveElement => elements.Count > 0 ? elements[0] : null;
    public KineticPlanElement? LastElement => elements.Count > 0 ? elements[^1] : null;
    public int Count => elements.Count;

    protected override int Order => FrameOrder.KineticPlans;

    /// <summary>The rotation of somebody on the side with this sign of z who faces the net.</summary>
    public static Quaternion FacingNet(float tableSide) => tableSide > 0 ? new(0, 1, 0, 0) : Quaternion.Identity;

    public void AddElement(KineticPlanElement element) => elements.Add(element);

    /// <summary>Keeps only the active element.</summary>
    public void CancelAllPendingElements()
    {
        if (elements.Count > 1)
            elements.RemoveRange(1, elements.Count - 1);
    }

    /// <summary>Cancelled elements are not told.</summary>
    public void CancelAll()
    {
        elements.Clear();
        Animator.Speed = 1;
        GoToIdle();
    }

    public void GoToIdle()
    {
        SetWalkVelocity(Vector3.Zero);
        Animator.CrossFade(AnimatorNames.Idle, FadeToIdle);
    }

    /// <summary>Tells the animator a velocity in the world as the character's own right and forward.</summary>
    public void SetWalkVelocity(Vector3 velocity)
    {
        var side = MathEx.Sign(Transform.Position.Z);
        Animator.SetFloat(AnimatorNames.SpeedX, -side * velocity.X);
        Animator.SetFloat(AnimatorNames.SpeedY, -side * velocity.Z);
    }

    public TransformState GetTransformStateAfterAllAnimationsFinish()
    {
        var state = new TransformState(Transform.Position, Transform.Rotation, 0);
        foreach (var element in elements)
        {
            if (!element.IsFinished)
                state = element.GetEndState(state) with { Duration = state.Duration + element.DurationTillEnd };
        }
        return state;
    }

    public int IndexOfElementOfType<T>() where T : KineticPlanElement => elements.FindIndex(static element => element is T);

    public T? GetFirstElementOfType<T>() where T : KineticPlanElement => (T?)elements.Find(static element => element is T);

    protected override void OnCreate()
    {
        var records = Game.Config.Get<KineticAnimationInfoDB>();
        Animator = records.CreateAnimator();
        Animator.OnRootMotion += OnRootMotion;
        placeOfRelease = records.GetOrCreateServeHitAnimationByEnum(ServeHitAnimationsStateEnum.ServeToss).HitPosition;
        ResetServeHand();
    }

    protected override void Update()
    {
        if (ActiveElement is { IsFinished: true } finished)
        {
            elements.RemoveAt(0);
            if (elements.Count == 0)
                EndWith(finished);
        }
        if (ActiveElement is { IsStarted: false } next)
            next.OnStart(this);
    }

    protected override void Animate() => Animator.Advance(Game.GameTime.DeltaTime);

    protected override void LateUpdate()
    {
        ResetServeHand();
        if (ActiveElement is { IsStarted: true } element)
            element.OnLateUpdate();
    }

    private void OnRootMotion(RootMotion motion)
    {
        if (!DontMove && ActiveElement is { IsActive: true } element)
            element.OnAnimatorMove(motion);
    }

    private void EndWith(KineticPlanElement last)
    {
        Animator.Speed = 1;
        if (last.ContinueWithIdle)
            GoToIdle();
    }

    private void ResetServeHand()
    {
        ServeHand.Transform.LocalPosition = placeOfRelease;
        ServeHand.Transform.LocalRotation = Quaternion.Identity;
    }
}
