/*
 * Paints an energy can out of shaded boxes and sprites, with no picture of the whole can. Update
 * moves one phase forward, and both the can's sway and the pulse of the rings are read from it.
 */
namespace Vantaro;

/// <summary>A can that sways in rings of green light.</summary>
public sealed class EnergyCan : Widget
{
    private const int Rings = 3;
    private const float Tilt = 0.14f;

    private static readonly Color metal = Color.Hex(0xE6ECFF);
    private static readonly Color band = Color.Hex(0x45EA86);
    private static readonly Color body = Color.Hex(0x2450F5);
    private static readonly Color bolt = Color.Hex(0xC8FF6B);

    private readonly Drawing can = new Drawing(DrawCan).Sized(138, 232);
    private float phase;

    public EnergyCan() => Add(can);

    public void Open() => can.Pop(1.18f, 0.4f);

    protected override void Update(float seconds)
    {
        // Wrapping at a full turn leaves no jump, since the sine repeats there. One sway takes
        // about 6.28 / 1.8 = 3.5 seconds.
        phase = (phase + 1.8f * seconds) % MathF.Tau;
        // Swings between 0.10 and 0.18, so the can leans to the same side throughout.
        can.Rotation = Tilt + 0.04f * MathF.Sin(phase);
    }

    protected override void Draw(Canvas canvas)
    {
        for (var ring = 0; ring < Rings; ring++)
            canvas.Disc(Area.Center, Area.Height * (0.48f - 0.08f * ring) + 3 * MathF.Sin(phase + ring), Palette.Energy.Faded(0.08f));
    }

    private static void DrawCan(Canvas canvas, Rect area)
    {
        // The parts are painted from back to front, so their order matters. Several measures are
        // fixed numbers that fit the can's size of 138 by 232.
        var trunk = area.Inset(new Edges(0, 12, 0, 8));
        canvas.Box(trunk, new BoxStyle(metal, 24).Shadowed(Palette.Shadow, 20, 8));
        Cylinder(canvas, new Rect(52, -6, 40, 12), metal.WithBrightness(0.85f), 6);
        Cylinder(canvas, area.Inset(new Edges(14, 200, 14, 0)), metal.WithBrightness(0.85f), 10);
        Cylinder(canvas, trunk, metal, 24);
        Cylinder(canvas, new Rect(9, 2, area.Width - 18, 14), Color.White, 7);
        Cylinder(canvas, area.Inset(new Edges(0, 36, 0, 28)), band, 2);
        // Covers the middle of the green band and leaves a stripe of 20 above and below.
        Cylinder(canvas, area.Inset(new Edges(0, 56, 0, 48)), body, 0.1f);

        var gleam = Color.White.Faded(0.3f);
        canvas.Box(new Rect(16, 24, 14, area.Height - 44), new BoxStyle(gleam, 7).Shadowed(gleam, 16, 0));
        // The dark bolt goes first and lies 2 right and 4 down of the bright one, as its shadow.
        canvas.Sprite("bolt", Rect.Around(area.Center + new Vector2(3, 8), new Vector2(100)), Palette.Night.Faded(0.5f));
        canvas.Sprite("bolt", Rect.Around(area.Center + new Vector2(1, 4), new Vector2(100)), bolt);
    }

    /// <summary>Lit from the left.</summary>
    private static void Cylinder(Canvas canvas, Rect rect, Color color, float radius)
    {
        var (lit, shaded) = (Color.Lerp(color, Color.White, 0.12f), Color.Lerp(color, Palette.Night, 0.5f));
        canvas.Box(rect, new BoxStyle(lit, shaded, radius) { IsSideways = true });
    }
}
