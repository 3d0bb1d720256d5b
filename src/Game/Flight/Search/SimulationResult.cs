namespace Vantaro;

/// <summary>One hop as the shot search sees it.</summary>
public readonly record struct SimulationResult
{
    /// <summary>Where the hop was launched.</summary>
    public Vector3 Position { get; init; }

    /// <summary>How high above the floor the ball's lowest point crossed the plane of the net; 0 when it never did.</summary>
    public float HeightOverNet { get; init; }

    public Vector3 LandingPos { get; init; }
    public float TimeToLand { get; init; }
    public float MaxHeight { get; init; }
    public int Steps { get; init; }

    /// <summary>The state from which the flight goes on: just after the bounce, at the net, or where the hop was given up.</summary>
    public FlightParams EndParams { get; init; }

    public bool IsLandedOnTable
        => LandingPos.Z != 0 && MathEx.Sign(Position.Z) != MathEx.Sign(LandingPos.Z) && Table.IsPosOnTable(LandingPos);
}

/// <summary>Watches a search: called after each step of each hop with the result so far.</summary>
public delegate void SearchObserverDelegate(Vector3 previousPosition, Vector3 position, SimulationResult result, bool isDone);
