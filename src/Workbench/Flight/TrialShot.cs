namespace Vantaro.Workbench;

/// <summary>A shot as a player chooses it, planned the way the players do.</summary>
/// <param name="From">Where the ball is hit.</param>
/// <param name="Aim">A point of the other half; only the direction towards it counts.</param>
/// <param name="HeightAboveNet">Of the point over the net at which the launch is pointed.</param>
/// <param name="Spin">Revolutions per second; topspin is positive.</param>
/// <param name="Strength">0 is the slowest speed that lands in, 1 the fastest.</param>
/// <param name="IsServe">Whether it has to bounce on the own half first.</param>
public readonly record struct TrialShot(Vector3 From, Vector3 Aim, float HeightAboveNet, float Spin, float Strength, bool IsServe = false)
{
    public ShotQuery Query => new(From, Aim - From, HeightAboveNet, Spin, IsServe);
    public float Angle => Query.Angle;

    /// <summary>A sound return from the near end.</summary>
    public static TrialShot RandomReturn(Random random) => new(
        From: new(random.Range(-0.8f, 0.8f), random.Range(0.8f, 1.1f), random.Range(-2.4f, -1.3f)),
        Aim: new(random.Range(-0.5f, 0.5f), 0, 0.7f),
        HeightAboveNet: random.Range(0.35f, 1.1f),
        Spin: random.Range(-25, 40),
        Strength: random.Range(0.2f, 0.8f));

    /// <summary>Any launch from the near end, sound or not. Many meet the net, and many its very top.</summary>
    public static FlightParams RandomLaunch(Random random)
    {
        var from = new Vector3(random.Range(-0.9f, 0.9f), random.Range(0.79f, 1.3f), random.Range(-2.4f, -0.2f));
        var overNet = new Vector3(random.Range(-0.8f, 0.8f), Table.NetTop + random.Range(-0.4f, 0.9f), 0);
        var spin = new Vector3(random.Range(-40, 60), 0, 0) + random.InsideUnitSphere() * 10;
        return new(from, (overNet - from).Normalized() * random.Range(1, 14), spin);
    }

    public PlannedShot Plan(ShotSearch search)
    {
        var slowest = search.FindSpeed(Query, OptimumSearchType.SearchMin);
        var speeds = new FloatRange(slowest.Magnitude, search.FindSpeed(Query, OptimumSearchType.SearchMax).Magnitude);
        var launch = Query.Launch(float.Lerp(speeds.Min, speeds.Max, Strength));
        return new(slowest.IsIn, speeds, new(launch, search.SymFlight) { DeltaTime = Query.Step });
    }
}

public readonly record struct PlannedShot(bool CanLandIn, FloatRange Speeds, FlightSimulator.SequenceSimulationParams Simulation);
