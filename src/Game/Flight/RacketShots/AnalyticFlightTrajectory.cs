namespace Vantaro;

/// <summary>
/// Plans racket-mode shots in closed form, as parabolas to a given landing point. Nothing tests the net: the height must be given right.
/// The caller resets the sequence to start the flight.
/// </summary>
public sealed partial class AnalyticFlightTrajectory(Game game)
{
    private const float LongestNaturalTime = 4;
    private const float MostAddedHeight = 0.2f;
    private const float ReboundHeight = 0.2f;
    private const float LongestStage = 200;

    /// <summary>The time in which a flight drops as far as a ball does from the table to the floor.</summary>
    public static float DurationTillOutOfRange(GravityBallFlight flight)
    {
        var drop = Table.TabletopY - flight.Radius;
        var times = MathEx.FindParabolaNullPoints(0.5f * flight.Gravity.Y, flight.InitialVelocity.Y, drop).Clamp(0, LongestStage);
        return times.Count > 0 ? times.Min : LongestStage;
    }

    public static float CombineBounce(PhysicMaterial? hitMaterial, PhysicMaterial ballMaterial) => hitMaterial?.BounceCombine switch
    {
        PhysicMaterialCombine.Average => (ballMaterial.Bounciness + hitMaterial.Bounciness) / 2,
        PhysicMaterialCombine.Multiply => ballMaterial.Bounciness * hitMaterial.Bounciness,
        PhysicMaterialCombine.Minimum => Math.Min(ballMaterial.Bounciness, hitMaterial.Bounciness),
        PhysicMaterialCombine.Maximum => Math.Max(ballMaterial.Bounciness, hitMaterial.Bounciness),
        _ => ballMaterial.Bounciness,
    };

    public static Vector3 Rebound(Vector3 velocity, PhysicMaterial? hitMaterial, PhysicMaterial ballMaterial)
        => velocity with { Y = -CombineBounce(hitMaterial, ballMaterial) * velocity.Y };

    public void HitBall(FlightSequence sequence, in SequenceSimulationParams sim)
    {
        var start = sim.Ball.Position;
        sim.Ball.PrevPosition = start;

        var spin = sim.HorizontalAcceleration with { Y = -sim.SpinY };
        var parabola = new ParabolicFlight(start, sim.LandingPos, sim.HeightOverNet, spin, Table.TabletopY);
        var time = SettleFlightTime(ref parabola, sim);
        game.Debug.Log($"SPEED {Vector3Ex.HorizontalDistance(start, sim.LandingPos) / time}");
        game.Debug.Log($"SPIN {parabola.Spin}");

        sequence.ClearStages();
        sequence.TimeToLand = time;
        AddLanding(sequence, Launch(new(start, parabola.InitialVelocityWithTime(time), sim.VisibleSpin), parabola.Spin), time, sim);
    }

    public void HitServe(FlightSequence sequence, in SequenceSimulationParams sim)
    {
        var start = sim.Ball.Position;
        var arcs = ServeArcs.Fit(start.Y - Table.TabletopY, sim.Ball.MyMaterial.Bounciness, sim.HeightOverNet, sim.TimeToLand);
        var acceleration = sim.HorizontalAcceleration with { Y = arcs.Gravity - SceneGravity.Y };
        var velocity = ((sim.LandingPos - start) / arcs.TotalTime - 0.5f * arcs.TotalTime * acceleration) with { Y = arcs.LaunchSpeed };

        sequence.ClearStages();
        sequence.TimeToLand = arcs.TotalTime;
        var toBounce = Launch(new(start, velocity, sim.VisibleSpin), acceleration);
        sequence.AddStage(toBounce, toBounce.InitialConditions, arcs.TimeToBounce, HitObjectTag.Table);

        var leaving = toBounce.VelocityAt(arcs.TimeToBounce) with { Y = arcs.BounceSpeed };
        var overNet = Launch(new(toBounce.PositionAt(arcs.TimeToBounce), leaving, sim.VisibleSpin), acceleration);
        AddLanding(sequence, overNet, arcs.ArcTime, sim);
    }

    /// <summary>Takes the natural time where it may; else the wanted time is forced through the height and the spin.</summary>
    private float SettleFlightTime(ref ParabolicFlight parabola, in SequenceSimulationParams sim)
    {
        var natural = parabola.NaturalTimeToLand();
        if (sim.UseNormalTime && natural is > 0 and < LongestNaturalTime)
        {
            game.Debug.Log($"NORMAL TIME {natural} SPEED {Vector3Ex.HorizontalDistance(sim.Ball.Position, sim.LandingPos) / natural}");
            return natural;
        }

        var isTooFast = natural < sim.TimeToLand;
        if (isTooFast)
            parabola.Hn = Math.Min(parabola.Hn + MostAddedHeight, parabola.HnToMatchTime(sim.TimeToLand));
        parabola.SetSpinYToMatchTime(sim.TimeToLand);
        if (isTooFast)
            game.Debug.Log($"height to match time {parabola.Hn}");
        else
            game.Debug.Log($"Spin to match time {parabola.Spin}");
        return sim.TimeToLand;
    }

    /// <summary>The stage towards the aim and, when that is on the table, the rebound that the opponent must reach.</summary>
    private void AddLanding(FlightSequence sequence, GravityBallFlight flight, float duration, in SequenceSimulationParams sim)
    {
        sequence.LandingPos = sim.LandingPos;
        if (!Table.IsPosOnTable(sim.LandingPos))
        {
            sequence.AddStage(flight, flight.InitialConditions, DurationTillOutOfRange(flight), HitObjectTag.Floor);
            return;
        }
        sequence.AddStage(flight, flight.InitialConditions, duration, HitObjectTag.Table);

        var velocity = (flight.VelocityAt(duration) * sim.Rebound) with { Y = MathF.Sqrt(-2 * SceneGravity.Y * ReboundHeight) };
        var rebound = Launch(new(flight.PositionAt(duration), velocity, sim.VisibleSpin), Vector3.Zero);
        var hopTime = 2 * rebound.ApexTime;
        var reboundTime = Table.IsPosOnTable(rebound.PositionAt(hopTime)) ? hopTime : DurationTillOutOfRange(rebound);
        var endsOn = Table.IsPosOnTable(rebound.PositionAt(reboundTime)) ? HitObjectTag.Table : HitObjectTag.Floor;
        sequence.AddStage(rebound, rebound.InitialConditions, reboundTime, endsOn);
    }

    private GravityBallFlight Launch(in FlightParams start, Vector3 extraAcceleration)
    {
        var flight = game.FlightPool.GetFlightFromPool<GravityBallFlight>();
        flight.Gravity = SceneGravity.Vector + extraAcceleration;
        flight.Launch(start);
        return flight;
    }
}
