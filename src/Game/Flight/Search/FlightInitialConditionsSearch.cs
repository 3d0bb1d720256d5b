using static Vantaro.SimResultClasification;

namespace Vantaro;

/// <summary>
/// The shot search: for a launch angle and a spin it finds the slowest and the fastest speed that land in.
/// It keeps its settings, for tools that turn them one by one; shooters ask <see cref="ShotSearch"/>. Angles are in degrees.
/// </summary>
public sealed partial class FlightInitialConditionsSearch(BallFlightConstants constants)
{
    /// <summary>The room that every shooter leaves over the near edge of the table.</summary>
    public const float AimHeightAboveTable = 0.02f;

    private const float HumanMaxSpeed = 20;
    private const float HumanMaxHeight = 10;
    private const float DefaultStep = 0.1f;

    private enum BounceType
    {
        BounceBeforeNet,
        BounceAfterNet,
    }

    public SearchBoundaryFloat VelocityMagnitudeBoundaries { get; } = new() { Max = HumanMaxSpeed, Steps = 10 };

    /// <summary>How high a hop may rise, measured from one net height below the table top.</summary>
    public SearchBoundaryFloat HeightBoundaries { get; } = new() { Max = HumanMaxHeight };

    /// <summary>Only its position counts: where the ball is hit.</summary>
    public FlightParams IncomingParams { get; set; }

    /// <summary>The horizontal unit vector towards the aim.</summary>
    public Vector3 ForwardDirection { get; set; }

    public float SymDeltaTime { get; set; } = DefaultStep;

    /// <summary>The model that is stepped; every search overwrites its state.</summary>
    public BallFlight SymFlight { get; set; } = new MagnusForceAndAirResistanceSquaredBallFlight(constants);

    /// <summary>The elevation of the straight line to a point above the net, or over the table's near edge when that is steeper.</summary>
    public static float GetAngle(float aimHeightAboveNet, float aimHeightAboveTable, Vector3 position)
    {
        var distance = Math.Abs(position.Z);
        var rise = Table.NetTop + aimHeightAboveNet - position.Y;
        var overNet = MathEx.Sign(rise) * Vector3Ex.Angle(Vector3Ex.Forward, new(0, rise, distance));
        if (distance <= Table.HalfLength || position.Y >= Table.TabletopY)
            return overNet;

        var toEdge = new Vector3(0, Table.TabletopY + aimHeightAboveTable - position.Y, distance - Table.HalfLength);
        return Math.Max(overNet, Vector3Ex.Angle(Vector3Ex.Forward, toEdge));
    }

    public void Setup(Vector3 forwardDirection, Vector3 position)
    {
        ForwardDirection = forwardDirection;
        IncomingParams = IncomingParams with { Position = position };
    }

    public void SetupWithHumanRanges(Vector3 forwardDirection, Vector3 position, BallFlight symFlight)
    {
        VelocityMagnitudeBoundaries.Max = HumanMaxSpeed;
        HeightBoundaries.Max = HumanMaxHeight;
        SymDeltaTime = DefaultStep;
        SymFlight = symFlight;
        Setup(forwardDirection, position);
    }

    /// <summary>The launch state. A positive spin is topspin, a negative one backspin.</summary>
    public FlightParams GetInitialConditions(
        float velocityMagnitude,
        float angle,
        float angularVelocityMagnitude,
        Vector3 additionalAngularVelocity = default)
        => LaunchOf(
            IncomingParams.Position, ForwardDirection, velocityMagnitude, angle, angularVelocityMagnitude, additionalAngularVelocity);

    public static FlightParams LaunchOf(Vector3 position, Vector3 direction, float speed, float angle, float spin, Vector3 otherSpin)
    {
        var axis = Vector3.Cross(direction, Vector3Ex.Up).Normalized();
        return new(position, speed * QuaternionEx.AngleAxis(angle, axis).Rotate(direction), otherSpin - axis * spin);
    }

    public MaxResult FindMaxAcceptableVelocity(float angle, float angularVelocityMagnitude, OptimumSearchType searchType, bool isServe)
        => Bisection.Find(
            VelocityMagnitudeBoundaries,
            searchType,
            (Search: this, Angle: angle, Spin: angularVelocityMagnitude, IsServe: isServe),
            static (shot, speed) => shot.IsServe
                ? shot.Search.FindVelocityResultForServe(speed, shot.Angle, shot.Spin)
                : shot.Search.FindVelocityResultForReturn(speed, shot.Angle, shot.Spin));

    public SimResult FindVelocityResultForReturn(float velocityMagnitude, float angle, float angularVelocityMagnitude)
        => FindVelocityResult(GetInitialConditions(velocityMagnitude, angle, angularVelocityMagnitude), BounceType.BounceAfterNet);

    public SimResult FindVelocityResultForServe(float velocityMagnitude, float angle, float angularVelocityMagnitude)
    {
        var launch = GetInitialConditions(velocityMagnitude, angle, angularVelocityMagnitude);
        var first = FindVelocityResult(launch, BounceType.BounceBeforeNet);
        if (first.ResultClasification != In)
            return first;

        var second = FindVelocityResult(first.Simulation.EndParams, BounceType.BounceAfterNet);
        var bothHops = second.Simulation with { Steps = first.Simulation.Steps + second.Simulation.Steps };
        return new(first.Magnitude, bothHops, second.ResultClasification);
    }

    private static float ApexMeasure(in SimulationResult hop) => hop.MaxHeight - (Table.TabletopY - Table.NetHeight);

    private SimResult FindVelocityResult(in FlightParams launch, BounceType bounceType)
    {
        var hop = Simulate(launch);
        return new(launch.Velocity.Length(), hop, Classify(hop, mustCrossNet: bounceType == BounceType.BounceAfterNet));
    }

    private SimResultClasification Classify(in SimulationResult hop, bool mustCrossNet)
    {
        var isFalling = hop.EndParams.Velocity.Y < 0;
        if (mustCrossNet && ApexMeasure(hop) < HeightBoundaries.Min)
            return isFalling ? Short : Long;
        if (ApexMeasure(hop) > HeightBoundaries.Max)
            return Long;

        var beyondNet = DistanceBeyondNet(hop);
        if (beyondNet >= 0 && IsTooCloseToNet(hop.HeightOverNet))
            return mustCrossNet && isFalling ? Short : Long;
        if (mustCrossNet && beyondNet <= 0)
            return Short;
        if (!mustCrossNet && beyondNet >= 0)
            return Long;
        return Table.IsPosOnTable(hop.LandingPos) ? In : ClassifyMiss(hop);
    }

    /// <summary>A hop is short when it ends before its direction would reach the opponent's half.</summary>
    private SimResultClasification ClassifyMiss(in SimulationResult hop)
    {
        var start = hop.Position;
        var half = TableIntersectionSearch.FindIntersectionsWithTable(start, ForwardDirection.OnGround(), ForwardDirection.Z, minZ: 0);
        var isShort = half.IsIntersectionFound
            && Vector3Ex.HorizontalDistance(hop.LandingPos, start) < Vector3Ex.HorizontalDistance(half.Enter.Position, start);
        return isShort ? Short : Long;
    }

    private float DistanceBeyondNet(in SimulationResult hop) => MathEx.Sign(ForwardDirection.Z) * hop.LandingPos.Z;

    /// <summary>The search asks for one radius more room than the real flight needs: its margin of safety.</summary>
    private bool IsTooCloseToNet(float heightOverNet) => Table.IsNetHit(heightOverNet - SymFlight.Radius);
}
