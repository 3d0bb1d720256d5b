/*
 * Paints the bands of Layers as arcs round a hub near the lower edge, then the needle, then a disc
 * over the needle's foot. Bands and needle are both measured from upright, so the needle's tip
 * shows which band the timing has reached.
 */
namespace Vantaro;

/// <summary>The timing meter as a dial: its needle leans left for an early hit and right for a late one.</summary>
public sealed class QualityDisplayRot(HitParamsDB tables) : QualityDisplay(tables)
{
    private const float BandDegrees = 45;
    /// <summary>
    /// One degree short of BandDegrees, so at a timing of 1 or -1 the needle still points inside a
    /// band whose share is 1.
    /// </summary>
    private const float NeedleDegrees = 44;

    /// <summary>Clockwise from upright.</summary>
    public float NeedleAngle => float.DegreesToRadians(NeedleDegrees * ThumbTiming);

    protected override Vector2 WayToEnd(float timing) => new Vector2(timing * 0.55f, 0.25f) * Bounds.Height;

    protected override void Draw(Canvas canvas)
    {
        var hub = new Vector2(Bounds.Width / 2, Bounds.Height * 0.92f);
        var radius = Bounds.Height * 0.72f;
        var thickness = radius * 0.28f;
        // Backwards, so that earlier layers are painted over later ones.
        for (var index = Layers.Count - 1; index >= 0; index--)
        {
            // Half of the arc: a share of 0.5 reaches 22.5 degrees to either side, 45 in all.
            var sweep = float.DegreesToRadians(BandDegrees * Layers[index].Share);
            canvas.Arc(hub, radius, -sweep, 2 * sweep, thickness, Layers[index].Color);
        }

        var tip = hub + new Vector2(MathF.Sin(NeedleAngle), -MathF.Cos(NeedleAngle)) * (radius + thickness / 2);
        canvas.Stroke([new(hub, thickness * 0.4f, Color.White), new(tip, 2, Color.White)]);
        canvas.Disc(hub, thickness * 0.36f, Color.White);
    }
}
