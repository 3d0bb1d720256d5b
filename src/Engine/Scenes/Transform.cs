namespace Vantaro.Engine;

/// <summary>A place in the left-handed world (x right, y up, z forward), relative to a parent's if it has one.</summary>
public sealed class Transform
{
    public Transform? Parent { get; set; }
    public Vector3 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;
    public Vector3 LocalScale { get; set; } = Vector3.One;

    public Vector3 Position
    {
        get => Parent?.ToWorld(LocalPosition) ?? LocalPosition;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From local to world space, for row vectors.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            var local = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
            local.Translation = LocalPosition;
            return Parent is null ? local : local * Parent.Matrix;
        }
    }

    /// <summary>The rotation that turns z to a direction and keeps the horizon level.</summary>
    public static Quaternion LookRotation(Vector3 direction)
    {
        var pitch = -MathF.Atan2(direction.Y, float.Hypot(direction.X, direction.Z));
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), pitch, 0);
    }

    public void LookAt(Vector3 target) => Rotation = LookRotation(target - Position);

    public Vector3 ToWorld(Vector3 point)
    {
        var inParent = LocalPosition + Vector3.Transform(point * LocalScale, LocalRotation);
        return Parent?.ToWorld(inParent) ?? inParent;
    }

    public Vector3 ToLocal(Vector3 point)
    {
        var inParent = Parent?.ToLocal(point) ?? point;
        return Vector3.Transform(inParent - LocalPosition, Quaternion.Inverse(LocalRotation)) / LocalScale;
    }
}
