namespace Vantaro;

/// <summary>A can that sways in rings of green light.</summary>
public sealed class EnergyCan : Widget
{
    private const int Rings = 3;

    private readonly Sprite can = new("energy-drink");
    private float phase;

    public EnergyCan() => Add(can);

    public void Open() => can.Pop(1.18f, 0.4f);

    protected override void Update(float seconds)
    {
        phase = (phase + 1.8f * seconds) % MathF.Tau;
        can.Rotation = 0.04f * MathF.Sin(phase);
    }

    protected override void Draw(Canvas canvas)
    {
        for (var ring = 0; ring < Rings; ring++)
            canvas.Disc(Area.Center, Area.Height * (0.5f - 0.09f * ring) + 3 * MathF.Sin(phase + ring), Palette.Energy.Faded(0.07f));
    }
}
