namespace Vantaro;

public sealed record PhysicsBallConfig
{
    public required string BallHitTableSound { get; init; }
    public required string BallHitFloorSound { get; init; }
    public required string BallHitNetSound { get; init; }
    public required string ShoeSqueekSound { get; init; }

    /// <summary>How much of the real spin is shown.</summary>
    public required float VisualSpinMultiplier { get; init; }

    /// <summary>Degrees in a sixtieth of a second by which even a ball without spin is seen to roll forwards.</summary>
    public required float VisualSpinMinimum { get; init; }

    /// <summary>The most spin that a toss gets by chance, in revolutions per second.</summary>
    public required float MaxServeSpin { get; init; }

    /// <summary>With these two, racket-mode serves are calculated.</summary>
    public required PhysicMaterial BallMaterial { get; init; }

    public required PhysicMaterial TableMaterial { get; init; }

    public required SphereBodySettings DeadBall { get; init; }

    /// <summary>A dead ball that bounces this fast is as loud as a ball in play.</summary>
    public required float FullVolumeBounceSpeed { get; init; }

    public required float TableThickness { get; init; }
    public required float NetWidth { get; init; }

    /// <summary>The boards around the court, which keep a dead ball in sight.</summary>
    public required ImmutableArray<BoxCollider> Boards { get; init; }

    public string SoundOf(HitObjectTag hitObject) => hitObject switch
    {
        HitObjectTag.Table => BallHitTableSound,
        HitObjectTag.Net => BallHitNetSound,
        _ => BallHitFloorSound,
    };
}
