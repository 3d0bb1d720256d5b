namespace Vantaro;

/// <summary>Stands behind the server, and rises and turns with the tossed ball.</summary>
public sealed class TTCameraBehaviourServeCamera : TTCameraBehaviour
{
    /// <summary>Its z counts away from the net.</summary>
    public Vector3 OffsetFromPlayer { get; init; }

    public Vector3 LookAtPosition { get; init; }

    /// <summary>The shares of the ball's height by which the camera and the point that it looks at rise.</summary>
    public float OffsetYScale { get; init; }

    public float LookAtScale { get; init; }

    /// <summary>The share of the ball's x that the look follows.</summary>
    public float OffsetXScale { get; init; }

    public override void Update(float seconds)
    {
        if (Options.Player is not { } player)
            return;
        var ball = player.Match.Ball.Position;
        var offset = new Vector3(OffsetFromPlayer.X, OffsetFromPlayer.Y + ball.Y * OffsetYScale, OffsetFromPlayer.Z * player.TableSide);
        var lookAt = LookAtPosition + new Vector3(ball.X * OffsetXScale, ball.Y * LookAtScale, 0);
        EaseTowards(player.PlayerPosition.OnGround() + offset, lookAt, seconds);
    }
}
