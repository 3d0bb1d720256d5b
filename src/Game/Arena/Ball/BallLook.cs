namespace Vantaro;

/// <summary>The match ball as it is seen.</summary>
public sealed class BallLook(PhysicsBall ball) : BallLookBase
{
    private int? heldFlight;
    private Vector3? contact;

    public PhysicsBall Ball => ball;

    public override bool IsBallInGame => ball.IsBallInGame;

    /// <summary>The rules have the ball on its way already, but in this frame it is drawn on the racket.</summary>
    public override void ShowContact(Vector3 position, float speed)
    {
        contact = position;
        base.ShowContact(position, speed);
    }

    /// <inheritdoc cref="ContactHold"/>
    public void HoldContact() => heldFlight = Ball.FlightSequence.Revision;

    protected override void LateUpdate()
    {
        var flight = Ball.FlightSequence;
        var shownTime = flight.IsActive && flight.Revision == heldFlight ? ContactHold.Shown(flight.FlightTime) : flight.FlightTime;
        var place = contact ?? (shownTime < flight.FlightTime ? flight.PositionAt(shownTime) : Ball.Position);
        contact = null;
        Show(Ball, place, flight.IsActive && !Ball.StartedServe);
    }
}
