/*
 * Tests whether a chosen stroke can return a test shot. A launch sends the ball, searches its
 * flight for a contact and queues hops and stroke on the character's plan; the stroke then calls
 * SendBack at the contact. SendBack measures the hit, returns the ball and may stop the clock,
 * which is why a launch first sets it going. The bench writes the shot's settings to the
 * BallHitTest, and they count from the next launch.
 */
namespace Vantaro.Workbench;

/// <summary>Launches the shot of a test rig, hops to it on a searched path, strikes it, and stops the time at the contact.</summary>
public sealed class ReturnBallDemo(PlayerCharacter character, PhysicsBall ball, BallHitTest hitTest) : GameComponent
{
    private const float FastestMove = 2.5f;
    private const float FastestSwing = 3;
    private const float CrossFade = 0.05f;
    private const float SearchStep = 0.02f;

    public HitAnimationsStateEnum HitAnimEnum { get; set; } = HitAnimationsStateEnum.ForehandTopspin1;

    /// <summary>Leaves the hops out: the stroke alone carries the character there.</summary>
    public bool InstantMove { get; set; }

    public bool PausesAtHit { get; set; } = true;
    public HitMeter Meter { get; } = new(character.Body);

    /// <summary>What became of the last launch.</summary>
    public string Report { get; private set; } = "";

    public void LaunchBall()
    {
        Game.Clock.TimeScale.IsPaused = false;
        // The search and the path below both reckon from Home, so the character has to stand there
        // before they run.
        character.PutAt(ToolBench.Home, Quaternion.Identity);
        character.Body.Ball = ball;
        // The launch comes before the search, which reads the flight that it gives the ball.
        ball.Launch(hitTest.GetShot() with { MaxIterations = 100 });

        var stroke = this.Records().GetOrCreateHitAnimationByEnum(HitAnimEnum);
        var search = new HitSearch(ball.FlightSequence, ToolBench.Home.Z, SearchStep, stroke);
        var point = KineticPlan.FindHitPointMinimizeZ(search, ToolBench.Home, FastestSwing);
        Report = point.FoundHitPosition ? PlanHit(stroke, point) : "This stroke can't meet this ball.";
    }

    protected override void OnCreate() => Add(Meter);

    /// <summary>Hurries the hops alone where that is enough, and else the stroke too.</summary>
    private static (float Move, float Hit) SpeedsFor(float pathSeconds, float hitSeconds, float secondsLeft)
    {
        if (pathSeconds + hitSeconds <= secondsLeft)
            return (1, 1);
        // With a path of 1 s, a stroke of 0.4 s and 0.9 s left, the hops get 1 / 0.5 = 2 and the
        // stroke keeps its speed. With 0.7 s left they would need 3.3, above FastestMove, so both
        // play at 1.4 / 0.7 = 2.
        var movesAlone = pathSeconds / (secondsLeft - hitSeconds);
        var both = (pathSeconds + hitSeconds) / secondsLeft;
        // The first test is needed: with less time than the stroke takes, movesAlone is negative
        // and would pass for slow enough.
        return secondsLeft > hitSeconds && movesAlone <= FastestMove ? (movesAlone, 1) : (both, both);
    }

    private string PlanHit(HitAnimationInfo stroke, in HitPoint point)
    {
        var plan = character.KineticPlan;
        // Stage may be used because LaunchBall calls this only for a found contact. MaxTime counts
        // from the stage's start, so the sum is a time of the whole flight, and as the ball has
        // just been launched it also serves as the seconds left.
        var time = point.Stage!.StartTime + point.MaxTime;
        var path = plan.FindPathToGetToPosition(new(ToolBench.Home, point.HitAnimationStartPosition, Quaternion.Identity, stroke));
        var speeds = SpeedsFor(path.TotalDuration, stroke.HitTime, time);
        // Only the shared speed can exceed the limit: 2 s of hops and a 0.4 s stroke with 0.8 s
        // left need 3. Nothing is queued then, and the ball flies on alone.
        if (!InstantMove && speeds.Move > FastestMove)
            return $"Too far: the hops would have to play at {speeds.Move:0.0}.";

        if (!InstantMove)
            plan.AddPath(path, speeds.Move, CrossFade);
        // Queued after the hops. The end is given as the planned start plus the stroke's own
        // travel, so without hops the stroke still has the same place to reach.
        plan.AddElement(new KineticElementHit(stroke)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = CrossFade,
            UseIK = true,
            UseDesiredEnd = true,
            DesiredEndPosition = point.HitAnimationStartPosition + stroke.PositionChange,
            AnimatorSpeed = speeds.Hit,
            HitPosition = stroke.RubberPoint(point.MaxPosition, Quaternion.Identity),
            TrackFlight = ball.FlightSequence,
            FlightTimeWhenHit = time,
            OnHit = SendBack,
        });
        return $"Animator speed {speeds.Move:0.00} hit speed {speeds.Hit:0.00}";
    }

    private void SendBack(KineticElementHit hit)
    {
        var flight = ball.FlightSequence;
        // Both are taken at the planned time of the contact, not at the flight's present time, so
        // the return doesn't depend on when within a frame this is called.
        var (contact, incoming) = (flight.PositionAt(hit.FlightTimeWhenHit), flight.VelocityAt(hit.FlightTimeWhenHit));
        // Positive when the call comes before the planned contact: planned at 0.80 s and called at
        // 0.79 s gives 10 ms.
        Report += $"\ntime distance {(hit.FlightTimeWhenHit - flight.FlightTime) * 1000:0} ms";
        Meter.Measure(hit);
        // Abs makes the ball rise whether it was falling or climbing, and the minus turns it back:
        // (0.5, -2, -4) becomes (0.5, 6, 12).
        var launch = new FlightParams(contact, new(incoming.X, 3 * Math.Abs(incoming.Y), -3 * incoming.Z), Vector3.Zero);
        ball.Launch(hitTest.GetShot() with { StartParams = launch, MaxIterations = 100 });
        Game.Clock.TimeScale.IsPaused = PausesAtHit;
    }
}

public sealed class ReturnBallBench : ToolBench
{
    protected override void SetUp()
    {
        var hitTest = new BallHitTest { AnalyticIntegrator = false, PhysicIntegrator = false };
        hitTest.Transform.LocalPosition = new(0, 1, 1.8f);
        // Set before the first launch below; the Aim slider starts from the same 8, so change both
        // together.
        Aim(8);
        var demo = Scene.Add(new ReturnBallDemo(AddCharacter(), AddBall(), Scene.Add(hitTest)));
        LookFromTheFront();
        Readout(() => $"{demo.Report}\nDistance {demo.Meter.Distance * 100:0.0} cm\nHit Point {Text(demo.Meter.CalculatedHitPoint)}");
        demo.LaunchBall();

        Button("Launch", demo.LaunchBall);
        Button("Go on", () => Game.Clock.TimeScale.IsPaused = false);
        Choice("Stroke", demo.HitAnimEnum, stroke => demo.HitAnimEnum = stroke);
        Slider("Aim", -14, 14, 8, Aim);
        Slider("Above the net", 0.3f, 2, hitTest.AimHeightAboveNet, height => hitTest.AimHeightAboveNet = height);
        Slider("Spin", -30, 50, hitTest.AngularVelocityMagnitude, spin => hitTest.AngularVelocityMagnitude = spin);
        Slider("Strength", 0, 1, hitTest.MinMaxRange, share => hitTest.MinMaxRange = share);
        Switch("Without hops", demo.InstantMove, isOn => demo.InstantMove = isOn);
        Switch("Stop at the hit", demo.PausesAtHit, isOn => demo.PausesAtHit = isOn);
        TimeScaleSlider(1);

        // The half turn points the shot at the player's end, and the slider's degrees swing it
        // aside from there.
        void Aim(float degrees) => hitTest.Transform.LocalRotation = QuaternionEx.AngleAxis(180 + degrees, Vector3Ex.Up);
    }
}
