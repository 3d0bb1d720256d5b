/*
 * Checks the motion and the collision response of the rigid-body world against numbers worked out
 * by hand. The first tests take a single ball and look at floor friction and strikes. The next
 * ones let a world step until two or three bodies meet, and read speed, spin and position
 * afterwards. The last ones play longer stretches: a sliced step, and a minute of many balls that
 * must neither escape nor lose energy. Spin follows the right-hand rule, so a ball rolling along
 * +z turns about +x.
 */
using static Vantaro.Tests.Bodies;

namespace Vantaro.Tests;

public sealed class PhysicsWorldTests
{
    /// <summary>
    /// Balls mostly travel along +z, which makes x the sideways axis.
    /// </summary>
    private static readonly Vector3 Forward = Vector3.UnitZ;

    // A ball of radius 0.03 at 1 m/s, for 0.01 s. Its spin is given as the speed at which it would roll.
    [Theory]
    [InlineData(1, 0.999019, 0.999019)]  // rolls, against 0.01
    [InlineData(0, 0.98038, 0.04905)]    // slides, against 0.2, and gains spin
    [InlineData(0.99, 0.999019, 0.999019)] // the skid would turn round within the step, so it rolls
    [InlineData(2, 1.01962, 1.95095)]    // topspin drives it
    public void The_floor_changes_speed_and_spin(float spin, float speedAfter, float spinAfter)
    {
        // Sliding takes 9.81 * 0.2 * 0.01 = 0.01962 off the speed and, for a solid ball, adds 2.5
        // times that, 0.04905, to the spin. Rolling costs 9.81 * 0.01 * 0.01 = 0.000981.
        var constants = new PhysicsWorld.PhysicsConstants
        {
            FloorPhysicsDefinitions = new() { DynamicFrictionCoefficient = 0.2f, RollingFrictionCoefficient = 0.01f },
        };
        var ball = Ball(0, 0, radius: 0.03f);
        // The upward 3 must be gone afterwards, while the turn about the upright axis fades
        // towards zero, from -0.15 to -0.05, apart from the rolling spin.
        ball.MyMotion = new(new(0, 3, 1), new(spin / 0.03f, -0.15f, 0));

        ball.AdvanceMotion(0.01f, constants);

        Near.Equal(Forward * speedAfter, ball.Velocity, 1e-5f);
        Near.Equal(new(spinAfter / 0.03f, -0.05f, 0), ball.MyMotion.AngularVelocity);
        // Rolling means that speed and spin agree, so the rows with equal numbers expect it and
        // the others do not.
        Assert.Equal(speedAfter == spinAfter, ball.IsRolling);
    }

    // A ball of 1 kg and radius 0.1 gets 100 N for 0.01 s, from behind.
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(-0.6, 1, -15)]   // low: backspin, at full speed
    [InlineData(0.2, 0.8, 5)]    // high: what goes into topspin is missing in the speed
    [InlineData(0.6, 1.5, 15)]   // but it never spins faster than it rolls
    public void A_strike_gives_speed_and_spin(float height, float speed, float spin)
    {
        var ball = Ball(0, 0);

        // The contact point lies on the unit sphere, behind the ball and at the given height. The
        // impulse is 100 * 0.01 = 1, and the spin 2.5 * height / 0.1: 5 at 0.2, and 15 at 0.6,
        // where the speed is raised to 15 * 0.1 = 1.5 to keep up.
        ball.ApplyForce(Forward * 100, new(0, height, -MathF.Sqrt(1 - height * height)), 0.01f, StrikeMultipliers.Neutral);

        Near.Equal(Forward * speed, ball.Velocity);
        Near.Equal(Vector3.UnitX * spin, ball.MyMotion.AngularVelocity);
    }

    [Theory]
    [InlineData(0, 0.8, 1)]   // they stay where they met
    [InlineData(1, 0.8, 2.2)] // the rest of the step is played
    public void Equal_balls_exchange_their_speeds(int substeps, float firstZ, float secondZ)
    {
        var (first, second) = (Ball(0, 0, Forward), Ball(0, 1));
        var world = World(first, second);
        // The balls touch at 0.8 s with the first at z = 0.8. With no substep the remaining 1.2 s
        // are dropped; with one, the second ball uses them to reach 1 + 1.2 = 2.2.
        world.MaxCollisionSubsteps = substeps;

        world.Step(2);

        Near.Equal(Vector3.Zero, first.Velocity);
        Near.Equal(Forward, second.Velocity);
        Near.Equal(new(firstZ, 0, secondZ), new(first.Position.Z, 0, second.Position.Z));
    }

    [Fact]
    public void A_cushion_bounces_by_its_priority_and_spins_the_ball_back()
    {
        var ball = Ball(0, 0, Forward * 2, restitution: 0.1f);
        var cushion = new PhysicsBodyDefinition { RestitutionCoefficient = 0.8f, UseHeightOffsetInCollision = true };

        World(ball, new() { Shape = Line(1), PhysicsDefinitions = cushion }).Step(1);

        // The cushion's 0.8 wins over the ball's 0.1, as 2 * 0.8 = 1.6.
        Near.Equal(Forward * -1.6f, ball.Velocity);
        // The speed changes by 3.6, and 3.6 / 0.1 = 36. The sign is that of a ball rolling back
        // along -z.
        Near.Equal(Vector3.UnitX * -36, ball.MyMotion.AngularVelocity);
    }

    [Fact]
    public void The_throw_of_a_glancing_blow_keeps_the_momentum()
    {
        // Shifted by 0.1 at a contact distance of 0.2, the line of centres stands at 30 degrees.
        // Without friction the second ball would leave at that angle; the throw pulls it below 28.
        var (first, second) = (Ball(0, 0, Forward), Ball(0.1f, 1));
        first.PhysicsDefinitions = second.PhysicsDefinitions = new()
        {
            RestitutionCoefficient = 1,
            ApplyThrow = true,
            UseVelocityFriction = true,
            FrictionCoefficients = new(0.1f, 0.2f, 1),
        };

        World(first, second).Step(1);

        // The masses are equal, so the sum of the velocities stands for the momentum.
        Near.Equal(Forward, first.Velocity + second.Velocity);
        Assert.InRange(Vector3Ex.Angle(Forward, second.Velocity), 20, 28);
    }

    // The broad phase names the ball on the left first, so the two directions swap the roles in the resolution.
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Friction_takes_spin_from_the_striking_ball_from_whichever_side_it_comes(float way)
    {
        var (striking, struck) = (Ball(0, 0), Ball(way, 0));
        // The ball rolls, with a spin of 10 for speed 1 and radius 0.1, and also turns about the
        // upright axis.
        striking.MyMotion = new(new(way, 0, 0), new(0, 10, -10 * way));
        striking.PhysicsDefinitions = struck.PhysicsDefinitions = new()
        {
            RestitutionCoefficient = 1,
            ApplyThrow = true,
            DynamicFrictionCoefficient = 0.1f,
        };

        World(striking, struck).Step(0.9f);

        // Friction passes on 0.1 of the blow, which costs the solid ball 2.5 * 0.1 / 0.1 = 2.5 of
        // either spin and pushes the struck ball 0.1 sideways.
        Near.Equal(new(0, 7.5f, -7.5f * way), striking.MyMotion.AngularVelocity);
        Near.Equal(new Vector3(1, 0, -0.1f) * way, struck.Velocity);
    }

    [Fact]
    public void A_canceled_collision_changes_nothing_and_has_no_aftermath()
    {
        var (first, second) = (Ball(0, 0, Forward), Ball(0, 1));
        var world = World(first, second);
        // The collision is passed by reference, so the flag set here reaches the world before it
        // resolves anything.
        world.OnCollision += (ref collision) => collision.IsCanceled = true;
        world.OnAfterCollision += (ref _) => Assert.Fail("Resolved all the same.");

        world.Step(1);

        Assert.False(second.MyMotion.IsMoving);
    }

    [Theory]
    [InlineData("forces")]
    [InlineData("group")]
    public void A_ball_that_meets_two_at_once_drives_both_alike(string resolution)
    {
        var ball = Ball(0, -0.0005f, Forward);
        // Both lie sqrt(0.1² + 0.1732²) = 0.2 from the origin, so the ball, starting 0.0005 short
        // of it, touches them at the same moment.
        var (left, right) = (Ball(-0.1f, 0.1732f), Ball(0.1f, 0.1732f));
        var world = World(ball, left, right);
        world.UseForceResolution = true;

        if (resolution == "forces")
            world.Step(0.01f);
        else
            world.ResolveCollisionGroup(world.DetectCollisions(0.01f));

        // Mirrors the left ball's velocity in x; resolving one contact wholly before the other
        // would make the two differ.
        Near.Equal(left.Velocity * new Vector3(-1, 1, 1), right.Velocity, 0.02f);
        Assert.InRange(right.Velocity.Length(), 0.4f, 1);
        Assert.Equal(0, ball.Velocity.X, 0.02);
    }

    [Theory]
    [InlineData(0.01, -0.2)] // out to the line at 1, and all the way back
    [InlineData(0, -0.2)]    // no slice is one slice, not an endless loop
    public void A_sliced_step_plays_all_its_time(float slice, float z)
    {
        var ball = Ball(0, 0, Forward);
        var world = World(ball, new() { Shape = Line(1), PhysicsDefinitions = ball.PhysicsDefinitions });
        world.MaxCollisionSubsteps = 1;

        world.Step(2, slice);

        // The ball turns at z = 0.9 after 0.9 s and has 1.1 s for the way back, which ends at
        // -0.2.
        Near.Equal(Forward * z, ball.Position, 0.002f);
        // Predicts one more second from there at speed -1, so z - 1 = -1.2.
        Near.Equal(Forward * (z - 1), ball.TransformAndMotionAfterDelta(1, slice, world.WorldConstants).Transform.Position, 0.002f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Twenty_balls_stay_between_four_lines_for_a_minute_and_keep_their_energy(int seed)
    {
        var field = new SphereField(20, perSquareMetre: 20, seed);
        var balls = field.World.PhysicsBodies.ToArray().Where(body => body.IsDynamic).ToArray();
        // Half the mass is left out, because just the ratio to the later sum is used.
        var energy = balls.Sum(ball => ball.Velocity.LengthSquared());
        var impacts = 0;
        field.World.MaxCollisionSubsteps = 10;
        field.World.OnAfterCollision += (ref _) => impacts++;

        for (var step = 0; step < 60 / QVPWorld.FixedStep; step++)
        {
            field.World.Step(QVPWorld.FixedStep);
            Assert.DoesNotContain(balls, ball => Math.Min(ball.Position.X, ball.Position.Z) < 0);
            Assert.DoesNotContain(balls, ball => Math.Max(ball.Position.X, ball.Position.Z) > field.Side);
        }

        // Guards against an empty success: balls that never met would keep their energy as well.
        Assert.InRange(impacts, 2000, 20_000);
        Assert.Equal(1, balls.Sum(ball => ball.Velocity.LengthSquared()) / energy, 0.001);
        // Comes after the minute of play, when the buffers have had time to grow to their working
        // size.
        Allocations.AssertNone(() => field.World.Step(QVPWorld.FixedStep));
    }
}
