namespace Vantaro.Engine;

/// <summary>Shows a mesh at its transform.</summary>
/// <param name="buildMesh">Runs when the mesh is first drawn, so a game without a window never pays for it.</param>
public sealed class MeshRenderer(Func<Mesh> buildMesh, Material material) : Component, IVisual
{
    public MeshRenderer(Mesh mesh, Material material) : this(() => mesh, material)
    {
    }

    public Mesh Mesh
    {
        get => field ??= buildMesh();
        set;
    }

    public Material Material { get; set; } = material;

    /// <summary>For a skinned mesh: for each bone the way from the rest pose to the present one.</summary>
    public Matrix4x4[]? Bones { get; set; }

    /// <summary>Draws the mesh once for each of these, in one go.</summary>
    public Instance[]? Instances { get; set; }

    public void Submit(RenderQueue queue) => queue.Add(Mesh, Material, Transform.Matrix, Bones, Instances);
}
