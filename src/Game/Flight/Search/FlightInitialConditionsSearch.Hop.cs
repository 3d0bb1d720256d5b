/*
 * Steps SymFlight from a launch until the ball meets the net, comes down or passes the far end of
 * the table, and measures the hop on the way. Simulate watches for the net crossing; EndAtNet or
 * End then fills in the landing and the state to go on from, which a serve's search launches as
 * its second hop. SymFlight is overwritten by each launch, so one hop must be finished before the
 * next begins.
 */
using static Vantaro.CollisionHandlerFactory;

namespace Vantaro;

public sealed partial class FlightInitialConditionsSearch
{
    private const int MaxIterations = 1000;

    private readonly CollisionHandlerFactory bounces = new(constants);

    public SearchObserverDelegate? SearchObserverDelegate { get; set; }

    /// <summary>Whether a hop that has passed the end of the table is followed until it comes down.</summary>
    public bool SearchWhenMissTable { get; set; }

    private float ContactHeight => Table.TabletopY + SymFlight.Radius;

    public SimulationResult Simulate(float velocityMagnitude, float angle, float angularVelocity)
        => Simulate(GetInitialConditions(velocityMagnitude, angle, angularVelocity));

    /// <summary>One hop, up to the net or down to the height of the table, whether the table is there or not.</summary>
    public SimulationResult Simulate(in FlightParams initialParams)
    {
        SymFlight.Launch(initialParams);
        var from = SymFlight.FlightParams();
        // The first step has no earlier state, so the launch state stands in for it.
        var before = from;
        var hop = new SimulationResult { Position = initialParams.Position };
        var hasCrossedNet = false;

        for (var iteration = 1; ; iteration++)
        {
            SymFlight.Update(SymDeltaTime);
            var to = SymFlight.FlightParams();
            // The net stands at Z = 0, so a change of sign is a crossing. It is tested before the
            // end of the hop, so that a step which both crosses and comes down is still checked
            // against the net.
            if (MathEx.Sign(from.Position.Z) != MathEx.Sign(to.Position.Z))
            {
                var step = new FlightStep(before, from, to, to);
                var atNet = step.PositionAt(step.ShareAtNet());
                hop = hop with { HeightOverNet = atNet.Y - SymFlight.Radius };
                hasCrossedNet = true;
                if (IsTooCloseToNet(hop.HeightOverNet))
                    return EndAtNet(hop with { Steps = iteration }, from.Position, atNet);
            }

            hop = hop with { MaxHeight = Math.Max(hop.MaxHeight, to.Position.Y) };
            if (iteration > MaxIterations || IsOver(to.Position, hasCrossedNet))
                return End(hop with { Steps = iteration }, new(before, from, to, to), hasCrossedNet);

            SearchObserverDelegate?.Invoke(from.Position, to.Position, hop, isDone: false);
            before = from;
            from = to;
        }
    }

    /// <summary>
    /// The table's end counts only after the net is crossed; otherwise a shot hit from behind the
    /// table would be over at its first step.
    /// </summary>
    private bool IsOver(Vector3 position, bool hasCrossedNet)
        => position.Y <= ContactHeight || (hasCrossedNet && !SearchWhenMissTable && Math.Abs(position.Z) > Table.HalfLength);

    /// <summary>
    /// Z is set to exactly 0 so that the classification sees a hop that reached the net. The
    /// velocity is kept, because its direction decides there between Short and Long.
    /// </summary>
    private SimulationResult EndAtNet(SimulationResult hop, Vector3 previousPosition, Vector3 atNet)
    {
        hop = hop with
        {
            MaxHeight = Math.Max(hop.MaxHeight, atNet.Y),
            LandingPos = atNet with { Z = 0 },
            TimeToLand = SymFlight.FlightTime,
        };
        SearchObserverDelegate?.Invoke(previousPosition, atNet, hop, isDone: true);
        return hop with { EndParams = SymFlight.FlightParams() with { Position = hop.LandingPos } };
    }

    private SimulationResult End(SimulationResult hop, in FlightStep step, bool hasCrossedNet)
    {
        var share = hasCrossedNet && step.To.Position.Y <= ContactHeight ? step.ShareAtHeight(ContactHeight) : 1;
        // Only the used share of the last step counts: at a flight time of 0.5 with steps of 0.1,
        // a share of 0.25 gives 0.425.
        hop = hop with { LandingPos = step.PositionAt(share), TimeToLand = SymFlight.FlightTime - SymDeltaTime + SymDeltaTime * share };
        SearchObserverDelegate?.Invoke(step.From.Position, hop.LandingPos, hop, isDone: true);

        var landing = step.To with { Position = hop.LandingPos };
        // Off the table there is no bounce, and the state at the end of the step is kept.
        return hop with { EndParams = AfterBounce(step with { To = landing, After = landing }) ?? step.To };
    }

    private FlightParams? AfterBounce(in FlightStep lastStep)
    {
        var contact = lastStep.At(lastStep.ShareAtHeight(ContactHeight));
        if (!Table.IsPosOnTable(contact.Position))
            return null;

        contact = contact with { Position = contact.Position.OnGround(ContactHeight) };
        return bounces.GetBallFlightParamsAfterBounce(CollisionType.CollideWithTable, contact, SymFlight.Mass, SymFlight.Radius);
    }
}
