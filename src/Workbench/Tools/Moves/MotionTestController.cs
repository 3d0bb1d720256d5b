/*
 * Chains hops in an endless task and poses the body by hand in each frame. Play starts a hop: it
 * sets the animator's cross-fade, the pose fade, and the goal and speed of the travel. The
 * animator's root motion then feeds the travel, and LateUpdate samples the clip, sets the feet,
 * pulls the hand towards the goal and solves the rig. The pull follows Weight, which depends on
 * clipTime, so each new hop starts without any pull.
 */
namespace Vantaro.Workbench;

/// <summary>Hops left and right for ever, while the racket hand is pulled from where a stroke has its ball towards a target.</summary>
public sealed class MotionTestController : GameComponent, IDrawsGizmos
{
    private const float WidestAimDegrees = 45;

    private readonly BodyTravel travel = new();
    private readonly BallReach reach = new();
    private readonly PoseFade fade = new();
    private readonly CharacterModel model = new(BodyDetail.Menu);
    private Footwork feet = null!;
    private Animator animator = null!;
    /// <summary>
    /// Set by Play, which the task calls before its first wait. State, Weight and LateUpdate cannot
    /// do without it.
    /// </summary>
    private MotionClip clip = null!;
    /// <summary>
    /// Seconds since the hop began. Weight is half a sine wave over it: 0.71 after a quarter of the
    /// clip, 1 at the middle, and 0 from the end on, however long the hop is held.
    /// </summary>
    private float clipTime;

    /// <summary>The hand's offset is measured from the ball of this stroke.</summary>
    private Stroke Reference => Game.Motions.Stroke(nameof(HitAnimationsStateEnum.ForehandTopspin1));

    /// <summary>The target, from where the character started.</summary>
    public Vector3 HandTarget { get; set; } = new(0.6f, 1.2f, 0.55f);

    /// <summary>The target stays where it is in the world. Without this and <see cref="Local"/>, it does so as the pull grows.</summary>
    public bool UseWorldCoords { get; set; }

    /// <summary>The target travels with the character.</summary>
    public bool Local { get; set; }

    public bool UseRotation { get; set; }
    public bool AimIKOn { get; set; }
    public float TransitionDuration { get; set; } = 0.2f;
    public float PlayDuration { get; set; } = 0.5f;
    public int Repetitions { get; set; } = 1;

    public string State => clip.Name;

    /// <summary>The pull swells and fades with each hop.</summary>
    public float Weight => float.SinPi(MathEx.Clamp01(clipTime / clip.Length));

    /// <summary>
    /// At 0 the target hangs on the travelling body, at 1 on this component's own transform, which
    /// stays at the start. UseWorldCoords wins when both switches are on.
    /// </summary>
    private Vector3 Goal
        => Vector3.Lerp(travel.ToWorld(HandTarget), Transform.ToWorld(HandTarget), UseWorldCoords ? 1 : Local ? 0 : Weight);

    public void DrawGizmos(Gizmos gizmos)
    {
        gizmos.WireSphere(Goal, 0.03f, Gizmos.Green);
        gizmos.Line(travel.ToWorld(Reference.Ball), Goal, Gizmos.Yellow);
    }

    protected override void OnCreate()
    {
        Add(model).Dress(Game.Outfits.Player);
        travel.PlaceAt(Transform.Position, Transform.Rotation);
        feet = new(travel);
        feet.Plant(Game.Motions.Stance("Ready"));
        animator = this.Records().CreateAnimator();
        // Root motion comes in the body's own axes, so it is turned by the facing before it is
        // added to the root in the world.
        animator.OnRootMotion += motion => travel.Root += travel.Facing.Rotate(motion.Travel);
    }

    protected override void OnEnable() => StartTask(PlayEvery());

    protected override void Animate() => animator.Advance(Game.Clock.Delta);

    protected override void LateUpdate()
    {
        var seconds = Game.Clock.Delta;
        clipTime += seconds;
        travel.Update(seconds);
        var pose = clip.At(clipTime);
        // The feet follow the clip's own feet, before the fade mixes in the last pose. They are
        // placed after the fade, so that it cannot shift them again.
        feet.Update(pose, (pose.FootL, pose.FootR), areHeld: false, seconds);
        fade.Apply(ref pose, seconds);
        feet.Place(ref pose);

        reach.Ball = Goal;
        reach.Aim(Reference, travel, secondsLeft: 0);
        reach.Bend(ref pose, Weight);
        // How much farther round the target lies than the stroke's own ball, both seen from the
        // body.
        var aim = AimIKOn ? Heading(travel.ToBody(Goal)) - Heading(Reference.Ball) : 0;
        // The limit comes before the weight: 60 degrees off is cut to 45, and at half the pull
        // turns the chest by 22.5.
        pose.ChestTurn.Y += Math.Clamp(aim, -WidestAimDegrees, WidestAimDegrees) * Weight;

        Rig.Solve(pose, default, new() { Turn = UseRotation ? reach.Turn * Weight : default }, model.Bones);
        (model.Transform.Position, model.Transform.Rotation) = (travel.Place, travel.Facing);
    }

    /// <summary>
    /// Degrees from straight ahead towards +X, with height left out: (1, 0, 1) gives 45.
    /// </summary>
    private static float Heading(Vector3 point) => float.RadiansToDegrees(MathF.Atan2(point.X, point.Z));

    private IEnumerator<Wait> PlayEvery()
    {
        for (var isLeft = true; ; isLeft = !isLeft)
        {
            // With 0 repetitions a hop still plays once. Without this floor the outer loop would
            // spin for ever and never reach a wait.
            for (var count = 0; count < Math.Max(Repetitions, 1); count++)
            {
                Play(this.Record(isLeft ? KineticAnimationsStateEnum.HopLeft : KineticAnimationsStateEnum.HopRight));
                yield return Wait.Seconds(PlayDuration);
            }
        }
    }

    private void Play(MoveAnimationInfo hop)
    {
        animator.CrossFade(hop.AnimatorStateName, TransitionDuration);
        (clip, clipTime) = (Game.Motions.Clips[hop.AnimatorStateName], 0);
        // The transition is a share of the clip, but the fade wants seconds: 0.2 of a 0.6 s clip
        // is 0.12 s.
        fade.Start(TransitionDuration * clip.Length);
        // Counted from where the root is now, so a hop cut short by PlayDuration does not hand its
        // unfinished way to the next.
        travel.Goal = travel.Root + travel.Facing.Rotate(hop.PositionChange);
        travel.Speed = hop.PositionChange.Length() / hop.ClipLength;
    }
}

public sealed class MotionTestBench : ToolBench
{
    protected override void SetUp()
    {
        var rig = new MotionTestController();
        // Set before the rig joins the scene, because its OnCreate takes the start of the travel
        // from the transform.
        rig.Transform.LocalPosition = Home;
        Scene.Add(rig);
        LookFromTheFront();
        Readout(() => $"{rig.State}\nPull {rig.Weight:0.00}");

        TimeScaleSlider(0.2f);
        Slider("Target aside", -0.4f, 1.2f, rig.HandTarget.X, x => rig.HandTarget = rig.HandTarget with { X = x });
        Slider("Target height", 0.5f, 1.6f, rig.HandTarget.Y, y => rig.HandTarget = rig.HandTarget with { Y = y });
        Slider("Target ahead", 0, 1, rig.HandTarget.Z, z => rig.HandTarget = rig.HandTarget with { Z = z });
        Switch("In the world", rig.UseWorldCoords, isOn => rig.UseWorldCoords = isOn);
        Switch("With the body", rig.Local, isOn => rig.Local = isOn);
        Switch("Turn the racket", rig.UseRotation, isOn => rig.UseRotation = isOn);
        Switch("Aim the chest", rig.AimIKOn, isOn => rig.AimIKOn = isOn);
        // The cast drops the fraction, so 2.9 on the slider means 2 repetitions.
        Slider("Repetitions", 0, 4, rig.Repetitions, count => rig.Repetitions = (int)count);
        Slider("Cross-fade", 0, 0.6f, rig.TransitionDuration, share => rig.TransitionDuration = share);
        Slider("Seconds a hop", 0.3f, 1.5f, rig.PlayDuration, seconds => rig.PlayDuration = seconds);
    }
}
