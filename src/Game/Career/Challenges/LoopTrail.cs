namespace Vantaro;

/// <summary>A loop drawn over the picture: it climbs from a racket, dips sharply to the right, and its trail fades.</summary>
public sealed class LoopTrail : Widget
{
    private const float FlightSeconds = 0.7f;
    private const float FadeSeconds = 2.4f;
    private const int Steps = 32;
    private const float BallRadius = 11;

    /// <summary>From the contact: the middle and the last control point of a quadratic Bézier curve.</summary>
    private static readonly Vector2 Top = new(470, -400);
    private static readonly Vector2 End = new(700, -50);

    private Vector3 contact;
    private float age = float.PositiveInfinity;

    public void Launch(Vector3 worldPosition) => (contact, age) = (worldPosition, 0);

    protected override void Update(float seconds) => age += seconds;

    protected override void Draw(Canvas canvas)
    {
        var alpha = MathEx.InverseLerp(FlightSeconds + FadeSeconds, FlightSeconds + FadeSeconds / 2, age);
        if (alpha <= 0)
            return;
        var start = Ui!.App.Scene.Camera.WorldToScreen(contact, Ui.Size).AsVector2();
        var flown = Math.Min(1, age / FlightSeconds);
        Span<StrokePoint> points = stackalloc StrokePoint[Steps + 1];
        for (var step = 0; step <= Steps; step++)
        {
            var youth = (float)step / Steps;
            var share = youth * flown;
            var position = start + 2 * share * (1 - share) * Top + share * share * End;
            points[step] = new(position, 2 * BallRadius * youth, Color.Lerp(Palette.Blue, Color.Hex(0xB0F2FF), youth).Faded(youth * alpha));
        }
        canvas.Stroke(points);
        canvas.Disc(points[^1].Position, BallRadius, Color.White.Faded(alpha));
    }
}
