namespace Vantaro;

/// <summary>One way to move the camera of a first-generation match. The config holds its numbers; a match runs a copy.</summary>
public abstract record CameraBehaviour
{
    public CameraPosition Position { get; init; }

    /// <summary>Rates of easing, per second.</summary>
    public float MoveSpeed { get; init; }

    public float RotSpeed { get; init; }

    public abstract (Vector3 Position, Quaternion Rotation) DesiredPose();

    public virtual void Start(Camera camera, bool instant)
    {
        if (instant)
            (camera.Position, camera.Rotation) = DesiredPose();
    }

    public virtual void Update(Camera camera, Clock clock)
    {
        var (position, rotation) = DesiredPose();
        camera.EasePosition(position, clock.Delta * MoveSpeed);
        camera.EaseRotation(rotation, clock.Delta * RotSpeed);
    }
}
