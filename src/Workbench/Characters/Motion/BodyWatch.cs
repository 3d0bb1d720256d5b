namespace Vantaro.Workbench;

/// <summary>Measures a player's body after it has taken its pose.</summary>
public sealed class BodyWatch(PlayerBody body) : GameComponent
{
    private const float SecondsBetweenBalls = 1.9f;

    private readonly Vector3?[] standsAt = new Vector3?[2];
    private readonly float[] slides = new float[2];
    private Vector3? contact, lastHead;
    private Vector3 lastHeadStep;

    /// <summary>For each contact, how far the ball is from lying on the middle of the rubber.</summary>
    public List<(string Stroke, float Distance)> Misses { get; } = [];

    /// <summary>For each time that a foot has stood, how far it has left its place meanwhile.</summary>
    public List<float> Slides { get; } = [];

    /// <summary>For each frame, by how much the head's movement differs from that of the frame before.</summary>
    public List<float> Jolts { get; } = [];

    protected override int Order => FrameOrder.Marks;

    private BodyMotion Motion => body.Motion;

    /// <summary>Plays serves and all strokes in turn, as a computer does and as a person who swipes early and late.</summary>
    public static BodyWatch OverStrokes(Game game, int count, float side = -1, float frameSeconds = ScratchGame.FrameSeconds)
    {
        var player = game.Scene.Add(new Sparring(side));
        var watch = game.Scene.Add(new BodyWatch(player.Body));
        player.OnContact += watch.NoteContact;
        var strokes = Enum.GetValues<HitAnimationsStateEnum>();
        for (var ball = 1; ball <= 3 * count && watch.Misses.Count < count; ball++)
        {
            var isServe = ball % 20 == 0;
            var swipeError = ball % 2 == 0 ? game.Random.Range(-0.15f, 0.08f) : (float?)null;
            if (isServe)
                player.Serve();
            else
                player.Receive(PracticeShot.Draw(game.Random, side), swipeError, strokes[ball % strokes.Length]);
            for (var time = 0f; time < SecondsBetweenBalls * (isServe ? 1.6f : 1); time += frameSeconds)
                game.Frame(frameSeconds);
        }
        return watch;
    }

    /// <summary>The rules have struck the ball at this place in this frame.</summary>
    public void NoteContact(Vector3 place) => contact = place;

    protected override void LateUpdate()
    {
        if (contact is { } ball)
            Misses.Add((Motion.Clip?.Name ?? "none", MissOf(ball)));
        contact = null;
        WatchFoot(0, Motion.Feet.Left, Joint.FootL);
        WatchFoot(1, Motion.Feet.Right, Joint.FootR);

        var headStep = body.Head - (lastHead ?? body.Head);
        Jolts.Add(Vector3.Distance(headStep, lastHeadStep));
        (lastHead, lastHeadStep) = (body.Head, headStep);
    }

    private float MissOf(Vector3 ball)
    {
        var sign = (Motion.Clip as Stroke)?.RubberSign ?? 1;
        return Vector3.Distance(ball, Motion.OnJoint(Joint.HandR, RacketGrip.Blade + RacketGrip.Face * sign * RacketGrip.BallDistance));
    }

    private void WatchFoot(int index, Foot foot, Joint ankle)
    {
        var ballOfFoot = Motion.OnJoint(ankle, Skeleton.Rest(ankle + 1).OnGround());
        if (!foot.IsInAir)
            slides[index] = MathF.Max(slides[index], Vector3.Distance(standsAt[index] ??= ballOfFoot, ballOfFoot));
        else if (standsAt[index] != null)
        {
            Slides.Add(slides[index]);
            (standsAt[index], slides[index]) = (null, 0);
        }
    }
}
