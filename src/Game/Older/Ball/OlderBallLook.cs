namespace Vantaro;

/// <summary>The first-generation ball as it is seen.</summary>
public sealed class OlderBallLook(Ball ball) : BallLookBase
{
    public override bool IsBallInGame => ball.IsBallInGame;

    protected override void LateUpdate() => Show(ball, ball.Position, ball.FlightPlan.IsActive);
}
