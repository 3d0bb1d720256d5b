/*
 * Draws a ShotRange to scale, with Z running from left to right. Project takes the horizontal
 * place from Z and asks the subclass's Down for the vertical one, so the shared drawing works in
 * both views. DrawAll paints back to front: metre lines, table, aim, stage paths, their end rings
 * and last the ball. The range is read afresh at each draw, so a new plan needs no notice here.
 */
namespace Vantaro.Workbench;

/// <summary>A drawing to scale of the table, a planned path with one colour for each stage, and the ball.</summary>
public abstract class ShotView : Widget
{
    protected const float UnitsPerMetre = 140;

    private const float NearestZ = -2.5f;
    private const int PointsPerStage = 48;

    private readonly ShotRange range;

    protected ShotView(ShotRange range)
    {
        this.range = range;
        Clips = true;
        Add(new Drawing((canvas, _) => DrawAll(canvas)));
    }

    /// <summary>
    /// Colours repeat after four: index 5 gives 5 % 4 = 1, the gold of the second stage.
    /// </summary>
    public static Color StageColor(int index) => (index % 4) switch
    {
        0 => Palette.Orange,
        1 => Palette.Gold,
        2 => Palette.Green,
        _ => Palette.Teal,
    };

    /// <summary>Both views have the table's length from left to right; this is the other direction.</summary>
    protected abstract float Down(Vector3 point);

    protected abstract void DrawTable(Canvas canvas);

    protected Vector2 Project(Vector3 point) => new((point.Z - NearestZ) * UnitsPerMetre, Down(point));

    protected void Line(Canvas canvas, Vector3 from, Vector3 to, float width, Color color)
        => canvas.Line(Project(from), Project(to), width, color);

    private void DrawAll(Canvas canvas)
    {
        DrawMetreLines(canvas);
        DrawTable(canvas);
        DrawAim(canvas);

        var stages = range.Ball.FlightSequence.Stages;
        for (var index = 0; index < stages.Length; index++)
            DrawStage(canvas, stages[index], StageColor(index));
        // A separate pass, so that no later path covers an earlier ring.
        for (var index = 0; index < stages.Length; index++)
            canvas.Arc(Project(stages[index].Flight.PositionAt(stages[index].Duration)), 7, 0, MathF.Tau, 2.5f, StageColor(index));

        canvas.Disc(Project(range.Ball.Position), 7.5f, Palette.Night);
        canvas.Disc(Project(range.Ball.Position), 6, Color.White);
    }

    private void DrawMetreLines(Canvas canvas)
    {
        // Z = 0 lies at 2.5 * 140 = 350, and 350 % 140 = 70, so the lines start at 70 and one of
        // them passes through the net.
        for (var x = Project(Vector3.Zero).X % UnitsPerMetre; x < Area.Size.X; x += UnitsPerMetre)
            canvas.Line(new(x, 72), new(x, Area.Size.Y - 16), 1, Color.White.Faded(0.08f));
    }

    /// <summary>The straight line along which the shot is launched, as far as the net.</summary>
    private void DrawAim(Canvas canvas)
    {
        var launch = range.Plan.Simulation.StartParams;
        canvas.Disc(Project(launch.Position), 4, Palette.Quiet);
        // Without forward speed the line would not run on towards the net, and a speed of zero
        // would be a divisor below.
        if (launch.Velocity.Z <= 0)
            return;

        // From Z = -2 at 5 m/s the factor is -0.4, and subtracting it moves the point 0.4 s
        // forward, to Z = 0.
        var atNet = launch.Position - launch.Velocity * (launch.Position.Z / launch.Velocity.Z);
        Line(canvas, launch.Position, atNet, 1.5f, Color.White.Faded(0.3f));
        canvas.Disc(Project(atNet), 3, Palette.Quiet);
    }

    private void DrawStage(Canvas canvas, FlightSequence.FlightPlanStage stage, Color color)
    {
        Span<StrokePoint> points = stackalloc StrokePoint[PointsPerStage];
        // Dividing by 47, not 48, puts the last point at the stage's very end, where its ring is
        // drawn.
        for (var index = 0; index < points.Length; index++)
            points[index] = new(Project(stage.Flight.PositionAt(stage.Duration * index / (points.Length - 1))), 3, color);
        canvas.Stroke(points);
    }
}
