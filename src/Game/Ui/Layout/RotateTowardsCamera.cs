namespace Vantaro;

/// <summary>Turns what it holds so that its forward axis points away from the camera.</summary>
public sealed class RotateTowardsCamera : Component
{
    public Vector3 Up { get; init; } = Vector3.UnitY;

    protected override void LateUpdate()
    {
        var toCamera = Scene.Camera.Position - Transform.Position;
        if (Vector3.Cross(toCamera, Up).LengthSquared() > 1e-8f)
            Transform.Rotation = Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, toCamera, Up));
    }
}
