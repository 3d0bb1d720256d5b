/*
 * Tests the scene components that wrap the rigid-body world: how bodies are gathered from the
 * tree, how time is cut into steps, how colliders take their size from meshes, and how the ball
 * table answers the mouse. The tests put components into one headless game, let frames pass, and
 * then read the world, the transforms or the log. The game is made anew for each test, since xUnit
 * creates an instance of the class per test.
 */
namespace Vantaro.Tests;

public sealed class PhysicsSceneTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_world_is_built_of_the_active_shapes_below_it()
    {
        var world = new QVPWorld { StartSymOnAwake = true };
        // Add returns the child, so the collider hangs one level below a plain component and must
        // still be found.
        world.Add(new Component()).Add(new QVPLineCollider(Bodies.Line(0)) { Tag = "bare" });
        world.Add(new Component { IsEnabled = false }).Add(new QVPLineCollider(Bodies.Line(0)) { Tag = "asleep" });
        var composite = world.Add(new QVPCompositeLineCollider { Tag = "fence" });
        composite.Transform.LocalPosition = new(5, 0, 0);
        // Scale and the parent's shift both count: x from -1 to 1 becomes 3 * -1 + 5 = 2 to 3 * 1
        // + 5 = 8, and z = 1 becomes 2.
        composite.Add(new QVPLineCollider(Bodies.Line(1))).Transform.LocalScale = new(3, 1, 2);
        world.Add(new QVPBody(new QVPSphereCollider(new())) { Body = new() { Tag = "ball" } });
        world.Add(new QVPBody(null) { Name = "Ghost" });
        world.Add(new QVPShape { Name = "Nothing" });

        game.Scene.Add(world);
        Run.For(0.1f, game);

        var bodies = world.World.PhysicsBodies.ToArray();
        Assert.Equal(["bare", "fence", "ball"], bodies.Select(body => body.Tag));
        Assert.Equal(new AABBBounds(new Vector2(2, 2), new(8, 2)), bodies[1].Shape.GetBounds(bodies[1].CurrentTransform, default));
        // Components without a shape add no body; they leave one error each and do not stop the
        // others.
        Assert.Equal(["Error: Ghost has not got any shape", "Error: Nothing has not got any shape"], game.Log.Recent);
    }

    [Fact]
    public void A_body_moves_in_fixed_steps_and_keeps_its_height()
    {
        var world = new QVPWorld { StartSymOnAwake = true, PrintCollisionStats = true };
        var ball = world.Add(new QVPBody(new QVPSphereCollider(new() { Radius = 0.1f })) { Body = Bodies.Ball(0, 0, Vector3.UnitX) });
        // The transform decides where the ball starts, not the (0, 0) of the body handed in.
        ball.Transform.Position = new(1, 2, 3);
        game.Scene.Add(world);

        game.Frame(0.05f);

        // A frame of 0.05 s holds two whole steps of 0.02 s, so the ball goes 0.04 and the rest
        // waits. The two log lines below count the same steps.
        Near.Equal(new(1.04f, 2, 3), ball.Transform.Position);
        Assert.Equal(2, game.Log.Recent.Count(line => line.Contains("Sweep(items:1 checks:0 potential:0 sortIter:")));
    }

    [Fact]
    public void The_own_rate_carries_over_what_is_left()
    {
        var world = game.Scene.Add(new QVPWorld { Mode = QVPWorld.UpdateMode.QVUpdate });
        var ball = Bodies.Ball(0, 0, Vector3.UnitX);
        world.World.AddPhysicsBody(ball);

        // Returns the unplayed share of a step of 0.1 s: 0.25 s makes two steps and leaves 0.5.
        // Another 0.03 s raises that to 0.8 without a step, so the ball stays at 0.2.
        Assert.Equal(0.5, world.UpdateWithTimestep(0.25f), 0.001);
        Assert.Equal(0.8, world.UpdateWithTimestep(0.03f), 0.001);
        Assert.Equal(0.2, ball.Position.X, 0.001);
    }

    [Fact]
    public void Colliders_fit_their_meshes()
    {
        var line = game.Scene.Add(new QVPLineCollider(new()));
        line.Add(new MeshRenderer(new MeshBuilder().Box(Vector3.Zero, new(4, 1, 1)).Build, new Material("plain")));
        var sphere = game.Scene.Add(new QVPSphereCollider(new()));
        sphere.Add(new MeshRenderer(new MeshBuilder().Box(Vector3.UnitY, new(1, 3, 1)).Build, new Material("plain")));

        line.SetParamsFromMesh();
        sphere.SetParamsFromMesh();

        // The line runs along the longest side of the box, 4 in x. The sphere takes the centre of
        // its box and half the longest side, 3 / 2 = 1.5.
        Assert.Equal((new Vector3(-2, 0, 0), new Vector3(2, 0, 0)), (line.Line.Point1, line.Line.Point2));
        Assert.Equal((Vector3.UnitY, 1.5f), (sphere.Sphere.Position, sphere.Sphere.Radius));
    }

    [Fact]
    public void The_preview_moves_no_ball_and_a_pull_with_the_mouse_breaks_the_rack()
    {
        new BallTableBench().Open(game);
        var balls = game.Scene.Find<BallTable>()!.Balls;
        // ToArray takes the positions now; a lazy query would read the moved balls later and
        // compare them with themselves.
        var before = balls.Select(ball => ball.Transform.Position).ToArray();
        Run.For(0.1f, game);
        Assert.NotEmpty(game.Scene.Find<GizmoOverlay>()!.Gizmos.Spheres.ToArray());
        Assert.Equal(before, balls.Select(ball => ball.Transform.Position));

        game.Drag(Seen(before[0]), Seen(before[0] - new Vector3(0.5f, 0, 0.004f)));
        Run.Until(() => !game.Scene.Find<PhysicsEngineTest>()!.IsRunning, game, limit: 20);

        Assert.All(balls.Index(), ball => Assert.NotEqual(before[ball.Index], ball.Item.Transform.Position));

        // Drag wants points on the screen, so places on the table go through the camera first.
        Vector2 Seen(Vector3 point) => game.Scene.Camera.WorldToScreen(point, game.Ui.Size).AsVector2();
    }
}
