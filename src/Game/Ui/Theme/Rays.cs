namespace Vantaro;

/// <summary>Beams that turn slowly behind something to be proud of, and fade towards their ends.</summary>
public sealed class Rays(Color light) : Widget
{
    private const int Count = 14;
    private const float RadiansPerSecond = 0.12f;

    private float turn;

    protected override void Update(float seconds) => turn = (turn + RadiansPerSecond * seconds) % MathF.Tau;

    protected override void Draw(Canvas canvas)
    {
        const float step = MathF.Tau / Count;
        var clear = light.WithAlpha(0);
        for (var ray = 0; ray < Count; ray++)
        {
            var angle = turn + ray * step;
            canvas.Quad([Area.Center, End(angle), End(angle + step / 4), End(angle + step / 2)], [light, clear, clear, clear]);
        }
    }

    private Vector2 End(float angle) => Area.Center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Area.Size / 2;
}
