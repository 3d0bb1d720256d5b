/*
 * Builds the machine's meshes from lathed profiles, cylinders and spheres, in metres. Foot, Pole,
 * Head and Eyes are separate because BallMachineController moves, stretches or squashes them on
 * their own. Head wraps the Drum surface in a sheet, adds nose, hubs and bowl, and has HeapBalls
 * fill the bowl. The nose constants are shared with the controller, which places the ball by them.
 */
namespace Vantaro;

/// <summary>The parts of the ball machine, each round its own pivot. Its face looks along +z.</summary>
public static class BallMachineMeshes
{
    public const float DrumRadius = 0.17f;
    public const float NoseLength = 0.27f;
    public const float NoseHeight = -0.045f;

    private const int Sides = 32;
    private const float BallRadius = 0.024f;

    private static readonly Color Coral = Color.Hex(0xFF5F3C);
    private static readonly Color Blue = Color.Hex(0x2F55D6);
    private static readonly Color Pale = Color.Hex(0xEEF1FF);
    private static readonly Color Dark = Color.Hex(0x0C0E2A);

    /// <summary>
    /// The sleeve, 0.05 in radius, is wider than the pole at 0.036, so the pole seems to slide out
    /// of it as it is stretched.
    /// </summary>
    public static Mesh Foot() => new MeshBuilder()
        .Paint(Blue, 0.2f).Lathe(Vector3.Zero, Vector3.UnitY, [new(0.3f, 0), new(0.3f, 0.03f), new(0.27f, 0.05f), new(0, 0.05f)], Sides)
        .Paint(Coral, 0.2f).Lathe(Vector3.Zero, Vector3.UnitY, [new(0.24f, 0.05f), new(0.2f, 0.085f), new(0.06f, 0.12f)], Sides)
        .Paint(Pale, 0.3f).Cylinder(new(0, 0.1f, 0), new(0, 0.5f, 0), 0.05f, Sides)
        .Build();

    /// <summary>One metre high, to be stretched.</summary>
    public static Mesh Pole() => new MeshBuilder().Paint(Pale, 0.3f).Cylinder(Vector3.Zero, Vector3.UnitY, 0.036f, Sides).Build();

    public static Mesh Head()
    {
        // In these profiles x is the distance from the axis and y the way along it. The nose
        // starts at 0.1, inside the drum, which hides its open root.
        Vector2[] nose = [new(0.075f, 0.1f), new(0.056f, NoseLength - 0.03f)];
        // Muzzle and bore each begin at the last point of the profile before, so the colour
        // changes without a gap. Keep these shared points when changing the shape.
        Vector2[] muzzle = [nose[1], new(0.068f, NoseLength - 0.02f), new(0.068f, NoseLength), new(0.042f, NoseLength)];
        // The bore runs back 0.025 from the end and closes on the axis, which makes a dark floor
        // instead of a hole through the head.
        Vector2[] bore = [muzzle[^1], new(0.042f, NoseLength - 0.025f), new(0, NoseLength - 0.025f)];
        // Rises from within the drum to a rim at 0.25, then turns inwards and down to 0.2 in the
        // middle, so the last stretch is the floor under the balls.
        Vector2[] bowl = [new(0.08f, 0.14f), new(0.165f, 0.235f), new(0.175f, 0.25f), new(0.155f, 0.25f), new(0, 0.2f)];
        var noseRoot = new Vector3(0, NoseHeight, 0);

        var head = new MeshBuilder()
            .Paint(Coral, 0.35f).Sheet(Sides, Sides, Drum)
            .Paint(Blue, 0.3f).Lathe(noseRoot, Vector3.UnitZ, nose, Sides)
            .Cylinder(new(-DrumRadius - 0.02f, 0, 0), new(DrumRadius + 0.02f, 0, 0), 0.05f, Sides)
            .Paint(Pale, 0.3f).Lathe(noseRoot, Vector3.UnitZ, muzzle, Sides).Lathe(Vector3.Zero, Vector3.UnitY, bowl, Sides)
            .Paint(Dark, 0).Lathe(noseRoot, Vector3.UnitZ, bore, Sides);
        HeapBalls(head);
        return head.Build();
    }

    /// <summary>Both of them, level with their pivot, so that squashing the mesh shuts them.</summary>
    public static Mesh Eyes()
    {
        var eyes = new MeshBuilder();
        foreach (var side in (float[])[-1, 1])
        {
            // The height is zero because the controller scales the eyes in y. Any offset here
            // would make them slide as they shut, so the controller lifts the whole mesh instead.
            var center = new Vector3(side * 0.072f, 0, 0.135f);
            // Each sphere stands a little further out than the one before: white to 0.048, pupil
            // to 0.055, glint to 0.056. The glint is shifted to the same side in both eyes, as
            // from a single light.
            eyes.Paint(Color.White, 0.4f, glow: 0.25f).Sphere(center, 0.048f, Sides)
                .Paint(Dark, 0.6f).Sphere(center + new Vector3(-side * 0.002f, 0, 0.031f), 0.024f)
                .Paint(Color.White, glow: 1).Sphere(center + new Vector3(0.006f, 0.01f, 0.049f), 0.007f);
        }
        return eyes.Build();
    }

    /// <summary>A cylinder with well rounded edges: a superellipse turned round the upright axis.</summary>
    private static (Vector3 Position, Vector3 Normal, Vector2 Uv) Drum(float u, float v)
    {
        const float squareness = 0.45f;
        var outward = new Vector3(float.CosPi(2 * u), 0, float.SinPi(2 * u));
        var (sine, cosine) = float.SinCosPi(v);
        // For a superellipse with power p the normal follows the power 2 - p, here 1.55. At v =
        // 0.25 the surface reaches 0.86 of both radius and half height, where a sphere would reach
        // 0.71, hence the boxy edge.
        return (At(squareness) * DrumRadius * new Vector3(1, 0.92f, 1), At(2 - squareness), new(u, v));

        // A negative base with a fractional power gives NaN, so the power is taken of the absolute
        // value and CopySign puts the lower half back below.
        Vector3 At(float power)
            => outward * MathF.Pow(Math.Abs(sine), power) + Vector3.UnitY * MathF.CopySign(MathF.Pow(Math.Abs(cosine), power), cosine);
    }

    /// <summary>In the spiral of a sunflower's seeds, which leaves no gaps.</summary>
    private static void HeapBalls(MeshBuilder head)
    {
        const int count = 30;
        const float goldenAngle = 2.4f;
        head.Paint(Color.White, 0.1f, glow: 0.15f);
        for (var index = 0; index < count; index++)
        {
            var share = (index + 0.5f) / count;
            var (sine, cosine) = MathF.SinCos(index * goldenAngle);
            // The root gives equal areas to equal numbers of balls; without it they would crowd in
            // the middle. The outermost centre lies at about 0.134, within the rim.
            var distance = 0.135f * MathF.Sqrt(share);
            // The heap is domed: its centres sink from about 0.3 in the middle to about 0.25 at
            // the rim.
            head.Sphere(new(cosine * distance, 0.3f - 0.048f * share, sine * distance), BallRadius, 10);
        }
    }
}
