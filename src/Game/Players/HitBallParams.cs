namespace Vantaro;

/// <summary>The report of a bare racket's hit, whose flight is worked out from where it is to land instead of being searched.</summary>
public readonly record struct HitBallParams
{
    public Vector3 BallPosition { get; init; }
    public Vector3 LandingPosition { get; init; }

    /// <summary>Above the table's top, where the ball crosses the net.</summary>
    public float HeightAboveNet { get; init; }

    public float TimeToLand { get; init; }

    /// <summary>Side spin; <see cref="Spiny"/> is topspin or backspin.</summary>
    public float Spinx { get; init; }

    public float Spiny { get; init; }
    public bool IsServe { get; init; }

    /// <summary>The flight may take its natural time instead of <see cref="TimeToLand"/>.</summary>
    public bool UseNormalTime { get; init; }

    public float AirResistance { get; init; }
    public float Rebound { get; init; }
    public float RacketTimeScale { get; init; }

    /// <summary>For the solver. A serve carries no topspin.</summary>
    public AnalyticFlightTrajectory.SequenceSimulationParams For(IRacketBall ball)
        => new(ball, LandingPosition, HeightAboveNet, TimeToLand, Spinx, IsServe ? 0 : Spiny)
        {
            UseNormalTime = UseNormalTime,
            AirResistance = AirResistance,
            Rebound = Rebound,
        };
}

/// <summary>The report of a whole character's hit: all that the other side of an online match needs to replay it.</summary>
public readonly record struct HitBallParamsPhysicsFlight
{
    public FlightParams InitFlightParams { get; init; }
    public HitParameters HitParams { get; init; }

    /// <summary>Seconds from the ideal moment; early is negative.</summary>
    public float HitTiming { get; init; }

    /// <summary>The seconds that the ball took to the contact.</summary>
    public float MaxTiming { get; init; }

    /// <summary>The walk back.</summary>
    public MovePlanParams MovePlan { get; init; }

    public float SimDeltaTime { get; init; }
    public bool IsServe { get; init; }
    public HitParamsDB.HitType HitType { get; init; }
    public float Power { get; init; }

    /// <summary>The shot was sent off the table.</summary>
    public bool MissWide { get; init; }

    public float SkillDifference { get; init; }
}

public readonly record struct MovePlanParams(
    Vector3 StartPosition, Vector3 DesiredPosition, float TimeToGetToPosition, float HitFlightTime = 0);

/// <summary>The report of a swing, sent as it starts, so that the other side of an online match can swing along.</summary>
public readonly record struct SwipeToHitParams
{
    public required string HitName { get; init; }

    /// <summary>The ball's flight time at the contact.</summary>
    public float TimeOfHit { get; init; }

    public bool UseDesiredEndPosition { get; init; }
    public Vector3 DesiredEndPosition { get; init; }

    /// <summary>Where the approach ends and the stroke begins.</summary>
    public Vector3 PlayerMoveEndPos { get; init; }

    public HitParamsDB.HitType HitType { get; init; }
    public Vector3 HitPoint { get; init; }

    /// <summary>A practice swing without a ball, in the direction of <see cref="BallNullSwipeGesture"/>.</summary>
    public bool IsBallNull { get; init; }

    public Vector3 BallNullSwipeGesture { get; init; }

    /// <summary>No stroke reaches the ball, so this one misses it.</summary>
    public bool IsChosenHitPlanNull { get; init; }
}
