namespace Vantaro.Workbench;

/// <summary>
/// Plays whichever human player is in its scene as a person would: through input events alone, each with its own time,
/// and with a spread in timing and aim.
/// </summary>
public sealed class ScriptedPlayer(int seed = 1) : GameComponent
{
    private const float SecondsBeforeServe = 0.8f;
    private const float FarthestAim = 0.7f;

    /// <summary>On the table's plane, in metres.</summary>
    private const float StrokeLength = 1.3f;

    private readonly GaussDistribution gauss = new(new Random(seed));
    private TableTennisHumanPlayer? player;
    private object? playedServe;
    private (FlightSequence Flight, int Revision)? playedFlight;
    private float waited;
    private float? timingError;

    /// <summary>The standard deviation in seconds: 0.03 is an expert, 0.06 used to the game, 0.1 in the first hour.</summary>
    public float TimingSpread { get; set; } = 0.03f;

    /// <summary>Seconds that every swipe comes late.</summary>
    public float Lateness { get; set; }

    /// <summary>Where the shots are aimed, in metres from the middle line. Without it, now left and now right.</summary>
    public float? AimX { get; set; }

    /// <summary>The standard deviation of the swipe's direction on the table.</summary>
    public float AimSpreadDegrees { get; set; } = 3;

    /// <summary>Without <see cref="AimX"/>, always to the corner that the rival has left open.</summary>
    public bool AimsAway { get; set; }

    /// <summary>With a value, rallies aren't timed: the hit key is pressed again after so many seconds.</summary>
    public float? MashSeconds { get; set; }

    public bool SwipesBack { get; set; }
    public bool UsesKeys { get; set; }
    public bool TimesServes { get; set; } = true;
    public bool Returns { get; set; } = true;

    protected override int Order => FrameOrder.Overlays;

    private ScriptedStroke Stroke => field ??= new(Game);

    protected override void LateUpdate()
    {
        if (player is null or { IsDestroyed: true })
            (player, playedFlight) = (Scene.Find<TableTennisHumanPlayer>(), null);
        if (Stroke.IsDown)
            Stroke.DrawOn();
        else if (player is null || Game.GameTime.DeltaTime <= 0)
            return;
        else if (!player.Match.IsMatchReady)
            player.Match.Intro?.OnTouchToContinue();
        else if (player.IsInServe)
            Serve(player);
        else if (MashSeconds is { } interval && player.Match.Ball.IsBallInGame)
            Mash(interval);
        else if (player.BallFlyingTowardsMe && Returns)
            Return(player);
    }

    private void Serve(TableTennisHumanPlayer server)
    {
        var serve = server.ServeHelper;
        if (!serve.HasStartedServeToss && (waited += Game.Clock.Delta) > SecondsBeforeServe)
        {
            waited = 0;
            if (UsesKeys)
                Game.Input.PostKeyPress(Key.Space);
            else
                Game.Input.PostTap(RestingPlace());
        }
        else if (serve.HasFinishedServeToss && TimesServes && playedServe != serve)
        {
            if (SwipeIfDue(serve.IdealTimeOfSwipe - serve.EllapsedTime, server.ServeStep, server.ServePosition))
                playedServe = serve;
        }
    }

    private void Return(TableTennisHumanPlayer receiver)
    {
        var flight = receiver.Match.Ball.FlightSequence;
        if (playedFlight == (flight, flight.Revision) || !flight.BouncesOnTableSide(receiver.TableSide))
            return;
        if (SwipeIfDue(receiver.PerfectHitTime - flight.FlightTime, StepOf(flight), receiver.HitPosition))
            playedFlight = (flight, flight.Revision);
    }

    /// <summary>On a slow machine the ball's clock goes slower than the game's. The step of a hit's own frame doesn't tell.</summary>
    private float StepOf(FlightSequence flight) => flight.FlightTime > flight.LastStep ? flight.LastStep : Game.GameTime.DeltaTime;

    /// <summary>Input goes into the next frame, which is taken to last as long as this one.</summary>
    private bool SwipeIfDue(float secondsToIdeal, float step, Vector3 contact)
    {
        timingError ??= gauss.Next(Lateness, TimingSpread);
        var shareOfFrame = (secondsToIdeal + timingError.Value) / step;
        if (shareOfFrame > 1)
            return false;

        timingError = null;
        var age = (1 - MathF.Max(0, shareOfFrame)) * Game.Clock.RealDelta;
        if (UsesKeys)
        {
            Game.Input.Post(InputEvent.KeyDown(Key.Space), age);
            Game.Input.Post(InputEvent.KeyUp(Key.Space));
            return true;
        }

        Stroke.Start(RestingPlace(), EndOfStroke(contact), age);
        return true;
    }

    private void Mash(float interval)
    {
        if ((waited += Game.Clock.Delta) < interval)
            return;
        waited = 0;
        Game.Input.PostKeyPress(Key.Space);
    }

    private float ChooseAim() => AimsAway && player!.Match.Other(player) is { } rival
        ? -MathEx.Sign(rival.PlayerPosition.X) * FarthestAim
        : Math.Clamp(gauss.Next(0, 0.5f), -FarthestAim, FarthestAim);

    private Vector2 RestingPlace() => Game.Screen.Size * new Vector2(0.68f, SwipesBack ? 0.6f : 0.84f);

    private Vector2 EndOfStroke(Vector3 contact)
    {
        var x = AimX ?? ChooseAim();
        var way = new Vector3(x - contact.X, 0, 0.9f - contact.Z).Normalized();
        way = QuaternionEx.AngleAxis(gauss.Next(0, AimSpreadDegrees), Vector3Ex.Up).Rotate(SwipesBack ? -way / 2 : way);
        var origin = Swipe.Origin(Game.Screen, Scene.Camera);
        var start = Scene.Camera.ScreenToPlane(origin, Game.Screen.Size, Table.TablePlane) ?? Vector3.Zero;
        var end = Scene.Camera.WorldToScreen(start + way * StrokeLength, Game.Screen.Size);
        return RestingPlace() + new Vector2(end.X, end.Y) - origin;
    }
}
