namespace Vantaro;

/// <summary>What a character does outside play. Each has a clip of its name in content/motion/gestures.json.</summary>
public enum Gesture
{
    Stand, Calm, RacketUp, OverShoulder, Listen, ShowRacket, Present, Wonder, HoldPresent, Shrug,
    Explain, Cool, HandsOnHips, Cheer, Triumph, Sad, Wave, Clap, Umpire,
}

/// <summary>
/// Moves somebody who stands in one place, in a menu or in the hall: gestures, with breath, small fidgets and a living face.
/// </summary>
public sealed class StandingMotion
{
    private const float ChangeSeconds = 0.45f;
    private const float ShortestPassingGesture = 1.1f;

    /// <summary>A hand arcs forward by this share of its way up or down; a straight way leads through the shoulder.</summary>
    private const float ArcOfHands = 0.3f;

    private readonly MotionLibrary library;
    private readonly Matrix4x4[] bones = new Matrix4x4[Skeleton.JointCount];
    private readonly PoseFade fade = new();
    private readonly Fidgets fidgets;
    private readonly FaceMotion face;
    private MotionClip held, clip;
    private Pose shown;
    private float time, sinceChange, leftArc, rightArc;

    /// <summary>Starts in its gesture, ready to be drawn. People with different seeds blink and fidget out of step.</summary>
    public StandingMotion(MotionLibrary library, Gesture gesture = Gesture.Stand, int seed = 0)
    {
        var random = new Random(seed);
        this.library = library;
        fidgets = new(random);
        face = new(library, random);
        held = clip = library.Gesture(gesture);
        Update(0);
    }

    public ReadOnlySpan<Matrix4x4> Bones => bones;

    public FaceExpression Face => face.Expression with
    {
        MouthOpen = MathF.Max(face.Expression.MouthOpen, MouthOpening),
        BrowHeight = face.Expression.BrowHeight + BrowLift,
    };

    /// <summary>What speaking adds to the mood's face, from 0 to 1.</summary>
    public float MouthOpening { get; set; }

    public float BrowLift { get; set; }

    /// <summary>Holds over the gesture's own mood.</summary>
    public FaceMood? Mood { get; set; }

    /// <summary>A place in character space that holds over where the gesture looks.</summary>
    public Vector3? LookAt { get; set; }

    /// <summary>How fast the gesture plays. At 1, the listener nods to the menu's music.</summary>
    public float Tempo { get; set; } = 1;

    /// <summary>Changes to a gesture and stays in it. A passing gesture is finished first.</summary>
    public void Act(Gesture gesture)
    {
        var isPassing = clip != held;
        held = library.Gesture(gesture);
        if (!isPassing && clip != held)
            Change(held);
    }

    /// <summary>Makes a passing gesture, such as a wave, and goes back to the one before.</summary>
    public void ActOnce(Gesture gesture) => ActOnce(library.Gesture(gesture));

    public void ActOnce(MotionClip passing) => Change(passing);

    public void Update(float seconds)
    {
        time += seconds * Tempo;
        sinceChange += seconds;
        if (clip != held && time > MathF.Max(clip.Length, ShortestPassingGesture))
            Change(held);

        var pose = clip.At(time);
        pose.Look = LookAt ?? pose.Look;
        var arc = MathEx.Hill(sinceChange, 0, ChangeSeconds / 2, ChangeSeconds);
        pose.HandL.Z += leftArc * arc;
        pose.HandR.Z += rightArc * arc;
        fade.Apply(ref pose, seconds);
        shown = pose;
        fidgets.Apply(ref pose, seconds);
        Rig.Solve(pose, bones);
        face.Update(Mood ?? clip.Mood ?? FaceMood.Calm, 0, pose.Look, bones[(int)Joint.Head], seconds);
    }

    private void Change(MotionClip next)
    {
        clip = next;
        time = 0;
        sinceChange = 0;
        var first = next.At(0);
        leftArc = ArcOfHands * MathF.Abs(first.HandL.Y - shown.HandL.Y);
        rightArc = ArcOfHands * MathF.Abs(first.HandR.Y - shown.HandR.Y);
        fade.Start(ChangeSeconds);
    }
}
