/*
 * Measures how the cost of a physics step grows with the number of bodies, and how many bytes a
 * step allocates. Both figures come from SphereField, a closed square of seeded, bouncing spheres,
 * which Run advances by twenty fixed steps at a time.
 */
namespace Vantaro.Workbench;

public sealed class PhysicsBenchmark : Benchmark
{
    private const int StepsOfARun = 20;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        var (few, many) = (new SphereField(100), new SphereField(1000));
        // Ten times the spheres at equal density: a ratio near 10 means linear growth, one near
        // 100 quadratic. It is taken before the settings of the larger field change below.
        var growth = MedianMilliseconds(25, () => Run(many)) / MedianMilliseconds(25, () => Run(few));
        yield return new("physics.growth.x", growth, "x");

        many.World.MaxCollisionSubsteps = 10;
        many.World.UseForceResolution = true;
        // This run isn't measured, so that what is allocated only once under the new settings
        // stays out of the figure.
        Run(many);
        yield return new("physics.step.bytes", AllocatedBytes(() => Run(many)) / (double)StepsOfARun, "bytes");
    }

    private static void Run(SphereField field)
    {
        for (var step = 0; step < StepsOfARun; step++)
            field.World.Step(QVPWorld.FixedStep);
    }
}

/// <summary>Spheres that dart about between four lines for ever, since nothing has friction and all bounce fully.</summary>
public sealed class SphereField
{
    public const float Radius = 0.03f;

    public SphereField(int count, float perSquareMetre = 10, int seed = 1)
    {
        var random = new Random(seed);
        var surface = new PhysicsBodyDefinition { RestitutionCoefficient = 1 };
        // The area grows with the count, which keeps the density: 100 spheres get a side of about
        // 3.16, and 1000 get 10.
        Side = MathF.Sqrt(count / perSquareMetre);

        // Each starts somewhere in a cell of its own, so that none overlaps another.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count));
        // For 1000 spheres there are 32 columns and cells of 0.3125. Rounding the columns up
        // leaves room for all, as 32 × 32 is 1024.
        var cell = Side / columns;
        for (var index = 0; index < count; index++)
        {
            World.AddPhysicsBody(new()
            {
                Type = PhysicsBody.PhysicsBodyType.DynamicBody,
                Shape = new SphereShape { Radius = Radius },
                PhysicsDefinitions = surface,
                Position = new(Within(index % columns), 0, Within(index / columns)),
                Velocity = random.InsideUnitSphere().OnGround() * 3,
            });
        }

        Vector3[] corners = [Vector3.Zero, new(Side, 0, 0), new(Side, 0, Side), new(0, 0, Side)];
        foreach (var (index, corner) in corners.Index())
        {
            var line = new LineShape { Point1 = corner, Point2 = corners[(index + 1) % corners.Length] };
            World.AddPhysicsBody(new() { Shape = line, PhysicsDefinitions = surface });
        }

        // Keeps a radius clear of both edges of the cell, so a cell must be at least two radii
        // wide, here 0.06.
        float Within(int place) => place * cell + random.Range(Radius, cell - Radius);
    }

    public PhysicsWorld World { get; } = new();
    public float Side { get; }
}
