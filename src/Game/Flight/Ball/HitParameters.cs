namespace Vantaro;

/// <summary>What a hit passes on to the player who has to return it.</summary>
public readonly record struct HitParameters(float AttackPoints, float ReductionFactor, float OpponentDefensePoints, float Quality);
