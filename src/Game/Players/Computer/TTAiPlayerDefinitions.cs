namespace Vantaro;

/// <summary>The characters of the computer opponents, from the weakest to the strongest.</summary>
public sealed record TTAiPlayerDefinitions
{
    public required ImmutableArray<TTAiPlayerDefinition> Players { get; init; }

    public TTAiPlayerDefinition GetDefinition(int definitionIndex) => Players.AtClamped(definitionIndex);
}

public sealed record TTAiPlayerDefinition
{
    public required string Name { get; init; }

    /// <summary>Both speeds fall from their maximum to their minimum over <see cref="ShotsToMinSpeed"/> shots of a rally.</summary>
    public required FloatRange SpeedRange { get; init; }

    public required FloatRange JumpSpeedRange { get; init; }
    public required float ShotsToMinSpeed { get; init; }

    /// <summary>The timing of a hit as a share of its window.</summary>
    public required GaussParamsExtended Timing { get; init; }

    /// <summary>The window is always the full one, however fast the ball came.</summary>
    public bool RealTimeTiming { get; init; }

    /// <summary>The sideways aim from -1 to 1; negative is away from the rival.</summary>
    public required GaussParamsExtended XRange { get; init; }

    public required GaussParamsExtended XDefenseRange { get; init; }
    public required GaussParams Power { get; init; }

    /// <summary>The tempo: higher returns are slower.</summary>
    public required float HeightAboveNetMult { get; init; }

    public float ShotHeightMult { get; init; } = 1;
    public float SpinMult { get; init; } = 1;
    public float SpinAdd { get; init; }

    /// <summary>Being the weaker player counts times the reduction, and never by more than the maximum.</summary>
    public float MaxSkillDifference { get; init; } = 100;

    public float SkillDifferenceReduction { get; init; } = 1;

    public required GaussParams AttackWeight { get; init; }
    public required GaussParams AttackXWeight { get; init; }
    public required GaussParams AttackZWeight { get; init; }
    public required GaussParams DefenseWeight { get; init; }
    public required GaussParams DefenseXWeight { get; init; }
    public required GaussParams DefenseZWeight { get; init; }

    public float GetSpeed(int shotsInPoint) => SpeedRange.Lerp(1 - shotsInPoint / ShotsToMinSpeed);

    public float GetJumpSpeed(int shotsInPoint) => JumpSpeedRange.Lerp(1 - shotsInPoint / ShotsToMinSpeed);
}
