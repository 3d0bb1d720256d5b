namespace Vantaro;

/// <summary>An online rival's hold on a bare racket. It decides nothing: it follows his reports and replays his hits.</summary>
public sealed class RemoteRacket(IRacketHolder player) : GameComponent
{
    private const float RacketSpeed = 20;

    private Vector3 desiredPosition = new(0, BareRacket.RestingHeight, Table.HalfLength * player.TableSide);

    protected override int Order => FrameOrder.Players;

    private BareRacket Racket => player.Racket;
    private IRacketBall Ball => player.MatchBall;

    /// <summary>
    /// The two balls are not at the same place at the same time. So the nearer the own shot gets,
    /// the more the racket keeps its reported distance to the ball instead of its reported place.
    /// </summary>
    /// <param name="report">As the rival sees it.</param>
    public void SetPosition(in MRemotePosInfo report)
    {
        var place = RemoteSpace.RemoteToLocalPos(report.PlayerPosition);
        if (Ball.IsBallInGame && Ball.PlayerThatHitBall is { TeamTag: 0 })
        {
            var seconds = Ball.LandingOn(player.TableSide)?.Time ?? Ball.FlightDuration / 2;
            place += (Ball.Position - RemoteSpace.RemoteToLocalPos(report.BallPos)) * MathEx.InverseLerp(0, seconds, Ball.FlightTime);
        }
        desiredPosition = place.OnGround(BareRacket.RestingHeight);
    }

    /// <summary>A hit out of turn, or one that no racket could have made, changes nothing.</summary>
    public void HitBall(in HitBallParams hit)
    {
        if (!player.HasBall || hit.IsServe != player.IsInServe || !IsPossible(hit))
        {
            Game.Debug.Log("Dropped a racket's hit");
            return;
        }
        Ball.Position = hit.BallPosition;
        desiredPosition = hit.BallPosition.OnGround(BareRacket.RestingHeight);
        player.HitBall(hit);
    }

    protected override void Update()
    {
        Racket.Position = Vector3Ex.Lerp(Racket.Position, desiredPosition, Game.Clock.Delta * RacketSpeed);
        if (player.IsInServe)
            Racket.BounceServeBall(Racket.Position.X);
    }

    /// <summary>Beyond these the solver finds no flight, or one that never ends.</summary>
    private bool IsPossible(in HitBallParams hit)
        => hit.BallPosition.Z * player.TableSide > BallFlight.BallRadius
        && hit.LandingPosition.Z * player.TableSide < -BallFlight.BallRadius
        && (!hit.IsServe || hit.BallPosition.Y > Table.TabletopY)
        && hit is
        {
            TimeToLand: >= 0.02f and <= 5,
            HeightAboveNet: >= -5 and <= 5,
            Spinx: >= -100 and <= 100,
            Spiny: >= -100 and <= 100,
            AirResistance: >= 0 and <= 1,
            Rebound: >= 0 and <= 2,
            RacketTimeScale: >= 0.1f and <= 3,
        };
}
