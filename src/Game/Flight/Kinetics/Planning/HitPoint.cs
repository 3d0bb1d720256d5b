namespace Vantaro;

/// <summary>Where and when a clip can meet a ball. Flight times count from the last hit; what a search doesn't find out is zero.</summary>
public readonly record struct HitPoint
{
    /// <summary>The stage that starts on the searching player's side.</summary>
    public FlightSequence.FlightPlanStage? Stage { get; init; }

    public bool FoundHitPosition { get; init; }

    /// <summary>The contact's time from the start of the stage.</summary>
    public float MaxTime { get; init; }

    public float FlightTimeWhenHit { get; init; }

    /// <summary>The ball at the contact; for a miss, the nearest place that can be reached.</summary>
    public Vector3 MaxPosition { get; init; }

    /// <summary>Where the character must stand.</summary>
    public Vector3 HitAnimationStartPosition { get; init; }

    /// <summary>How fast it must run there; 0 when the clip's own stretch covers the way.</summary>
    public float SpeedToPosition { get; init; }

    /// <summary>The earliest contact within reach.</summary>
    public float MinReachFlightTime { get; init; }

    public Vector3 MinReachPosition { get; init; }

    /// <summary>The latest contact within reach.</summary>
    public float MaxReachFlightTime { get; init; }

    public Vector3 MaxReachPosition { get; init; }

    /// <summary>For a miss: how far away the ball passes.</summary>
    public float MinApproachOptional { get; init; }
}
