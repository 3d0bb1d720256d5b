namespace Vantaro;

/// <summary>Closes the ring at the ideal moment of every return and serve, whenever the swipe comes.</summary>
public sealed class RingCountdown(TableTennisHumanPlayer player, HitRing ring) : GameComponent
{
    protected override int Order => FrameOrder.Overlays;

    private FlightSequence Flight => player.Match.Ball.FlightSequence;

    protected override void LateUpdate()
    {
        var serve = player.ServeHelper;
        if (serve.HasFinishedServeToss && Flight.GetFirstStage()?.Flight is { } toss)
            ring.ShowAt(toss.PositionAt(toss.ApexTime), hasDot: false);

        // The serve's own clock stops at the swipe.
        ring.Countdown = serve.AwaitsTiming ? serve.IdealTimeOfSwipe - serve.EllapsedTime
            : serve.HasStartedServeToss ? ring.Countdown - player.ServeStep
            : player.BallFlyingTowardsMe ? player.PerfectHitTime - Flight.FlightTime
            : null;
    }
}
