/*
 * Follows a PhysicsBall through a launched shot, a toss, the hand and the roll after the point.
 * While it is kinematic the ball follows its FlightSequence and reports the planned hits; after
 * that it moves as a free body until it rests. The constructor collects what OnCollision reports,
 * and HitReturn launches a shot that meets the table and then the floor.
 */
namespace Vantaro.Tests;

public sealed class PhysicsBallTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly PhysicsBall ball;
    private readonly List<HitObjectTag> reported = [];

    public PhysicsBallTests()
    {
        ball = game.Scene.Add(new PhysicsBall());
        ball.OnCollision += (_, _, _, hitObject) => reported.Add(hitObject);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_shot_is_reported_and_heard_and_then_rolls_to_rest_inside_the_court()
    {
        var sounds = new List<string>();
        game.Audio.OnPlayed += sound => sounds.Add(sound.Name);
        HitReturn();

        Run.Until(() => !ball.IsKinematic, game);
        Run.For(0.1f, game);
        Assert.Equal(["table", "floor"], sounds);
        // The body takes over with the speed of the bounce, still rising and moving on, so the
        // handover must not stop the ball.
        Assert.True(ball.Velocity is { Y: > 0, Z: > 0 });

        Run.Until(() => ball.Velocity == Vector3.Zero, game, limit: 20);
        // The bounces of the free body are not reported, so the list still holds just the two
        // planned hits.
        Assert.Equal([HitObjectTag.Table, HitObjectTag.Floor], reported);
        Assert.Equal(BallFlight.BallRadius, ball.Position.Y, 0.001f);
        Assert.InRange(ball.Position.Z, -6.35f, 6.35f);
    }

    [Theory]
    [InlineData(1 / 30f, 1, 1 / 30f, 1)]
    [InlineData(0.1f, 1, 1 / 24f, 0.7083f)]  // a slow frame slows the ball
    [InlineData(0.1f, 0.5f, 1 / 48f, 0.7083f)]
    [InlineData(0, 1, 0, 1)]
    public void A_frame_moves_the_ball_by_a_limited_step(float frame, float gameTimescale, float step, float framerateScale)
    {
        HitReturn();
        game.GameTime.GameTimescale = gameTimescale;

        game.Frame(frame);

        // A frame counts for at most 1/24 s, and the game's timescale is applied after that: 0.5 /
        // 24 = 1/48.
        Assert.Equal(step, ball.FlightSequence.FlightTime, 0.00001f);
        // Of a frame of 0.1 s the limit lets through 0.4167, and the expected 0.7083 is halfway
        // between that and the 1 from before. The timescale does not enter, and a frame of 0
        // leaves the scale at 1.
        Assert.Equal(framerateScale, ball.FramerateScale, 0.0001f);
        Near.Equal(ball.FlightSequence.PositionAt(step), ball.Position);
    }

    [Fact]
    public void A_toss_leaves_the_hand_and_is_missed_once_when_nobody_hits_it()
    {
        var hand = new Transform { LocalPosition = new(0.2f, 1.2f, -1.7f) };
        var misses = 0;
        ball.OnMissedServe += () => misses++;
        ball.ParentToObject(hand);
        ball.LocalPosition = Vector3.Zero;

        ball.StartServe(new(0, 3, 0));
        // The hand moves after the throw, so a ball still tied to it would jump along.
        hand.LocalPosition = Vector3.Zero;
        Near.Equal(new(0.2f, 1.2f, -1.7f), ball.Position);
        Run.Until(() => misses > 0, game);
        Assert.InRange(ball.Position.Y, 0.15f, Table.TabletopY / 2);
        Run.For(2, game);

        Assert.Equal(1, misses);
        Assert.Equal([HitObjectTag.None], reported);
    }

    [Fact]
    public void A_remote_toss_keeps_the_pace_of_the_machine_that_threw_it()
    {
        ball.Position = new(0, 1.2f, 1.7f);
        ball.StartServe(new(0, 3, 0), remoteFrameTimescale: 0.5f);

        game.Frame(0.1f);

        // The sent pace replaces the limit of this machine, which would have cut the step to 1/24
        // = 0.0417 s.
        Assert.Equal(0.05f, ball.FlightSequence.FlightTime, 0.00001f);
    }

    [Theory]
    [InlineData(0.2f)]  // in flight
    [InlineData(2)]     // dead
    public void A_ball_that_is_picked_up_stays_in_the_hand(float seconds)
    {
        var hand = new Transform();
        HitReturn();
        Run.For(seconds, game);
        // Hits from before the pickup are dropped, so the list shows what the ball reports in the
        // hand.
        reported.Clear();

        ball.ParentToObject(hand);
        ball.LocalPosition = new(0, 0.05f, 0);
        hand.LocalPosition = new(1, 1, 2);
        Run.For(2, game);

        Near.Equal(new(1, 1.05f, 2), ball.Position);
        Assert.Empty(reported);
    }

    [Theory]
    [InlineData(false, "Net Net Table Net", true)]
    [InlineData(false, "Net Net Net Table", true)]  // the bounce still counts
    [InlineData(false, "Net Table Table Net", false)]
    [InlineData(true, "Table Net Net Table", true)]
    public void A_plan_that_runs_out_undecided_counts_as_fallen_to_the_floor(bool isServe, string stages, bool isUndecided)
    {
        var planned = stages.Split(' ').Select(Enum.Parse<HitObjectTag>).ToList();
        ball.IsServeBall = isServe;
        // The stages have tags but no real path, because the outcome is judged from the order of
        // hits. They last 0.4 s together, well within the second played below.
        foreach (var tag in planned)
            ball.FlightSequence.AddStage(new GravityBallFlight(), default, 0.1f, tag);
        ball.FlightSequence.Reset();

        Run.For(1, game);

        // A return is decided by its second bounce on the table, so "Net Table Table Net" gets
        // nothing added. A serve has one bounce more to make, and its two bounces still leave the
        // point open.
        Assert.Equal(isUndecided ? [.. planned, HitObjectTag.Floor] : planned, reported);
    }

    private void HitReturn()
        => ball.Launch(new TrialShot(new(0, 1, -1.9f), Vector3.UnitZ, 0.4f, 25, 0.6f).Plan(game.ShotSearch).Simulation);
}
