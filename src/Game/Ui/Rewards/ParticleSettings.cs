namespace Vantaro;

/// <summary>What a <see cref="Particle2D"/> emits. Curves run over a particle's life, from 0 to 1; each may be left out.</summary>
public sealed record ParticleSettings
{
    /// <summary>Each particle shows one of them.</summary>
    public ImmutableArray<string> Sprites { get; init; } = [];

    /// <summary>The longer side of a particle whose size is 1.</summary>
    public float SpriteSize { get; init; } = 32;

    public Particle2D.Emitter Emitter { get; init; }

    /// <summary>Particles stay where they came from when the emitter moves.</summary>
    public bool WorldSpace { get; init; }

    /// <summary>Seconds between two particles.</summary>
    public float SpawnRate { get; init; } = 0.1f;

    /// <summary>Emits without a limit. Otherwise a cycle of <see cref="Duration"/> has <see cref="MaxParticles"/>.</summary>
    public bool Looping { get; init; } = true;

    public float Duration { get; init; } = 2;
    public int MaxParticles { get; init; } = 10;

    /// <summary>No second cycle follows.</summary>
    public bool PlayOnce { get; init; }

    public FloatRange LifeTime { get; init; } = new(1, 1);
    public FloatRange Size { get; init; } = new(1, 1);
    public AnimationCurve? SizeRate { get; init; }

    /// <summary>The speed at the start, in units a second.</summary>
    public FloatRange Power { get; init; }

    /// <summary>Its direction, clockwise from straight up.</summary>
    public FloatRange AngleDegrees { get; init; } = new(-180, 180);

    /// <summary>Scales the way that the start speed has made.</summary>
    public AnimationCurve? AccelerationRate { get; init; }

    /// <summary>Moves a particle by this times its age squared; y is down.</summary>
    public Vector2 Force { get; init; }

    public Vector3 MinRotationDegrees { get; init; }
    public Vector3 MaxRotationDegrees { get; init; }

    /// <summary>A rate of 1 turns by 600 degrees a second. Turning about x or y makes a particle flutter.</summary>
    public AnimationCurve? RotationRateX { get; init; }

    public AnimationCurve? RotationRateY { get; init; }
    public AnimationCurve? RotationRateZ { get; init; }

    /// <summary>Spread evenly over the life; fewer than two leave it white.</summary>
    public ImmutableArray<Color> Colors { get; init; } = [];

    /// <summary>How much of the way to the emitter's target is done.</summary>
    public AnimationCurve? TravelRate { get; init; }

    /// <summary>The swing across that way.</summary>
    public FloatRange OrtoDistance { get; init; }

    public AnimationCurve? OrtoRate { get; init; }

    public Color GetColor(float life)
    {
        if (Colors.Length < 2)
            return Color.White;
        var place = MathEx.Clamp01(life) * (Colors.Length - 1);
        var index = Math.Min((int)place, Colors.Length - 2);
        return Color.Lerp(Colors[index], Colors[index + 1], place - index);
    }
}

/// <summary>The particle effects of the interface.</summary>
public sealed record ParticlesConfig
{
    /// <summary>Icons between a counter and what was bought or won. Its sprite is the counter's.</summary>
    public required ParticleSettings FlyIn { get; init; }

    /// <summary>A burst of stars from something won.</summary>
    public required ParticleSettings Sparkles { get; init; }
}
