namespace Vantaro.Engine;

/// <summary>Triangles that run counter-clockwise as seen from outside. One mesh may be drawn by many components.</summary>
public sealed class Mesh
{
    private readonly Vertex[] vertices;
    private readonly int[] indices;
    private int vertexCount;
    private int indexCount;

    public Mesh(Vertex[] vertices, int[] indices)
    {
        this.vertices = vertices;
        this.indices = indices;
        Commit(vertices.Length, indices.Length);
    }

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);
    public int TriangleCount => indexCount / 3;
    public Bounds Bounds { get; private set; }

    /// <summary>Grows with each change, so that the renderer knows when its copy is old.</summary>
    public int Version { get; private set; }

    /// <summary>Room for so many separate quads, none of them in use yet. For what is shaped anew in every frame.</summary>
    public static Mesh ForQuads(int capacity)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var indices = new int[capacity * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = i / 6 * 4 + corners[i % 6];

        var mesh = new Mesh(new Vertex[capacity * 4], indices);
        mesh.CommitQuads(0);
        return mesh;
    }

    /// <summary>All vertices, to be written to. The change counts from the next commit.</summary>
    public Span<Vertex> Edit() => vertices;

    public void Commit() => Commit(vertexCount, indexCount);

    public void CommitQuads(int count) => Commit(count * 4, count * 6);

    private void Commit(int usedVertices, int usedIndices)
    {
        vertexCount = usedVertices;
        indexCount = usedIndices;
        Bounds = Bounds.Around(Vertices);
        Version++;
    }
}

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public static Bounds Around(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return default;

        var min = vertices[0].Position;
        var max = min;
        foreach (ref readonly var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new(min, max);
    }

    /// <summary>False when the whole box lies beyond one side of what the matrix shows.</summary>
    public bool IsInView(in Matrix4x4 worldViewProjection)
    {
        var sidesBeyond = 0b11111;
        for (var corner = 0; corner < 8; corner++)
        {
            var place = new Vector3(
                (corner & 1) == 0 ? Min.X : Max.X, (corner & 2) == 0 ? Min.Y : Max.Y, (corner & 4) == 0 ? Min.Z : Max.Z);
            var clip = Vector4.Transform(place, worldViewProjection);
            sidesBeyond &= (clip.X < -clip.W ? 1 : 0) | (clip.X > clip.W ? 2 : 0) | (clip.Y < -clip.W ? 4 : 0) | (clip.Y > clip.W ? 8 : 0)
                | (clip.Z < -clip.W ? 16 : 0);
        }
        return sidesBeyond == 0;
    }
}
