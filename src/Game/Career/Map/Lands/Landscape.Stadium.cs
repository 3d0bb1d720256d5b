/*
 * Paints the stadium from back to front: fireworks, a windowless skyline, floodlights, the stands
 * with their crowd, then a strip of ground with boards. Later shapes cover earlier ones, so the
 * call order in DrawStadium is part of the picture. Nothing is kept between frames: motion is
 * worked out from time, and variety comes from Noise, which repeats for the same two numbers.
 */
namespace Vantaro;

public readonly partial struct Landscape
{
    private const float StandsDepth = 0.3f;
    private const float RocketSeconds = 3.2f;

    private void DrawStadium()
    {
        for (var rocket = 0; rocket < 5; rocket++)
            DrawFirework(rocket);
        DrawSkyline(52, 90, 160, 0.66f, 0);
        // The half step keeps the middle free: masts -1 and 0 stand at -240 and 240.
        for (var mast = -Reach(480); mast <= Reach(480); mast++)
            DrawFloodlight(mast * 480 + 240, mast);
        DrawStands();
        canvas.Fill(new Rect(0, area.Bottom - 24, area.Width, 24), land.Ground);
        // Boards 66 wide at steps of 76 leave gaps of 10. The phase falls with the board's number,
        // so the glow runs to the right.
        for (var board = -Reach(76); board <= Reach(76); board++)
            DrawBlock(At(board * 76, 8, 0), 66, 10, land.Light.Faded(0.3f + 0.2f * MathF.Sin(2 * time - board)));
    }

    /// <summary>The stands rise towards the sides, as a bowl does when it is seen from within.</summary>
    private static float StandsHeight(float x) => 128 - 44 * MathF.Cos(Math.Min(Math.Abs(x) / 760, 1) * MathF.PI);

    private void DrawStands()
    {
        const float Seat = 14;
        var color = Shade(0.16f);
        for (var column = -Reach(Seat); column < Reach(Seat); column++)
        {
            // Runs from 84 in the middle to 172 at 760 and beyond. The right edge uses the next
            // column's height, so neighbouring slices meet.
            var height = StandsHeight(column * Seat);
            var left = At(column * Seat, height, StandsDepth);
            var right = At((column + 1) * Seat, StandsHeight((column + 1) * Seat), StandsDepth);
            canvas.Quad(
                [left, right, right with { Y = area.Bottom }, left with { Y = area.Bottom }], [color, color, land.Ground, land.Ground]);
            canvas.Line(left, right, 4, Color.Lerp(land.Horizon, land.Light, 0.4f));
            for (var row = 1; row <= 6; row++)
            {
                // The high power leaves a short flash near the sine's peak: 0.99 gives about 0.3,
                // 0.95 almost nothing. Without Max, the even power would flash at the trough too.
                var flash = MathF.Pow(Math.Max(0, MathF.Sin(1.5f * time + 400 * Noise(column, row))), 120);
                var fan = left + new Vector2(row % 2 * Seat / 2, row * height / 8);
                canvas.Disc(fan, 2.6f, Color.Lerp(Shade(0.3f + 0.4f * Noise(column, row + 9)), Color.White, flash));
            }
        }
    }

    private void DrawFloodlight(float x, int mast)
    {
        var lamp = At(x, StandsHeight(x) + 104, StandsDepth);
        var (sine, cosine) = MathF.SinCos(0.5f * MathF.Sin(0.4f * time + 2 * mast));
        var beam = new Vector2(sine, -cosine) * 300;
        canvas.Stroke([new(lamp, 30, land.Light.Faded(0.28f)), new(lamp + beam, 150, land.Light.Faded(0))]);
        // The pole ends 120 below the lamp, which hangs 104 above the stands, so its last 16
        // vanish behind them.
        DrawBlock(lamp + new Vector2(0, 120), 6, 120, Shade(0.16f));
        canvas.Box(Rect.Around(lamp, new Vector2(50, 28)), new BoxStyle(Shade(0.16f), 5).Shadowed(land.Light.Faded(0.4f), 40, 0));
        for (var bulb = 0; bulb < 8; bulb++)
            canvas.Disc(lamp + new Vector2(bulb % 4 - 1.5f, bulb / 4 - 0.5f) * 11, 4, land.Light);
    }

    private void DrawFirework(int rocket)
    {
        const int Sparks = 18;
        // The whole part numbers the launch, the fraction is its age. At 8 seconds rocket 1 has
        // 2.87: launch 2, nearly burnt out.
        var clock = time / RocketSeconds + rocket * 0.37f;
        var (launch, age) = ((int)clock, clock % 1);
        // Noise depends on the launch, not on the age, so a burst keeps its place until the next
        // one. Each rocket stays within its own fifth of the width.
        var center = At((rocket - 2 + Noise(launch, rocket) - 0.5f) * area.Width / 5, 250 + 90 * Noise(launch, rocket + 5), 0.6f);
        var color = ((launch + rocket) % 3) switch { 0 => Palette.Yellow, 1 => Color.Hex(0xFF7AB8), _ => Color.Hex(0x7CD8FF) };
        center.Y += 24 * age * age;
        for (var spark = 0; spark < Sparks; spark++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * spark / Sparks);
            var reach = new Vector2(cosine, sine) * (spark % 2 == 0 ? 62 : 42) * Ease.Out.At(1.4f * age);
            canvas.Stroke([new(center + reach * 0.5f, 1, color.Faded(0)), new(center + reach, 3, color.Faded(1 - age))]);
        }
    }
}
