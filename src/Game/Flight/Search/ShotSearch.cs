namespace Vantaro;

/// <summary>The shot search as shooters use it. Each question brings all of its settings, so no answer depends on an earlier one.</summary>
public sealed class ShotSearch(BallFlightConstants constants)
{
    private readonly FlightInitialConditionsSearch search = new(constants);

    /// <summary>The model by which a found shot flies.</summary>
    public BallFlight SymFlight => search.SymFlight;

    /// <summary>The slowest or the fastest speed at which the shot lands in.</summary>
    public MaxResult FindSpeed(in ShotQuery shot, OptimumSearchType end)
    {
        search.VelocityMagnitudeBoundaries.Max = shot.FastestLaunch;
        search.SymDeltaTime = shot.Step;
        search.Setup(shot.Direction, shot.Contact);
        return search.FindMaxAcceptableVelocity(shot.Angle, shot.Spin, end, shot.IsServe);
    }
}
