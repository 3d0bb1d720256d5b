/*
 * Turns a hit into the stages of the ball's flight plan, which the ball then follows frame by
 * frame. A return flies straight to its landing point, and a serve has one more stage before that,
 * up to its first bounce. Where the shot lands on the table, a rebound stage follows, and
 * LandingOn reads the receiver's timing from it.
 */
namespace Vantaro;

public sealed partial class Ball
{
    /// <summary>A stage that leaves the table ends so far below its start.</summary>
    private const float DropOutOfRange = 0.4f * Table.TabletopY;

    /// <summary>A return's rebound ends after so many times its rise, just before it could bounce again.</summary>
    private const float ReboundRises = 1.8f;

    public void HitBall(in HitBallParams shot, PlayerBase? playerThatHit)
    {
        var flight = Game.AnalyticFlightTrajectory.SolveReturn(shot.For(this));
        StartPlan(shot, playerThatHit, timeToLand: flight.Duration);
        AddLanding(flight, shot);
        // A rebound is back at table height after twice its rise. With a rise of 0.3 s it ends at
        // 0.54 s at the latest, before the bounce at 0.6 s.
        if (FlightPlan.ReboundStage is { } rebound)
            rebound.Duration = MathF.Min(rebound.Duration, ReboundRises * rebound.Flight.ApexTime);
    }

    public void HitServe(in HitBallParams shot, PlayerBase? playerThatHit)
    {
        var (toBounce, overNet) = AnalyticFlightTrajectory.SolveServe(shot.For(this));
        StartPlan(shot, playerThatHit, timeToLand: toBounce.Duration + overNet.Duration);
        // Must come after StartPlan, whose Reset clears the flag.
        FlightPlan.IsServeBall = true;
        FlightPlan.AddStage(toBounce);
        AddLanding(overNet, shot);
    }

    public Landing? LandingOn(float tableSide)
    {
        if (FlightPlan.ReboundStage is not { Flight: var rebound } stage || MathEx.Sign(rebound.InitialPosition.Z) != tableSide)
            return null;
        var time = FlightPlan.GetDurationTillStage(stage);
        // If the arc is beyond the table's edge by then, there is no second bounce, and its time
        // is infinite.
        var secondBounce = Table.IsPosOnTable(rebound.Position(2 * rebound.ApexTime)) ? 2 * rebound.ApexTime : float.PositiveInfinity;
        return new(time, rebound.Position(rebound.ApexTime), time + rebound.ApexTime, time + secondBounce);
    }

    private static Arc TillOutOfRange(in Arc arc)
        => arc with { Duration = AnalyticFlightTrajectory.TimeToDrop(DropOutOfRange, arc.Velocity, arc.Gravity) };

    private void StartPlan(in HitBallParams shot, PlayerBase? playerThatHit, float timeToLand)
    {
        MakeKinematic();
        // Wipes the earlier shot's stages and time scales, so everything about the new one has to
        // be set after it.
        FlightPlan.Reset();
        FlightPlan.RacketTimeScale = shot.RacketTimeScale;
        FlightPlan.PlayerThatHitBall = playerThatHit;
        FlightPlan.LandingPos = shot.LandingPosition;
        FlightPlan.TimeToLand = timeToLand;
        FlightPlan.Start();
    }

    private void AddLanding(in Arc flight, in HitBallParams shot)
    {
        var lands = Table.IsPosOnTable(shot.LandingPosition);
        FlightPlan.AddStage(lands ? flight : TillOutOfRange(flight));
        if (lands)
            FlightPlan.ReboundStage = FlightPlan.AddStage(TillOutOfRange(flight.Rebound(shot.Rebound)));
    }
}
