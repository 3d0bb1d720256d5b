namespace Vantaro;

/// <summary>
/// The computer's hold on a bare racket. It makes one straight move to the top of the bounce and swings there;
/// when it isn't fast enough for that, it lets the ball go by. It never errs otherwise.
/// </summary>
public sealed class RacketOpponent(IRacketHolder player) : GameComponent
{
    private const float WaitingDepth = 1.25f * Table.HalfLength;
    private const float WaitingSpeed = 4;
    private const float ServeBackSwing = 0.3f;
    private const float ServeBackSeconds = 0.3f;
    private const float ServeForwardSeconds = 0.1f;
    private const float ForwardSeconds = 0.2f;

    /// <summary>Metres of back-swing for each table length a second of the swing that the shot stands for.</summary>
    private const float BackSwingPerSpeed = 0.2f;

    /// <summary>Where the racket is on its way, without the swing.</summary>
    private Vector3 racketPosition;

    private Vector3 additionalMove;

    public AiPlayerDefinition Ai => Game.Config.Get<AiPlayerDefinitions>().GetDefinition(player.Ui.AiTestButton.PlayerDefinitionIndex);

    protected override int Order => FrameOrder.Players;

    private BareRacket Racket => player.Racket;
    private IRacketBall Ball => player.MatchBall;
    private RacketSettings Settings => Game.Config.Get<RacketSettings>();
    private Vector3 WaitingPlace => new(0, BareRacket.PlayingHeight, WaitingDepth * player.TableSide);

    public void StartServe()
    {
        Racket.TakeServeBall();
        Begin(Serve());
    }

    public void AwaitServe() => Begin(MoveToWithSpeed(WaitingPlace, WaitingSpeed));

    public void ReceiveBall() => StartTask(Return());

    /// <summary>The shot that it will play from a place, and the finger speed that it stands for.</summary>
    public (HitBallParams Shot, float UsedSpeed) GetHitBallParams(Vector3 ballPos)
    {
        var racket = Settings.RacketAt(Game.PlayerSettings.Model.UsedRacket);
        var share = Draw(Ai.ShotSpeed);
        var usedSpeed = share * racket.TopFingerSpeed;
        var ranges = racket.RangesFor(usedSpeed);

        var x = Table.HalfWidth * Ai.AimRange.Random(player.Gauss) * MathEx.Sign(ballPos.X) * MathEx.Lerp(1, -1, Draw(Ai.Aim));
        var landing = new Vector3(x, Table.TabletopY, -player.TableSide * ranges.ZLandingPosRange.Lerp(share) * Table.HalfLength);
        var sideSpin = ranges is RacketSettings.Racket ? 0 : player.Random.Sign() * MathEx.Clamp01(Draw(Ai.Spinx)) * ranges.Spin;
        return (ranges.ShotAt(share, ballPos, landing) with { Spinx = sideSpin, RacketTimeScale = racket.TimeScale }, usedSpeed);
    }

    /// <summary>Drawn anew for every move. It falls as the rally gets long.</summary>
    public float GetNewMoveSpeed()
    {
        var tiredness = Ball.IsBallInGame ? Ai.TiredNumShotsRange.InverseLerp(player.ShotsInPoint) : 0;
        // The far end of the draw would be a racket that stands, or never arrives.
        return MathF.Max(Draw(Ai.MoveSpeed), Ai.MoveSpeed.Median / 4) * MathEx.Lerp(1, Ai.TiredSpeedMult, tiredness);
    }

    protected override void OnCreate() => Racket.Position = racketPosition = WaitingPlace;

    protected override void Update()
    {
        if (player.IsInServe)
            Racket.BounceServeBall(Racket.Position.X);
    }

    protected override void LateUpdate() => Racket.Position = racketPosition + additionalMove;

    private float Draw(GaussParamsExtended setting) => setting.Random(player.Gauss, player.ScoreDifference);

    /// <summary>Drops what it was doing, and goes on from where the racket is.</summary>
    private void Begin(IEnumerator<Wait> steps)
    {
        StopTasks();
        racketPosition += additionalMove;
        additionalMove = Vector3.Zero;
        StartTask(steps);
    }

    private IEnumerator<Wait> Serve()
    {
        var spot = WaitingPlace with { X = -Table.HalfWidth };
        yield return Wait.For(MoveToWithSpeed(spot, GetNewMoveSpeed()));
        var (shot, _) = GetHitBallParams(spot);
        yield return Wait.For(DoAdditionalMove(Vector3.UnitZ * ServeBackSwing * player.TableSide, ServeBackSeconds, ServeForwardSeconds));
        HitBall(shot);
    }

    private IEnumerator<Wait> Return()
    {
        // By then the hitter has set the rate of the flight.
        yield return Wait.NextFrame;
        if (Ball.LandingOn(player.TableSide) is not { } landing)
            yield break;

        var hitPoint = landing.Apex.OnGround(BareRacket.PlayingHeight);
        var seconds = (landing.ApexTime - Ball.FlightTime) / Ball.ClockRate;
        if (seconds >= Vector3Ex.HorizontalDistance(hitPoint, Racket.Position) / GetNewMoveSpeed())
            Begin(GoToHit(hitPoint, seconds));
    }

    private IEnumerator<Wait> GoToHit(Vector3 hitPoint, float seconds)
    {
        var (shot, usedSpeed) = GetHitBallParams(hitPoint);
        var backSwing = (hitPoint - shot.LandingPosition).OnGround().Normalized() * usedSpeed * BackSwingPerSpeed;
        StartTask(DoAdditionalMove(backSwing, seconds - ForwardSeconds, ForwardSeconds));
        yield return Wait.For(MoveTo(hitPoint, seconds));
        HitBall(shot);
    }

    private void HitBall(in HitBallParams shot)
    {
        if (!player.HasBall)
            return;
        if (player.IsInServe)
            Racket.LiftServeBall();
        player.HitBall(shot with
        {
            HeightAboveNet = shot.HeightAboveNet * Ai.ShotHeightMult,
            TimeToLand = shot.TimeToLand * Ai.TimeToLandMult,
            IsServe = player.IsInServe,
        });
        player.SetFlightRate(player.DelayFactor(Settings.ComputerPingTime));
        if (Table.IsPosOnTable(shot.LandingPosition))
            PrepareForReturn();
    }

    private void PrepareForReturn()
    {
        var speed = GetNewMoveSpeed() / 2;
        var home = new Vector3(0, BareRacket.PlayingHeight, Table.HalfLength * player.TableSide);
        Begin(MoveToWithSpeed(Vector3Ex.Lerp(racketPosition, home, Draw(Ai.ReturnPosition)), speed));
    }

    private IEnumerator<Wait> MoveToWithSpeed(Vector3 goal, float speed) => MoveTo(goal, Vector3.Distance(goal, Racket.Position) / speed);

    private IEnumerator<Wait> MoveTo(Vector3 goal, float seconds)
    {
        var start = racketPosition;
        for (var time = 0f; time < seconds; time += Game.Clock.Delta)
        {
            racketPosition = Vector3.Lerp(start, goal, MathEx.Hermite(time / seconds));
            yield return Wait.NextFrame;
        }
        racketPosition = goal;
    }

    /// <summary>Draws the racket back by an offset and swings it through again.</summary>
    private IEnumerator<Wait> DoAdditionalMove(Vector3 offset, float backSeconds, float forwardSeconds)
    {
        for (var time = 0f; time < backSeconds + forwardSeconds; time += Game.Clock.Delta)
        {
            additionalMove = offset * (time < backSeconds ? time / backSeconds : 1 - (time - backSeconds) / forwardSeconds);
            yield return Wait.NextFrame;
        }
        additionalMove = Vector3.Zero;
    }
}
