namespace Vantaro.Workbench;

/// <summary>
/// Plays whichever bare racket of a person is in its scene as a hand on a mouse would: through pointer events alone, at a mouse's own
/// rate. It reacts late, is only so fast, and misjudges the ball's place and its own aim.
/// </summary>
public sealed class ScriptedHand(int seed = 1) : GameComponent
{
    private const float ReportSeconds = 0.004f;
    private const float WaitingDepth = 1.3f * Table.HalfLength;
    private const float SecondsBeforeServe = 0.9f;
    private const float PushSeconds = 0.16f;

    /// <summary>The racket meets the ball so long after its push has begun.</summary>
    private const float RunUpSeconds = 0.07f;

    private readonly GaussDistribution gauss = new(new Random(seed));
    private IRacketHolder? player;
    private Vector3 place;
    private Vector3 push;
    private float pushLeft;
    private float sideError;
    private float waited;
    private float unreported;
    private bool hasPushed;

    public float ReactionSeconds { get; set; } = 0.2f;
    public float TopSpeed { get; set; } = 3.5f;

    /// <summary>Standard deviations: of where it waits for the ball, for each metre that it had to go, and of its aim.</summary>
    public float PlaceSpread { get; set; } = 0.22f;

    public float AimSpread { get; set; } = 0.2f;

    /// <summary>Metres a second on the racket's plane.</summary>
    public float PushSpeed { get; set; } = 9;

    /// <summary>Where the shots are aimed, in metres from the middle line. Without it, away from the rival.</summary>
    public float? AimX { get; set; }

    public bool Returns { get; set; } = true;

    protected override int Order => FrameOrder.Overlays;

    protected override void OnDisable() => Game.Input.PostReleaseOfAll();

    protected override void LateUpdate()
    {
        if (player is null or Component { IsDestroyed: true })
        {
            player = Scene.Find<RacketHand>()?.Parent as IRacketHolder;
            place = new(0, BareRacket.PlayingHeight, -WaitingDepth);
        }
        if (player is not Component { IsActive: true } || Game.Clock.Delta <= 0)
            return;
        if (!Game.Input.IsPressed(0))
            Game.Input.Post(InputEvent.Down(Pixel()), Game.Clock.RealDelta);

        // The events go into the next frame, which is taken to last as long as this one.
        for (unreported += Game.Clock.RealDelta; unreported >= ReportSeconds; unreported -= ReportSeconds)
        {
            var before = place;
            Step(player, ahead: Game.Clock.RealDelta - unreported + ReportSeconds);
            if (place != before)
                Game.Input.Post(InputEvent.Move(Pixel()), unreported - ReportSeconds);
        }
    }

    private Vector2 Pixel() => Scene.Camera.WorldToScreen(place, Game.Screen.Size).AsVector2();

    private void Step(IRacketHolder holder, float ahead)
    {
        if (pushLeft > 0)
        {
            pushLeft -= ReportSeconds;
            place += push * ReportSeconds;
        }
        else if (!holder.HasBall)
        {
            (hasPushed, waited) = (false, 0);
            GoTo(new(0, place.Y, -WaitingDepth));
        }
        else if (holder.IsInServe)
        {
            Serve(holder.MatchBall.Position);
        }
        else if (Returns && !hasPushed && holder.MatchBall.LandingOn(-1) is { } landing)
        {
            Return(landing.Apex, (landing.ApexTime - holder.MatchBall.FlightTime) / holder.MatchBall.ClockRate - ahead);
        }
    }

    private void Serve(Vector3 ball)
    {
        GoTo(new(0, place.Y, -Table.HalfLength - PushSpeed * RunUpSeconds));
        if ((waited += ReportSeconds) < SecondsBeforeServe)
            return;
        waited = 0;
        Push(ball);
    }

    private void Return(Vector3 apex, float secondsLeft)
    {
        if (waited == 0)
            sideError = gauss.Next(0, PlaceSpread * (0.3f + MathF.Abs(apex.X - place.X)));
        if ((waited += ReportSeconds) < ReactionSeconds)
            return;
        GoTo(new(apex.X + sideError, place.Y, apex.Z - PushSpeed * RunUpSeconds));
        if (secondsLeft > RunUpSeconds)
            return;
        hasPushed = true;
        Push(apex);
    }

    private void Push(Vector3 ball)
    {
        var rival = Scene.FindAll<BareRacket>().MaxBy(racket => racket.Position.Z)!.Position.X;
        var x = AimX ?? -MathEx.Sign(rival) * 0.55f;
        push = new Vector3(gauss.Next(x, AimSpread) - ball.X, 0, 0.9f - ball.Z).Normalized() * PushSpeed;
        pushLeft = PushSeconds;
    }

    private void GoTo(Vector3 goal)
    {
        var step = TopSpeed * ReportSeconds;
        place = Vector3.Distance(place, goal) <= step ? goal : place + (goal - place).Normalized() * step;
    }
}
