namespace Vantaro;

/// <summary>One particle: what chance gave it at its birth, and where it is now. Places count from the emitter's middle.</summary>
public record struct ParticleUnit
{
    public required SpriteShape Sprite { get; init; }
    public float StartTime { get; init; }
    public float MaxLife { get; init; }
    public float Scale { get; init; }
    public Vector2 Velocity { get; init; }
    public Vector2 GeneratedPosition { get; init; }

    /// <summary>Where on the screen the emitter was.</summary>
    public Vector2 StartPoint { get; init; }

    public float OrtoDistance { get; init; }

    public Vector2 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; }
    public float LocalScale { get; set; }
    public Color Color { get; set; }

    public readonly float EndTime => StartTime + MaxLife;
}
