/*
 * Draws falling scraps whose places are worked out in each frame from one shared clock, so no
 * scrap stores its own motion. The constructor deals out fixed values, Update advances the clock,
 * and Draw turns it into a distance fallen. Start only sets the clock back and shows the widget.
 */
namespace Vantaro;

/// <summary>Bright scraps that tumble down its area for as long as it is shown.</summary>
public sealed class PaperRain : Widget
{
    private const int Count = 120;

    private static readonly ImmutableArray<Color> Colors =
        [Palette.Gold, Palette.Orange, Palette.Green, Palette.Blue, Palette.Teal, Color.Hex(0xFF7AC8), Color.White];

    private readonly Scrap[] scraps = new Scrap[Count];
    private float time;

    public PaperRain()
    {
        // The constant seed deals the same scraps to each instance.
        var random = new Random(Count);
        for (var index = 0; index < Count; index++)
            scraps[index] = new(random.NextSingle(), random.NextSingle(), random.NextSingle(), Colors[index % Colors.Length]);
    }

    /// <summary>Shows it, with every scrap still above the upper edge.</summary>
    public void Start()
    {
        time = 0;
        IsVisible = true;
    }

    protected override void Update(float seconds) => time += seconds;

    protected override void Draw(Canvas canvas)
    {
        foreach (var scrap in scraps)
        {
            // They shoot in, then sink; the nearer ones are larger and faster.
            var fallen = (time + 2.5f * (1 - MathF.Exp(-4 * time))) * float.Lerp(0.12f, 0.24f, scrap.Nearness) - scrap.Delay;
            // At time 0 this is minus the delay, so nothing is drawn. With nearness 1 and delay
            // 0.5 it is about 0.33 after one second. The remainder sends a scrap back to the top
            // after a whole fall.
            if (fallen > 0)
                DrawScrap(canvas, scrap, fallen % 1);
        }
    }

    private void DrawScrap(Canvas canvas, Scrap scrap, float fallen)
    {
        var phase = time * (2 + 3 * scrap.Delay) + 40 * scrap.X;
        var center = new Vector2(scrap.X * Bounds.Width + 18 * MathF.Sin(phase / 2), fallen * Bounds.Height - 10);
        var along = new Vector2(MathF.Cos(phase), MathF.Sin(phase)) * float.Lerp(4, 9, scrap.Nearness);
        // The breadth swings between 0.15 and 0.65 of the length, which looks like tumbling.
        var across = new Vector2(-along.Y, along.X) * (0.15f + 0.5f * Math.Abs(MathF.Sin(1.7f * phase)));
        // Half the colour is left at 0.7 of the fall.
        var color = scrap.Color.Faded(MathEx.InverseLerp(0.8f, 0.6f, fallen));
        canvas.Polygon([center - along - across, center + along - across, center + along + across, center - along + across], color);
    }

    private readonly record struct Scrap(float X, float Delay, float Nearness, Color Color);
}
