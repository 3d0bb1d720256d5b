namespace Vantaro.Engine;

/// <summary>How lively a surface is, and how that is combined with the liveliness of what hits it.</summary>
public sealed record PhysicMaterial
{
    public required float Bounciness { get; init; }
    public required PhysicMaterialCombine BounceCombine { get; init; }
}

public enum PhysicMaterialCombine
{
    Average,
    Multiply,
    Minimum,
    Maximum,
}
