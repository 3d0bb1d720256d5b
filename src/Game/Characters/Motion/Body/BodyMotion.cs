namespace Vantaro;

/// <summary>
/// Moves a player's body. It is told where the rules have the player and which ball is met when; feet, trunk and arms follow.
/// Nothing flows back, so a picture can never cost a point.
/// </summary>
public sealed class BodyMotion
{
    private const float ElbowSwivelPerSecond = 14;
    private const float SmallestChangeOfPlan = 0.03f;
    private const float BouncesPerSecond = 1.9f;

    private readonly Matrix4x4[] bones = new Matrix4x4[Skeleton.JointCount];
    private readonly Pose ready;
    private readonly PoseFade fade = new();
    private readonly StrokeClock clock = new();
    private readonly BallReach reach = new();
    private readonly Balance balance = new();
    private readonly HeadGaze gaze = new();
    private readonly StrokeVariation variation;
    private readonly FaceMotion face;
    private Vector3? leftElbow, rightElbow;
    private float time, clipTime;

    public BodyMotion(MotionLibrary library, Random random)
    {
        ready = library.Stance("Ready");
        variation = new(random);
        face = new(library, random);
        Feet = new(Travel);
        time = 10 * random.NextSingle();
    }

    public BodyTravel Travel { get; } = new();
    public Footwork Feet { get; }

    /// <summary>What the eyes follow, in the world.</summary>
    public Vector3 LookAt { get; set; } = new(0, 0.9f, 0);

    /// <summary>In character space.</summary>
    public ReadOnlySpan<Matrix4x4> Bones => bones;

    public FaceExpression Face => face.Expression;

    /// <summary>None in the ready stance.</summary>
    public MotionClip? Clip { get; private set; }

    /// <summary>The moment of the clip that is shown.</summary>
    public float Phase => Clip is Stroke ? clock.Phase : clipTime;

    /// <summary>Of a clip that is played by the clock.</summary>
    public float ClipSpeed { get; set; }

    public bool IsSwinging => Clip is Stroke && clock.IsSwinging;

    /// <summary>From the start of a swing until the racket has slowed down.</summary>
    public bool IsFollowingThrough => Clip is Stroke stroke && clock.IsSwinging && !clock.IsFollowedThrough(stroke);

    /// <summary>Of the stroke; negative after its contact.</summary>
    public float SecondsToContact => clock.SecondsLeft;

    /// <summary>The middle of the blade, in the world.</summary>
    public Vector3 Blade => OnJoint(Joint.HandR, RacketGrip.Blade);

    /// <summary>Where a joint carries a place of the rest pose, in the world.</summary>
    public Vector3 OnJoint(Joint joint, Vector3 restPlace) => Travel.ToWorld(Vector3.Transform(restPlace, bones[(int)joint]));

    /// <summary>Puts the body somewhere without a walk.</summary>
    public void PlaceAt(Vector3 place, Quaternion facing)
    {
        Travel.PlaceAt(place, facing);
        Feet.Plant(ready);
        fade.Cut();
        (leftElbow, rightElbow) = (null, null);
    }

    /// <summary>
    /// A ball will be met with this stroke, so the racket goes back in time.
    /// To be called every frame with what is known by then.
    /// </summary>
    /// <param name="stroke">It may still change.</param>
    /// <param name="ball">The middle of the ball at the contact, in the world; none for a swing through the air.</param>
    /// <param name="secondsLeft">Until the contact. Once it has passed, the stroke ends by itself.</param>
    public void Expect(Stroke stroke, Vector3? ball, float secondsLeft)
    {
        if (secondsLeft < 0)
            return;
        if (Clip != stroke || clock.Phase > stroke.Contact)
        {
            Change(stroke, Math.Clamp(secondsLeft, 0.08f, 0.22f));
            clock.Start();
            reach.Start();
            variation.Draw();
        }
        else if ((ball - reach.Ball)?.Length() > SmallestChangeOfPlan)
            fade.Start(MathF.Min(0.14f, secondsLeft));
        clock.Tell(secondsLeft);
        reach.Ball = ball;
    }

    /// <summary>Lets the expected stroke go.</summary>
    public void Swing()
    {
        if (Clip is not Stroke stroke || clock.IsSwinging)
            return;
        var phaseBefore = clock.Phase;
        clock.Swing(stroke);
        if (clock.Phase > phaseBefore)
            fade.Start(MathF.Min(0.16f, clock.SecondsLeft));
    }

    /// <inheritdoc cref="ContactHold"/>
    public void HoldContact() => clock.HoldContact();

    /// <summary>Plays a clip by the clock and stays in its last pose.</summary>
    public void Play(MotionClip clip, float speed = 1)
    {
        Change(clip, 0.2f);
        (clipTime, ClipSpeed) = (0, speed);
    }

    /// <summary>Goes back to the ready stance.</summary>
    public void Rest()
    {
        if (Clip != null)
            Change(null, 0.25f);
    }

    public void Update(float seconds)
    {
        Advance(seconds);
        Travel.Update(seconds);
        gaze.Follow(Travel.ToBody(LookAt), seconds);

        var stroke = Clip as Stroke;
        var pose = stroke == null ? ClipPose() : StrokePose(stroke);
        Feet.IsAtEase = Clip?.Mood != null;
        if (!Feet.IsAtEase)
            pose.Look = gaze.Point;
        Feet.Update(pose, Stance(pose), areHeld: stroke != null && clock.IsStriking, seconds);
        if (Feet.IsAtEase)
            Feet.SwingAlong(ref pose);
        fade.Apply(ref pose, seconds);

        // These stay out of what fades, or their speed would be carried into the next clip.
        Feet.Place(ref pose);
        balance.Apply(ref pose, Travel, seconds);

        Solve(pose, stroke, seconds);
        var strain = stroke?.Swish != null && clock.IsSwinging ? MathEx.Hermite(1.3f - MathF.Abs(clock.SecondsLeft + 0.08f) / 0.2f) : 0;
        face.Update(Clip?.Mood ?? FaceMood.Playing, strain, pose.Look, bones[(int)Joint.Head], seconds);
    }

    private void Change(MotionClip? clip, float seconds)
    {
        Clip = clip;
        fade.Start(seconds);
    }

    private void Advance(float seconds)
    {
        time += seconds;
        if (Clip is Stroke stroke)
        {
            clock.Advance(stroke, seconds);
            if (clock.IsOver(stroke))
                Rest();
            return;
        }

        var before = clipTime;
        clipTime += seconds * ClipSpeed;
        if (before < Clip?.JumpAt && Clip.JumpAt <= clipTime)
            Feet.Hop.Start(Hop.JoyHeight);
    }

    private Pose ClipPose()
    {
        if (Clip == null)
            return Bounce(ready);
        var pose = Clip.At(clipTime);
        if (Clip.IsLoop || clipTime > Clip.Length)
            Fidgets.Breathe(ref pose, Clip.IsLoop ? clipTime : clipTime - Clip.Length);
        return pose;
    }

    private Pose StrokePose(Stroke stroke)
    {
        var pose = stroke.At(clock.Phase);
        variation.Apply(ref pose, stroke, clock.Phase);
        reach.Aim(stroke, Travel, clock.SecondsLeft);
        reach.Bend(ref pose, clock.BendWeight(stroke));
        return pose;
    }

    private Pose Bounce(Pose pose)
    {
        var up = MathF.Sin(time * MathF.Tau * BouncesPerSecond) * 0.5f + 0.5f;
        pose.Hips.Y += 0.014f * up - 0.004f;
        pose.HeelL.X += 7 * up;
        pose.HeelR.X += 7 * up;
        pose.HandR.Y += 0.010f * up;
        pose.HandL.Y += 0.012f * up;
        pose.ChestTurn.X -= 1.5f * up;
        return pose;
    }

    /// <summary>Where the feet belong. The stance of a contact is taken while the ball is on its way.</summary>
    private (Vector3 Left, Vector3 Right) Stance(in Pose pose) => Clip switch
    {
        Stroke stroke when !clock.IsFollowedThrough(stroke) => (stroke.ContactPose.FootL, stroke.ContactPose.FootR),
        Stroke => (ready.FootL, ready.FootR),
        _ => (pose.FootL, pose.FootR),
    };

    private void Solve(in Pose pose, Stroke? stroke, float seconds)
    {
        var left = new ArmAdjustment { LastElbow = leftElbow, MaxSwivel = ElbowSwivelPerSecond * seconds };
        var right = left with { LastElbow = rightElbow };
        var nearness = stroke == null ? 0 : clock.Nearness;
        if (stroke != null)
        {
            right.Turn = reach.Turn * clock.BendWeight(stroke);
            if (nearness > 0)
                reach.Meet(ref right, pose, stroke, clock.Phase, Travel, nearness);
        }
        right.Shift += Clearance.OfRacket(pose, right, Travel) * (1 - nearness);
        left.Shift = Clearance.OfFreeHand(pose, Travel);
        (leftElbow, rightElbow) = Rig.Solve(pose, left, right, bones);
    }
}
