using static Vantaro.CollisionHandlerFactory;

namespace Vantaro;

/// <summary>Turns a launch into the plan of the whole shot: hop by hop, over table and net, down to the floor.</summary>
public sealed partial class FlightSimulator(FlightPool pool, BallFlightConstants constants)
{
    private readonly CollisionHandlerFactory bounces = new(constants);

    /// <summary>Replaces the stages of a sequence. The caller resets it to start the flight.</summary>
    public void FillFlightSequence(FlightSequence sequence, in SequenceSimulationParams sim)
    {
        sequence.ClearStages();
        var model = sim.FlightToSymulateWith;
        var start = sim.StartParams;
        do
        {
            var recording = sim.Record ? pool.GetFlightFromPool<CatmullRomSplineBallFlight>() : null;
            var hop = SimulateHop(new(start, sim.DeltaTime, model, recording, sim.MaxIterations));
            var flight = recording ?? pool.GetFlightFromPool(model.GetType());
            flight.Gravity = model.Gravity;
            flight.Launch(start);
            sequence.AddStage(flight, start, hop.Duration, hop.HitObjectTag);
            if (hop.HitObjectTag == HitObjectTag.Floor)
                return;

            var surface = hop.HitObjectTag == HitObjectTag.Net ? CollisionType.CollideWithNet : CollisionType.CollideWithTable;
            start = bounces.GetBallFlightParamsAfterBounce(surface, hop.EndParams, model.Mass, model.Radius);
            if (surface == CollisionType.CollideWithNet)
                sequence.NetHitInfo = new(start.OptionalNormal, start.Position);
        }
        while (sequence.StageCount < sim.MaxHops);
    }
}
