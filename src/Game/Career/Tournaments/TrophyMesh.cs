/*
 * Builds the cup as one mesh from outlines of radius and height turned round the upright axis,
 * plus a rim and two handles swept along curves. Build lays the parts down in turn on a single
 * builder, and Paint sets the colour for the parts that follow it. Turn and Bend work out
 * positions and normals for a sheet of two parameters, while Handle and Plinth only supply shapes.
 */
namespace Vantaro;

/// <summary>A golden cup with two handles on a blue foot, one metre high.</summary>
public static class TrophyMesh
{
    private const int Sides = 48;
    /// <summary>
    /// Passed to Bend as a radius, so a handle is 0.048 across.
    /// </summary>
    private const float HandleThickness = 0.024f;

    private static readonly Color Gold = Color.Hex(0xFFC83A);

    /// <param name="plinthHeight">Of a column that stands under the foot.</param>
    public static Mesh Build(float plinthHeight = 0)
    {
        Vector2[] foot = [new(0.23f, 0), new(0.23f, 0.05f), new(0.205f, 0.065f), new(0.19f, 0.19f), new(0, 0.19f)];
        var cup = new MeshBuilder()
            .Paint(Color.Hex(0x2F45D6))
            .Lathe(Vector3.Zero, Vector3.UnitY, foot, Sides)
            .Paint(Gold)
            .Lathe(Vector3.Zero, Vector3.UnitY, [new(0.2f, 0.085f), new(0.209f, 0.09f), new(0.201f, 0.155f), new(0.19f, 0.16f)], Sides)
            .Sphere(new(0, 0.42f, 0), 0.062f, Sides);

        // The stem, the bowl, and its inside.
        Turn(cup, share => new(0.03f + 0.125f * MathF.Pow(1 - share, 3), 0.19f + 0.32f * share));
        Turn(cup, share => new(0.27f * MathF.Pow(float.SinPi(share / 2), 0.8f), 1 - 0.52f * float.CosPi(share / 2)));
        // Runs from the rim down to the centre, against the direction of the bowl, so that Turn's
        // normals point inward and up.
        Turn(cup, share => new(0.26f * float.CosPi(share / 2), 1 - 0.3f * float.SinPi(share / 2)));
        // The rod covers radii 0.252 to 0.284 and so closes the gap between the bowl's edge at
        // 0.27 and the inside's at 0.26.
        Bend(cup, share => new(0.268f * float.CosPi(2 * share), 1, 0.268f * float.SinPi(2 * share)), Vector3.UnitY, 0.016f);
        foreach (var side in (float[])[-1, 1])
            Bend(cup, share => Handle(share) * new Vector3(side, 1, 1), Vector3.UnitZ, HandleThickness);
        if (plinthHeight > 0)
            cup.Paint(Color.Hex(0xE6ECFF)).Lathe(Vector3.Zero, Vector3.UnitY, Plinth(plinthHeight), Sides);
        return cup.Build();
    }

    /// <summary>
    /// Heights are negative, since the foot stands at 0. The points stay in rising order only for a
    /// height above 0.09.
    /// </summary>
    private static Vector2[] Plinth(float height)
        => [new(0.27f, -height), new(0.27f, -0.09f), new(0.32f, -0.07f), new(0.32f, -0.01f), new(0.3f, 0), new(0, 0)];

    /// <summary>
    /// Starts at (0.25, 0.90), swings out to about 0.355 and ends at (0.18, 0.62); both ends lie
    /// within the bowl's outer surface.
    /// </summary>
    private static Vector3 Handle(float share)
        => new(float.Lerp(0.25f, 0.18f, share) + 0.14f * float.SinPi(share), 0.77f + 0.15f * float.CosPi(1.15f * share - 0.15f), 0);

    /// <summary>Turns a smooth outline of (radius, height) round the upright axis.</summary>
    private static void Turn(MeshBuilder mesh, Func<float, Vector2> outline) => mesh.Sheet(Sides, Sides / 2, (u, v) =>
    {
        var outward = new Vector3(float.CosPi(2 * u), 0, float.SinPi(2 * u));
        // Clamped to the outline's ends, because the bowl raises a sine to the power 0.8, which is
        // NaN for a share below 0.
        var slope = Vector2.Normalize(outline(Math.Min(v + 0.01f, 1)) - outline(Math.Max(v - 0.01f, 0)));
        return (outward * outline(v).X + Vector3.UnitY * outline(v).Y, outward * slope.Y - Vector3.UnitY * slope.X, new(u, v));
    });

    /// <summary>A round rod along a path that lies in a plane.</summary>
    private static void Bend(MeshBuilder mesh, Func<float, Vector3> path, Vector3 planeNormal, float radius)
        => mesh.Sheet(12, Sides, (u, v) =>
        {
            // The path is sampled slightly beyond its ends, so it must be defined there. The plane
            // normal must have unit length.
            var across = Vector3.Normalize(Vector3.Cross(path(v + 0.01f) - path(v - 0.01f), planeNormal));
            var normal = across * float.CosPi(2 * u) + planeNormal * float.SinPi(2 * u);
            return (path(v) + normal * radius, normal, new(u, v));
        });
}
