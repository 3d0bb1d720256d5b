/*
 * Draws a turning wheel of 14 beams with soft sides. Update advances one shared angle, and Draw
 * builds each beam from three wedges: a side that fades in, an even middle and a side that fades
 * out. DrawWedge cuts each wedge into rings and gives their corners the alpha.
 */
namespace Vantaro;

/// <summary>Beams that turn slowly behind something to be proud of, and fade towards their ends.</summary>
public sealed class Rays(Color light) : Widget
{
    private const int Count = 14;
    private const int Rings = 5;
    private const float SoftEdge = 0.025f;
    private const float RadiansPerSecond = 0.12f;

    private float turn;

    /// <summary>
    /// The remainder keeps the angle within one turn, which takes about 52 seconds.
    /// </summary>
    protected override void Update(float seconds) => turn = (turn + RadiansPerSecond * seconds) % MathF.Tau;

    protected override void Draw(Canvas canvas)
    {
        const float step = MathF.Tau / Count;
        for (var ray = 0; ray < Count; ray++)
        {
            var start = turn + ray * step;
            // A beam fills half its step, and the other half stays open but for the soft edges.
            var end = start + step / 2;
            DrawWedge(canvas, start - SoftEdge, 0, start, 1);
            DrawWedge(canvas, start, 1, end, 1);
            DrawWedge(canvas, end, 1, end + SoftEdge, 0);
        }
    }

    /// <summary>In rings, because a single triangle can't fade both outwards and sideways.</summary>
    private void DrawWedge(Canvas canvas, float fromAngle, float fromAlpha, float toAngle, float toAlpha)
    {
        // The counter is a float so that ring / Rings isn't a whole-number division.
        for (var ring = 0f; ring < Rings; ring++)
        {
            var (inner, outer) = (ring / Rings, (ring + 1) / Rings);
            canvas.Quad(
                [Point(fromAngle, inner), Point(fromAngle, outer), Point(toAngle, outer), Point(toAngle, inner)],
                [Light(fromAlpha, inner), Light(fromAlpha, outer), Light(toAlpha, outer), Light(toAlpha, inner)]);
        }
    }

    /// <summary>
    /// Scaling by Area.Size makes an ellipse that touches the sides at reach 1.
    /// </summary>
    private Vector2 Point(float angle, float reach)
        => Area.Center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Area.Size * reach / 2;

    private Color Light(float alpha, float reach) => light.Faded(alpha * MathF.Pow(1 - reach, 1.5f));
}
