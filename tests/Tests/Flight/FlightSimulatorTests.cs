/*
 * Lets game.FlightSimulator turn a launch into a FlightSequence and checks which things the ball
 * meets, how it bounces and how closely the plan can be read back. Most tests go through Fill,
 * which pairs the launch with the flight model of game.ShotSearch and overwrites the shared
 * sequence. They then read the stages or sample PositionAt, without playing the sequence. The last
 * test leaves the simulator out and steps a single flight by hand.
 */
namespace Vantaro.Tests;

public sealed class FlightSimulatorTests : IDisposable
{
    /// <summary>
    /// Height of the ball's centre when it touches the tabletop, which makes it the lowest height
    /// allowed over the table.
    /// </summary>
    private const float ContactHeight = Table.TabletopY + BallFlight.BallRadius;

    private readonly TestGame game = new();
    private readonly FlightSequence sequence = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 1, 0.5f, 0, 0, "Table Table Table Table")]  // four hops at most
    [InlineData(0.9f, 1, 0.5f, 0, 0, "Floor")]                 // beside the table
    [InlineData(0, 0.85f, -0.2f, 0, 6, "Net Table Table Table")]
    [InlineData(1.5f, 0.85f, -0.2f, 0, 6, "Net Floor")]        // the net has no ends
    [InlineData(0, 0.85f, 0, 0, 12, "Table Floor")]            // leaving the net is not meeting it
    public void A_launch_meets_what_is_in_its_way(float x, float y, float z, float upwards, float forwards, string expected)
    {
        Fill(new(new(x, y, z), new(0, upwards, forwards), Vector3.Zero));

        // The prefix is compared, so a case names the hits it cares about and leaves later stages
        // open.
        Assert.StartsWith(expected, string.Join(' ', sequence.Stages.ToArray().Select(stage => stage.HitObjectTag)));
    }

    [Fact]
    public void A_weak_bounce_is_a_small_hop_above_the_table()
    {
        Fill(new(new(0, ContactHeight, 0.2f), new(0, 0.4f, 1), Vector3.Zero));

        // A hop from the contact height lasts 2v/g, here 0.082 s. Each bounce keeps 0.7 of the
        // upward speed, so the next hops last about 0.057 s and 0.040 s.
        Assert.Equal(2 * 0.4f / 9.81f, sequence.Stages[0].Duration, 0.0001f);
        Assert.Equal(0.7f * 0.4f, sequence.Stages[1].StartParams.Velocity.Y, 0.01f);
        Assert.All(sequence.Stages.ToArray(), stage => Assert.InRange(stage.Duration, 0.02f, 0.1f));
        // The top of the first hop is v²/2g = 0.008 m above the contact height, within the 0.01 m
        // allowed.
        for (var time = 0f; time < sequence.FlightDuration; time += 0.002f)
            Assert.InRange(sequence.PositionAt(time).Y, ContactHeight - 0.0001f, ContactHeight + 0.01f);
    }

    [Fact]
    public void A_small_hop_into_the_net_stays_above_the_table()
    {
        // At 6 m/s the 0.3 m to the net take 0.05 s, while the hop would last 0.09 s, so the ball
        // meets the net in the air.
        Fill(new(new(0, ContactHeight, -0.3f), new(0, 0.45f, 6), new(20, 0, 0)));

        Assert.Equal((HitObjectTag.Net, HitObjectTag.Table), (sequence.GetHitObjectTag(0), sequence.GetHitObjectTag(1)));
        for (var time = 0f; time < sequence.FlightDuration; time += 0.002f)
            Assert.InRange(sequence.PositionAt(time).Y, ContactHeight - 0.001f, ContactHeight + 0.02f);
    }

    [Fact]
    public void A_recorded_flight_leaves_the_racket_at_nearly_full_speed()
    {
        Fill(new(new(0, 1, -1.9f), new(0, 1.5f, 10), Vector3.Zero));

        // The speed is worked out from two positions 2 ms apart, so it shows what a reader of the
        // plan sees right after the hit and not just the launch velocity.
        Assert.InRange((sequence.PositionAt(0.002f) - sequence.PositionAt(0)).Z / 0.002f, 9, 10);
    }

    [Fact]
    public void A_ball_that_never_comes_down_is_given_up_as_fallen()
    {
        var weightless = new GravityBallFlight { Gravity = Vector3.Zero };

        // Without gravity a rising ball meets nothing, so the simulator needs a time limit to end
        // at all. It closes the flight after about 25 s as a single stage that hits the floor.
        game.FlightSimulator.FillFlightSequence(sequence, new(new(new(0, 1, 1), Vector3.UnitY, Vector3.Zero), weightless));

        Assert.Equal((1, HitObjectTag.Floor), (sequence.StageCount, sequence.GetHitObjectTag(0)));
        Assert.Equal(25.1f, sequence.FlightDuration, 0.001f);
    }

    [Fact]
    public void A_plan_without_recordings_plays_the_same_flight()
    {
        var shot = new TrialShot(new(0, 1, -1.9f), Vector3.UnitZ, 0.5f, 20, 0.5f).Plan(game.ShotSearch).Simulation;
        var stepped = new FlightSequence();
        game.FlightSimulator.FillFlightSequence(sequence, shot);
        game.FlightSimulator.FillFlightSequence(stepped, shot with { Record = false });

        while (stepped.IsActive)
        {
            // The stepped plan sets the time and the recorded one is asked for the same moment, so
            // a difference in place cannot come from a difference in clocks.
            Near.Equal(sequence.PositionAt(stepped.FlightTime), stepped.Position(), 0.05f);
            stepped.Update(0.02f);
        }
    }

    [Fact]
    public void A_stepped_flight_rolls_back_to_a_height_that_it_has_passed()
    {
        var flight = new MagnusForceAndAirResistanceSquaredBallFlight(game.Config.Get<BallFlightConstants>());
        var start = new FlightParams(new(0, 1, 0), new(1, -2, 5), new(20, 0, 0));
        flight.Launch(start);
        flight.Update(0.1f);

        // The ball started at this height and has fallen some 0.2 m below it, so going back must
        // restore the launch itself: place, velocity and time 0.
        flight.RollBackToHeight(1);

        Near.Equal(start.Position, flight.Position());
        Near.Equal(start.Velocity, flight.Velocity());
        Assert.Equal(0, flight.FlightTime, 0.0001f);
    }

    private void Fill(FlightParams launch) => game.FlightSimulator.FillFlightSequence(sequence, new(launch, game.ShotSearch.SymFlight));
}
