namespace Vantaro;

/// <summary>A rigid-body world in a scene. It is built from the bodies and shapes below this component.</summary>
public sealed class QVPWorld : Component
{
    public const float FixedStep = 0.02f;

    public enum UpdateMode
    {
        /// <summary>In steps of <see cref="FixedStep"/>.</summary>
        FixedUpdate,

        /// <summary>Once a frame.</summary>
        Update,

        /// <summary>By whoever calls <see cref="UpdateWithTimestep"/>.</summary>
        QVUpdate,
        None,
    }

    public PhysicsWorld World { get; init; } = new();
    public bool StartSymOnAwake { get; init; }
    public UpdateMode Mode { get; set; }

    /// <summary>The surface of the static bodies that are made for bare shapes.</summary>
    public PhysicsBodyDefinition DefaultBodyDefinitions { get; init; } = new();

    public bool PrintCollisionStats { get; set; }
    public float QvUpdateNumberPerSec { get; set; } = 10;
    public float QvTimestep => 1 / QvUpdateNumberPerSec;

    /// <summary>The time that has passed and is too short for another step.</summary>
    public float CurrentTime { get; set; }

    /// <summary>Builds the world anew. Bodies keep their motion, and start from where they stand in the scene.</summary>
    public void InitializeWorldFromChildren()
    {
        World.ClearAllBodies();
        AddBodiesBelow(this);
    }

    public void QVUpdate(float deltaTime)
    {
        if (PrintCollisionStats)
            World.Stats.Clear();
        World.Step(deltaTime);
        if (PrintCollisionStats)
            App.Log.Info(World.Stats.Describe(withSorting: true));
    }

    /// <summary>Steps at the world's own rate.</summary>
    /// <returns>The share of a step that is left over, for <see cref="QVPBody.SyncMotorTransformWithTime"/>.</returns>
    public float UpdateWithTimestep(float deltaTime) => TakeSteps(deltaTime, QvTimestep);

    protected override void OnCreate()
    {
        if (StartSymOnAwake)
            InitializeWorldFromChildren();
    }

    protected override void Update()
    {
        if (Mode == UpdateMode.FixedUpdate)
            TakeSteps(App.Clock.Delta, FixedStep);
        else if (Mode == UpdateMode.Update)
            QVUpdate(App.Clock.Delta);
    }

    private float TakeSteps(float deltaTime, float step)
    {
        for (CurrentTime += deltaTime; CurrentTime >= step; CurrentTime -= step)
            QVUpdate(step);
        return CurrentTime / step;
    }

    private void AddBodiesBelow(Component parent)
    {
        foreach (var child in parent.Children.Where(child => child.IsEnabled))
        {
            if (child is QVPBody body)
                World.AddPhysicsBody(body.GetBodyWithShape());
            else if (child is QVPShape shape && shape != (parent as QVPBody)?.Collider)
                World.AddPhysicsBody(CreateStaticBody(shape));

            if (child is not QVPCompositeLineCollider)
                AddBodiesBelow(child);
        }
    }

    private PhysicsBody? CreateStaticBody(QVPShape collider)
    {
        if (collider.Shape is not { } shape)
        {
            QVPBody.ReportMissingShape(App.Log, collider.Name);
            return null;
        }

        var body = new PhysicsBody { Shape = shape, Tag = collider.Tag, PhysicsDefinitions = DefaultBodyDefinitions };
        body.SetMotorTransform(collider.Transform, collider.Transform);
        return body;
    }
}
