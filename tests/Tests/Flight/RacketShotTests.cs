/*
 * Checks that flights planned towards a given point arrive there: returns, serves and the toss.
 * The constructor puts one ball into a fresh game; the planning tests let AnalyticFlightTrajectory
 * fill that ball's own FlightSequence and then read its stages, hit tags and times. The toss test
 * goes to GravityBallFlight and ParabolicFlight directly. xUnit builds a new instance for each
 * case, so a ball moved by one test does not affect the next.
 */
namespace Vantaro.Tests;

public sealed class RacketShotTests : IDisposable
{
    private static readonly Vector3 Landing = new(0.4f, Table.TabletopY, 0.9f);

    private readonly TestGame game = new();
    private readonly PhysicsBall ball;

    public RacketShotTests()
    {
        ball = game.Scene.Add(new PhysicsBall());
        ball.Position = new(-0.2f, 1, -1.5f);
    }

    private FlightSequence Sequence => ball.FlightSequence;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.3f, 0.6f, true, false)]
    [InlineData(0.3f, 0.2f, false, true)]  // pulled down to be in time
    [InlineData(0.3f, 0.9f, false, true)]  // lifted to take longer
    [InlineData(-1, 0.5f, true, true)]     // a straight line has no time of its own
    public void A_return_lands_on_its_aim_and_rebounds(float height, float wantedTime, bool useNormalTime, bool takesWantedTime)
    {
        game.AnalyticFlightTrajectory.HitBall(
            Sequence,
            new(ball, Landing, height, wantedTime, SpinX: 3, SpinY: 1) { UseNormalTime = useNormalTime, AirResistance = 0.2f });

        // Stage 0 ends at the first contact, so stage 1 starts with the state just after the
        // bounce.
        var rebound = Sequence.Stages[1];
        // Exact equality is intended: a time that is taken over must arrive unrounded, and a time
        // worked out from the height would hardly match it.
        Assert.Equal(takesWantedTime, Sequence.TimeToLand == wantedTime);
        Assert.Equal((HitObjectTag.Table, Sequence.TimeToLand), (Sequence.GetHitObjectTag(0), rebound.StartTime));
        Near.Equal(Landing, rebound.StartParams.Position);
        // The top of the rebound lies 0.2 above the tabletop, the same number that was passed as
        // AirResistance.
        Assert.Equal(Table.TabletopY + 0.2f, rebound.Flight.PositionAt(rebound.Flight.ApexTime).Y, 0.001f);
    }

    [Fact]
    public void No_net_height_makes_a_return_absurdly_fast()
    {
        for (var shot = 0; shot < 500; shot++)
        {
            ball.Position = TrialShot.RandomReturn(game.Random).From;
            game.AnalyticFlightTrajectory.HitBall(Sequence, new(ball, Landing, game.Random.Range(-0.3f, 0.3f), 0.5f, 0, 0));

            Assert.InRange(Sequence.VelocityAt(0).Length(), 1, 75);
        }
    }

    [Fact]
    public void A_return_that_is_aimed_off_the_table_falls_to_the_floor()
    {
        // X = 1 is beyond the side of the table, so the flight has a single stage and no rebound.
        game.AnalyticFlightTrajectory.HitBall(Sequence, new(ball, Landing with { X = 1 }, 0.3f, 0.5f, 0, 0));

        Assert.Equal((1, HitObjectTag.Floor), (Sequence.StageCount, Sequence.GetHitObjectTag(0)));
    }

    [Theory]
    [InlineData(0.4f)]  // needs a stronger pull
    [InlineData(0.9f)]  // needs a higher arc
    public void A_serve_bounces_on_its_own_half_and_lands_on_its_aim_in_time(float wantedTime)
    {
        game.AnalyticFlightTrajectory.HitServe(Sequence, new(ball, Landing, 0.3f, wantedTime, SpinX: 2, SpinY: 0));

        // A serve has one stage more: stage 1 starts at the bounce on the server's half (negative
        // z, where the ball starts), stage 2 at the aim.
        var bounce = Sequence.Stages[1].StartParams.Position;
        Assert.Equal(Table.TabletopY, bounce.Y, 0.001f);
        Assert.InRange(bounce.Z, -Table.HalfLength, 0);
        Near.Equal(Landing, Sequence.Stages[2].StartParams.Position);
        Assert.Equal(wantedTime, Sequence.TimeToLand, 0.005f);
    }

    [Fact]
    public void A_toss_rises_to_its_top_and_comes_down_on_its_point()
    {
        var (from, to) = (new Vector3(0, 1, -1.7f), new Vector3(0.3f, 1.2f, -1.6f));
        var toss = new GravityBallFlight();

        toss.Launch(new(from, ParabolicFlight.InitialVelocityForSimpleCase(from, to, apexHeight: 2), Vector3.Zero));

        Assert.Equal(2, toss.PositionAt(toss.ApexTime).Y, 0.001f);
        Near.Equal(to, toss.PositionAt(toss.TimeToReachHeight(to.Y)));
        // A top of 1.1 lies below the target's 1.2, so no such arc exists and the answer is a zero
        // velocity.
        Assert.Equal(Vector3.Zero, ParabolicFlight.InitialVelocityForSimpleCase(from, to, apexHeight: 1.1f));
    }
}
