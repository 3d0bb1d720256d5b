/*
 * Checks the ball's collision reports and the camera that follows it, in a game scene advanced by
 * Run. The constructor puts one ball in the scene and gathers the hit objects it reports, in
 * order, so a test fires the ball, lets time pass and compares the whole list.
 */
namespace Vantaro.Tests;

public sealed class OlderBallTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Ball ball;
    private readonly List<HitObjectTag> reports = [];

    public OlderBallTests()
    {
        ball = game.Scene.Add(new Ball { Position = new(0, 1, -1.5f) });
        ball.OnCollision += (_, hitObject) => reports.Add(hitObject);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 0.3f, 1, 1)]
    [InlineData(false, 0.3f, 0, 1)] // straight up: its second bounce on the table counts as the floor
    [InlineData(false, 1.2f, 1, 0)]
    [InlineData(true, 0.3f, 1, 2)]
    [InlineData(true, 1.2f, 1, 1)]
    public void A_shot_reports_its_planned_bounces_and_then_the_floor(bool isServe, float x, float rebound, int bounces)
    {
        var shot = new HitBallParams
        {
            LandingPosition = new(x, Table.TabletopY, 0.9f),
            HeightAboveNet = 0.3f,
            TimeToLand = 0.6f,
            Rebound = rebound,
            RacketTimeScale = 1,
        };
        if (isServe)
            ball.HitServe(shot, null);
        else
            ball.HitBall(shot, null);

        Run.Until(() => reports.Contains(HitObjectTag.Floor), game, limit: 3);

        Assert.Equal([.. Enumerable.Repeat(HitObjectTag.Table, bounces), HitObjectTag.Floor], reports);
        // A landing is forecast only if x lies over the table: 0.3 gives one at TimeToLand, 0.6,
        // while 1.2 gives null. Rounding absorbs small errors of calculation.
        Assert.Equal(x < Table.HalfWidth ? 0.6f : null, ball.LandingOn(1) is { } landing ? MathF.Round(landing.Time, 3) : (float?)null);
    }

    [Fact]
    public void A_ball_that_lies_on_the_table_counts_as_on_the_floor_after_a_second()
    {
        ball.Position = new(0, Table.TabletopY + BallFlight.BallRadius, 1);
        ball.Fire(Vector3.Zero, Vector3.Zero, useMotorPhysic: true);

        Run.For(1.1f, game);

        Assert.Equal([HitObjectTag.Floor], reports);
    }

    [Fact]
    public void The_rig_follows_after_its_delay_and_only_so_far()
    {
        var rig = game.Scene.Add(new CameraController());
        rig.SetTargetInstant(new(0, 1, -6), Quaternion.Identity);

        rig.StartFollowing(ball.Transform, distance: 2, targetFov: 40, maxDistanceFromStart: 2, delay: 1);
        Run.For(0.9f, game);
        Near.Equal(new(0, 1, -6), rig.Camera.Position);
        Run.For(2, game);
        ball.Position = new(0, 1, 5);
        Run.For(2, game);

        // The first target was 2 behind the ball at -1.5, hence -3.5. The ball's jump to 5 would
        // ask for 3, but the rig already stands 2.5 from its start, past the limit of 2, and
        // stays.
        Near.Equal(new(0, 1, -3.5f), rig.Camera.Position);
    }
}
