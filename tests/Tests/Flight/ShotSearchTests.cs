/*
 * Tests the parts from which a playable launch is searched: the angle, the verdict on a speed, the
 * stretch of table under a direction, the aim for a height at the net, and the sweep over
 * combinations. The tests that need a search share the instance made by the constructor. Setup
 * gives it a direction and a start, and has to run before a search; a test with another start
 * calls it again.
 */
namespace Vantaro.Tests;

public sealed class ShotSearchTests : IDisposable
{
    private static readonly Vector3 From = new(0, 1, -1.9f);

    private readonly TestGame game = new();

    public ShotSearchTests()
    {
        Search = new(game.Config.Get<BallFlightConstants>());
        Search.Setup(Vector3Ex.Forward, From);
    }

    private FlightInitialConditionsSearch Search { get; }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// In the second row the edge is 0.1 ahead of the ball and 0.08 above it. With the clearance of
    /// 0.02 the rise is 0.1 as well, hence 45 degrees.
    /// </summary>
    [Theory]
    [InlineData(Table.NetTop + 0.3f, -1.9f, 0)]
    [InlineData(Table.TabletopY - 0.08f, -1.47f, 45)]  // from under the table's edge, the edge decides
    public void The_launch_points_over_what_is_in_the_way(float height, float z, float degrees)
        => Assert.Equal(degrees, FlightInitialConditionsSearch.GetAngle(0.3f, 0.02f, new(0, height, z)), 0.01f);

    [Theory]
    [InlineData(3, SimResultClasification.Short)]
    [InlineData(6, SimResultClasification.Short)]  // reaches the half's length, but not yet its side
    [InlineData(8.5f, SimResultClasification.In)]
    [InlineData(14, SimResultClasification.Long)]
    public void A_shot_from_far_beside_the_table_is_short_until_it_reaches_it(float speed, SimResultClasification expected)
    {
        var from = new Vector3(2.5f, 1, -1);
        Search.Setup((new Vector3(0, 1, 0.9f) - from).Normalized(), from);

        Assert.Equal(expected, Search.FindVelocityResultForReturn(speed, 12, 0).ResultClasification);
    }

    /// <summary>
    /// The length is the distance over the far half from minZ on, so 1.37 - 0.274 = 1.096. The
    /// diagonal enters at x = 0 and leaves over the side. No crossing comes with a length of 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 0, 1.37f)]
    [InlineData(0, 0, 1, 0.274f, 1.096f)]
    [InlineData(-2, 1, 1, 0, 1.068f)]  // in over the net, out over the side
    [InlineData(0, 0, -1, 0, null)]
    [InlineData(1, 0, 1, 0, null)]
    public void A_direction_crosses_the_far_half(float startX, float directionX, float directionZ, float minZ, float? length)
    {
        var found = TableIntersectionSearch.FindIntersectionsWithTable(new(startX, 1, -2), new(directionX, 0, directionZ), 1, minZ);

        Assert.Equal(length is not null, found.IsIntersectionFound);
        Assert.Equal(length ?? 0, found.OnTableLength, 0.001f);
    }

    [Fact]
    public void The_aim_height_search_finds_the_aim_that_meets_the_net_at_a_height()
    {
        const float wanted = Table.NetTop - 0.03f;
        (Search.AimBoundaries.Min, Search.AimBoundaries.Max) = (-0.5f, 1);

        var aim = Search.FindMaxAimHeightAboveNet(10, 0, wanted, 0.02f, From, OptimumSearchType.SearchMin).Magnitude;

        // Feeding the found aim back in must bring the ball to the net, at z = 0, at the wanted
        // height.
        Near.Equal(new(0, wanted, 0), Search.FindAimResult(aim, 10, 0, wanted, 0.02f, From).Simulation.LandingPos);
    }

    [Fact]
    public void The_sweep_tries_every_combination_within_its_budget_for_a_frame()
    {
        Search.AngularVelocityMagnitudeBoundaries.Steps = 3;
        Search.AimBoundaries.Steps = 2;
        Search.VelocityMagnitudeBoundaries.Steps = 4;
        Search.AngularVelocityMagnitudeBoundaries.Max = 30;
        Search.AimBoundaries.Max = 20;
        Search.MaxStepsAtOnce = 10;
        var hops = 0;
        Search.SearchObserverDelegate = (_, _, _, isDone) => hops += isDone ? 1 : 0;

        // Starting the task runs it up to its first pause, so a full budget of 10 is spent before
        // any frame. Of the 3 * 2 * 4 = 24 combinations the other 14 follow in later frames, and
        // the spare frames show that none is tried twice.
        game.Scene.StartTask(Search.Search());
        Assert.Equal(10, hops);

        Run.Frames(5, game);
        Assert.Equal(24, hops);
    }
}
