/*
 * Keeps the turn flags and launches the shots for players who are bare rackets. StartServe,
 * AwaitServe and ReceiveBall set IsInServe and BallFlyingTowardsMe, which RacketHand and
 * RacketOpponent read through IRacketHolder. Their shots come back through HitBall, which launches
 * the ball, clears the flags and then tells the match.
 */
namespace Vantaro;

/// <summary>A player of the second generation who is a bare racket.</summary>
public abstract class TableTennisRacketPlayer : TableTennisPlayerBase, IRacketHolder
{
    /// <summary>
    /// Made in the constructor, so it is there before Init places it and before a subclass adds the
    /// component that moves it.
    /// </summary>
    protected TableTennisRacketPlayer() => Racket = Add(new BareRacket(this));

    public BareRacket Racket { get; }
    public bool HasBall => IsInServe || BallFlyingTowardsMe;

    public override Vector3 PlayerPos => Racket.Position;

    public override Vector3 PlayerPosition
    {
        get => Racket.Position.OnGround();
        // Takes the place along the floor and keeps the racket's own height.
        set => Racket.Position = value.OnGround(Racket.Position.Y);
    }

    IRacketBall IRacketHolder.MatchBall => Match.Ball;
    bool IRacketHolder.IsRivalServing => Match.Other(this) is { IsInServe: true };
    MatchParams IRacketHolder.SetUp => Match.Params;
    MatchUI IRacketHolder.Ui => Match.Ui;
    GaussDistribution IRacketHolder.Gauss => Match.Gauss;
    Random IRacketHolder.Random => Match.Random;
    int IRacketHolder.ShotsInPoint => Match.GameType.NumShotsInPoint;
    int IRacketHolder.ScoreDifference => Match.GameType.GetScoreDifference(TeamTag);

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        Racket.Position = new(0, BareRacket.RestingHeight, Table.HalfLength * tableSide);
        Racket.Dress(Outfit);
    }

    public override void StartServe(PhysicsBall ball) => (IsInServe, BallFlyingTowardsMe) = (true, false);

    public override void AwaitServe() => BallRemovedFromGame();

    public override void ReceiveBall(PhysicsBall ball) => BallFlyingTowardsMe = true;

    public override void BallRemovedFromGame() => (IsInServe, BallFlyingTowardsMe) = (false, false);

    public void HitBall(in HitBallParams shot)
    {
        var ball = Match.Ball;
        // A return needs an active flight or a ball in the game; failing both, nothing is launched
        // and the flags stay as they are.
        if (!shot.IsServe && !ball.FlightSequence.IsActive && !ball.IsBallInGame)
            return;

        Launch(ball, shot);
        // HasBall is false from here on, so the same ball can't be struck twice.
        BallRemovedFromGame();
        Racket.ShowStroke(ball.Velocity.Length());
        // Must happen within this call: RacketHand lights the fire after it returns, when the shot
        // was a super shot.
        Match.Ui.BallFollower.IsOnFire = false;
        // Reports the time scale from the ball, since Launch may have put 1 in place of the
        // shot's.
        Match.OnPlayerHitBall(this, shot with { BallPosition = ball.Position, RacketTimeScale = ball.RacketTimeScale });
    }

    /// <summary>
    /// Changes the pace of the game's clock, not of the ball alone.
    /// </summary>
    void IRacketHolder.SetFlightRate(float rate) => Game.GameTime.GameTimescale = rate;

    private void Launch(PhysicsBall ball, in HitBallParams shot)
    {
        ball.TakeBall();
        if (shot.IsServe)
            Game.AnalyticFlightTrajectory.HitServe(ball.FlightSequence, shot.For(ball));
        else
            Game.AnalyticFlightTrajectory.HitBall(ball.FlightSequence, shot.For(ball));
        ball.FlightSequence.Reset();
        ball.ResetTimescale();
        // A whole character plans its steps and its stroke by the ball's clock, which must then be the game's.
        ball.RacketTimeScale = Match.Other(this) is TableTennisAvatarPlayer ? 1 : shot.RacketTimeScale;
        ball.HitParams = default;
        ball.IsServeBall = shot.IsServe;
        ball.PlayerThatHitBall = this;
    }
}
