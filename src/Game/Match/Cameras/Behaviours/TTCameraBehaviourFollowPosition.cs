namespace Vantaro;

/// <summary>Slides along with the planned contact, without turning.</summary>
public sealed class TTCameraBehaviourFollowPosition : TTCameraBehaviour
{
    private Vector3 hitPosition;
    private Vector3 offsetSigns = Vector3.One;

    /// <summary>Its x counts towards the side of the stroke, its z towards the player's end.</summary>
    public Vector3 CameraOffset { get; init; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; init; }

    /// <summary>The least distance from the net, in half lengths of the table.</summary>
    public float MinZTableLength { get; init; } = 1;

    public override void Update(float seconds)
    {
        var position = hitPosition.OnGround() + offsetSigns * CameraOffset;
        EaseTowards(position with { Z = AwayFromNet(position.Z, MinZTableLength) }, QuaternionEx.Euler(Rotation), seconds);
    }

    protected override void OnStart() => Controller.OnHitPointUpdatePos = SetupUpdate;

    private void SetupUpdate(Vector3 position, float cameraOffsetSignX, float cameraOffsetSignZ)
        => (hitPosition, offsetSigns) = (position, new Vector3(MathEx.Sign(cameraOffsetSignX), 1, MathEx.Sign(cameraOffsetSignZ)));
}
