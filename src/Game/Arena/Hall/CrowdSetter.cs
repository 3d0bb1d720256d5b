namespace Vantaro;

/// <summary>Gives every seat of a crowd's mesh one of the spectators that stand side by side in a strip.</summary>
/// <param name="NumSeats">How many different spectators there are.</param>
/// <param name="NumPlacesInTexture">How many cells the strip has.</param>
public sealed record CrowdSetter(int NumSeats = 10, int NumPlacesInTexture = 10)
{
    /// <summary>In the seats' layout, a vertex from here on is at its cell's right edge.</summary>
    private const float RightEdge = 0.05f;

    /// <summary>
    /// Writes the first texture coordinates. The second hold the seats' layout; a mesh without them gets a copy of the first.
    /// </summary>
    public void SetRandomCrowd(Mesh mesh, Random random)
    {
        var vertices = mesh.Edit()[..mesh.Vertices.Length];
        if (!HasLayout(vertices))
        {
            foreach (ref var vertex in vertices)
                vertex = vertex with { Uv2 = vertex.Uv };
        }

        var pictures = DrawPictures(mesh, random);
        foreach (ref var vertex in vertices)
        {
            var edge = pictures.GetValueOrDefault(KeyOf(vertex)) + (vertex.Uv2.X >= RightEdge ? 1f : 0f);
            vertex = vertex with { Uv = new(edge / NumPlacesInTexture, vertex.Uv2.Y) };
        }
        mesh.Commit();
    }

    private static bool HasLayout(ReadOnlySpan<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
        {
            if (vertex.Uv2 != default)
                return true;
        }
        return false;
    }

    /// <summary>Triangles are one seat when they meet in a point with the same place in the layout, even if its vertex is split.</summary>
    private Dictionary<(Vector3, Vector2), int> DrawPictures(Mesh mesh, Random random)
    {
        var pictures = new Dictionary<(Vector3, Vector2), int>();
        for (var first = 0; first < mesh.Indices.Length; first += 3)
        {
            var triangle = mesh.Indices.Slice(first, 3);
            int? picture = null;
            foreach (var index in triangle)
                picture ??= pictures.TryGetValue(KeyOf(mesh.Vertices[index]), out var known) ? known : null;
            picture ??= random.Next(NumSeats);
            foreach (var index in triangle)
                pictures[KeyOf(mesh.Vertices[index])] = picture.Value;
        }
        return pictures;
    }

    private static (Vector3, Vector2) KeyOf(in Vertex vertex) => (vertex.Position, vertex.Uv2);
}
