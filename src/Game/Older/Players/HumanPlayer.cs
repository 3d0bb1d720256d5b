namespace Vantaro;

/// <summary>
/// The person at the screen in a first-generation match. The racket has to get to the ball itself;
/// the ball then rests on it for a moment, in which the swipe still counts.
/// </summary>
public sealed class HumanPlayer : PlayerBase
{
    private const float Radius = BallFlight.BallRadius;
    private const float DwellSeconds = 0.03f;

    /// <summary>To either side, as a share of the racket's <c>PaddleWidth</c>.</summary>
    private const float SideReachShare = 0.5714794f;

    private const float HeightReach = 2.403736f;

    /// <summary>A racket that moves at least this fast may take aim at the ball from <see cref="SwingingReach"/> away.</summary>
    private const float SwingingSpeed = 0.5f * Table.HalfWidth;

    private const float SwingingReach = 7 * Radius;

    private bool isArmed;

    /// <summary>The real time at which the ball that rests on the racket leaves it.</summary>
    private double? launchTime;

    public RacketHand Hand { get; private set; } = null!;

    /// <summary>Only a match against the computer has one.</summary>
    public AreaMarker? AreaMarker { get; set; }

    public override Outfit Outfit => Game.Outfits.Player;

    public override void Init(int teamTag, int tableSide, MatchController match)
    {
        base.Init(teamTag, tableSide, match);
        Racket.Position = new(0, BareRacket.PlayingHeight, 1.25f * Table.HalfLength * tableSide);
        Hand = Add(new RacketHand(this));
        match.Ui.CameraButton.OnCameraChanged += () => TakeCamera(instant: false);
    }

    public override void StartServe()
    {
        BallRemovedFromGame();
        base.StartServe();
        Hand.StartServe();
    }

    public override void ReceiveServe()
    {
        base.ReceiveServe();
        Match.Ui.BallFollower.IsOnFire = false;
    }

    public override void ReceiveBall()
    {
        base.ReceiveBall();
        isArmed = false;
        Hand.ReceiveBall();
    }

    public override void BallRemovedFromGame()
    {
        base.BallRemovedFromGame();
        (isArmed, launchTime) = (false, null);
    }

    protected override void OnStart() => TakeCamera(instant: true);

    protected override void Update()
    {
        Hand.Follow(holdsServeBall: launchTime is null);
        if (launchTime is null && Hand.IsBallPlayable)
            CheckIfHitBall();
        if (launchTime is not { } due || due > Game.Clock.RealTime || Game.Clock.Delta <= 0)
            return;
        launchTime = null;
        Hand.HitBall(due);
        AreaMarker?.BallHit(Match.Ball);
    }

    private void TakeCamera(bool instant)
        => Match.CameraController.SetCameraBehaviour(Match.Ui.CameraButton.CurrentCameraBehaviour.For(this), instant);

    private void CheckIfHitBall()
    {
        var (before, now) = Hand.Gap;
        var isSwinging = Vector3.Distance(Hand.PrevPosition, Hand.Position) >= SwingingSpeed * Game.Clock.Delta;
        var reach = isSwinging ? SwingingReach : Radius;
        var contact = before > Radius ? MathEx.InverseLerp(before, now, Radius) : 1;
        if (now < before && now <= reach && before >= -Radius)
            isArmed |= IsInLineAt(MathEx.InverseLerp(before, now, reach)) || IsInLineAt(contact);
        if (!isArmed || now > Radius)
            return;

        isArmed = false;
        Match.Ball.TakeBall();
        launchTime = Hand.MeetBallAt(contact) + DwellSeconds;
    }

    /// <summary>Asked within the frame, so that a slow machine is as exact as a fast one.</summary>
    private bool IsInLineAt(float shareOfFrame)
    {
        var ball = Match.Ball;
        var offset = Vector3.Abs(Vector3.Lerp(ball.PrevPosition - Hand.PrevPosition, ball.Position - Hand.Position, shareOfFrame));
        return offset.X <= Hand.RacketDef.PaddleWidth * SideReachShare && offset.Y <= HeightReach;
    }
}
