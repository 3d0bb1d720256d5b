/*
 * DrawNetSweep crosses a range of net heights with a range of speeds, and DrawNetShot turns each
 * pair into a launch, plans it, draws it and marks where it met the net. It shares the search and
 * the flight sequence with the rest of the class, so it runs only after GetShot has given the
 * search its start, direction and model. Every shot refills the one sequence, and what is read of
 * a shot has to be read before the next is planned.
 */
namespace Vantaro.Workbench;

// A fan of shots that meet the net at chosen heights and speeds, to judge how it throws them back.
public sealed partial class BallHitTest
{
    /// <summary>
    /// Half the length of the mark at a contact: with a unit normal square to the right axis it is
    /// 0.16 long.
    /// </summary>
    private const float TangentReach = 0.08f;

    /// <summary>Only while the speed isn't searched.</summary>
    public bool SimulateNetCollisions { get; set; }

    /// <summary>
    /// As shares of the net's height over the tabletop, so that 1 is the top edge and 1.1 passes
    /// above it.
    /// </summary>
    public SearchBoundaryFloat NetHeightBoundariesFraction { get; } = new() { Min = 0.6f, Max = 1.1f, Steps = 5 };
    public SearchBoundaryFloat NetSpeedBoundaries { get; } = new() { Min = 5, Max = 9, Steps = 3 };

    /// <summary>From colours that tell the height (0) to colours that tell the speed (1).</summary>
    public float SpeedColourEffect { get; set; } = 0.3f;

    /// <summary>
    /// Speed 7 between 5 and 9 gives 0.5, a colour half way from blue to white.
    /// </summary>
    private static float ShareOf(SearchBoundaryFloat range, float value) => MathEx.InverseLerp(range.Min, range.Max, value);

    private void DrawNetSweep(Gizmos gizmos)
    {
        (search.AimBoundaries.Min, search.AimBoundaries.Max) = (-Table.NetHeight, 1.5f);
        foreach (var fraction in NetHeightBoundariesFraction)
        {
            var byHeight = Color.Lerp(Gizmos.Red, Gizmos.Green, ShareOf(NetHeightBoundariesFraction, fraction));
            foreach (var speed in NetSpeedBoundaries)
            {
                var bySpeed = Color.Lerp(Gizmos.Blue, Color.White, ShareOf(NetSpeedBoundaries, speed));
                DrawNetShot(gizmos, Table.TabletopY + fraction * Table.NetHeight, speed, Color.Lerp(byHeight, bySpeed, SpeedColourEffect));
            }
        }
    }

    private void DrawNetShot(Gizmos gizmos, float netHeightToHit, float speed, Color color)
    {
        var (position, spin) = (Transform.Position, AngularVelocityMagnitude);
        // The height is turned into an aim first, because GetAngle takes an aim above the net and
        // not the height at which the ball meets it.
        var aim = search.FindMaxAimHeightAboveNet(speed, spin, netHeightToHit, AimHeightAboveTable, position, OptimumSearchType.SearchMin);
        var angle = FlightInitialConditionsSearch.GetAngle(aim.Magnitude, AimHeightAboveTable, position);
        DrawPlan(gizmos, Recorded(search.GetInitialConditions(speed, angle, spin)), color);
        // The tag is that of the plan which DrawPlan has just filled in; a shot that passes the
        // net gets its line but no mark.
        if (flightSequence.GetHitObjectTag(0) != HitObjectTag.Net)
            return;

        var (normal, contact) = flightSequence.NetHitInfo;
        // The cross product with the sideways axis gives a line along the struck surface, so the
        // mark shows how the net was tilted at the contact.
        var tangent = Vector3.Cross(normal, -Vector3Ex.Right) * TangentReach;
        gizmos.Line(contact - tangent, contact + tangent, color);
    }
}
