namespace Vantaro;

public sealed record RacketRecipe
{
    public required Vector2 BladeRadii { get; init; }
    public required float BladeThickness { get; init; }

    /// <summary>Rings from the butt to the blade: the place along the racket, half the width, half the depth.</summary>
    public required ImmutableArray<Vector3> Handle { get; init; }
}

/// <summary>The racket in the right fist. It is made from rings, not from a field, because it needs crisp edges.</summary>
public static class RacketMesh
{
    public const string Name = "racket";

    private const int BladeSides = 40;
    private const int HandleSides = 12;
    private const float Bevel = 0.02f;

    public static Mesh Build(RacketRecipe recipe)
    {
        var builder = new MeshBuilder { Bone = (int)Joint.HandR };
        AddBlade(builder, recipe);
        AddHandle(builder, recipe.Handle);
        var mesh = builder.Build();

        // The shader paints by the place on the racket itself, which stays in Rest.
        var across = Vector3.Cross(RacketGrip.Tip, RacketGrip.Face);
        var intoFist = Matrix4x4.Create(
            new Vector4(across, 0), new Vector4(RacketGrip.Tip, 0), new Vector4(RacketGrip.Face, 0), new Vector4(RacketGrip.Fist, 1));
        foreach (ref var vertex in mesh.Edit())
        {
            vertex = vertex with
            {
                Position = Vector3.Transform(vertex.Position, intoFist),
                Normal = Vector3.TransformNormal(vertex.Normal, intoFist),
            };
        }
        mesh.Commit();
        return mesh;
    }

    private static void AddBlade(MeshBuilder builder, RacketRecipe recipe)
    {
        var radius = recipe.BladeRadii.X;
        var half = recipe.BladeThickness / 2;
        var flat = radius * (1 - Bevel);
        builder.Placement = Matrix4x4.CreateScale(1, recipe.BladeRadii.Y / radius, 1)
            * Matrix4x4.CreateTranslation(0, Vector3.Distance(RacketGrip.Fist, RacketGrip.Blade), 0);
        builder.Lathe(
            Vector3.Zero,
            Vector3.UnitZ,
            [new(0, -half), new(flat, -half), new(radius, -half / 2), new(radius, half / 2), new(flat, half), new(0, half)],
            BladeSides);
    }

    private static void AddHandle(MeshBuilder builder, ImmutableArray<Vector3> rings)
    {
        builder.Placement = Matrix4x4.Identity;
        builder.Uv2 = Vector2.UnitX; // tells the shader handle from blade
        builder.Sheet(HandleSides, rings.Length - 1, (around, along) =>
        {
            var index = (int)MathF.Round(along * (rings.Length - 1));
            var ring = rings[index];
            var slope = rings[Math.Min(index + 1, rings.Length - 1)] - rings[Math.Max(index - 1, 0)];
            var (sine, cosine) = float.SinCosPi(2 * around);
            return (new(cosine * ring.Y, ring.X, sine * ring.Z), new(cosine * slope.X, -slope.Y, sine * slope.X), Vector2.Zero);
        });
    }
}
