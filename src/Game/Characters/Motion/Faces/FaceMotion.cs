namespace Vantaro;

/// <summary>The life in a face: moods that melt into each other, blinking, eyes that follow, and the strain of a hard hit.</summary>
public sealed class FaceMotion(MotionLibrary library, Random random)
{
    private const float BlinkSeconds = 0.14f;
    private const float DoubleBlinkChance = 0.15f;
    private const float MoodChangePerSecond = 10;
    private static readonly Vector3 Eyes = Skeleton.Rest(Joint.Head) + new Vector3(0, 0.12f, 0);

    private FaceExpression? shownMood;
    private float untilBlink = 1.5f + 2 * random.NextSingle();

    public FaceExpression Expression { get; private set; }

    /// <param name="mood">What the face melts into.</param>
    /// <param name="strain">From 0 to 1; lifts the brows and opens the mouth.</param>
    /// <param name="lookAt">What the eyes follow, in character space.</param>
    /// <param name="head">The head's skinning matrix.</param>
    /// <param name="seconds">The time since the last update.</param>
    public void Update(FaceMood mood, float strain, Vector3 lookAt, in Matrix4x4 head, float seconds)
    {
        var wanted = library.Expression(mood) with { Gaze = GazeAt(lookAt, head) };
        var shown = FaceExpression.Lerp(shownMood ?? wanted, wanted, 1 - MathF.Exp(-MoodChangePerSecond * seconds));
        shownMood = shown;
        Expression = shown with
        {
            Blink = MathF.Max(shown.Blink, Blink(seconds)),
            MouthOpen = MathF.Max(shown.MouthOpen, 0.35f * strain),
            BrowHeight = shown.BrowHeight + 0.4f * strain,
        };
    }

    private static Vector2 GazeAt(Vector3 target, in Matrix4x4 head)
    {
        var sight = Vector3.Normalize((target - Vector3.Transform(Eyes, head)).Turned(Matrix4x4.Transpose(head)));
        return Vector2.Clamp(new Vector2(sight.X, sight.Y) * 2, -Vector2.One, Vector2.One);
    }

    private float Blink(float seconds)
    {
        untilBlink -= seconds;
        if (untilBlink < -BlinkSeconds)
            untilBlink = random.NextSingle() < DoubleBlinkChance ? 0.1f : 2.5f + 2.5f * random.NextSingle();
        return untilBlink < 0 ? MathF.Sin(-untilBlink / BlinkSeconds * MathF.PI) : 0;
    }
}
