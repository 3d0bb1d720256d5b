/*
 * Drops, rolls and throws a SphereBody in a real TestGame and checks its speed and its place. The
 * tests get their body from Add, which sets it over a ground plane at y = 0 and hands it to
 * game.RigidBodies, and then let Run.For or game.Frame pass the time. xUnit builds a new instance
 * per case, so no body from one case is there to meet the body of another.
 */
namespace Vantaro.Tests;

public sealed class RigidBodyTests : IDisposable
{
    private const float Radius = 0.02f;

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_dropped_sphere_keeps_its_share_of_the_speed_and_comes_to_rest()
    {
        var body = Add(new(0, 1, 0), Vector3.Zero);
        var speeds = new List<float>();
        body.OnBounce += (_, speed) => speeds.Add(speed);

        Run.For(4, game);

        // Free flight returns the ball at the speed it left with, so the ratio of two bounces in a
        // row is free of the drop height.
        Assert.Equal(0.7f, speeds[1] / speeds[0], 0.02f);
        Assert.Equal(Vector3.Zero, body.Velocity);
        Near.Equal(new(0, Radius, 0), body.Position);
    }

    [Fact]
    public void A_sliding_sphere_starts_to_roll_and_then_loses_a_third_of_its_speed_each_second()
    {
        var body = Add(new(0, Radius, 0), new(0, 0, 2));
        Run.For(1, game);
        var speed = body.Velocity.Z;

        Run.For(1, game);

        // The first second is left out of the ratio because the ball still slides in part of it.
        Assert.Equal(2 / 3f, body.Velocity.Z / speed, 0.01f);
        Assert.Equal(body.Velocity.Z, body.AngularVelocity.X * Radius, 0.001f);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(25)]
    [InlineData(60)]
    public void No_speed_gets_through_a_thin_wall(float speed)
    {
        var body = Add(new(0, 1, -0.5f), new(0, 0, speed), new BoxCollider(new(0, 1, 0), new(2, 2, 0.002f)));

        Run.For(0.3f, game);

        // The wall is 2 mm thick. At 60 m/s even a step of 1 ms is 6 cm, more than the wall and
        // the ball together, so a check of end positions alone would miss the hit.
        Assert.True(body.Position.Z < 0 && body.Velocity.Z < 0);
    }

    [Fact]
    public void A_sphere_rolls_off_the_edge_of_a_box()
    {
        var body = Add(new(0, 1 + Radius, 0.4f), new(0, 0, 0.5f), new BoxCollider(new(0, 0.5f, 0), Vector3.One));

        Run.For(5, game);

        Assert.Equal(Radius, body.Position.Y, 0.001f);
    }

    [Fact]
    public void The_way_is_the_same_at_every_frame_rate_and_stands_still_in_a_pause()
    {
        Vector3 After(int frames)
        {
            var body = Add(new(0, 1, 0), new(1, 2, 0));
            for (var frame = 0; frame < frames; frame++)
                game.Frame(2f / frames);
            // Frames of 0.1 s and of 7 ms end at different points within a physics step, so the
            // place between two steps is compared.
            return body.PositionBetweenSteps(game.RigidBodies.ShareOfStep);
        }

        Near.Equal(After(20), After(288), 0.005f);
        game.Clock.TimeScale.IsPaused = true;
        Near.Equal(new(0, 1, 0), After(60));
    }

    private SphereBody Add(Vector3 position, Vector3 velocity, params ICollider[] obstacles)
    {
        var settings = game.Config.Get<PhysicsBallConfig>().DeadBall;
        var body = new SphereBody(Radius, settings, [new PlaneCollider(new Plane(Vector3.UnitY, 0)), .. obstacles]) { Velocity = velocity };
        body.MoveTo(position);
        game.RigidBodies.Add(body);
        return body;
    }
}
