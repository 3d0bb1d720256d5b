namespace Vantaro;

/// <summary>A shot's bounce on one half. All times count from the hit, on the ball's own clock.</summary>
/// <param name="Time">Of the bounce.</param>
/// <param name="Apex">The top of the flight after it.</param>
/// <param name="ApexTime">When the ball is there.</param>
/// <param name="SecondBounceTime">Infinite when it leaves the table first.</param>
public readonly record struct Landing(float Time, Vector3 Apex, float ApexTime, float SecondBounceTime)
{
    public bool IsBetweenBounces(float flightTime) => Time <= flightTime && flightTime <= SecondBounceTime;
}

/// <summary>What a bare racket needs of a ball of either generation.</summary>
public interface IRacketBall
{
    /// <summary>Setting it puts the ball there, which doesn't count as travel.</summary>
    Vector3 Position { get; set; }

    Vector3 PrevPosition { get; set; }
    PhysicMaterial MyMaterial { get; }
    bool IsBallInGame { get; }
    IBallHitter? PlayerThatHitBall { get; }

    /// <summary>Seconds since the hit, and of the whole plan, on the ball's own clock.</summary>
    float FlightTime { get; }

    float FlightDuration { get; }

    /// <summary>The ball's seconds for each second of the world.</summary>
    float ClockRate { get; }

    /// <summary>None when the shot doesn't come down on that half.</summary>
    Landing? LandingOn(float tableSide);

    /// <summary>Stops the ball where it is.</summary>
    void TakeBall();
}
