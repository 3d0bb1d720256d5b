namespace Vantaro;

// The own hits go out as messages and the rival's are replayed. The delay is hidden in the clock of the ball's plan alone.
public sealed partial class MultiplayerMatchController
{
    private BallFlightPlan Flight => Ball.FlightPlan;

    private LatencyRules Latency
        => new(Game.Network.PingMilliseconds, Session.LastReceivedRemotePosInfo.PingTime, FramerateRatio: 1, Game.Clock.TimeScale.Value);

    public override void OnPlayerHitBall(PlayerBase player, in HitBallParams hit)
    {
        base.OnPlayerHitBall(player, hit);
        if (player == Human)
            new MHitBall(hit, Ball.IsBallInGame, Game.Network.PingMilliseconds).Send(Game.Network);
        if (Flight.ReboundStage is not null)
            Flight.TimeScale = player == Human ? Latency.AfterOwnHit(Flight.TimeToLand) : Latency.AfterRemoteHit(Flight.TimeToLand);
    }

    /// <summary>The own shots are judged by the rival, and come back as a score.</summary>
    public override void OnBallHitObject(Vector3 position, HitObjectTag hitObject)
    {
        if (Flight.PlayerThatHitBall == Remote)
            base.OnBallHitObject(position, hitObject);
    }

    MRemotePosInfo IOnlineMatch.DescribePositions() => MRemotePosInfo.None with
    {
        PlayerPosition = Human.Racket.Position,
        BallPos = Ball.Position,
        BallFlightTime = Flight.FlightTime,
        PlayerThatHitBall = Flight.PlayerThatHitBall?.TeamTag ?? -1,
    };

    void IOnlineMatch.OnRemotePosInfoUpdate(in MRemotePosInfo report) => Remote.Replica.SetPosition(report);

    void QVNetworkDeserializer.Deserialize(QVNetworkMessageType type, QVNetwork network)
    {
        if (type == QVNetworkMessageType.HitBallMessage)
            Remote.Replica.HitBall(MHitBall.Deserialize(network).ConvertFromRemoteToLocalSpace().Hit);
    }
}
