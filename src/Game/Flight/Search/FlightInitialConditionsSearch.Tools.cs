using static Vantaro.SimResultClasification;

namespace Vantaro;

// The two searches that only developer tools use.
public sealed partial class FlightInitialConditionsSearch
{
    /// <summary>Launch angles for the sweep; heights above the net for the aim-height search.</summary>
    public SearchBoundaryFloat AimBoundaries { get; } = new();

    public SearchBoundaryFloat AngularVelocityMagnitudeBoundaries { get; } = new();

    /// <summary>The hops that the sweep simulates in one frame; 0 means all of them.</summary>
    public int MaxStepsAtOnce { get; set; }

    /// <summary>A task that simulates every combination of spin, angle and speed, for the observer to watch.</summary>
    public IEnumerator<Wait> Search()
    {
        var combinations =
            from spin in AngularVelocityMagnitudeBoundaries
            from angle in AimBoundaries
            from speed in VelocityMagnitudeBoundaries
            select (speed, angle, spin);

        var hopsSincePause = 0;
        foreach (var (speed, angle, spin) in combinations)
        {
            if (MaxStepsAtOnce >= 1 && hopsSincePause >= MaxStepsAtOnce)
            {
                hopsSincePause = 0;
                yield return Wait.NextFrame;
            }
            Simulate(speed, angle, spin);
            hopsSincePause++;
        }
    }

    public void SearchWithoutStopping()
    {
        using var sweep = Search();
        while (sweep.MoveNext())
        {
        }
    }

    /// <summary>
    /// The aim with which a shot of this speed meets the net at or above a height. The result tells the aim alone, not its hop.
    /// </summary>
    public MaxResult FindMaxAimHeightAboveNet(
        float speed,
        float angularVelocityMagnitude,
        float netHeightToHit,
        float aimHeightAboveTable,
        Vector3 position,
        OptimumSearchType searchType)
    {
        var found = Bisection.Find(
            AimBoundaries,
            searchType,
            this,
            (search, aim) => search.FindAimResult(aim, speed, angularVelocityMagnitude, netHeightToHit, aimHeightAboveTable, position));
        return found with { SimResult = default };
    }

    /// <summary>Here a hop is in when it meets the net, with its middle at <paramref name="netHeightToHit"/> or above.</summary>
    public SimResult FindAimResult(
        float aimHeightAboveNet,
        float speed,
        float angularVelocityMagnitude,
        float netHeightToHit,
        float aimHeightAboveTable,
        Vector3 position)
    {
        var hop = Simulate(speed, GetAngle(aimHeightAboveNet, aimHeightAboveTable, position), angularVelocityMagnitude);
        return new(aimHeightAboveNet, hop, ClassifyAim(hop, netHeightToHit));
    }

    private SimResultClasification ClassifyAim(in SimulationResult hop, float netHeightToHit)
    {
        if (ApexMeasure(hop) < HeightBoundaries.Min)
            return Short;
        if (ApexMeasure(hop) > HeightBoundaries.Max)
            return Long;
        if (DistanceBeyondNet(hop) < 0)
            return Short;
        if (IsTooCloseToNet(hop.HeightOverNet))
            return hop.HeightOverNet + SymFlight.Radius < netHeightToHit ? Short : In;
        return ClassifyMiss(hop);
    }
}
