/*
 * Lets physics bodies be pushed about with the mouse. A LooseBall makes its body when it is
 * created, keeps it among the app's rigid bodies while it is enabled, and draws itself where the
 * body is. FollowTheMouse and ExplotionAtMouseclick change nothing but velocities, and both find
 * their point on the floor through FloorAt. A ball has to be in the scene before its Body is read,
 * as Build does it.
 */
namespace Vantaro.Workbench;

/// <summary>Loose balls on a floor: the large one runs after the mouse, and a click blows all of them apart.</summary>
public sealed class MouseBallsBench : Bench
{
    private const float Radius = 0.12f;

    public override void Build(Game game)
    {
        var scene = game.Scene;
        scene.Camera.Place(new(0, 5, -6), Vector3.Zero, 40);
        scene.Add(new Studio());
        // The query is lazy: the balls are added when the next statement runs through it, and a
        // second run would add 24 more. They form six columns and four rows; number 8 starts at x
        // = 2 - 2.5 = -0.5 and, by whole-number division, z = 1 - 1.5 = -0.5.
        var balls = Enumerable.Range(0, 24)
            .Select(number => scene.Add(new LooseBall(Radius, new(number % 6 - 2.5f, 1, number / 6 - 1.5f))));
        var explosion = scene.Add(new ExplotionAtMouseclick([.. balls.Select(ball => ball.Body)]));
        // This body isn't in the explosion's list, so a blast doesn't throw the large ball itself.
        scene.Add(new FollowTheMouse(scene.Add(new LooseBall(2 * Radius, Vector3.UnitY)).Body));

        Button("Explode", () => explosion.Explode(Vector3.Zero));
    }

    /// <summary>
    /// Null if the camera finds no point of the floor under the pixel; callers have to test for it.
    /// </summary>
    internal static Vector3? FloorAt(App app, Vector2 pixel)
        => app.Scene.Camera.ScreenToPlane(pixel, app.Screen.Size, new Plane(Vector3.UnitY, 0));

    private sealed class LooseBall(float radius, Vector3 start) : GameComponent
    {
        public SphereBody Body { get; private set; } = null!;

        protected override void OnCreate()
        {
            // The normals point inwards and the last number is the distance from the origin: a
            // floor at height 0, x from -3.5 to 3.5 and z from -2.2 to 3.
            Plane[] walls = [new(0, 1, 0, 0), new(1, 0, 0, 3.5f), new(-1, 0, 0, 3.5f), new(0, 0, 1, 2.2f), new(0, 0, -1, 3)];
            Body = new SphereBody(
                radius, Game.Config.Get<PhysicsBallConfig>().DeadBall, [.. walls.Select(wall => new PlaneCollider(wall))]);
            Body.MoveTo(start);
            Add(new MeshRenderer(new MeshBuilder().Paint(Palette.Orange).Sphere(Vector3.Zero, radius).Build, new Material("plain")));
        }

        protected override void OnEnable() => App.RigidBodies.Add(Body);

        protected override void OnDisable() => App.RigidBodies.Remove(Body);

        /// <summary>
        /// Physics moves in steps of its own, so the ball is drawn between two of them, by the
        /// share of the step that has passed.
        /// </summary>
        protected override void LateUpdate() => Transform.LocalPosition = Body.PositionBetweenSteps(App.RigidBodies.ShareOfStep);
    }
}

/// <summary>Pushes a body towards the floor under the mouse until it is near.</summary>
public sealed class FollowTheMouse(SphereBody body, float moveSpeed = 8, float maxSpeed = 4) : Component
{
    private const float Near = 1;

    protected override void Update()
    {
        // Without a point on the floor the difference is null too, and the pattern fails. The push
        // is flattened, so it never lifts the ball.
        if (MouseBallsBench.FloorAt(App, App.Input.PointerPosition) - body.Position is { } way && way.Length() > Near)
            body.Velocity += way.OnGround(0).Normalized() * moveSpeed * App.Clock.Delta;
        if (body.Velocity.Length() > maxSpeed)
            body.Velocity = body.Velocity.Normalized() * maxSpeed;
    }
}

/// <summary>Throws bodies away from where the floor is clicked, the nearer ones harder.</summary>
public sealed class ExplotionAtMouseclick(ImmutableArray<SphereBody> bodies, float force = 7, float radius = 2.5f) : Component
{
    public void Explode(Vector3 centre)
    {
        foreach (var body in bodies)
        {
            var away = body.Position - centre;
            // The push fades evenly with distance: 5.6 at 0.5 from the centre, 3.5 at 1.25 and
            // nothing from 2.5 on. Without the Max, bodies further out would be pulled in.
            body.Velocity += away.Normalized() * force * Math.Max(0, 1 - away.Length() / radius);
        }
    }

    protected override void Update()
    {
        foreach (var input in App.Input.Events)
        {
            // A press that something else has claimed sets off no blast, nor does one that misses
            // the floor.
            if (input is { Kind: InputKind.PointerDown, IsClaimed: false } && MouseBallsBench.FloorAt(App, input.Position) is { } point)
                Explode(point);
        }
    }
}
