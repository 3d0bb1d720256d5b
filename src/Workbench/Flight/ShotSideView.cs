/*
 * Gives ShotView its side projection, in which height runs upwards and X is dropped, and draws the
 * floor, legs, table top and net through it.
 */
namespace Vantaro.Workbench;

public sealed class ShotSideView(ShotRange range) : ShotView(range)
{
    private const float FloorMargin = 24;
    private const float TopThickness = 0.05f;
    private const float LegDistance = 1.05f;

    /// <summary>
    /// Canvas Y grows downwards, so height is subtracted: the floor lies 24 units above the bottom
    /// edge, and a point 1 m up lies 164 above it.
    /// </summary>
    protected override float Down(Vector3 point) => Area.Size.Y - FloorMargin - point.Y * UnitsPerMetre;

    protected override void DrawTable(Canvas canvas)
    {
        const float middleOfTop = Table.TabletopY - TopThickness / 2;
        const float topWidth = TopThickness * UnitsPerMetre;
        canvas.Line(new(20, Down(Vector3.Zero)), new(Area.Size.X - 20, Down(Vector3.Zero)), 2, Palette.Quiet);
        Line(canvas, new(0, 0, -LegDistance), new(0, middleOfTop, -LegDistance), 7, Palette.Quiet.Faded(0.5f));
        Line(canvas, new(0, 0, LegDistance), new(0, middleOfTop, LegDistance), 7, Palette.Quiet.Faded(0.5f));
        Line(canvas, new(0, middleOfTop, -Table.HalfLength), new(0, middleOfTop, Table.HalfLength), topWidth, Palette.Blue);
        Line(canvas, new(0, Table.TabletopY, 0), new(0, Table.NetTop, 0), 3, Color.White);
    }
}
