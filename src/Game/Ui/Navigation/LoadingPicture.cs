namespace Vantaro;

/// <summary>
/// A ball that hops to and fro along the table's edge. It follows the game's clock, so it flies on through a scene change.
/// </summary>
public sealed class LoadingPicture : Widget
{
    public const float HopSeconds = 0.45f;

    private const float HopWidth = 400;
    private const float BallRadius = 28;
    private const int TrailSteps = 40;

    private double time;

    /// <summary>The middle of the table's edge.</summary>
    private Vector2 Edge => Area.Center + new Vector2(0, 110);

    protected override void ArrangeChildren() => time = Ui!.App.Clock.RealTime / HopSeconds + 1.3;

    protected override void Draw(Canvas canvas)
    {
        var width = Bounds.Width;
        canvas.Gradient(new Rect(0, 0, width, Edge.Y), Color.Hex(0x4434C4), Color.Hex(0x35269E));
        canvas.Sprite("glow", Rect.Around(Edge - new Vector2(0, 150), new Vector2(1100, 640)), Color.Hex(0x7060F0, 0.7f));
        canvas.Fill(new Rect(0, Edge.Y, width, 9), Color.White);
        canvas.Gradient(new Rect(0, Edge.Y + 9, width, 91), Color.Hex(0x3694FF), Color.Hex(0x1C6CD8));
        canvas.Gradient(new Rect(0, Edge.Y + 100, width, Bounds.Height - Edge.Y - 100), Color.Hex(0x1A2A8C), Color.Hex(0x1C1470));
        DrawNet(canvas);
        DrawTrail(canvas, time - 1, Math.Floor(time));
        DrawTrail(canvas, Math.Floor(time), time);

        var ball = BallAt(time);
        canvas.Sprite("glow", Rect.Around(new Vector2(ball.X, Edge.Y + 17), new Vector2(96, 16)), Palette.Night.Faded(0.7f));
        canvas.Box(Rect.Around(ball, new Vector2(2 * BallRadius)), new BoxStyle(Color.White, Color.Hex(0xFFF0D8), BallRadius));
    }

    private void DrawNet(Canvas canvas)
    {
        var net = new Rect(Edge.X - 38, Edge.Y - 118, 76, 114);
        var thread = Color.White.Faded(0.55f);
        for (var x = 0f; x <= net.Width; x += 9.5f)
            canvas.Fill(new Rect(net.X + x - 0.5f, net.Y, 1, net.Height), thread);
        for (var y = 0f; y < net.Height; y += 9.5f)
            canvas.Fill(new Rect(net.X, net.Y + y, net.Width, 1), thread);
        canvas.Box(new Rect(net.X - 5, net.Y - 16, 86, 18), Boxes.White.Rounded(6));
        canvas.Box(new Rect(net.X - 10, net.Bottom - 1, 96, 16), Boxes.Coral.Rounded(6));
    }

    /// <summary>One stroke for each hop, since a stroke can't follow the sharp turn at a bounce.</summary>
    private void DrawTrail(Canvas canvas, double start, double end)
    {
        Span<StrokePoint> points = stackalloc StrokePoint[TrailSteps + 1];
        for (var step = 0; step <= TrailSteps; step++)
        {
            var moment = double.Lerp(start, end, (double)step / TrailSteps);
            var youth = 1 - (float)(time - moment);
            points[step] = new StrokePoint(BallAt(moment), 1.7f * BallRadius * youth, Color.Hex(0xFFC15A, 0.85f * youth));
        }
        canvas.Stroke(points);
    }

    /// <summary>Four hops make a round: a loop on the left, over the net, a loop on the right, and back.</summary>
    private Vector2 BallAt(double hops)
    {
        var round = (float)(hops % 4);
        var share = round % 1;
        var side = round < 2 ? 1 : -1;
        var isOverNet = round % 2 >= 1;
        var x = isOverNet ? side * HopWidth * (share - 0.5f) : -side * HopWidth * (0.5f + share * (1 - share) * 1.6f);
        return Edge + new Vector2(x, -BallRadius - 4 * share * (1 - share) * (isOverNet ? 260 : 170));
    }
}
