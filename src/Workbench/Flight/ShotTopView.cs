/*
 * Gives ShotView its projection from above, in which X runs down the panel and height is dropped,
 * and draws the table top, centre line and net.
 */
namespace Vantaro.Workbench;

public sealed class ShotTopView(ShotRange range) : ShotView(range)
{
    private const float NetOverhang = 0.16f;

    /// <summary>
    /// The table's centre line, X = 0, sits 12 units below the panel's middle.
    /// </summary>
    protected override float Down(Vector3 point) => Area.Size.Y / 2 + 12 + point.X * UnitsPerMetre;

    protected override void DrawTable(Canvas canvas)
    {
        var top = Rect.Around(Project(Vector3.Zero), new Vector2(Table.Length, Table.Width) * UnitsPerMetre);
        canvas.Box(top, new BoxStyle(Color.Hex(0x2466C8), 2).Lined(Color.White, 2.5f));
        Line(canvas, new(0, 0, -Table.HalfLength), new(0, 0, Table.HalfLength), 1, Color.White.Faded(0.6f));
        Line(canvas, new(-Table.HalfWidth - NetOverhang, 0, 0), new(Table.HalfWidth + NetOverhang, 0, 0), 4, Color.White);
    }
}
