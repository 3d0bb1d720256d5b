namespace Vantaro;

/// <summary>What the camera asks of a player who is a bare racket.</summary>
public interface IRacketPlayer
{
    Vector3 RacketPosition { get; }

    /// <summary>The top of the coming ball's flight after its bounce on this half.</summary>
    Vector3 HighestPositionAfterRebound { get; }
}

/// <summary>The view of a bare racket: it steps to where the ball will come up, and holds still over the player's own shot.</summary>
public sealed class TTCameraBehaviourRacketPlayer : TTCameraBehaviour, IRacketView
{
    public Vector3 CameraDisplace { get; init; } = new(0, 2, 3.75f);
    public float CamLookAtYDisplace { get; init; }
    public float CamPosXFactor { get; init; } = 1.5f;
    public float CamPosZFactor { get; init; } = 0.75f;
    public FloatRange ZRange { get; init; } = new(-1, 10);
    public float ViewDirectionFactor { get; init; } = 1;
    public float Xtoz { get; init; }
    public float ServeViewDirectionFactor { get; init; }

    /// <summary>Before a serve: how much of the x of the own ball, or of the receiving racket, the camera follows.</summary>
    public float Racketx { get; init; }

    /// <summary>
    /// Follows the ball's place at <see cref="FocusPointTime"/>, a share of its flight after the bounce, not its highest one.
    /// </summary>
    public bool RecalculateFocusPoint { get; init; }

    public float FocusPointTime { get; init; }

    public override void Update(float seconds)
    {
        if (Options.Player is not ({ } player and IRacketPlayer racket))
            return;
        var (position, rotation) = DesiredPose(player, racket);
        Camera.EasePosition(position, seconds * MoveSpeed);
        Camera.EaseRotation(rotation, seconds * MoveSpeed);
        Camera.EaseFieldOfView(Fov, seconds * MoveSpeed);
    }

    private (Vector3 Position, Quaternion Rotation) DesiredPose(TableTennisPlayerBase player, IRacketPlayer racket)
    {
        var ball = player.Match.Ball;
        if (player.IsInServe || ball.FlightSequence.GetStageThatStartsFromTableSide(player.TableSide) is not { } bounce)
            return WaitingPose(player, racket);
        if (ball.PlayerThatHitBall == player)
            return (Camera.Position, Camera.Rotation);
        var focus = RecalculateFocusPoint ? bounce.Flight.PositionAt(bounce.Duration * FocusPointTime) : racket.HighestPositionAfterRebound;
        return this.ReceivingPose(focus, player.TableSide);
    }

    private (Vector3, Quaternion) WaitingPose(TableTennisPlayerBase player, IRacketPlayer racket)
    {
        var receiverX = player.Match.Other(player) is { IsInServe: true } ? racket.RacketPosition.X : 0;
        var x = (player.IsInServe ? player.Match.Ball.Position.X : receiverX) * Racketx;
        return this.WaitingPose(x, x * ServeViewDirectionFactor, player.TableSide);
    }
}
