/*
 * The overrides first let the base class act on an event and then send the own player's part of it
 * to the rival. In the other direction, Deserialize turns the rival's messages into local space
 * where they hold places, and the handlers pass them to the replica through Remote. Both
 * directions write the one Speed, so the latest event decides the pace. Position reports run
 * beside this and supply the ping and frame rate that Latency works with.
 */
namespace Vantaro;

// The own player's tosses, swings and hits go out as messages, and the rival's are replayed by his replica.
// Each of them sets the speed of play anew, by the latency rules.
public sealed partial class TableTennisMultiplayerMatchController
{
    private QVNetwork Network => Game.Network;
    /// <summary>
    /// The cast throws for a player without these handlers, so a new kind of opponent has to
    /// implement them.
    /// </summary>
    private RemotePlayerMessageHandlers Remote => (RemotePlayerMessageHandlers)RemotePlayer;
    private FlightSequence Flight => Ball.FlightSequence;

    /// <summary>
    /// Built anew at each reading, so a rule works with the latest ping, report and time scale.
    /// Don't keep one across events.
    /// </summary>
    private LatencyRules Latency => new(
        Network.PingMilliseconds,
        Session.LastReceivedRemotePosInfo.PingTime,
        Session.LastReceivedRemotePosInfo.FramerateScale / Ball.FramerateScale,
        Game.Clock.TimeScale.Value);

    private float Speed
    {
        get => Game.GameTime.GameTimescale;
        set => Game.GameTime.GameTimescale = value;
    }

    /// <summary>
    /// Where the rival is walking to, or where he stands if no walk is active or his kind of player
    /// has no move plan.
    /// </summary>
    private Vector3 RivalsDestination => RemotePlayer is TableTennisAvatarPlayer { MovePlan: { IsActive: true } walk }
        ? walk.DesiredPosition
        : RemotePlayer.PlayerPosition;

    /// <summary>The rival knows nothing of steps made with the keys, so his view mustn't take them back.</summary>
    private TableTennisHumanPlayer? HumanToPlace => Human is TableTennisHumanPlayer { HasWalkedByKeys: false } human ? human : null;

    public override void OnStartServeToss(TableTennisPlayerBase player)
    {
        base.OnStartServeToss(player);
        // The replica's events come through here too, and mustn't be sent back to the rival.
        if (player != Human)
            return;

        // The replica must toss from the very place.
        Session.SendPositionReport();
        new MStartServeToss(Network.PingMilliseconds, Ball.FramerateScale).Send(Network);
    }

    public override void OnHitPlanAdded(TableTennisPlayerBase player, in SwipeToHitParams swing)
    {
        base.OnHitPlanAdded(player, swing);
        // The pace depends on the time left until the hit: a hit at 1.4 with the flight at 0.9
        // leaves 0.5. Without a ball or a chosen plan there is no such time, and the speed stays.
        if (swing is { IsBallNull: false, IsChosenHitPlanNull: false } && RemotePlayer is TableTennisRemotePlayer replica)
            Speed = LatencyRules.AfterOwnSwipe(Speed, swing.TimeOfHit - Flight.FlightTime, replica.Tuning);
        // Sent after the speed has been set, so that the rival is told the new one.
        new MStartSwipe(swing, RivalsDestination, Flight.FlightTime, Speed, Network.PingMilliseconds, Ball.FramerateScale).Send(Network);
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        // As it is before the replica sets out for this ball, and never over the table.
        var rivalsPlace = RivalsDestination;
        // With a half-length of 1.4 and the rival on side -1, a Z of -0.6 becomes -1.4, while -2
        // stays as it is.
        if (Math.Abs(rivalsPlace.Z) < Table.HalfLength)
            rivalsPlace.Z = Table.HalfLength * RemotePlayer.TableSide;

        base.OnPlayerHitBall(player, hit);
        // OnRemoteHitBallPhysics calls this method for the rival's hits, which would otherwise go
        // straight back to him.
        if (player != Human)
            return;
        new MHitBallAvatar(hit, rivalsPlace, Ball.IsBallInGame, Network.PingMilliseconds).Send(Network);
        SlowOwnShot();
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParams hit)
    {
        base.OnPlayerHitBall(player, hit);
        if (player != Human)
            return;
        new MHitBall(hit, Ball.IsBallInGame, Network.PingMilliseconds).Send(Network);
        SlowOwnShot();
    }

    /// <summary>The own shots are judged by the rival, and come back as a score.</summary>
    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        // A ball that nobody has hit yet isn't judged here either.
        if (ball.PlayerThatHitBall == RemotePlayer)
            base.OnBallHitObject(ball, position, velocity, hitObject);
    }

    /// <summary>
    /// Tags are the sender's own: 0 is himself, and -1 means that nobody has hit the ball.
    /// SendPositionReport fills in the time and the ping.
    /// </summary>
    MRemotePosInfo IOnlineMatch.DescribePositions() => new()
    {
        PlayerPosition = Human.PlayerPos,
        BallPos = Ball.Position,
        BallFlightTime = Flight.FlightTime,
        PlayerThatHitBall = Ball.PlayerThatHitBall?.TeamTag ?? -1,
        FramerateScale = Ball.FramerateScale,
    };

    void IOnlineMatch.OnRemotePosInfoUpdate(in MRemotePosInfo report) => Remote.SetPosition(report);

    void QVNetworkDeserializer.Deserialize(QVNetworkMessageType type, QVNetwork network)
    {
        switch (type)
        {
            // The only one without a conversion: it carries a ping and a frame rate, but no place.
            case QVNetworkMessageType.StartServeToss:
                OnOpponentStartServeToss(MStartServeToss.Deserialize(network));
                break;
            case QVNetworkMessageType.StartSwipe:
                OnOpponentStartSwipe(MStartSwipe.Deserialize(network).ConvertFromRemoteToLocalSpace());
                break;
            case QVNetworkMessageType.HitBallPhysicsMessage:
                OnRemoteHitBallPhysics(MHitBallAvatar.Deserialize(network).ConvertFromRemoteToLocalSpace());
                break;
            case QVNetworkMessageType.HitBallMessage:
                OnRemoteHitBall(MHitBall.Deserialize(network).ConvertFromRemoteToLocalSpace());
                break;
        }
    }

    private void OnOpponentStartServeToss(in MStartServeToss toss)
    {
        // A toss that arrives when the replica is no longer serving, say after the point was
        // ended, is dropped.
        if (!RemotePlayer.IsInServe)
            return;
        Speed = Latency.AfterRemoteToss(Remote.ServeTimeOffsetFraction, toss.PingTimeMs);
        Remote.DoStartServe(toss);
    }

    private void OnOpponentStartSwipe(in MStartSwipe swipe)
    {
        if (swipe.IsHit && RemotePlayer.BallFlyingTowardsMe)
        {
            // At least one frame, so that a hit due now or already past doesn't give the walk a
            // zero or negative time.
            var seconds = Math.Max(swipe.Swipe.TimeOfHit, Game.Clock.Delta);
            // Walks the own player to where the rival sees him, kept to his own side, so that both
            // devices agree on his place by the time of the hit.
            HumanToPlace?.MovePlan.MoveToPosition(Human.PlayerPosition, Human.OnOwnSide(swipe.Player2Position), seconds);
            Speed = Latency.AfterRemoteSwipe(swipe, Flight.FlightTime);
        }
        // Also for a swing that misses, which moves nobody and leaves the speed alone.
        Remote.SwipeToHit(swipe, Ball);
    }

    private void OnRemoteHitBallPhysics(in MHitBallAvatar hit)
    {
        // If the replica doesn't take the hit, place, speed and rally stay as they are.
        if (!Remote.HitBall(Ball, hit))
            return;
        HumanToPlace?.PlayerPosition = Human.OnOwnSide(hit.Player2CurrentPosition);
        HurryRivalsShot();
        OnPlayerHitBall(RemotePlayer, hit.Hit);
    }

    private void OnRemoteHitBall(in MHitBall hit)
    {
        // A changed revision shows that the hit has really altered the flight; only then does the
        // speed need a new value.
        var revision = Flight.Revision;
        Remote.HitBall(Ball, hit);
        if (Flight.Revision != revision)
            HurryRivalsShot();
    }

    private void SlowOwnShot()
    {
        // A shot that won't bounce on the rival's side leaves the speed unchanged.
        if (Flight.GetStageThatStartsFromTableSide(RemotePlayer.TableSide) is { } bounce)
            Speed = Latency.AfterOwnHit(bounce.StartTime);
    }

    /// <summary>
    /// Unlike after an own shot, the speed returns to 1 when no bounce on the own side is to come.
    /// </summary>
    private void HurryRivalsShot()
        => Speed = Flight.GetStageThatStartsFromTableSide(Human.TableSide) is { } bounce ? Latency.AfterRemoteHit(bounce.StartTime) : 1;
}
