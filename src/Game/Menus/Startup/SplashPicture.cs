/*
 * Draws the background, the ball's trail and the ball from Flight alone. It keeps no time: whoever
 * animates Flight moves the ball, and the default of 1 shows it at the end of its way.
 */
namespace Vantaro;

/// <summary>The game's name on violet, and a ball that flies over it.</summary>
public sealed class SplashPicture : Widget
{
    private const int TrailSteps = 48;
    private const float BallRadius = 28;

    public SplashPicture() => Add(Logo);

    public Label Logo { get; } = new Label("VANTARO", TextStyles.Display(176).Outlined(Palette.Ink, 10, 12)).At(190, 296, 900, 200);

    /// <summary>How much of its way the ball has flown.</summary>
    public float Flight { get; set; } = 1;

    protected override void Draw(Canvas canvas)
    {
        canvas.Gradient(Area, Color.Hex(0x4434C4), Color.Hex(0x2B1E88));
        canvas.Sprite("glow", Rect.Around(Area.Center - new Vector2(0, 50), new Vector2(1400, 800)), Color.Hex(0x7060F0, 0.7f));

        Span<StrokePoint> trail = stackalloc StrokePoint[TrailSteps + 1];
        for (var step = 0; step <= TrailSteps; step++)
        {
            var youth = (float)step / TrailSteps;
            // Youth is 0 at the tail and 1 at the ball, so width and opacity grow from nothing.
            // The widest point is 1.7 * 28 = 47.6, which the ball's 56 covers.
            trail[step] = new StrokePoint(BallAt(Flight * youth), 1.7f * BallRadius * youth, Color.Hex(0xFFC15A, 0.85f * youth));
        }
        canvas.Stroke(trail);
        canvas.Box(Rect.Around(BallAt(Flight), new Vector2(2 * BallRadius)), new BoxStyle(Color.White, Color.Hex(0xFFF0D8), BallRadius));
    }

    private Vector2 BallAt(float flight)
    {
        // A parabola around the centre, with y growing downwards: it starts at x = -490, about 242
        // below, peaks at x = 25, 262 above, and ends at x = 300, about 118 above.
        var x = float.Lerp(-490, 300, flight);
        return Area.Center + new Vector2(x, 0.0019f * (x - 25) * (x - 25) - 262);
    }
}
