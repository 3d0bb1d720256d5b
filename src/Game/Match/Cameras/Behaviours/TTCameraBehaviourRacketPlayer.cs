namespace Vantaro;

/// <summary>What the camera asks of a player who is a bare racket.</summary>
public interface IRacketPlayer
{
    Vector3 RacketPosition { get; }

    /// <summary>The top of the coming ball's flight after its bounce on this half.</summary>
    Vector3 HighestPositionAfterRebound { get; }
}

/// <summary>The view of a bare racket: it steps to where the ball will come up, and holds still over the player's own shot.</summary>
public sealed class TTCameraBehaviourRacketPlayer : TTCameraBehaviour
{
    /// <summary>Its z counts from the end of the table.</summary>
    public Vector3 CameraDisplace { get; init; } = new(0, 2, 3.75f);

    /// <summary>Above the table's top.</summary>
    public float CamLookAtYDisplace { get; init; }

    /// <summary>How much of the coming ball's place the camera follows.</summary>
    public float CamPosXFactor { get; init; } = 1.5f;

    public float CamPosZFactor { get; init; } = 0.75f;

    /// <summary>How far it may step forwards, in half lengths of the table.</summary>
    public FloatRange ZRange { get; init; } = new(-1, 10);

    /// <summary>0 looks at the middle line, 1 straight along the table.</summary>
    public float ViewDirectionFactor { get; init; } = 1;

    public float ServeViewDirectionFactor { get; init; }

    /// <summary>Before a serve: how much of the x of the own ball, or of the receiving racket, the camera follows.</summary>
    public float Racketx { get; init; }

    /// <summary>Metres that it backs away for each metre to a side.</summary>
    public float Xtoz { get; init; }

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
        return ReceivingPose(focus, player.TableSide);
    }

    private (Vector3, Quaternion) WaitingPose(TableTennisPlayerBase player, IRacketPlayer racket)
    {
        var receiverX = player.Match.Other(player) is { IsInServe: true } ? racket.RacketPosition.X : 0;
        var x = (player.IsInServe ? player.Match.Ball.Position.X : receiverX) * Racketx;
        return LookingAt(Eye(x, forwards: 0, player.TableSide), x * ServeViewDirectionFactor, 0);
    }

    private (Vector3, Quaternion) ReceivingPose(Vector3 focus, float side)
    {
        var forwards = ZRange.Clamp(CamPosZFactor * (side - focus.Z / Table.HalfLength)) * Table.HalfLength;
        var eye = Eye(focus.X * CamPosXFactor, forwards, side);
        return LookingAt(eye, ViewDirectionFactor * eye.X, Xtoz * MathF.Abs(eye.X) * side - forwards);
    }

    private Vector3 Eye(float followedX, float forwards, float side)
    {
        var x = followedX + CameraDisplace.X;
        return new(x, CameraDisplace.Y, (Table.HalfLength + CameraDisplace.Z + MathF.Abs(x) * Xtoz) * side - forwards);
    }

    private (Vector3, Quaternion) LookingAt(Vector3 eye, float x, float z)
        => (eye, Transform.LookRotation(new Vector3(x, Table.TabletopY + CamLookAtYDisplace, z) - eye));
}
