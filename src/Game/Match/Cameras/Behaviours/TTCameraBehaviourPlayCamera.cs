namespace Vantaro;

/// <summary>The rally view: from behind and above the place where the player will meet the ball.</summary>
public sealed class TTCameraBehaviourPlayCamera : TTCameraBehaviour
{
    /// <summary>Its x counts towards the side on which the player stands, its z away from the net.</summary>
    public Vector3 OffsetFromHitPoint { get; init; }

    /// <summary>Always to the player's right, so that the camera doesn't change shoulders between forehand and backhand.</summary>
    public float OffsetToRight { get; init; }

    /// <summary>From the net, in half lengths of the table. Over this range the camera rises by <see cref="HeightRange"/>.</summary>
    public FloatRange DistanceRange { get; init; }

    public FloatRange HeightRange { get; init; }

    /// <summary>From the net, in half lengths of the table.</summary>
    public float MinDistance { get; init; } = 1;

    public Vector3 LookAtPoint { get; init; }

    /// <summary>0 looks at the point, 1 straight along the table.</summary>
    public float LookStraightStrength { get; init; } = 1;

    /// <summary>The share of the camera's retreat by which its look comes back too, so that the feet stay in the picture.</summary>
    public float LookBackStrength { get; init; }

    /// <summary>Follows the player's feet instead of the contact.</summary>
    public bool UsePlayerPosition { get; init; }

    public bool UpdateWhenBallNotGoingTowardsPlayer { get; init; }

    /// <summary>The height follows the distance of the point that is followed, not that of the camera.</summary>
    public bool UseOrigPositionForOffset { get; init; }

    public override void Update(float seconds)
    {
        if (Options.Player is { } player && (player.BallFlyingTowardsMe || UpdateWhenBallNotGoingTowardsPlayer))
            UpdateCameras(player, FollowedPoint(player).OnGround(), seconds);
    }

    private Vector3 FollowedPoint(TableTennisPlayerBase player) => (player.BallFlyingTowardsMe, UsePlayerPosition) switch
    {
        (true, true) => player.PlayerPositionWhenHit,
        (true, false) => player.HitPosition,
        (false, true) => player.PlayerPosition,
        (false, false) => player.PlayerPosition + Vector3.UnitX * (player.HitPosition.X - player.PlayerPositionWhenHit.X),
    };

    private void UpdateCameras(TableTennisPlayerBase player, Vector3 ground, float seconds)
    {
        var middle = ground.X - OffsetToRight * player.TableSide;
        var x = middle + MathEx.Sign(player.PlayerPosition.X - ground.X) * OffsetFromHitPoint.X;
        var z = AwayFromNet(ground.Z + MathF.Abs(OffsetFromHitPoint.Z) * player.TableSide, MinDistance);
        var distance = MathF.Abs(UseOrigPositionForOffset ? ground.Z : z) / Table.HalfLength;
        var y = OffsetFromHitPoint.Y + HeightRange.Lerp(DistanceRange.InverseLerp(distance));
        var lookX = MathEx.Lerp(LookAtPoint.X, middle + OffsetFromHitPoint.X, LookStraightStrength);
        var retreat = z - MathEx.Sign(z) * MinDistance * Table.HalfLength;
        EaseTowards(new Vector3(x, y, z), new Vector3(lookX, LookAtPoint.Y, LookAtPoint.Z + retreat * LookBackStrength), seconds);
    }
}
