namespace Vantaro;

public sealed record TutorialConfig
{
    /// <summary>The share of a match's speed at which the lessons are played.</summary>
    public required float Speed { get; init; }

    /// <summary>Where they are no stage, which has its own.</summary>
    public required string ArenaName { get; init; }

    public required FeederConfig Feeder { get; init; }

    /// <summary>The targets of the aiming lesson, in their order.</summary>
    public required ImmutableArray<HighlightDefinition> MarkerSetups { get; init; }

    /// <summary>After so many shots beside a short target, the backspin is shown once more.</summary>
    public required int MaxMissedTargets { get; init; }

    /// <summary>From the coach's feet.</summary>
    public required Vector3 MsgBubbleOffset { get; init; }

    /// <summary>A point of the world, as is the next.</summary>
    public required Vector3 InstructionBubbleOffset { get; init; }

    public required Vector3 TimingBubbleOffset { get; init; }
    public required UIHandConfig Hand { get; init; }
}

public sealed record FeederConfig
{
    /// <summary>Below zero: a serve is aimed down at its own half.</summary>
    public required float ServeHeightAboveNet { get; init; }

    public required float HeightAboveNet { get; init; }
    public required float FloorMoveSpeed { get; init; }

    /// <summary>Between the slowest shot that is in, at 0, and the fastest, at 1.</summary>
    public required float Strength { get; init; }

    public required string HitSound { get; init; }
}
