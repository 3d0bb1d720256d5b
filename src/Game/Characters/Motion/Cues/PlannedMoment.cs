namespace Vantaro;

/// <summary>A time on the clock of the ball's present flight. It means nothing once the ball has been hit again.</summary>
public readonly struct PlannedMoment(FlightSequence flight, float flightTime)
{
    private readonly int revision = flight.Revision;

    public bool IsCurrent => flight.Revision == revision && flight.IsActive;
    public float SecondsLeft => flightTime - flight.FlightTime;
}
