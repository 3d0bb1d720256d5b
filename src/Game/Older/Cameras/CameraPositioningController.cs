namespace Vantaro;

/// <summary>Keeps the two places of the coming hit, for a camera that wants to be placed by them.</summary>
public sealed class CameraPositioningController : GameComponent
{
    public Vector3 HitPosition { get; private set; }
    public Vector3 PlayerPositionWhenHit { get; private set; }

    public void SetPositionInfo(Vector3 hitPosition, Vector3 playerPositionWhenHit)
        => (HitPosition, PlayerPositionWhenHit) = (hitPosition, playerPositionWhenHit);
}
