namespace Vantaro;

/// <summary>A shape in one clear colour that lies on the table or the floor.</summary>
public sealed class FlatMark(Func<Mesh> buildMesh) : Component, IVisual
{
    private const int RingSides = 40;

    private readonly Material material = new("flat", Blending.Alpha) { IsTwoSided = true };
    private readonly Instance[] instance = new Instance[1];
    private Mesh? mesh;

    public Color Color { get; set; } = Color.White;
    public float Alpha { get; set; } = 1;

    public static FlatMark Ring(float innerRadius, float outerRadius) => new(() => new MeshBuilder()
        .Lathe(Vector3.Zero, Vector3.UnitY, [new(outerRadius, 0), new(innerRadius, 0)], RingSides)
        .Build());

    /// <summary>A shape along z that narrows or widens evenly between its ends.</summary>
    public static FlatMark Strip(FloatRange z, FloatRange width) => new(() => new MeshBuilder()
        .Sheet(1, 1, (u, v) => (new((u - 0.5f) * width.Lerp(v), 0, z.Lerp(v)), Vector3.UnitY, default))
        .Build());

    public void Submit(RenderQueue queue)
    {
        instance[0] = new(Matrix4x4.Identity, Color.WithAlpha(Alpha));
        queue.Add(mesh ??= buildMesh(), material, Transform.Matrix, instances: instance);
    }
}
