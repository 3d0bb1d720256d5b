/*
 * Draws four lamps on each of the four sides and lights the same place on every side at once, so
 * four lights run round together. Update moves one shared clock, from which Draw works out each
 * lamp's brightness.
 */
namespace Vantaro;

/// <summary>Lamps along its edge, and a light that chases round them.</summary>
public sealed class DSLights : Widget
{
    private const int LampsOnASide = 4;
    private const float SecondsForALamp = 0.25f;
    private const float LowAlpha = 0.12f;

    private float time;

    public Color Light { get; set; } = Color.White;

    /// <summary>How many times faster than at rest the light runs.</summary>
    public float Tempo { get; set; } = 1;

    public bool AreAllOn { get; set; }

    /// <summary>
    /// Counted in lamps, not seconds, and kept below 4. At a tempo of 1 a light needs a quarter of
    /// a second for each lamp.
    /// </summary>
    protected override void Update(float seconds) => time = (time + seconds * Tempo / SecondsForALamp) % LampsOnASide;

    protected override void Draw(Canvas canvas)
    {
        // The first corner is repeated so that the last side has an end to run to.
        ReadOnlySpan<Vector2> corners = [Vector2.Zero, new(Area.Width, 0), Area.Size, new(0, Area.Height), Vector2.Zero];
        for (var lamp = 0; lamp < 4 * LampsOnASide; lamp++)
        {
            var (side, place) = Math.DivRem(lamp, LampsOnASide);
            var center = Vector2.Lerp(corners[side], corners[side + 1], (place + 0.5f) / LampsOnASide);
            // The lit lamp brightens over the first third of its turn and then stays full. At time
            // 2.1, place 2 is 0.3 of the way up, which gives an alpha of about 0.38.
            var alpha = AreAllOn ? 1 : place == (int)time ? float.Lerp(LowAlpha, 1, Math.Min(1, 3 * (time - place))) : LowAlpha;
            canvas.Disc(center, 8, Color.Hex(0xB8640E));
            canvas.Sprite("glow", Rect.Around(center, new Vector2(72)), Light.Faded(alpha));
            canvas.Disc(center, 8, Light.Faded(alpha));
        }
    }
}
