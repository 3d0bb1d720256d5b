namespace Vantaro;

/// <summary>
/// The body of a player, as it is seen and heard. It reads walks, swings and serves off the kinetic plan by itself;
/// the player only tells it what the plan doesn't know. The rules never read it.
/// </summary>
public sealed class PlayerBody : GameComponent
{
    private static readonly Color RibbonColor = Color.Hex(0xFFB03A, 0.8f);
    private static readonly Vector3 MiddleOfFace = Skeleton.Rest(Joint.Head) + new Vector3(0, 0.12f, 0);

    // The hand that holds the ball: y comes out of the palm, z runs along the fingers.
    private static readonly Vector3 Fingers = Skeleton.OnSide(Skeleton.ArmDirection, BodySide.Left);
    private static readonly Vector3 Palm = Skeleton.OnSide(Skeleton.PalmDirection, BodySide.Left);
    private static readonly Vector3 MiddleOfHand = Skeleton.Rest(Joint.HandL) + Fingers * 0.045f;
    private static readonly Matrix4x4 HandAxes = Kinematics.Map(Vector3.UnitZ, Vector3.UnitY, Fingers, Palm);

    private readonly KineticPlan plan;
    private readonly CharacterModel model;
    private readonly Trail ribbon;
    private BodyPath path = null!;
    private PlanCues cues = null!;
    private Reactions reactions = null!;
    private BodySounds sounds = null!;
    private PlannedMoment? splitStep;

    /// <param name="plan">The character's root.</param>
    /// <param name="model">Is moved in the world, wherever it is held. If nothing holds it yet, the body does.</param>
    public PlayerBody(KineticPlan plan, CharacterModel model)
    {
        this.plan = plan;
        this.model = model.Parent == null ? Add(model) : model;
        ribbon = Add(new Trail { Seconds = 0.13f, Width = 0.11f, MinLength = 0.12f, HeadColor = RibbonColor, TailColor = RibbonColor });
    }

    /// <summary>The ball that the eyes follow, and on whose clock the plans are timed.</summary>
    public PhysicsBall? Ball { get; set; }

    /// <summary>There once the body is in a scene.</summary>
    public BodyMotion Motion { get; private set; } = null!;

    /// <summary>The middle of the racket, in the world.</summary>
    public Vector3 Rubber => Motion.Blade;

    /// <summary>The middle of the face, in the world.</summary>
    public Vector3 Head => Motion.OnJoint(Joint.Head, MiddleOfFace);

    protected override int Order => FrameOrder.Bodies;

    /// <summary>The player starts to move its root there by itself, so the feet can step ahead of it.</summary>
    public void WalkTo(Vector3 goal) => path.WalkGoal = goal;

    /// <summary>Takes the racket back in time for a stroke that has been planned but not let go.</summary>
    public void Prepare(HitPlan hitPlan)
    {
        var stroke = Game.Motions.Stroke(hitPlan.HitInfo.AnimatorStateName);
        if (Ball is { FlightSequence: var flight })
            cues.Prepare(stroke, hitPlan.HitPoint.MaxPosition, new(flight, hitPlan.HitFlightTime));
    }

    /// <summary>Hops onto the balls of both feet just as the rival strikes.</summary>
    public void SplitStepFor(HitPlan rivalsPlan)
    {
        if (Ball is { FlightSequence: var flight })
            splitStep = new(flight, rivalsPlan.HitFlightTime - Hop.CrouchSeconds);
    }

    /// <summary>Lunges at a ball that can't be reached. A ball that is out is only watched.</summary>
    public void TryInVain()
    {
        if (Ball is not { FlightSequence: var flight } || VainTry.At(flight, plan.Transform, Game.Motions) is not { } vainTry)
            return;
        cues.Prepare(vainTry.Stroke, vainTry.Target, new(flight, vainTry.FlightTime), swingsByItself: true);
        path.Stray(vainTry.Place, VainTry.LungeSpeed, after: vainTry.FlightTime - flight.FlightTime - VainTry.LungeSeconds);
    }

    /// <summary>Shows what the player thinks of a point or a match, and then waits.</summary>
    /// <param name="reaction">Starts when a swing in progress is over.</param>
    /// <param name="walkBackTo">Where the rules will put the player for the next serve, so that it is there by then.</param>
    /// <param name="holdSeconds">From now, for how long the feeling is to show at least.</param>
    public void React(Reaction reaction, Vector3? walkBackTo = null, float holdSeconds = 0)
    {
        cues.ForgetPrepared();
        reactions.Start(reaction, holdSeconds);
        if (walkBackTo is { } place)
            path.Stray(place, Reactions.StrollSpeed, after: Reactions.SecondsBeforeStroll);
    }

    /// <summary>Turns the body away from the table, to its right; 0 turns it back.</summary>
    public void TurnAside(float degrees) => path.AsideDegrees = degrees;

    /// <summary>Stands upright and at ease, as before a match.</summary>
    public void Wait() => reactions.Wait();

    /// <summary>Takes the ready stance, as soon as a reaction is over.</summary>
    public void GetReady() => reactions.StopWaiting();

    /// <summary>Is at the root at once instead of walking there, for when the camera cuts.</summary>
    public void Snap()
    {
        path.Snap();
        ribbon.Clear();
    }

    protected override void OnCreate()
    {
        // A source of its own, so that what is seen never uses up the draws of the rules.
        var random = new Random(Scene.FindAll<PlayerBody>().TakeWhile(body => body != this).Count());
        Motion = new(Game.Motions, random);
        path = new(plan, Motion);
        cues = new(plan, Motion, Game.Motions);
        reactions = new(Motion, Game.Motions, random);
        sounds = new(Motion, Game.Audio);
    }

    protected override void OnStart()
    {
        Snap();
        Motion.Update(0);
    }

    protected override void LateUpdate()
    {
        var seconds = Game.GameTime.DeltaTime;
        cues.Update();
        if (plan.ActiveElement is KineticServeMoveElement or KineticServeHitElement { HasHit: false })
            reactions.Cancel();
        reactions.Update(seconds);
        path.Update(seconds);
        SplitStepInTime();
        if (Ball != null)
            Motion.LookAt = Ball.Position;

        Motion.Update(seconds);
        sounds.Update(seconds);
        Show();
    }

    private void SplitStepInTime()
    {
        if (splitStep is not { } moment || moment is { IsCurrent: true, SecondsLeft: > 0 })
            return;
        splitStep = null;
        if (moment.IsCurrent && !Motion.IsFollowingThrough)
            Motion.Feet.Hop.Start(Hop.SplitStepHeight);
    }

    private void Show()
    {
        (model.Transform.Position, model.Transform.Rotation) = (Motion.Travel.Place, Motion.Travel.Facing);
        Motion.Bones.CopyTo(model.Bones);
        model.Face = Motion.Face;

        ribbon.Transform.Position = Rubber;
        ribbon.IsEmitting = Motion is { IsSwinging: true, SecondsToContact: < 0.1f and > -0.12f };

        var hand = plan.ServeHand.Transform;
        hand.Position = Motion.OnJoint(Joint.HandL, MiddleOfHand);
        hand.Rotation = Motion.Travel.Facing * Quaternion.CreateFromRotationMatrix(HandAxes * Motion.Bones[(int)Joint.HandL]);
    }
}
