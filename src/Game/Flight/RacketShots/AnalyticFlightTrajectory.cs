/*
 * Turns a shot's parameters into the timed stages of a FlightSequence. HitBall and HitServe solve
 * the arcs first, then clear the sequence, set its TimeToLand and append the stages in the order
 * of flight. Both end in AddLanding, which adds the arc to the aim and, if the aim is on the
 * table, one rebound that TimeToLand doesn't count. Each stage has its own GravityBallFlight from
 * the game's pool.
 */
namespace Vantaro;

/// <summary>
/// Plans racket-mode shots in closed form, as parabolas to a given landing point. Nothing tests the net: the height must be given right.
/// The caller resets the sequence to start the flight.
/// </summary>
public sealed partial class AnalyticFlightTrajectory(Game game)
{
    private const float LongestNaturalTime = 4;
    private const float MostAddedHeight = 0.2f;
    private const float LongestStage = 200;

    /// <summary>The time in which a flight drops as far as a ball does from the table to the floor.</summary>
    public static float DurationTillOutOfRange(GravityBallFlight flight)
        => TimeToDrop(Table.TabletopY - flight.Radius, flight.InitialVelocity, flight.Gravity);

    /// <summary>Until a flight is so far below its start.</summary>
    public static float TimeToDrop(float drop, Vector3 velocity, Vector3 gravity)
    {
        // The drop counts downwards, so the equation is 0.5 * g * t² + v * t + drop = 0. With g =
        // -10, no vertical speed and a drop of 0.8, the roots are 0.4 and -0.4, and 0.4 is the
        // answer.
        var times = MathEx.FindParabolaNullPoints(0.5f * gravity.Y, velocity.Y, drop).Clamp(0, LongestStage);
        return times.Count > 0 ? times.Min : LongestStage;
    }

    /// <summary>
    /// Only the hit material's mode decides; without a material the ball's own bounciness counts.
    /// For a ball of 0.9 on a material of 0.5, Average gives 0.7 and Multiply 0.45.
    /// </summary>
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

    public static (Arc ToBounce, Arc OverNet) SolveServe(in SequenceSimulationParams sim)
    {
        var start = sim.Ball.Position;
        // The vertical motion is fitted first, because it fixes the total time that the horizontal
        // launch speed depends on.
        var arcs = ServeArcs.Fit(start.Y - Table.TabletopY, sim.Ball.MyMaterial.Bounciness, sim.HeightOverNet, sim.TimeToLand);
        var acceleration = sim.HorizontalAcceleration with { Y = arcs.Gravity };
        // The bounce leaves the horizontal speed alone, so seen from above both arcs are one
        // parabola over the total time. To cover 3 in 1 second under an acceleration of -2, the
        // launch speed is 3 + 1 = 4.
        var velocity = ((sim.LandingPos - start) / arcs.TotalTime - 0.5f * arcs.TotalTime * acceleration) with { Y = arcs.LaunchSpeed };
        var toBounce = new Arc(start, velocity, acceleration, arcs.TimeToBounce);
        return (toBounce, new(toBounce.End, toBounce.EndVelocity with { Y = arcs.BounceSpeed }, acceleration, arcs.ArcTime));
    }

    public Arc SolveReturn(in SequenceSimulationParams sim)
    {
        var start = sim.Ball.Position;
        sim.Ball.PrevPosition = start;

        var spin = sim.HorizontalAcceleration with { Y = -sim.SpinY };
        var parabola = new ParabolicFlight(start, sim.LandingPos, sim.HeightOverNet, spin, Table.TabletopY);
        // This may change the height and the spin inside the struct, so it must run before the
        // launch velocity and the acceleration are read.
        var time = SettleFlightTime(ref parabola, sim);
        game.Debug.Log($"SPEED {Vector3Ex.HorizontalDistance(start, sim.LandingPos) / time}");
        game.Debug.Log($"SPIN {parabola.Spin}");
        return new(start, parabola.InitialVelocityWithTime(time), SceneGravity.Vector + parabola.Spin, time);
    }

    public void HitBall(FlightSequence sequence, in SequenceSimulationParams sim)
    {
        var shot = SolveReturn(sim);
        sequence.ClearStages();
        sequence.TimeToLand = shot.Duration;
        AddLanding(sequence, shot, sim);
    }

    public void HitServe(FlightSequence sequence, in SequenceSimulationParams sim)
    {
        var (toBounce, overNet) = SolveServe(sim);
        sequence.ClearStages();
        sequence.TimeToLand = toBounce.Duration + overNet.Duration;
        AddStage(sequence, toBounce, endsOnTable: true, sim);
        AddLanding(sequence, overNet, sim);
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

        // A natural time of 0, which means none, also counts as too fast.
        var isTooFast = natural < sim.TimeToLand;
        // The height at the net rises by 0.2 at most, so a shot at 0.1 gets no higher than 0.3.
        if (isTooFast)
            parabola.Hn = Math.Min(parabola.Hn + MostAddedHeight, parabola.HnToMatchTime(sim.TimeToLand));
        // Spin makes up what the height leaves over, so it is set last. Where the height alone
        // gives the wanted time, this yields the spin already there.
        parabola.SetSpinYToMatchTime(sim.TimeToLand);
        if (isTooFast)
            game.Debug.Log($"height to match time {parabola.Hn}");
        else
            game.Debug.Log($"Spin to match time {parabola.Spin}");
        return sim.TimeToLand;
    }

    /// <summary>The stage towards the aim and, when that is on the table, the rebound that the opponent must reach.</summary>
    private void AddLanding(FlightSequence sequence, in Arc shot, in SequenceSimulationParams sim)
    {
        var lands = Table.IsPosOnTable(sim.LandingPos);
        sequence.LandingPos = sim.LandingPos;
        AddStage(sequence, shot, lands, sim);
        if (!lands)
            return;
        var rebound = shot.Rebound(sim.Rebound);
        AddStage(sequence, rebound, Table.IsPosOnTable(rebound.End), sim);
    }

    private void AddStage(FlightSequence sequence, in Arc arc, bool endsOnTable, in SequenceSimulationParams sim)
    {
        var flight = game.FlightPool.GetFlightFromPool<GravityBallFlight>();
        flight.Gravity = arc.Gravity;
        flight.Launch(new(arc.Start, arc.Velocity, sim.VisibleSpin));
        // An arc's own duration ends at table height, too early for a ball that misses the table.
        // The longer time is worked out from the flight's gravity and launch velocity, so both
        // must be set by now.
        var duration = endsOnTable ? arc.Duration : DurationTillOutOfRange(flight);
        sequence.AddStage(flight, flight.InitialConditions, duration, endsOnTable ? HitObjectTag.Table : HitObjectTag.Floor);
    }
}
