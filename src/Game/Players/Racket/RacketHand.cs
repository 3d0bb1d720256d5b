namespace Vantaro;

/// <summary>
/// A person's hold on a bare racket: it follows the pressed pointer over the own end, and its swipe makes the shot.
/// When the racket has met the ball is for each generation's player to say.
/// </summary>
public sealed partial class RacketHand : GameComponent
{
    /// <summary>A mouse crosses the screen that much faster than a finger.</summary>
    private const float MouseFactor = 1.7f;

    private const int MousePointer = 0;
    private const float NearestToNet = 0.1f * Table.HalfLength;

    /// <summary>A serve counts only after the racket has been so far behind the ball.</summary>
    private const float LeastRunUp = 1.1f * BallFlight.BallRadius;

    private static readonly Plane MovePlane = new(Vector3.UnitY, -BareRacket.PlayingHeight);

    private readonly IRacketHolder player;
    private readonly InputTracker input = new(InputTracker.WholeScreen);
    private readonly PointerTrail trail;
    private readonly RacketHint hint;
    private RacketSettings.Racket? shownRacket;
    private float maxDistanceBehindBallInServe;
    private bool isMouse;

    public RacketHand(IRacketHolder player)
    {
        this.player = player;
        trail = new PointerTrail(ToWorldPositionFromScreenPoint);
        hint = Add(new RacketHint(player));
    }

    public RacketSettings.Racket RacketDef => Settings.RacketAt(Game.PlayerSettings.Model.UsedRacket);

    /// <summary>Hits in the marked area, which load the fire shot.</summary>
    public int MarkerHits { get; set; }

    /// <summary>Where the racket was before this frame's move.</summary>
    public Vector3 PrevPosition { get; private set; }

    public Vector3 Position => Racket.Position;

    /// <summary>The top of the coming ball's flight after its bounce.</summary>
    public Vector3 HighestPositionAfterRebound { get; private set; }

    /// <summary>The velocity of the last hit's swipe.</summary>
    public Vector3 LastSwipe { get; private set; }

    /// <summary>How far the racket was, and now is, behind the ball.</summary>
    public (float Before, float Now) Gap
        => ((PrevPosition.Z - Ball.PrevPosition.Z) * player.TableSide, (Position.Z - Ball.Position.Z) * player.TableSide);

    /// <summary>A serve after its run-up, or a ball between its first bounce and its second.</summary>
    public bool IsBallPlayable => player.HasBall && Game.Clock.Delta > 0 && (player.IsInServe
        ? maxDistanceBehindBallInServe >= LeastRunUp && !AutoPilot
        : Ball.LandingOn(player.TableSide) is { } landing && landing.IsBetweenBounces(Ball.FlightTime));

    protected override int Order => FrameOrder.Overlays;

    private BareRacket Racket => player.Racket;
    private IRacketBall Ball => player.MatchBall;
    private RacketSettings Settings => Game.Config.Get<RacketSettings>();

    public void StartServe()
    {
        maxDistanceBehindBallInServe = 0;
        Racket.TakeServeBall();
        ServeByItself();
    }

    public void ReceiveBall()
    {
        if (Ball.LandingOn(player.TableSide) is not { } landing)
            return;
        HighestPositionAfterRebound = landing.Apex;
        ReturnByItself(landing);
    }

    /// <summary>Once in every frame, before the test for a hit.</summary>
    /// <param name="holdsServeBall">False once the serve has been met, and only waits to leave.</param>
    public void Follow(bool holdsServeBall = true)
    {
        input.Poll(Game);
        PrevPosition = Position;
        if (Game.Clock.Delta <= 0)
        {
            trail.Clear();
            return;
        }

        foreach (ref readonly var touch in input.Events)
            Follow(touch);
        if (player.IsInServe && holdsServeBall)
            UpdateServeBall();
    }

    /// <summary>Takes the ball back to where it was at a share of this frame, and tells the real time of that moment.</summary>
    public double MeetBallAt(float shareOfFrame)
    {
        Ball.Position = Vector3.Lerp(Ball.PrevPosition, Ball.Position, shareOfFrame);
        return Game.Clock.RealTime - (1 - shareOfFrame) * Game.Clock.RealDelta;
    }

    /// <summary>Plays the shot of the swipe as it was at a moment of real time.</summary>
    public void HitBall(double moment)
    {
        if (player.IsInServe)
            Racket.LiftServeBall();
        LastSwipe = CalculateVelocityFromGestureTracker(moment);
        player.HitBall(RacketDef.HitBall(new RacketSwipe(LastSwipe, Ball.Position, player.TableSide, player.IsInServe, MarkerHits)));
        if (RacketDef.IsSuperShot(MarkerHits))
        {
            MarkerHits = 0;
            player.Ui.BallFollower.IsOnFire = true;
        }
        trail.Clear();
        hint.CountHit();
        if (player.SetUp.MatchType != MatchType.MultiPlayer)
            player.SetFlightRate(1 / player.DelayFactor(Settings.HumanPingTime));
    }

    public Vector3 CalculateVelocityFromGestureTracker(double moment)
        => AutoPilot ? AutoSwipe() : trail.VelocityAt(moment, player.TableSide) / (isMouse ? MouseFactor : 1);

    /// <summary>On the own side of the net; none where the pointer is above the horizon.</summary>
    public Vector3? ToWorldPositionFromScreenPoint(Vector2 pixel)
        => Scene.Camera.ScreenToPlane(pixel, Game.Screen.Size, MovePlane) is { } place
            ? place with { Z = MathF.Max(place.Z * player.TableSide, NearestToNet) * player.TableSide }
            : null;

    protected override void OnCreate() => player.Ui.ShowRacketButtons();

    protected override void LateUpdate()
    {
        // The camera has moved since the racket did.
        if (input.TrackingTouch && Game.Clock.Delta > 0)
            MoveRacketToPos(input.MousePosition);
        Racket.IsOnFire = RacketDef.IsSuperShot(MarkerHits);
        if (ReferenceEquals(shownRacket, RacketDef))
            return;
        shownRacket = RacketDef;
        Racket.Width = shownRacket.PaddleWidth;
        Racket.Dress(Game.Outfits.Player, shownRacket.Rubber);
    }

    private void Follow(in InputEvent touch)
    {
        var isPress = touch.Kind == InputKind.PointerDown;
        if (isPress)
            trail.Clear();
        isMouse = touch.Pointer == MousePointer;
        trail.Add(touch.Position, touch.Time);
        MoveRacketToPos(touch.Position);
        // A racket that is picked up elsewhere hasn't swept the way there.
        if (isPress)
            PrevPosition = Position;
    }

    private void MoveRacketToPos(Vector2 pixel)
    {
        if (ToWorldPositionFromScreenPoint(pixel) is { } place)
            Racket.Position = place with { X = Math.Clamp(place.X, -Table.Width, Table.Width) };
    }

    /// <summary>The ball comes after a quiet racket quickly, and hardly after one that swings.</summary>
    private void UpdateServeBall()
    {
        var speed = AutoPilot ? 0 : CalculateVelocityFromGestureTracker(Game.Clock.RealTime).Length();
        var rate = MathEx.Lerp(4, 1, speed / 2);
        Racket.BounceServeBall(MathEx.Lerp(Ball.Position.X, Position.X, rate * Game.Clock.Delta));
        var behind = MathF.Max(PrevPosition.Z * player.TableSide, Position.Z * player.TableSide) - Table.HalfLength;
        maxDistanceBehindBallInServe = MathF.Max(maxDistanceBehindBallInServe, behind);
    }
}
