/*
 * Checks when and where a moving sphere meets other shapes, at three levels. The theory sends one
 * ball at one target through the world's own detection. The second test compares the pairs of the
 * sweep broad phase with a brute-force search over a crowded field, step after step. The last one
 * casts a sphere through a world and expects the bodies to stay as they were.
 */
using static Vantaro.Tests.Bodies;

namespace Vantaro.Tests;

public sealed class CollisionDetectionTests
{
    /// <summary>
    /// Marks a row without a hit; real times of impact start at 0, so -1 cannot be mistaken for
    /// one.
    /// </summary>
    private const float Never = -1;

    // A sphere of radius 0.1 goes from one point by a way. The other is a sphere at (1, 0), or a segment along z = 1.
    [Theory]
    [InlineData("sphere", 0, 0, 1, 0, 0.8, 0.9, 0)]
    [InlineData("sphere", 0, 0, 0.79, 0, Never, 0, 0)]          // stops short
    [InlineData("sphere", 0.85, 0, -1, 0, Never, 0, 0)]         // overlaps, but leaves
    [InlineData("sphere", 0.85, 0, 0, 0, Never, 0, 0)]          // overlaps at rest
    [InlineData("sphere", 0.81, 0, 0.001, 0, 0, 0.91, 0)]       // overlaps and creeps closer: at once, not ten steps away
    [InlineData("line", 0, 0, 0, 2, 0.45, 0, 1)]
    [InlineData("line", 0, 2, 0.5, -2, 0.45, 0.225, 1)]         // from behind, at a slant
    [InlineData("line", 0, 0.95, 0.5, 0, Never, 0, 0)]          // along it
    [InlineData("line", 0, 0.95, 0, -0.01, Never, 0, 0)]        // within reach, but leaves
    [InlineData("line", 0, 0.95, 0, 0.001, 0, 0, 1)]            // within reach and creeps closer
    [InlineData("line", 1.05, 0, 0, 2, 0.4567, 1, 1)]           // grazes the end
    [InlineData("line", -1.5, 0.98, 0.5, -0.001, 0.8043, -1, 1)] // end on, while drifting off the line
    [InlineData("line", 1.11, 0, 0, 2, Never, 0, 0)]
    [InlineData("lines", 0, 0, 0, 2, 0.2, 0, 0.5)]              // the earliest, which is not the first
    public void A_swept_sphere_meets(string other, float x, float z, float wayX, float wayZ, float time, float pointX, float pointZ)
    {
        var ball = Ball(x, z, new(wayX, 0, wayZ));
        // Height must not count: the ball flies 5 above the target, yet the expected contact and
        // position below have y = 0.
        ball.Position += Vector3.UnitY * 5;
        // In the composite the nearest line, z = 0.5, comes last. The ball touches it after (0.5 -
        // 0.1) / 2 = 0.2, so stopping at the first line found would fail.
        var target = other switch
        {
            "sphere" => Ball(1, 0),
            "line" => new() { Shape = Line(1) },
            _ => new PhysicsBody { Shape = new CompositeLineShape { Lines = { Line(1), Line(5), Line(0.5f) } } },
        };

        var found = World(target, ball).DetectCollisions(1);

        Assert.Equal(time == Never ? 0 : 1, found.Count);
        if (time == Never)
            return;
        // For the grazed end, the ball passes 0.05 beside it, so contact comes sqrt(0.01 - 0.0025)
        // = 0.0866 before z = 1, and 0.9134 / 2 = 0.4567.
        Assert.Equal(time, found[0].TimeOfImpact, 0.001);
        Near.Equal(new(pointX, 0, pointZ), found[0].CollisionPoint);
        Near.Equal(new Vector3(x, 0, z) + ball.Velocity * time, found[0].CollidingBodyForBody(ball).TransformAtCollision.Position);
    }

    [Fact]
    public void The_broad_phase_finds_the_same_pairs_as_trying_all()
    {
        var world = new SphereField(150, perSquareMetre: 60).World;
        var bodies = world.PhysicsBodies.ToArray().ToList();
        // The query below leaves out index 3 by hand, so both sides must skip the inactive shape.
        bodies[3].Shape.IsActive = false;
        var broadPhase = new SweepBroadPhase(new());

        for (var step = 0; step < 20; step++)
        {
            var boxes = bodies.ConvertAll(body => new ColliderBody(body, body.TransformAfterDelta(0.05f)).Bounds);
            // Yields pairs with a < b in ascending order. Sorting the found pairs is then enough
            // to compare them, and a pair reported twice fails too.
            var expected =
                from a in Enumerable.Range(0, bodies.Count)
                from b in Enumerable.Range(a + 1, bodies.Count - a - 1)
                where a != 3 && b != 3 && (bodies[a].IsDynamic || bodies[b].IsDynamic) && AABBBounds.CanCollide(boxes[a], boxes[b])
                select (a, b);

            // Must run before the world steps, as the boxes above were taken from the same
            // positions.
            broadPhase.FillPotentialCollisions(world.PhysicsBodies, 0.05f, 0, world.WorldConstants);

            var found = broadPhase.PotentialCollisions.ToArray()
                .Select(pair => (A: bodies.IndexOf(pair.Body1.Body), B: bodies.IndexOf(pair.Body2.Body)))
                .Select(pair => (Math.Min(pair.A, pair.B), Math.Max(pair.A, pair.B)));
            Assert.NotEmpty(expected);
            Assert.Equal(expected, found.Order());
            world.Step(0.05f);
        }
    }

    [Fact]
    public void A_sphere_cast_tells_what_lies_on_its_way_and_moves_nothing()
    {
        var (far, near) = (new PhysicsBody { Shape = Line(4) }, Ball(0, 2));
        var world = World(far, Ball(1, 3), near);

        var hits = world.SphereCastAll(Vector3.Zero, new(0, 0, 7), 0.1f, 1, 10, new()).ToArray();

        // Times are shares of the length 10, whatever the length of the direction: (4 - 0.1) / 10
        // = 0.39 and (2 - 0.2) / 10 = 0.18. Hits come in the order of the bodies, not of time.
        Assert.Equal([(far, 0.39), (near, 0.18)], hits.Select(hit => (hit.CollidingBody2, Math.Round(hit.TimeOfImpact, 3))));
        Assert.False(near.MyMotion.IsMoving);
    }
}
