/*
 * Derives the rotation from the direction between the two given points, so the pose is the same at
 * each call.
 */
namespace Vantaro;

/// <summary>A fixed view.</summary>
public sealed record LookAtCamera(Vector3 CameraPosition, Vector3 LookPosition) : CameraBehaviour
{
    public override (Vector3 Position, Quaternion Rotation) DesiredPose()
        => (CameraPosition, Transform.LookRotation(LookPosition - CameraPosition));
}
