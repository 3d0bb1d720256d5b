namespace Vantaro;

public sealed record HeadroomConfig
{
    /// <summary>The ball is kept this far below the picture's upper edge, where the score boards are.</summary>
    public required float MarginDegrees { get; init; }

    public required float MaxDegrees { get; init; }
    public required float LookAheadSeconds { get; init; }

    /// <summary>Rates of easing, per second.</summary>
    public required float OpenSpeed { get; init; }

    public required float CloseSpeed { get; init; }
}

/// <summary>By how much the picture must open upwards for a high ball to stay in it.</summary>
public sealed class Headroom(HeadroomConfig config)
{
    public float Degrees { get; private set; }

    public void Clear() => Degrees = 0;

    public void Update(Camera camera, PhysicsBall? ball, float seconds)
    {
        var needed = ball is { IsBallInGame: true, FlightSequence.IsActive: true } ? NeededFor(camera, ball) : 0;
        Degrees = MathEx.Lerp(Degrees, needed, seconds * (needed > Degrees ? config.OpenSpeed : config.CloseSpeed));
    }

    private float NeededFor(Camera camera, PhysicsBall ball)
    {
        var rising = Math.Clamp(ball.Velocity.Y / -SceneGravity.Vector.Y, 0, config.LookAheadSeconds);
        var highest = ball.Position + ball.Velocity * rising + SceneGravity.Vector * (rising * rising / 2);
        var seen = Vector3.Transform(highest - camera.Position, Quaternion.Conjugate(camera.Rotation));
        var aboveMiddle = float.RadiansToDegrees(MathF.Atan2(seen.Y, seen.Z));
        return Math.Clamp(aboveMiddle + config.MarginDegrees - camera.FieldOfViewDegrees / 2, 0, config.MaxDegrees);
    }
}
