namespace Vantaro;

/// <summary>The white stroke behind a swiping finger: round at the finger, pointed at its end.</summary>
public sealed class FingerTrail(float lifeSeconds) : Widget
{
    private const float Width = 17;
    private const int MostPoints = 96;

    /// <summary>Closer points would make the ribbon fold over itself.</summary>
    private const float ShortestStep = 5;

    private readonly List<(Vector2 Position, double Time)> points = new(MostPoints);
    private bool isHeld;

    public void Follow(in InputEvent touch, Screen screen)
    {
        var position = touch.Position / screen.Scale;
        isHeld = !touch.EndsPress;
        if (touch.Kind == InputKind.PointerDown)
            points.Clear();
        if (points.Count > 0 && Vector2.Distance(points[^1].Position, position) < ShortestStep)
            return;
        if (points.Count == MostPoints)
            points.RemoveAt(0);
        points.Add((position, touch.Time));
    }

    protected override void Update(float seconds)
    {
        var clock = Ui!.App.Clock;
        if (clock.TimeScale.IsPaused)
            points.Clear();

        // The oldest point stays until the next one has died too, so that slow frames still draw a stroke.
        var dead = clock.RealTime - lifeSeconds;
        while (points.Count > 1 ? points[1].Time < dead : points.Count == 1 && !isHeld && points[0].Time < dead)
            points.RemoveAt(0);
    }

    protected override void Draw(Canvas canvas)
    {
        // A finger that rests would look like a second ball.
        if (points.Count < 2)
            return;
        Span<StrokePoint> stroke = stackalloc StrokePoint[points.Count];
        for (var i = 0; i < stroke.Length; i++)
        {
            var share = (float)i / Math.Max(1, stroke.Length - 1);
            stroke[i] = new(points[i].Position, Width * MathF.Sqrt(share), Color.White.Faded(share));
        }
        canvas.Stroke(stroke);
        canvas.Disc(points[^1].Position, Width / 2, Color.White);
    }
}
