/*
 * Turns the transform and the settings into a launch, which GetShot hands out and DrawGizmos draws
 * and judges. OnCreate must have run first, since it makes the search and the two flight models
 * that all of this uses. GetShot sets up the search, finds a speed if asked to, and wraps the
 * launch with the limits of the plan. DrawGizmos calls GetShot itself, so drawing also renews the
 * found speed, the step count and the verdict. The flight sequence is one shared buffer that holds
 * whichever plan was filled in last.
 */
namespace Vantaro.Workbench;

/// <summary>Stands where a shot starts, facing its way, and draws what the flight models and the whole plan make of it.</summary>
public sealed partial class BallHitTest : GameComponent, IDrawsGizmos
{
    private const float DrawnSeconds = 5;
    private const float NetMargin = 0.2f * Table.HalfLength;

    private readonly FlightSequence flightSequence = new();
    private FlightInitialConditionsSearch search = null!;
    /// <summary>
    /// Used by position: 0 is the analytic model, 1 the one with spin and drag. UsedBallFlight and
    /// DrawGizmos both rely on this order.
    /// </summary>
    private ImmutableArray<BallFlight> integrators;

    public float VelocityMagnitude { get; set; } = 5;
    public float AngularVelocityMagnitude { get; set; } = 25;
    public Vector3 AdditionalAngular { get; set; }
    public float AimHeightAboveNet { get; set; } = 0.6f;
    public float AimHeightAboveTable { get; set; } = FlightInitialConditionsSearch.AimHeightAboveTable;
    public bool IsServe { get; set; }

    /// <summary>The speed is then searched: <see cref="MinMaxRange"/> of the way from the slowest that lands in to the fastest.</summary>
    public bool OptimizeVelocity { get; set; } = true;

    public float MinMaxRange { get; set; } = 0.5f;

    /// <summary>Searches and plans use the model with spin and drag, and not the analytic one.</summary>
    public bool UsesDrag { get; set; } = true;

    public float SymDeltaTime { get; set; } = 0.1f;
    public float SymSeqDeltaTime { get; set; } = 0.02f;

    /// <summary>The flights that are drawn: blue, white and yellow.</summary>
    public bool AnalyticIntegrator { get; set; } = true;

    public bool PhysicIntegrator { get; set; } = true;
    public bool FlightSequenceIntegrator { get; set; } = true;

    public int TotalSteps { get; private set; }
    /// <summary>
    /// Of the plan last filled in, so it stays at an older shot while no plan is drawn.
    /// </summary>
    public float FlightTime => flightSequence.FlightDuration;

    /// <summary>What is wrong with the first hop, if anything.</summary>
    public string Result { get; private set; } = "";

    private BallFlight UsedBallFlight => integrators[UsesDrag ? 1 : 0];
    /// <summary>
    /// Only the heading of the transform counts; how steeply the shot leaves comes from Angle.
    /// </summary>
    private Vector3 Forward => Transform.Forward.OnGround().Normalized();
    private float Angle => FlightInitialConditionsSearch.GetAngle(AimHeightAboveNet, AimHeightAboveTable, Transform.Position);

    /// <summary>The shot, ready for a ball to be launched with.</summary>
    public FlightSimulator.SequenceSimulationParams GetShot()
    {
        // The search keeps the direction, start and model from here, so this comes before any
        // search or launch of the frame.
        search.SetupWithHumanRanges(Forward, Transform.Position, UsedBallFlight);
        search.SymDeltaTime = SymDeltaTime;
        // A found speed overwrites VelocityMagnitude. The net sweep brings its own speeds, so the
        // search is left out while it is on.
        if (OptimizeVelocity && !SimulateNetCollisions)
            SearchVelocity();
        // Angle is worked out anew from the two aim heights and the position, and is the same one
        // that the speed was searched with.
        return Recorded(search.GetInitialConditions(VelocityMagnitude, Angle, AngularVelocityMagnitude, AdditionalAngular));
    }

    public void DrawGizmos(Gizmos gizmos)
    {
        gizmos.Sphere(Transform.Position, 0.03f, Color.White);
        var shot = GetShot();
        // Has to follow GetShot, which prepares the search, and comes before DrawPlan below, which
        // puts the main shot back into the shared sequence.
        if (SimulateNetCollisions && !OptimizeVelocity)
            DrawNetSweep(gizmos);
        if (AnalyticIntegrator)
            DrawFlight(gizmos, integrators[0], shot.StartParams, Gizmos.Blue);
        if (PhysicIntegrator)
            DrawFlight(gizmos, integrators[1], shot.StartParams, Color.White);
        if (FlightSequenceIntegrator)
            DrawPlan(gizmos, shot, Gizmos.Yellow);
        // Simulated apart from the drawn lines, so the verdict is there even when all three are
        // switched off.
        Judge(gizmos, search.Simulate(shot.StartParams));

        // The range of headings is taken to the start's mirror image across the net: from Z = -1.9
        // the ball has 1.9 as its goal.
        var directions = TableIntersectionSearch.GetHorizontalDirectionRange(Transform.Position, -Transform.Position.Z, NetMargin);
        foreach (var direction in (ReadOnlySpan<Vector3>)[Forward, directions.Min, directions.Max])
            DrawIntersection(gizmos, direction);
    }

    protected override void OnCreate()
    {
        var constants = Game.Config.Get<BallFlightConstants>();
        search = new(constants) { SearchWhenMissTable = true };
        integrators = [new BallFlightAnalytic(), new MagnusForceAndAirResistanceSquaredBallFlight(constants)];
    }

    /// <summary>
    /// One place for the limits, so that the main shot and the shots of the net sweep are planned
    /// alike.
    /// </summary>
    private FlightSimulator.SequenceSimulationParams Recorded(in FlightParams launch)
        => new(launch, UsedBallFlight) { DeltaTime = SymDeltaTime, MaxHops = 3, MaxIterations = 200 };

    private void SearchVelocity()
    {
        var slowest = search.FindMaxAcceptableVelocity(Angle, AngularVelocityMagnitude, OptimumSearchType.SearchMin, IsServe);
        var fastest = search.FindMaxAcceptableVelocity(Angle, AngularVelocityMagnitude, OptimumSearchType.SearchMax, IsServe);
        // The mix isn't clamped: between 4 and 8 a share of 0.5 gives 6, and a share of 1.4 gives
        // 9.6, faster than the fastest that was found.
        VelocityMagnitude = float.Lerp(slowest.Magnitude, fastest.Magnitude, MinMaxRange);
        TotalSteps = slowest.TotalSteps + fastest.TotalSteps;
    }

    private void Judge(Gizmos gizmos, in SimulationResult hop)
    {
        // A height of exactly 0 doesn't count as a net hit, whatever the table would say of it.
        var hitsNet = hop.HeightOverNet != 0 && Table.IsNetHit(hop.HeightOverNet);
        // A serve is judged by whether its first landing is on the table, any other shot by the
        // flag that the simulation sets.
        var isIn = IsServe ? Table.IsPosOnTable(hop.LandingPos) : hop.IsLandedOnTable;
        // The net goes before the landing: a ball that hits it is reported as such, wherever it
        // comes down.
        Result = hitsNet ? "HitNet" : isIn ? "" : "NotOnTable";
        gizmos.Sphere(hop.LandingPos, 0.025f, Result == "" ? Gizmos.Green : Gizmos.Red);
    }

    private void DrawFlight(Gizmos gizmos, BallFlight flight, in FlightParams launch, Color color)
    {
        // The models are reused from frame to frame, and the launch puts this one at the start of
        // the shot before it is stepped.
        flight.Launch(launch);
        DrawSteps(gizmos, flight, DrawnSeconds, SymDeltaTime, color);
    }

    private void DrawPlan(Gizmos gizmos, in FlightSimulator.SequenceSimulationParams shot, Color color)
    {
        Game.FlightSimulator.FillFlightSequence(flightSequence, shot);
        // DrawSteps begins wherever the sequence stands, so it is taken back to its start after
        // the filling.
        flightSequence.Reset();
        DrawSteps(gizmos, flightSequence, Math.Min(flightSequence.FlightDuration, DrawnSeconds), SymSeqDeltaTime, color);
    }

    /// <summary>A model by itself knows no table, and is drawn down to the floor.</summary>
    private static void DrawSteps(Gizmos gizmos, BallFlight flight, float seconds, float step, Color color)
    {
        // A step of 0 would never move the time on, and the loop would not end for a ball in the
        // air. With this floor, 5 seconds take about 5000 lines at the most.
        step = Math.Max(step, 0.001f);
        for (var time = 0f; time < seconds && flight.Position().Y > 0; time += step)
        {
            var before = flight.Position();
            flight.Update(step);
            gizmos.Line(before, flight.Position(), color);
        }
    }

    private void DrawIntersection(Gizmos gizmos, Vector3 direction)
    {
        // A centimetre over the tabletop, so that the line doesn't lie in its surface.
        const float height = Table.TabletopY + 0.01f;
        var over = TableIntersectionSearch.FindIntersectionsWithTable(Transform.Position, direction, -Transform.Position.Z, NetMargin);
        if (over.IsIntersectionFound)
            gizmos.Line(over.Enter.Position.OnGround(height), over.Exit.Position.OnGround(height), Gizmos.Cyan);
    }
}
