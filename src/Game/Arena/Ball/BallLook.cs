namespace Vantaro;

/// <summary>The match ball as it is seen.</summary>
public sealed class BallLook(PhysicsBall ball) : BallLookBase
{
    private int? heldFlight;

    public PhysicsBall Ball => ball;

    public override bool IsBallInGame => ball.IsBallInGame;

    /// <inheritdoc cref="ContactHold"/>
    public void HoldContact() => heldFlight = Ball.FlightSequence.Revision;

    protected override void LateUpdate()
    {
        var flight = Ball.FlightSequence;
        var shownTime = flight.IsActive && flight.Revision == heldFlight ? ContactHold.Shown(flight.FlightTime) : flight.FlightTime;
        Show(Ball, shownTime < flight.FlightTime ? flight.PositionAt(shownTime) : Ball.Position, flight.IsActive && !Ball.StartedServe);
    }
}
