namespace Vantaro;

/// <summary>What a search has found. When it accepted nothing, the class of its result is not <c>In</c>.</summary>
public readonly record struct MaxResult(float Magnitude, int TotalSteps, SimResult SimResult)
{
    public bool IsIn => SimResult.ResultClasification == SimResultClasification.In;
}

/// <summary>One value that was tried, the hop that came of it, and the verdict.</summary>
public readonly record struct SimResult(float Magnitude, SimulationResult Simulation, SimResultClasification ResultClasification);

public enum SimResultClasification
{
    Long,
    Short,
    In,
}

public enum OptimumSearchType
{
    SearchMax,
    SearchMin,
}
