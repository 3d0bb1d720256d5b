/*
 * Pins the physics to fixed numbers, from whole shots down to one integration step and one bounce.
 * The shot tests go through TrialShot and ShotSearch, and the first of them also plays the plan
 * through FlightSimulator. The step and bounce tests build the flight or the collision handler
 * directly from the game's BallFlightConstants. A change to those constants or to the formulas
 * shows up here, and the smaller tests help to tell which part moved. Several cases run in both
 * directions of play, to prove that neither side is favoured.
 */
using static Vantaro.CollisionHandlerFactory.CollisionType;

namespace Vantaro.Tests;

/// <summary>
/// The feel of the ball, in numbers that were calculated apart from this code. Online play needs both ends to agree on
/// them.
/// </summary>
public sealed class ReferenceFlightTests : IDisposable
{
    private readonly TestGame game = new();

    private BallFlightConstants Constants => game.Config.Get<BallFlightConstants>();

    public void Dispose() => game.Dispose();

    [Theory]
    // from x, y, z, aim, spin, serve · angle, slowest, fastest · then for each stage end that is known: z and time
    [InlineData(0, 1, -1.9f, 0.4f, 25, false, 9.10f, 8.59f, 11.19f, new[] { 1.02f, 0.35f, 3.8f, 0.91f })]
    [InlineData(0, 0.9f, -1.6f, 0.6f, -20, false, 20.69f, 5.24f, 6.92f, new[] { 0.95f, 0.53f, 2.6f, 1.15f })]
    [InlineData(0.5f, 0.85f, -2.2f, 0.8f, 10, false, 21.22f, 6.94f, 8.84f, new[] { 0.95f, 0.54f })]
    [InlineData(0.3f, 1.2f, -1.63f, -0.2f, 0, true, -16.91f, 4.73f, 7.83f, new[] { -0.68f, 0.16f, 0.96f, 0.57f })]
    public void A_shot_has_its_known_speeds_and_landings(
        float x, float y, float z, float aim, float spin, bool isServe, float angle, float slowest, float fastest, float[] ends)
    {
        var shot = new TrialShot(new(x, y, z), new(0, 0, 0.7f), aim, spin, 0.6f, isServe);
        var sequence = new FlightSequence();

        var plan = shot.Plan(game.ShotSearch);
        game.FlightSimulator.FillFlightSequence(sequence, plan.Simulation);

        Assert.Equal(angle, shot.Angle, 0.01f);
        // The speeds may be off by one percent, the slowest and the fastest each by its own.
        Assert.Equal(slowest, plan.Speeds.Min, slowest / 100);
        Assert.Equal(fastest, plan.Speeds.Max, fastest / 100);
        // The array holds pairs, so four numbers describe two stage ends. For 1.02, 0.35, 3.8,
        // 0.91 the first stage ends on the table at z = 1.02 after 0.35 s and the second on the
        // floor at z = 3.8 after 0.91 s in total.
        for (var index = 0; index < ends.Length / 2; index++)
        {
            var endZ = ends[2 * index];
            var endTime = ends[2 * index + 1];
            var stage = sequence.Stages[index];
            // Whether z lies within the table's length tells which surface is expected; floor
            // landings, being farther along the flight, get the wider tolerance.
            var isOnTable = Math.Abs(endZ) < Table.HalfLength;
            Assert.Equal(isOnTable ? HitObjectTag.Table : HitObjectTag.Floor, stage.HitObjectTag);
            Assert.Equal(endZ, stage.Flight.PositionAt(stage.Duration).Z, isOnTable ? 0.015f : 0.06f);
            Assert.Equal(endTime, stage.EndTime, 0.012f);
        }
    }

    [Theory]
    [InlineData(0.2f, 25, 13.4f, 15.7f)]
    [InlineData(0.3f, 0, 9.1f, 11.4f)]
    [InlineData(0.5f, -25, 6.4f, 8.3f)]
    [InlineData(0.7f, 25, 6.4f, 8.7f)]
    [InlineData(1.1f, 0, 5.1f, 7.0f)]
    public void Height_is_tempo_from_either_end(float aim, float spin, float slowest, float fastest)
    {
        // Start and target are mirrored but the spin is not: its sign is relative to the direction
        // of play, so both ends must find the same speeds.
        foreach (var side in new[] { -1, 1 })
        {
            var speeds = new TrialShot(new(0, 1, 1.9f * side), new(0, 0, -0.7f * side), aim, spin, 0.5f).Plan(game.ShotSearch).Speeds;

            Assert.Equal(slowest, speeds.Min, 0.1f);
            Assert.Equal(fastest, speeds.Max, 0.1f);
        }
    }

    /// <summary>
    /// The search must report that nothing lands in, rather than hand back a speed that misses.
    /// </summary>
    [Theory]
    [InlineData(1, 0.1f, false)]    // too flat for any speed
    [InlineData(0.85f, -0.2f, true)]  // too low for a serve
    public void Some_aims_have_no_speed_that_lands_in(float height, float aim, bool isServe)
        => Assert.False(new TrialShot(new(0, height, -1.9f), new(0, 0, 0.7f), aim, 0, 0.5f, isServe).Plan(game.ShotSearch).CanLandIn);

    [Fact]
    public void One_step_through_the_air()
    {
        var flight = new MagnusForceAndAirResistanceSquaredBallFlight(Constants);
        flight.Launch(new(new(0, 1, -2), new(0, 2, 8), new(25, 0, 0)));

        // The step moves the ball by the mean of its old and new velocity. For y that is (2 +
        // 0.6759) / 2 * 0.1 = 0.1338, which gives 1.1338. Using just the old or the new velocity
        // would fail here.
        flight.Update(0.1f);

        Near.Equal(new(0, 1.1338f, -1.2391f), flight.Position(), 0.0001f);
        Near.Equal(new(0, 0.6759f, 7.2171f), flight.Velocity(), 0.0001f);
    }

    /// <summary>
    /// The ratios can be read from the rows. The table returns 2.1 of a fall of 3, or 70 percent;
    /// the face of the net returns 2.4 of 8 and keeps 9 of a spin of 30, or 30 percent. At the edge
    /// the height decides how much of the speed is turned upwards.
    /// </summary>
    [Theory]
    // surface, height · velocity y, z and spin before · and after
    [InlineData(CollideWithTable, 0.78f, -3, 6, 25, 2.1f, 5.60f, 35.3f)]
    [InlineData(CollideWithTable, 0.78f, -3, 6, -25, 2.1f, 4.67f, -14.7f)]
    [InlineData(CollideWithTable, 0.78f, -3, 0, 0, 2.1f, 0, 0)]     // straight down: no friction
    [InlineData(CollideWithNet, 0.85f, -0.5f, -8, 30, -0.5f, 2.4f, 9)]  // back from the face
    [InlineData(CollideWithNet, 0.90f, 0, -8, 0, 4.503f, -0.2f, 0)]     // up from the edge
    [InlineData(CollideWithNet, 0.92f, 0, -8, 0, 1.535f, -7.768f, 0)]   // a touch, and over
    public void A_bounce_is_the_same_in_both_directions(
        CollisionHandlerFactory.CollisionType surface, float height,
        float vy, float vz, float spin,
        float vyAfter, float vzAfter, float spinAfter)
    {
        // Mirroring z also reverses the sense of the spin around x, so both signs change together,
        // before and after.
        foreach (var side in new[] { -1, 1 })
        {
            var before = new FlightParams(new(0, height, 0), new(0, vy, vz * side), new(spin * side, 0, 0));

            var after = new CollisionHandlerFactory(Constants)
                .GetBallFlightParamsAfterBounce(surface, before, BallFlight.BallMass, BallFlight.BallRadius);

            Near.Equal(new(0, vyAfter, vzAfter * side), after.Velocity, 0.006f);
            Near.Equal(new(spinAfter * side, 0, 0), after.AngularVelocity, 0.06f);
        }
    }

    [Fact]
    public void The_table_treats_a_ball_that_crosses_it_like_one_that_runs_along_it()
    {
        // The first table row above, turned by a quarter: 6 along x with a spin of -25 around z is
        // the same forward roll as 6 along z with 25 around x. The results must therefore be the
        // same 5.60, 2.1 and 35.3, with the sign of the spin reversed.
        var before = new FlightParams(Vector3.Zero, new(6, -3, 0), new(0, 0, -25));

        var after = new CollisionHandlerFactory(Constants)
            .GetBallFlightParamsAfterBounce(CollideWithTable, before, BallFlight.BallMass, BallFlight.BallRadius);

        Near.Equal(new(5.60f, 2.1f, 0), after.Velocity, 0.006f);
        Near.Equal(new(0, 0, -35.3f), after.AngularVelocity, 0.06f);
    }
}
