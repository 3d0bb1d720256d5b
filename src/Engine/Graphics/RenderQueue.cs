using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>Something that can be seen. Every active component that is one is asked for each picture, and never without a window.</summary>
public interface IVisual
{
    void Submit(RenderQueue queue);
}

/// <summary>One of many copies of a mesh. Its tint multiplies the colours of the vertices.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Instance(Matrix4x4 Placement, Color Tint);

public readonly record struct RenderItem(Mesh Mesh, Material Material, Matrix4x4 World, Matrix4x4[]? Bones, Instance[]? Instances)
{
    /// <summary>Bones and instances take a mesh out of its bounds, so those are always drawn.</summary>
    public bool IsInView(in Matrix4x4 viewProjection)
        => Bones is not null || Instances is not null || Mesh.Bounds.IsInView(World * viewProjection);
}

/// <summary>All that one picture shows, and from where.</summary>
public sealed class RenderQueue(GraphicsQuality quality)
{
    public const int MaxBones = 64;

    private readonly List<RenderItem> items = [];
    private readonly List<ViewTexture> views = [];
    private readonly List<long> sortKeys = [];
    private readonly List<Material> expected = [];

    public GraphicsQuality Quality { get; } = quality;
    public Camera Camera { get; private set; } = new();
    public Vector2 PixelSize { get; private set; }

    /// <summary>In the order in which they must be drawn.</summary>
    public ReadOnlySpan<RenderItem> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>Pictures that must be up to date before this one is drawn, or that the interface shows after it.</summary>
    public ReadOnlySpan<ViewTexture> Views => CollectionsMarshal.AsSpan(views);

    public ReadOnlySpan<Material> Expected => CollectionsMarshal.AsSpan(expected);

    public void Fill(IVisual subject, Camera camera, Vector2 pixelSize)
    {
        Camera = camera;
        PixelSize = pixelSize;
        items.Clear();
        views.Clear();
        sortKeys.Clear();
        expected.Clear();
        subject.Submit(this);
        CollectionsMarshal.AsSpan(sortKeys).Sort(CollectionsMarshal.AsSpan(items));
    }

    /// <param name="bones">For a skinned mesh: for each bone the way from the rest pose to the present one.</param>
    public void Add(Mesh mesh, Material material, Matrix4x4 world, Matrix4x4[]? bones = null, Instance[]? instances = null)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(bones?.Length ?? 0, MaxBones);
        if (mesh.TriangleCount == 0 || instances is [])
            return;

        var item = new RenderItem(mesh, material, world, bones, instances);
        sortKeys.Add(SortKey(item) << 16 | (long)items.Count);
        items.Add(item);
        foreach (var texture in material.Textures)
        {
            if (texture is ViewTexture view)
                AddView(view);
        }
    }

    /// <summary>
    /// For what shows nothing yet: its shader is then made with the scene's first picture, and not in the middle of play.
    /// </summary>
    public void Expect(Material material) => expected.Add(material);

    public void AddView(ViewTexture view) => views.Add(view);

    /// <summary>Asks everything below the component, except what is switched off or belongs to a view of its own.</summary>
    public void AddChildrenOf(Component parent)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var child = parent.Children[i];
            if (!child.IsEnabled)
                continue;
            (child as IVisual)?.Submit(this);
            if (child is not OffscreenView)
                AddChildrenOf(child);
        }
    }

    /// <summary>Lets something that is dear to make ask first whether it would be seen.</summary>
    public bool IsInView(Bounds bounds, in Matrix4x4 world) => bounds.IsInView(world * Camera.ViewProjection(PixelSize.X / PixelSize.Y));

    public float MetresPerPixel(Vector3 point) => Camera.UnitAt(Vector3.Distance(point, Camera.Position), PixelSize);

    /// <summary>
    /// Skinned meshes come first and what shines through them next, so that nothing else is in the depth buffer yet.
    /// Then solid things from near to far, which saves shading what is hidden, and clear things from far to near.
    /// What can be seen through comes last, when all that it may show has been drawn.
    /// </summary>
    private long SortKey(in RenderItem item)
    {
        const int farthest = 0xFFFF;
        var distance = Vector3.Distance(Vector3.Transform(item.Mesh.Bounds.Center, item.World), Camera.Position);
        var centimetres = Math.Clamp((int)(distance * 100), 0, farthest);
        var (stage, depth) = item.Material.Blending switch
        {
            Blending.Opaque or Blending.Cutout => (item.Bones is null ? 2L : 0L, centimetres),
            Blending.ShineThrough => (1L, 0),
            Blending.SeeThrough => (4L, 0),
            _ => (3L, farthest - centimetres),
        };
        return (stage << 32) + ((long)item.Material.Order << 16) + depth;
    }
}
