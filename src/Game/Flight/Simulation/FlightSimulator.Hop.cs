namespace Vantaro;

public sealed partial class FlightSimulator
{
    /// <summary>Steps the model until the ball meets table, net or floor, or the steps are used up.</summary>
    public static HopSimulationResult SimulateHop(in HopSimulationParams sim)
    {
        var flight = sim.Flight;
        flight.Launch(sim.StartParams);
        sim.FlightRecording?.SetIsDeltaTimeBetweenControllPointsConstant(true);
        sim.FlightRecording?.AddControlPoint(sim.StartParams, 0);

        FlightStep step = default;
        var time = 0f;
        for (var iteration = 1; ; iteration++)
        {
            var from = flight.FlightParams();
            flight.Update(sim.DeltaTime);
            var to = flight.FlightParams();
            // The same neighbours as the recording is played with, so that a stage ends exactly where the next one starts.
            step = new(iteration == 1 ? from.Mirrored(to) : step.From, from, to, to.Mirrored(from));

            if (FindEnd(step, sim, isOutOfSteps: iteration > sim.MaxIterations) is { } end)
                return Finish(step, end, time, sim);

            time += sim.DeltaTime;
            sim.FlightRecording?.AddControlPoint(to, time);
        }
    }

    private static EndCondition? FindEnd(in FlightStep step, in HopSimulationParams sim, bool isOutOfSteps)
    {
        var end = Earlier(FindTableContact(step, sim), FindNetContact(step, sim.Flight.Radius));
        if (step.To.Position.Y <= 0)
            end = Earlier(end, new(SimulationEndState.OutOfBounds, MathEx.InverseLerp(step.From.Position.Y, step.To.Position.Y, 0)));
        if (isOutOfSteps)
            end = Earlier(end, new(SimulationEndState.MaxIterationsReached, 1));
        return end;
    }

    private static EndCondition? Earlier(EndCondition? first, EndCondition? second)
        => first is null || second?.NormTimeWhenHappened < first.Value.NormTimeWhenHappened ? second : first;

    private static EndCondition? FindTableContact(in FlightStep step, in HopSimulationParams sim)
    {
        var contactHeight = ContactHeight(sim);
        if (step.From.Position.Y < contactHeight || step.To.Position.Y > contactHeight)
            return null;

        var share = IsTinyHop(step, contactHeight)
            ? Math.Min(1, 2 * step.From.Velocity.Y / -SceneGravity.Y / sim.DeltaTime)
            : step.ShareAtHeight(contactHeight);
        return Table.IsPosOnTable(step.PositionAt(share)) ? new(SimulationEndState.HitTable, share) : null;
    }

    /// <summary>The net has no ends: a low ball beside the posts meets it too. Such a ball is lost anyway.</summary>
    private static EndCondition? FindNetContact(in FlightStep step, float radius)
    {
        var from = step.From.Position.Z;
        var to = step.To.Position.Z;
        var reachesNet = to == 0 || (from != 0 && MathEx.Sign(from) != MathEx.Sign(to));
        if (!reachesNet)
            return null;

        var share = step.ShareAtNet();
        return Table.IsNetHit(step.PositionAt(share).Y - radius) ? new(SimulationEndState.HitNet, share) : null;
    }

    private static HopSimulationResult Finish(in FlightStep step, EndCondition end, float stepStartTime, in HopSimulationParams sim)
    {
        var duration = stepStartTime + end.NormTimeWhenHappened * sim.DeltaTime;
        var ball = step.At(end.NormTimeWhenHappened);
        var endsInTinyHop = end.EndState is SimulationEndState.HitTable or SimulationEndState.HitNet
            && stepStartTime == 0 && IsTinyHop(step, ContactHeight(sim));
        if (end.EndState == SimulationEndState.HitNet)
        {
            // Between the samples of a tiny hop the ball is below the table top, and would fall through it from the net.
            var height = endsInTinyHop ? HeightOnArc(step.From, duration) : ball.Position.Y;
            ball = ball with { Position = new(ball.Position.X, height, 0) };
        }
        if (end.EndState == SimulationEndState.HitTable)
            ball = Landed(ball, ContactHeight(sim));

        if (endsInTinyHop)
            RecordTinyHop(sim.FlightRecording, step.From, ball, duration);
        else
            sim.FlightRecording?.AddControlPoint(step.To, stepStartTime + sim.DeltaTime);
        return new(end.EndState, ball, duration);
    }

    /// <summary>
    /// A ball that the table is to throw up must be on its way down, whatever the interpolation made of a grazing contact.
    /// </summary>
    private static FlightParams Landed(in FlightParams ball, float contactHeight)
        => ball with { Position = ball.Position.OnGround(contactHeight), Velocity = ball.Velocity with { Y = -Math.Abs(ball.Velocity.Y) } };

    /// <summary>A ball that leaves the table and is down again within the step: the samples know nothing of its arc.</summary>
    private static bool IsTinyHop(in FlightStep step, float contactHeight)
        => step.From.Position.Y == contactHeight && step.From.Velocity.Y > 0 && step.To.Position.Y <= contactHeight;

    private static float HeightOnArc(in FlightParams start, float time)
        => GravityBallFlight.ParabolaPosition(start.Position, start.Velocity, SceneGravity.Vector, time).Y;

    /// <summary>Played from the step's own samples, the ball would sink into the table.</summary>
    private static void RecordTinyHop(CatmullRomSplineBallFlight? recording, in FlightParams start, in FlightParams end, float duration)
    {
        var middle = FlightParams.Lerp(start, end, 0.5f);
        recording?.AddControlPoint(middle with { Position = middle.Position.OnGround(HeightOnArc(start, duration / 2)) }, duration / 2);
        recording?.AddControlPoint(end, duration);
    }

    private static float ContactHeight(in HopSimulationParams sim) => Table.TabletopY + sim.Flight.Radius;
}
