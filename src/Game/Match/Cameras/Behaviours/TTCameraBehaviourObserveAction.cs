namespace Vantaro;

/// <summary>Glides to a fixed place, with the field of view that the camera has.</summary>
public sealed class TTCameraBehaviourObserveAction : TTCameraBehaviour
{
    public Vector3 CameraObservePosition { get; init; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 CameraObserveRotation { get; init; }

    public override void Update(float seconds)
    {
        Camera.EasePosition(CameraObservePosition, seconds * MoveSpeed);
        Camera.EaseRotation(QuaternionEx.Euler(CameraObserveRotation), seconds * RotationSpeed);
    }
}
