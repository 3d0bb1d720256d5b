namespace Vantaro;

/// <summary>The two sides' colours over the hall, parted by a slanted line. The rival's is navy until there is one.</summary>
public sealed class LobbyShade : Widget
{
    /// <summary>How far the line leans, for each unit of height.</summary>
    private const float Slant = 0.17f;

    private static readonly Color Own = Color.Hex(0xD8452E);
    private static readonly Color Nobody = Color.Hex(0x283496);
    private static readonly Color Rival = Color.Hex(0x0E8FA0);

    private float rivalShare;

    public bool HasRival { get; set; }

    protected override void Update(float seconds) => rivalShare = MathEx.Clamp01(rivalShare + (HasRival ? 3 : -3) * seconds);

    protected override void Draw(Canvas canvas)
    {
        var lean = Slant * Area.Height / 2;
        var top = new Vector2(Area.Center.X + lean, 0);
        var bottom = new Vector2(Area.Center.X - lean, Area.Bottom);
        DrawSide(canvas, 0, top, bottom, Own);
        DrawSide(canvas, Area.Right, top, bottom, Color.Lerp(Nobody, Rival, rivalShare));
        canvas.Line(top, bottom, 6, Color.White);
    }

    private void DrawSide(Canvas canvas, float edge, Vector2 top, Vector2 bottom, Color color)
    {
        var dark = Color.Lerp(color, Palette.Night, 0.75f);
        var dim = Color.Lerp(color, Palette.Night, 0.35f);
        canvas.Quad([new(edge, 0), top, bottom, new(edge, Area.Bottom)], [dim, color, dim, dark]);
    }
}
