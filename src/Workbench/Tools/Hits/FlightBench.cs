/*
 * SetUp puts a BallHitTest into the scene, ties its settings to the controls and starts a task on
 * it that launches a ball with the same shot over and over. The lines follow a setting as they are
 * drawn, while the ball takes it up at its next launch, since Repeat asks for the shot anew each
 * round.
 */
namespace Vantaro.Workbench;

/// <summary>One shot: its flights as lines, and a ball that plays it again and again.</summary>
public sealed class FlightBench : ToolBench
{
    private const float SecondsOfDeadBall = 1;

    private readonly BallHitTest test = new();

    /// <summary>The rigid body flies the ball, in place of the plan.</summary>
    private bool useMotorPhysics;

    protected override void SetUp()
    {
        test.Transform.LocalPosition = new(0.3f, 1, -1.9f);
        Aim(-12);
        // The test is added before its task starts, because its OnCreate makes the search that
        // GetShot needs.
        Scene.Add(test).StartTask(Repeat(AddBall()));
        LookFromTheSide();
        Readout(() => $"{test.VelocityMagnitude:0.00} m/s, found in {test.TotalSteps} steps\nThe plan lasts {test.FlightTime:0.00} s"
            + $"   [FF8080]{test.Result}[-]\n[4A8CFF]analytic[-]   [FFFFFF]spin and drag[-]   [FFE14A]the whole plan[-]");

        Button("From the side", LookFromTheSide);
        Button("From above", LookFromAbove);
        AddShotControls();
        AddDrawingControls();
        TimeScaleSlider(1);
    }

    private void AddShotControls()
    {
        Slider("Aim", -30, 30, -12, Aim);
        Slider("Above the net", -0.3f, 2.2f, test.AimHeightAboveNet, height => test.AimHeightAboveNet = height);
        Slider("Spin", -40, 60, test.AngularVelocityMagnitude, spin => test.AngularVelocityMagnitude = spin);
        // Spin about the vertical axis, handed over apart from the main spin.
        Slider("Side spin", -40, 40, 0, spin => test.AdditionalAngular = Vector3Ex.Up * spin);
        Switch("Search the speed", test.OptimizeVelocity, isOn => test.OptimizeVelocity = isOn);
        // Goes beyond 0 and 1 on purpose of the scale: the share isn't clamped, so the ends give
        // speeds outside the range that was found.
        Slider("Strength", -0.8f, 1.4f, test.MinMaxRange, share => test.MinMaxRange = share);
        // Holds only while the speed isn't searched, since a search writes its result over it.
        Slider("Given speed", 1, 20, test.VelocityMagnitude, speed => test.VelocityMagnitude = speed);
        // Works as a preset: either way it overwrites the step, the aim, the spin and the place,
        // whatever the sliders had set before.
        Switch("Serve", test.IsServe, isOn =>
        {
            (test.IsServe, test.SymDeltaTime) = (isOn, ShotQuery.StepOf(isOn));
            (test.AimHeightAboveNet, test.AngularVelocityMagnitude) = isOn ? (-0.2f, 0) : (0.6f, 25);
            // A serve starts higher and nearer to the table than a rally shot.
            test.Transform.LocalPosition = isOn ? new(0.3f, 1.2f, -1.63f) : new(0.3f, 1, -1.9f);
        });
        Switch("Plan with drag", test.UsesDrag, isOn => test.UsesDrag = isOn);
        Slider("Step", 0.01f, 0.2f, test.SymDeltaTime, seconds => test.SymDeltaTime = seconds);
        Switch("As a rigid body", useMotorPhysics, isOn => useMotorPhysics = isOn);
    }

    private void AddDrawingControls()
    {
        Switch("Analytic flight", test.AnalyticIntegrator, isOn => test.AnalyticIntegrator = isOn);
        Switch("Spin and drag", test.PhysicIntegrator, isOn => test.PhysicIntegrator = isOn);
        Switch("The whole plan", test.FlightSequenceIntegrator, isOn => test.FlightSequenceIntegrator = isOn);
        // The right side is read before either is set. From a searched speed it goes to the sweep
        // without search, and the next press goes back, so after a press just one of the two is
        // on.
        Button("Net sweep", () => (test.SimulateNetCollisions, test.OptimizeVelocity) = (test.OptimizeVelocity, !test.OptimizeVelocity));
        Slider("Colour by speed", 0, 1, test.SpeedColourEffect, share => test.SpeedColourEffect = share);
    }

    private void Aim(float degrees) => test.Transform.LocalRotation = QuaternionEx.AngleAxis(degrees, Vector3Ex.Up);

    /// <summary>
    /// Never ends by itself; each round launches, then waits out the flight and a pause.
    /// </summary>
    private IEnumerator<Wait> Repeat(PhysicsBall ball)
    {
        while (true)
        {
            ball.IsServeBall = test.IsServe;
            ball.Launch(test.GetShot());
            ball.PlaySound("racket drive", 1);
            // Read before the stages may be cleared below, since the duration belongs to the plan.
            // A plan of 1.4 seconds makes a round of 2.4.
            var seconds = ball.FlightSequence.FlightDuration + SecondsOfDeadBall;
            if (useMotorPhysics)
            {
                // A ball whose plan ends goes on as a rigid body, with the motion that it had.
                ball.Advance(0);
                // With no stages left there is no plan to follow, and the body takes over from the
                // start of the shot.
                ball.FlightSequence.ClearStages();
            }
            yield return Wait.Seconds(seconds);
        }
    }
}
