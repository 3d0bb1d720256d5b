/*
 * Tests in each frame whether the person's racket has swept through the ball, and plays the shot
 * if it has. Update first lets RacketHand move the racket, then compares where racket and ball
 * were before and after the frame. The hand turns the swipe into a shot, which goes out through
 * HitBall of the base class.
 */
namespace Vantaro;

/// <summary>The person at the screen as a bare racket. It hits whatever ball comes into a generous box around it, at any height.</summary>
public sealed class TableTennisHumanPlayerRacket : TableTennisRacketPlayer, IRacketPlayer
{
    /// <summary>Of the racket's <c>PaddleWidth</c>.</summary>
    private const float BoxWidthShare = 0.6857753f;

    /// <summary>How far the box reaches towards the net, and away from it.</summary>
    private const float ReachAhead = 0.3f + BallFlight.BallRadius;

    private const float ReachBehind = 0.9f + BallFlight.BallRadius;

    public RacketHand Hand { get; private set; } = null!;

    public override Outfit Outfit => Game.Outfits.Player;

    Vector3 IRacketPlayer.RacketPosition => Racket.Position;
    Vector3 IRacketPlayer.HighestPositionAfterRebound => Hand.HighestPositionAfterRebound;

    public override void Init(int teamTag, int tableSide, TableTennisMatchController match, bool canAlwaysHit)
    {
        base.Init(teamTag, tableSide, match, canAlwaysHit);
        Hand = Add(new RacketHand(this));
        match.Ui.CameraButton.OnCameraChanged += OnCameraChanged;
        // Sets the view once now, without waiting for the button's event.
        OnCameraChanged();
        match.CameraController.Settle();
    }

    public override void StartServe(PhysicsBall ball)
    {
        base.StartServe(ball);
        Match.Ui.BallMarker.Hide();
        Hand.StartServe();
    }

    public override void AwaitServe()
    {
        base.AwaitServe();
        Match.Ui.BallFollower.IsOnFire = false;
    }

    public override void ReceiveBall(PhysicsBall ball)
    {
        base.ReceiveBall(ball);
        Hand.ReceiveBall();
        if (ball.FlightSequence.GetStageAfterBounceOn(TableSide) is { } rebound)
            Match.Ui.BallMarker.Show(ball.FlightSequence, rebound);
    }

    /// <summary>
    /// The base's HitBall and AwaitServe call this too, so the marker also goes when the person
    /// hits or the turn passes.
    /// </summary>
    public override void BallRemovedFromGame()
    {
        base.BallRemovedFromGame();
        Match.Ui.BallMarker.Hide();
    }

    protected override void Update()
    {
        Hand.Follow();
        if (Match.IsMatchReady && Hand.IsBallPlayable)
            CheckIfHitBall();
    }

    /// <summary>
    /// The stretch covered during the frame, widened at both ends, so that a fast move can't jump
    /// past the ball: 0.4 to 0.1 with size 0.02 gives 0.08 to 0.42.
    /// </summary>
    private static FloatRange RangeForPoly(float before, float now, float size)
        => new(MathF.Min(before, now) - size, MathF.Max(before, now) + size);

    private void OnCameraChanged()
        => Match.CameraController.ChangeGameplayInterval(GameplayIntervalType.RacketCamera, TTCameraOptions.ForPlayer(this));

    private void CheckIfHitBall()
    {
        var ball = Match.Ball;
        var (before, now) = Hand.Gap;
        var racketAcross = RangeForPoly(Hand.PrevPosition.X, Hand.Position.X, Hand.RacketDef.PaddleWidth * BoxWidthShare / 2);
        var ballAcross = RangeForPoly(ball.PrevPosition.X, ball.Position.X, BallFlight.BallRadius);
        // The gap is positive while the racket is behind the ball, and it must shrink in this
        // frame. If it began beyond ReachAhead, the ball is met at the share of the frame where
        // the gap came down to that reach: from 0.2 above it to 0.2 below gives 0.5. Otherwise the
        // ball is met where it is now.
        if (now < before && now <= ReachAhead && before >= -ReachBehind && racketAcross.IsIntersecting(ballAcross))
            Hand.HitBall(Hand.MeetBallAt(before > ReachAhead ? MathEx.InverseLerp(before, now, ReachAhead) : 1));
    }
}
