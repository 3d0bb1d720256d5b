/*
 * Lets the user aim and strike a ball on a BallTable, with PhysicsEngineTest drawing the predicted
 * paths and running the strike. Play runs in each frame, stops a finished run and passes free
 * pointer events to Follow, which turns the pull into an angle and a speed. Aim and MoveTip write
 * these into the one ImpulseDefinition that the test holds, so preview and strike share it. Build
 * must create the test before it calls Rack and AddControls, which both use it.
 */
namespace Vantaro.Workbench;

/// <summary>The rigid-body world as a table of balls. Pull one back with the mouse to see the paths, and let go to strike it.</summary>
public sealed class BallTableBench : Bench
{
    private const float StrikeSeconds = 0.01f;
    private const float SpeedPerMetrePulled = 7;
    private const float TopSpeed = 5;

    private readonly BallTable table = new();
    private readonly ImpulseDefinition strike = new()
    {
        UseAngleStrength = true,
        ImpulseTime = StrikeSeconds,
        AppliedPointOffsetMagnitude = BallTable.BallRadius,
    };

    private PhysicsEngineTest test = null!;
    private bool showsShapes;
    private bool isAiming;

    /// <summary>Where the ball is struck, in degrees right of and above its middle.</summary>
    private Vector2 tip;

    public override void Build(Game game)
    {
        var scene = game.Scene;
        scene.Add(new Studio());
        scene.Camera.Place(new(0.33f, 3.4f, -2.3f), new(0.33f, 0.1f, -0.05f), 32);
        scene.Add(table);
        test = scene.Add(new PhysicsEngineTest(table.World)
        {
            Impulses = { strike },
            DrawSymulationLines = true,
            TestDuration = 2,
            DeltaTime = QVPWorld.FixedStep,
            HitPointSize = 0.009f,
            DrawCollision1 = true,
        });
        test.Transform.Position = table.Balls[0].Transform.Position;
        scene.Add(new EachFrame(() => Play(game)));
        // The gizmos of the collision shapes appear only when switched on; others, such as the
        // paths, are let through regardless.
        scene.Add(new GizmoOverlay { Shows = drawer => showsShapes || drawer is not QVPShape });
        scene.Add(new WidgetView(new Label("Pull a ball back and let go", TextStyles.Outlined(26)).At(0, 660, 1080, 40, Hang.Bottom)));
        Rack();
        AddControls();
    }

    private void AddControls()
    {
        var world = table.World.World;
        Button("Strike", test.Run);
        Button("Rack", Rack);
        Slider("Follow or draw", -45, 45, 0, degrees => MoveTip(tip with { Y = degrees }));
        Slider("Side spin", -45, 45, 0, degrees => MoveTip(tip with { X = degrees }));
        Slider("Preview seconds", 0, 6, test.TestDuration, seconds => test.TestDuration = seconds);
        Switch("Spins", false, isOn => test.DrawRotationLines = isOn);
        Switch("Rolling", false, isOn => test.ShowIsRolling = isOn);
        Switch("Contact points", true, isOn => test.DrawCollision1 = isOn);
        Switch("First at contact", false, isOn => test.DrawCollision2 = isOn);
        Switch("Second after", false, isOn => test.DrawCollision3 = isOn);
        Switch("First after", false, isOn => test.DrawCollision4 = isOn);
        Switch("Shapes", false, isOn => showsShapes = isOn);
        Switch("Throw", true, isOn => table.BallSurface.ApplyThrow = isOn);
        Switch("Contact forces", false, isOn => world.UseForceResolution = isOn);
        Slider("Substeps", 0, 40, world.MaxCollisionSubsteps, count => world.MaxCollisionSubsteps = (int)count);
        Switch("Sphere casts", false, isOn => test.SphereCastOnUpdate = isOn);
        Switch("Log the counters", false, isOn => test.PrintCollisionStats = table.World.PrintCollisionStats = isOn);
    }

    private void Rack()
    {
        table.Rack();
        test.Halt();
        strike.Body = table.Balls[0];
        // Angles count from +Z towards +X, so 90 would point straight down the table at the rack.
        // Half a degree less makes the hit slightly off centre.
        Aim(89.5f, 4);
    }

    private void Play(Game game)
    {
        // Once no ball moves, the run ends and the strength drops to 0, while the angle stays. A
        // new strike gets its speed from the next pull or from Rack.
        if (test.IsRunning && !table.Balls.Any(ball => ball.Body.MyMotion.IsMoving))
        {
            test.Halt();
            Aim(strike.Angle, 0);
        }

        // A level plane through the test's position, set in Build to the height of the balls'
        // middles. The pointer is thus measured at that height and a pull has no vertical part.
        var plane = new Plane(Vector3Ex.Up, -test.Transform.Position.Y);
        foreach (var input in game.Input.Events)
        {
            var point = game.Scene.Camera.ScreenToPlane(input.Position, game.Screen.Size, plane);
            if (input is { IsPointer: true, IsClaimed: false } && point is not null)
                Follow(input.Kind, point.Value);
        }
    }

    /// <summary>
    /// A press stops the run and takes the ball nearest to the pointer, however far off it is.
    /// Events without an earlier press are ignored.
    /// </summary>
    private void Follow(InputKind kind, Vector3 point)
    {
        if (kind == InputKind.PointerDown)
        {
            test.Halt();
            strike.Body = table.Balls.MinBy(ball => Vector3.Distance(ball.Transform.Position, point));
            isAiming = true;
        }
        if (!isAiming)
            return;

        // Points from the pointer to the ball, so the ball flies away from the pull. A pull of 0.3
        // gives a speed of 2.1; beyond about 0.71 the top speed of 5 holds.
        var pull = strike.Body!.Transform.Position - point;
        Aim(float.RadiansToDegrees(MathF.Atan2(pull.X, pull.Z)), Math.Min(pull.Length() * SpeedPerMetrePulled, TopSpeed));
        // Cleared only after Aim, so that the point of release still counts. A kind other than
        // down, move or up ends the aiming without a strike.
        isAiming = kind is InputKind.PointerDown or InputKind.PointerMove;
        if (kind == InputKind.PointerUp)
            test.Run();
    }

    private void Aim(float degrees, float speed)
    {
        strike.Angle = degrees;
        // Force is mass times speed over time: 4 × 0.17 / 0.01 = 68. With the strike lasting
        // StrikeSeconds, the ball gets the wanted speed.
        strike.Strength = speed * BallTable.BallMass / StrikeSeconds;
        // The struck point is stored relative to the aim, so it has to be turned along with each
        // new angle.
        MoveTip(tip);
    }

    /// <summary>A quarter turn tips up over to the ball's back, where a strike gives no spin.</summary>
    private void MoveTip(Vector2 degrees)
    {
        tip = degrees;
        // With no offset this is -90 and the strike's own angle. A tip 45 degrees up gives -45,
        // and 30 to the right takes 30 from the angle.
        strike.AppliedPointOffsetEulerAngles = new(tip.Y - 90, strike.Angle - tip.X, 0);
    }
}
