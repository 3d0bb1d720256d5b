namespace Vantaro.Engine;

/// <summary>A soft round shadow on level ground: under a ball, or under a character where there is no shadow map.</summary>
public sealed class ShadowSpot
{
    private const float Lift = 0.004f;

    private readonly Material material = new("spot", Blending.Alpha) { Order = -1 };
    private Mesh? mesh;

    public static Vector2 Unbounded => new(1000);

    /// <summary>Half the size in x and z of the ground, whose middle is that of the world. The spot ends at its edges.</summary>
    public Vector2 Reach { get; set; } = Unbounded;

    public void Submit(RenderQueue queue, Vector3 center, float radius, Color color)
    {
        mesh ??= new MeshBuilder().Quad(Vector3.Zero, Vector3.UnitX, Vector3.UnitZ).Build();
        material.Set("tint0", color.Rgba).Set("reach", new Vector3(Reach.X, 0, Reach.Y));
        queue.Add(mesh, material, Matrix4x4.CreateScale(radius) * Matrix4x4.CreateTranslation(center + Vector3.UnitY * Lift));
    }
}
