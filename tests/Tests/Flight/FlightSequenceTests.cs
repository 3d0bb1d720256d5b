/*
 * Checks how a FlightSequence plays its stages: when it reports a stage end, how time carries
 * over, and what is left after clearing. The constructor fills a plan of 1.5 s, calls Reset once
 * the stages are in, and records the collisions in events. Tests then push time in through Update
 * or ask for a moment directly, and compare both with that plan.
 */
namespace Vantaro.Tests;

public sealed class FlightSequenceTests
{
    private readonly FlightSequence sequence = new();
    private readonly List<(float Z, HitObjectTag Tag)> events = [];

    /// <summary>Three stages of half a second at 1 m/s, which start at z = -10, 10 and 20.</summary>
    public FlightSequenceTests()
    {
        AddStage(-10, HitObjectTag.Net);
        AddStage(10, HitObjectTag.Table);
        AddStage(20, HitObjectTag.Floor);
        sequence.Reset();
        sequence.OnCollision += (point, _, tag) => events.Add((point.Z, tag));
    }

    [Theory]
    [InlineData(0.125f)]  // ends exactly on the boundaries
    [InlineData(0.4375f)]
    [InlineData(5)]       // passes all of them at once
    public void Each_stage_end_raises_one_event_with_the_start_of_the_next_stage(float step)
    {
        // Twenty of the smallest steps make 2.5 s, so all cases run past the end of the plan and
        // would show an event raised twice.
        for (var frame = 0; frame < 20; frame++)
            sequence.Update(step);

        // The last stage has no successor, so its event carries its own end point: 20 + 1 m/s *
        // 0.5 s = 20.5.
        Assert.Equal([(10, HitObjectTag.Net), (20, HitObjectTag.Table), (20.5f, HitObjectTag.Floor)], events);
        Assert.False(sequence.IsActive);
    }

    [Fact]
    public void The_rest_of_a_step_goes_to_the_next_stage()
    {
        sequence.Update(0.75f);

        Assert.Equal(10.25f, sequence.Position().Z);
        Assert.Equal(sequence.Position(), sequence.PositionAt(0.75f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_listener_that_replaces_the_plan_hears_no_more_of_it(bool refills)
    {
        // Handlers run in the order they were added, so the recorder of the constructor notes the
        // event before this one clears the plan.
        sequence.OnCollision += (_, _, _) =>
        {
            sequence.ClearStages();
            if (refills)
                AddStage(5, HitObjectTag.Floor);
        };

        // One step of 5 s would pass all the stage ends, and a refilled stage of 0.5 s as well,
        // yet the Update must stop at the first event.
        sequence.Update(5);

        Assert.Single(events);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.5f, 1)]  // a boundary belongs to the later stage
    [InlineData(9, 2)]
    public void A_time_has_its_stage(float time, int index) => Assert.Equal(index, sequence.GetStageIndexForTime(time));

    [Fact]
    public void A_cleared_plan_has_no_stages_although_it_keeps_their_objects()
    {
        var last = sequence.LastStage();
        Assert.Equal(1, sequence.GetTimeToStage(last));

        sequence.ClearStages();
        sequence.Update(1);

        Assert.Null(sequence.GetFirstStage());
        Assert.Null(sequence.GetStageThatStartsFromTableSide(1));
        Assert.Equal(0, sequence.GetTimeToStage(last));
        Assert.Equal(Vector3.Zero, sequence.PositionAt(0));
        Assert.Empty(events);
    }

    [Theory]
    [InlineData(1, 0.9f)]   // on the way down, not up
    [InlineData(0.5f, 0.1195f)]
    [InlineData(0.1f, -1)]
    public void The_last_crossing_of_a_height_is_found_by_sampling(float duration, float expected)
    {
        var flight = new GravityBallFlight { Gravity = new(0, -10, 0) };
        flight.Launch(new(Vector3.Zero, new(0, 5.1f, 0), Vector3.Zero));

        // The height 5.1 t - 5 t² equals 0.54 at 0.12 s and at 0.9 s. A duration of 0.5 s leaves
        // the first of them, and at 0.1 s the ball is at 0.46, so there is no crossing and the
        // result is -1.
        Assert.Equal(expected, flight.GetMaxTimeWhenCrossesPlane(0.54f, duration, 0.01f), 0.002f);
    }

    private void AddStage(float startZ, HitObjectTag tag)
    {
        var flight = new GravityBallFlight { Gravity = Vector3.Zero };
        flight.Launch(new(new(0, 1, startZ), Vector3.UnitZ, Vector3.Zero));
        sequence.AddStage(flight, flight.InitialConditions, 0.5f, tag);
    }
}
