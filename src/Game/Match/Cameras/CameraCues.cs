namespace Vantaro;

/// <summary>Tells the camera what is going on, as the player on the near side lives it: a person, or a computer in their place.</summary>
public sealed class CameraCues(TTCameraController camera, TableTennisPlayerBase player) : GameComponent
{
    /// <summary>A swing that misses the ball from within this distance is worth a look after it.</summary>
    private const float NearMissDistance = 0.75f;

    /// <summary>So is a shot that is long, or wide by less than this share of the table's half.</summary>
    private const float NearMissShare = 0.2f;

    private const float CrossingStep = 0.1f;

    private bool hasServed;

    private PhysicsBall Ball => player.Match.Ball;
    private Action ReturnToRally => field ??= OnBallComing;

    public void OnServe(TableTennisPlayerBase server)
    {
        camera.Lean?.End();
        var interval = server == player ? GameplayIntervalType.ServeCamera : GameplayIntervalType.ReceiveServeCamera;
        camera.ChangeGameplayInterval(interval, TTCameraOptions.ForPlayer(player));
        if (server == player)
            camera.ServeBallPosition(Ball.Transform);
        if (!hasServed)
            camera.Settle();
        hasServed = true;
    }

    public void OnPoint()
    {
        if (player is TableTennisAvatarPlayer avatar)
            camera.Lean?.Start(avatar.Body);
    }

    public void OnBallComing() => camera.ChangeGameplayInterval(GameplayIntervalType.RegularPlayCamera, TTCameraOptions.ForPlayer(player));

    public void OnHit(TableTennisPlayerBase hitter, in HitBallParamsPhysicsFlight hit)
    {
        var isOut = hit.MissWide || !Ball.FlightSequence.BouncesOnTableSide(-hitter.TableSide);
        if (hitter != player)
            OnBallComing();
        else if (isOut && SecondsToNearMiss() is { } seconds)
            LookAfterBall(GameplayIntervalType.BallMissTable, seconds / player.Match.Starter.Config.TimeScale);
    }

    public void OnSwing(TableTennisPlayerBase swinger, in SwipeToHitParams swing)
    {
        var isMiss = swinger == player && swing.IsChosenHitPlanNull && player.BallFlyingTowardsMe && Ball.IsBallInGame;
        if (isMiss && Vector3Ex.HorizontalDistance(Ball.Position, player.PlayerPosition) < NearMissDistance)
            LookAfterBall(GameplayIntervalType.BallHitMiss, delay: null);
    }

    public void OnMissComing(TableTennisPlayerBase loser)
    {
        var flight = Ball.FlightSequence;
        var isWinner = loser != player && Ball.PlayerThatHitBall == player;
        if (isWinner && flight.GetStageAfterBounceOn(loser.TableSide) is { } bounce)
            LookAfterBall(GameplayIntervalType.WinShot, (bounce.StartTime - flight.FlightTime) / 2);
    }

    protected override void Update()
    {
        if (player.BallFlyingTowardsMe)
            camera.HitPointUpdate(player.HitPosition, player.HitPosition.X - player.PlayerPositionWhenHit.X, player.PlayerPosition.Z);
    }

    private void LookAfterBall(GameplayIntervalType interval, float? delay)
        => camera.ChangeGameplayInterval(interval, new TTCameraOptions(player, ReturnToRally, delay));

    /// <summary>Until the ball falls past the table's top; none when it does so far to a side.</summary>
    private float? SecondsToNearMiss()
    {
        var flight = Ball.FlightSequence;
        if ((flight.GetStageThatStartsFromTableSide(-player.TableSide) ?? flight.GetFirstStage()) is not { } stage)
            return null;
        var crossing = stage.Flight.GetMaxTimeWhenCrossesPlane(Table.TabletopY, stage.Duration, CrossingStep);
        if (crossing < 0)
            return null;
        var place = Vector3.Abs(stage.Flight.PositionAt(crossing));
        var isNear = place.Z > Table.HalfLength || place.X / Table.HalfWidth - 1 < NearMissShare;
        return isNear ? stage.StartTime + crossing - flight.FlightTime : null;
    }
}
