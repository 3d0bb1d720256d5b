namespace Vantaro;

/// <summary>A body in a scene. After every frame it goes where the physics has put it, at its own height.</summary>
public sealed class QVPBody : Component
{
    public QVPBody(QVPShape? collider) => Collider = collider is null ? null : Add(collider);

    public string Name { get; init; } = "Body";
    public PhysicsBody Body { get; init; } = new();
    public QVPShape? Collider { get; }

    public bool UpdateTransform { get; set; } = true;
    public bool SkipUpdateForAFrame { get; set; }

    /// <summary>What gives the body its first position and then follows it; without one, this component's own.</summary>
    public Transform? PositionUpdateTransform { get; set; }

    public Transform? RotationUpdateTransform { get; set; }

    /// <summary>The body with its collider's shape, at the place where it stands in the scene; none without a shape.</summary>
    public PhysicsBody? GetBodyWithShape()
    {
        if (Collider?.Shape is not { } shape)
        {
            ReportMissingShape(App.Log, Name);
            return null;
        }

        Body.Shape = shape;
        Body.SetMotorTransform(PositionUpdateTransform ?? Transform, RotationUpdateTransform ?? Transform);
        return Body;
    }

    public void SyncMotorTransform() => Show(Body.CurrentTransform);

    /// <summary>Shows the body a share of the way to where the next step will take it.</summary>
    public void SyncMotorTransformWithTime(float fixedDelta, float t)
        => Show(PhysicsBody.Transform.Lerp(Body.CurrentTransform, Body.TransformAfterDelta(fixedDelta), t));

    internal static void ReportMissingShape(Log log, string name) => log.Error($"{name} has not got any shape");

    protected override void LateUpdate()
    {
        if (UpdateTransform && !SkipUpdateForAFrame)
            SyncMotorTransform();
        SkipUpdateForAFrame = false;
    }

    private void Show(in PhysicsBody.Transform pose)
    {
        (PositionUpdateTransform ?? Transform).Position = pose.Position.OnGround(Transform.Position.Y);
        (RotationUpdateTransform ?? Transform).Rotation = pose.Rotation;
    }
}
