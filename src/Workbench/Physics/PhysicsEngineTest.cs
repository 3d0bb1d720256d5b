/*
 * Tries out pushes on the bodies of a physics world, either for real or as a drawn forecast. Run
 * resets the world, applies the impulses and leaves the stepping to the world's fixed update.
 * While the world isn't running, DrawGizmos goes through the same reset and impulses, then steps
 * that same world itself, drawing lines from the state of the moving bodies and marks from the
 * collision events. Both ways rest on Halt, which must come before the impulses and which also
 * takes the bodies back after a forecast.
 */
namespace Vantaro.Workbench;

/// <summary>A push that a body gets when the test starts.</summary>
public sealed class ImpulseDefinition
{
    public QVPBody? Body { get; set; }
    public float ImpulseTime { get; set; }
    public Vector3 Force { get; set; }

    /// <summary>The force is then <see cref="Strength"/> in the heading of <see cref="Angle"/> degrees.</summary>
    public bool UseAngleStrength { get; set; }

    public float Angle { get; set; }
    public float Strength { get; set; } = 1;

    /// <summary>Where the body is struck: so far from its centre, in the direction that these angles turn up into.</summary>
    public float AppliedPointOffsetMagnitude { get; set; }

    public Vector3 AppliedPointOffsetEulerAngles { get; set; }

    /// <summary>The body then just gets the speed <see cref="ForceAmplitude"/>, forward as turned by the angles.</summary>
    public bool ApplyForceDirectly { get; set; }

    public Vector3 EulerAngleOfForce { get; set; }
    public float ForceAmplitude { get; set; }

    /// <summary>
    /// Does nothing without a body. The direct way looks only at its own two properties, so force,
    /// strike point and impulse time have no say then.
    /// </summary>
    public void Apply()
    {
        if (ApplyForceDirectly)
        {
            Body?.Body.ApplyForce(new(QuaternionEx.Euler(EulerAngleOfForce).Rotate(Vector3Ex.Forward) * ForceAmplitude));
            return;
        }

        // An offset magnitude of 0, the default, gives a zero arm whatever the angles are, so the
        // body is then struck at its centre.
        var arm = QuaternionEx.Euler(AppliedPointOffsetEulerAngles).Rotate(Vector3Ex.Up) * AppliedPointOffsetMagnitude;
        // The turn is about the up axis, so an angle of 0 leaves the force pointing straight
        // forward, with Strength as its length.
        var force = UseAngleStrength ? QuaternionEx.AngleAxis(Angle, Vector3Ex.Up).Rotate(Vector3Ex.Forward) * Strength : Force;
        Body?.Body.ApplyForce(force, arm, ImpulseTime, StrikeMultipliers.Neutral);
    }
}

/// <summary>Pushes the bodies of a world and lets it run. Until then it draws where they will go, at its own height.</summary>
public sealed class PhysicsEngineTest(QVPWorld world) : Component, IDrawsGizmos
{
    private const float RollingMarkLength = 0.06f;

    /// <summary>
    /// The collision handlers get no gizmos passed in, so DrawGizmos stores them here before it
    /// subscribes those handlers. Null until the first preview, so only code that a preview reaches
    /// may use it.
    /// </summary>
    private Gizmos drawing = null!;

    public List<ImpulseDefinition> Impulses { get; } = [];
    public bool IsRunning => world.Mode != QVPWorld.UpdateMode.None;

    public bool DrawSymulationLines { get; set; }
    public bool DrawRotationLines { get; set; }
    public bool ShowIsRolling { get; set; }
    public bool PrintCollisionStats { get; set; }
    public float TestDuration { get; set; } = 1;
    public float DeltaTime { get; set; } = 0.1f;

    public float HitPointSize { get; set; } = 0.4f;

    /// <summary>The four marks of a contact: its point, the first body at it, the second body after it, the first after it.</summary>
    public bool DrawCollision1 { get; set; }

    public bool DrawCollision2 { get; set; }
    public bool DrawCollision3 { get; set; }
    public bool DrawCollision4 { get; set; }

    public bool SphereCastOnUpdate { get; set; }
    public int SphereCastTimes { get; set; } = 1;

    public void Run()
    {
        // Halt stops every body, so after the impulses it would wipe them out. The mode comes
        // last, so that the world starts to step with the pushes already given.
        Halt();
        ApplyImpulses();
        world.Mode = QVPWorld.UpdateMode.FixedUpdate;
    }

    /// <summary>All bodies come to rest where the scene shows them.</summary>
    public void Halt()
    {
        world.Mode = QVPWorld.UpdateMode.None;
        world.InitializeWorldFromChildren();
        foreach (var body in world.World.PhysicsBodies)
            body.Stop();
    }

    public void DrawGizmos(Gizmos gizmos)
    {
        // A time step of 0 would make the step count in Preview infinite and its loop endless. In
        // a running world, the Halt below would end the run.
        if (IsRunning || !DrawSymulationLines || DeltaTime <= 0)
            return;

        drawing = gizmos;
        Halt();
        ApplyImpulses();
        // Attached just for the preview's own steps, so that the steps of a real run draw no
        // marks.
        world.World.OnCollision += OnCollisionGizmos;
        world.World.OnAfterCollision += OnAfterCollisionGizmos;
        Preview(world.World);
        world.World.OnCollision -= OnCollisionGizmos;
        world.World.OnAfterCollision -= OnAfterCollisionGizmos;
        // The preview has moved the bodies of the real world. This puts them back and takes their
        // speed from them.
        Halt();
    }

    protected override void OnCreate() => Halt();

    protected override void Update()
    {
        for (var cast = 0; SphereCastOnUpdate && cast < SphereCastTimes; cast++)
            PhysicsEngineMemoryTest.CastThrough(world.World, world.DefaultBodyDefinitions);
    }

    private void ApplyImpulses() => Impulses.ForEach(impulse => impulse.Apply());

    private void Preview(PhysicsWorld physics)
    {
        physics.Stats.Clear();
        // Rounded up, so that the whole duration is covered: 1 s in steps of 0.3 s is 3.33, which
        // makes 4 steps and shows 1.2 s.
        for (var step = 0; step < MathF.Ceiling(TestDuration / DeltaTime); step++)
        {
            foreach (var body in physics.PhysicsBodies)
            {
                // Drawn ahead of the step, from the state that the step is about to change. A body
                // at rest gets no line until something sets it moving.
                if (body.IsDynamic && body.MyMotion.IsMoving)
                    DrawStep(body);
            }
            physics.Step(DeltaTime);
        }
        if (PrintCollisionStats)
            App.Log.Info(physics.Stats.Describe(withSorting: false));
    }

    private void DrawStep(PhysicsBody body)
    {
        var (now, next) = (body.CurrentTransform, body.TransformAfterDelta(DeltaTime));
        var here = Lifted(now.Position);
        if (ShowIsRolling)
        {
            var mark = Vector3Ex.Up * (body.IsRolling ? RollingMarkLength : -RollingMarkLength);
            drawing.Line(here, here + mark, body.IsRolling ? Gizmos.Cyan : Gizmos.Yellow);
        }
        if (DrawRotationLines && body.GetShape<SphereShape>() is { } sphere)
        {
            DrawRotationLine(Vector3Ex.Up * sphere.Radius, Gizmos.Cyan);
            DrawRotationLine(Vector3Ex.Forward * sphere.Radius, Gizmos.Blue);
            DrawRotationLine(Vector3Ex.Right * sphere.Radius, Gizmos.Red);
        }
        drawing.Line(here, Lifted(next.Position), Color.White);

        // Joins a spot on the sphere's surface now with the same spot after the step. For a body
        // that doesn't turn, the line runs parallel to the white one.
        void DrawRotationLine(Vector3 spot, Color color)
            => drawing.Line(here + now.Rotation.Rotate(spot), Lifted(next.Position) + next.Rotation.Rotate(spot), color);
    }

    private void OnCollisionGizmos(ref Collision collision)
    {
        Mark(DrawCollision1, collision.CollisionPoint, Gizmos.Red);
        Mark(DrawCollision2, collision.Body1.TransformAtCollision.Position, Gizmos.Blue);
    }

    private void OnAfterCollisionGizmos(ref Collision collision)
    {
        Mark(DrawCollision3, collision.Body2.TransformResolution.Position, Gizmos.Green);
        Mark(DrawCollision4, collision.CollidingBody1.Position, Gizmos.Yellow);
    }

    private void Mark(bool isWanted, Vector3 point, Color color)
    {
        if (isWanted)
            drawing.Sphere(Lifted(point), HitPointSize, color);
    }

    private Vector3 Lifted(Vector3 point) => point.OnGround(Transform.Position.Y);
}
