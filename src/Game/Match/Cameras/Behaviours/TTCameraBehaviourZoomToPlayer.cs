namespace Vantaro;

/// <summary>Cuts to a player and closes in on the face.</summary>
public sealed class TTCameraBehaviourZoomToPlayer : TTCameraBehaviour
{
    private Vector3 posToAim;

    public Vector3 InitialPositionOffset { get; init; }

    /// <summary>Where it ends, seen from the player's feet: degrees from z towards x, then the distance and the height.</summary>
    public float Angle { get; init; }

    public float HorizontalDistance { get; init; }
    public float Height { get; init; }

    /// <summary>From the face.</summary>
    public Vector3 LookAtOffset { get; init; }

    public override void Update(float seconds)
    {
        if (Options.Player is not TableTennisAvatarPlayer player)
            return;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle));
        Camera.EasePosition(posToAim + new Vector3(sin * HorizontalDistance, Height, cos * HorizontalDistance), seconds * MoveSpeed);
        Camera.EaseRotation(Transform.LookRotation(player.Body.Head + LookAtOffset - Camera.Position), seconds * RotationSpeed);
    }

    protected override void OnStart()
    {
        if (Options.Player is not TableTennisAvatarPlayer player)
            return;
        posToAim = player.PlayerPosition;
        Camera.Place(posToAim + InitialPositionOffset, player.Body.Head + LookAtOffset, Fov);
        Controller.Cut();
    }
}
