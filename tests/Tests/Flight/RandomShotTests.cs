/*
 * Throws thousands of random shots at the flight code and checks rules that do not depend on how
 * good a shot is. One test plays them through a PhysicsBall and compares its collision reports
 * with the planned stages. The other two fill a shared FlightSequence through FlightSimulator and
 * inspect its stages without a ball. TrialShot draws the shots from the game's own Random.
 */
namespace Vantaro.Tests;

/// <summary>What holds for every shot, however good or bad.</summary>
public sealed class RandomShotTests : IDisposable
{
    private const int Launches = 5000;

    private readonly TestGame game = new();
    private readonly FlightSequence sequence = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_stage_end_is_reported_and_the_last_report_decides_the_rally()
    {
        var ball = game.Scene.Add(new PhysicsBall());
        var reported = new List<HitObjectTag>();
        ball.OnCollision += (_, _, _, hitObject) => reported.Add(hitObject);

        for (var shot = 0; shot < Launches; shot++)
        {
            reported.Clear();
            ball.IsServeBall = shot % 4 == 0;
            ball.Launch(new(TrialShot.RandomLaunch(game.Random), game.ShotSearch.SymFlight));
            // The tags are copied before the ball moves, so that playing the flight cannot alter
            // what it is compared with.
            var planned = ball.FlightSequence.Stages.ToArray().Select(stage => stage.HitObjectTag).ToArray();
            // Uneven steps of 5 to 200 ms may skip over a short stage, yet its end must still be
            // reported.
            while (ball.FlightSequence.IsActive)
                ball.Advance(game.Random.Range(0.005f, 0.2f));
            game.Frame(1);

            Assert.Equal(planned, reported.Take(planned.Length));
            // A serve may touch the table twice, a return once; one touch more decides the rally.
            // A return planned as Table, Table is therefore decided, while one that ends after a
            // single Table is not.
            var hasBouncedTooOften = planned.Count(tag => tag == HitObjectTag.Table) > (ball.IsServeBall ? 2 : 1);
            var isDecided = planned[^1] == HitObjectTag.Floor || hasBouncedTooOften;
            // An undecided rally must get exactly one further report, Floor, and a decided one
            // none.
            Assert.Equal(isDecided ? [] : [HitObjectTag.Floor], reported.Skip(planned.Length));
        }
    }

    [Fact]
    public void Stages_take_time_and_join_and_no_bounce_off_the_net_adds_speed()
    {
        var netContacts = 0;
        for (var shot = 0; shot < Launches; shot++)
        {
            var launch = TrialShot.RandomLaunch(game.Random);
            game.FlightSimulator.FillFlightSequence(sequence, new(launch, game.ShotSearch.SymFlight));

            for (var index = 0; index < sequence.StageCount; index++)
            {
                var stage = sequence.Stages[index];
                var (end, endVelocity) = (stage.Flight.PositionAt(stage.Duration), stage.Flight.VelocityAt(stage.Duration));
                Assert.True(stage.Duration > 0 && float.IsFinite((end + endVelocity).Length()), $"Stage {index} of {launch}");
                // The last stage has no successor to join.
                if (index == sequence.StageCount - 1)
                    continue;

                var next = sequence.Stages[index + 1].StartParams;
                Near.Equal(end, next.Position, 0.002f);
                // After the table the ball must not move downwards; after any other contact it
                // must not be faster than before.
                if (stage.HitObjectTag == HitObjectTag.Table)
                    Assert.True(next.Velocity.Y >= 0, $"Stage {index} of {launch}");
                else
                    Assert.InRange(next.Velocity.Length(), 0, endVelocity.Length() + 0.001f);
                netContacts += stage.HitObjectTag == HitObjectTag.Net ? 1 : 0;
            }
        }
        // Guards against an empty success: at least 500 net contacts must occur in 5000 launches,
        // or the speed check above has proved little.
        Assert.InRange(netContacts, Launches / 10, Launches);
    }

    [Fact]
    public void A_searched_return_lands_in_and_is_played_close_to_its_true_path()
    {
        const float fineStep = 0.002f;
        var truth = new MagnusForceAndAirResistanceSquaredBallFlight(game.Config.Get<BallFlightConstants>());
        for (var shot = 0; shot < Launches / 10; shot++)
        {
            var plan = TrialShot.RandomReturn(game.Random).Plan(game.ShotSearch);
            game.FlightSimulator.FillFlightSequence(sequence, plan.Simulation);

            Assert.True(plan.CanLandIn);
            Assert.Equal(HitObjectTag.Table, sequence.GetHitObjectTag(0));
            Assert.Same(sequence.Stages[1], sequence.GetStageThatStartsFromTableSide(1));
            foreach (var stage in sequence.Stages)
            {
                // The reference flight is launched anew from each stage's start, so its error does
                // not build up across bounces. It advances in steps of 2 ms and must stay within 5
                // cm of the planned path.
                for (truth.Launch(stage.StartParams); truth.FlightTime < stage.Duration; truth.Update(fineStep))
                    Near.Equal(truth.Position(), stage.Flight.PositionAt(truth.FlightTime), 0.05f);
            }
        }
    }
}
