namespace Vantaro;

public sealed record HeadroomConfig
{
    /// <summary>Ball and rival are kept this far below the picture's upper edge, where the score boards are.</summary>
    public required float MarginDegrees { get; init; }

    public required float MaxDegrees { get; init; }
    public required float LookAheadSeconds { get; init; }

    /// <summary>Rates of easing, per second.</summary>
    public required float OpenSpeed { get; init; }

    public required float CloseSpeed { get; init; }
}

/// <summary>By how much the picture must open upwards for a high ball, or a rival who stands far back, to be seen.</summary>
public sealed class Headroom(HeadroomConfig config)
{
    private static readonly Vector3 FaceToHair = new(0, 0.1f, 0);

    public float Degrees { get; private set; }

    public void Clear() => Degrees = 0;

    /// <param name="player">Whom the view is about. Without anybody the picture stays as it is framed.</param>
    public void Update(Camera camera, TableTennisPlayerBase? player, float seconds)
    {
        var needed = 0f;
        if (player?.Match.Other(player) is { } rival)
            needed = NeededFor(camera, rival.Body.Head + FaceToHair);
        if (player?.Match.Ball is { IsBallInGame: true, FlightSequence.IsActive: true } ball)
            needed = MathF.Max(needed, NeededFor(camera, HighestPlaceAhead(ball)));
        Degrees = MathEx.Lerp(Degrees, needed, seconds * (needed > Degrees ? config.OpenSpeed : config.CloseSpeed));
    }

    private Vector3 HighestPlaceAhead(PhysicsBall ball)
    {
        var rising = Math.Clamp(ball.Velocity.Y / -SceneGravity.Vector.Y, 0, config.LookAheadSeconds);
        return ball.Position + ball.Velocity * rising + SceneGravity.Vector * (rising * rising / 2);
    }

    private float NeededFor(Camera camera, Vector3 place)
    {
        var seen = Vector3.Transform(place - camera.Position, Quaternion.Conjugate(camera.Rotation));
        var aboveMiddle = float.RadiansToDegrees(MathF.Atan2(seen.Y, seen.Z));
        return Math.Clamp(aboveMiddle + config.MarginDegrees - camera.FieldOfViewDegrees / 2, 0, config.MaxDegrees);
    }
}
