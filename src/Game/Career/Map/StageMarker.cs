/*
 * Paints a glow, a growing ring, a gold disc and a dark inner disc, in that order, so that later
 * shapes cover earlier ones. Update advances a single time that wraps after duration plus delay,
 * and Draw derives the whole wave from it.
 */
namespace Vantaro;

/// <summary>The gold ring around the current stage, which sends out a wave again and again.</summary>
public sealed class StageMarker(CareerMapConfig config) : Widget
{
    private const float Radius = 38;
    private const float WaveReach = 34;

    private float time;

    protected override void Update(float seconds) => time = (time + seconds) % (config.MarkerDuration + config.MarkerDelay);

    protected override void Draw(Canvas canvas)
    {
        // Held at 1 during the delay, where the ring's factor 1 - wave is 0 and hides it until
        // time wraps. With duration 1 and delay 0.5, a time of 1.2 still gives 1.
        var wave = Math.Min(time / config.MarkerDuration, 1);
        var reach = WaveReach * Ease.Out.At(wave);
        canvas.Box(Area.Grown(6), new BoxStyle(Color.Clear, Radius).Shadowed(Palette.Gold.Faded(0.6f), 56, 0));
        canvas.Box(Area.Grown(reach), BoxStyle.Ring(Palette.Yellow.Faded(0.9f * (1 - wave)), 4, Radius + reach));
        canvas.Box(Area, new BoxStyle(Color.Hex(0xFFF0A8), Color.Hex(0xFFAE2E), Radius));
        canvas.Box(Area.Grown(-6), new BoxStyle(Palette.Ink, Radius - 6));
    }
}
