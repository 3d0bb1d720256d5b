/*
 * Holds what players share: a racket, a place in the match, and the flags HasBall and IsInServe,
 * which track whose ball it is. Init must come first, because the other members reach the ball,
 * the rules and the screen through Match. StartServe sets both flags and ReceiveBall sets HasBall;
 * HitBall and BallRemovedFromGame clear both.
 */
namespace Vantaro;

/// <summary>A player of the first generation. All of them are bare rackets, and launch the ball in the same way.</summary>
public abstract class PlayerBase : GameComponent, IRacketHolder
{
    protected PlayerBase() => Racket = Add(new BareRacket(this));

    public BareRacket Racket { get; }
    public MatchController Match { get; private set; } = null!;

    /// <summary>The place among the match's players; the local player has 0.</summary>
    public int TeamTag { get; private set; }

    public float TableSide { get; private set; }
    public bool HasBall { get; private set; }
    public bool IsInServe { get; private set; }

    /// <summary>Gives the racket its colours, and shows the player on the results screen.</summary>
    public abstract Outfit Outfit { get; }

    IRacketBall IRacketHolder.MatchBall => Match.Ball;
    bool IRacketHolder.IsRivalServing => Match.Other(this).IsInServe;
    MatchParams IRacketHolder.SetUp => Match.Params;
    MatchUI IRacketHolder.Ui => Match.Ui;
    GaussDistribution IRacketHolder.Gauss => Match.Gauss;
    Random IRacketHolder.Random => Match.Random;
    int IRacketHolder.ShotsInPoint => Match.GameType.NumShotsInPoint;
    int IRacketHolder.ScoreDifference => Match.GameType.GetScoreDifference(TeamTag);

    protected override int Order => FrameOrder.Players;

    public virtual void Init(int teamTag, int tableSide, MatchController match)
    {
        TeamTag = teamTag;
        TableSide = tableSide;
        Match = match;
        Racket.Position = new(0, BareRacket.RestingHeight, Table.HalfLength * tableSide);
        // Match must be set by now, because a subclass may read it to choose its Outfit.
        Racket.Dress(Outfit);
    }

    public virtual void StartServe() => (HasBall, IsInServe) = (true, true);

    public virtual void ReceiveServe() => BallRemovedFromGame();

    public virtual void ReceiveBall() => HasBall = true;

    public virtual void BallRemovedFromGame() => (HasBall, IsInServe) = (false, false);

    public void HitBall(in HitBallParams shot)
    {
        var ball = Match.Ball;
        if (shot.IsServe)
            ball.HitServe(shot, this);
        else
            ball.HitBall(shot, this);
        (HasBall, IsInServe) = (false, false);
        // Uses the speed the ball has after the shot, so it has to follow the launch above.
        Racket.ShowStroke(ball.Velocity.Length());
        Match.Ui.BallFollower.IsOnFire = false;
        // The flags are already cleared when the match hears of the hit. It gets the ball's
        // position as it is after the launch, in place of the one in the shot.
        Match.OnPlayerHitBall(this, shot with { BallPosition = ball.Position });
    }

    void IRacketHolder.SetFlightRate(float rate) => Match.Ball.FlightPlan.TimeScale = rate;
}
