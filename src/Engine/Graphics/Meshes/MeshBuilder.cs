namespace Vantaro.Engine;

/// <summary>Joins simple shapes into one mesh. Each shape takes the placement, colour and finish that are set when it is added.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> vertices = [];
    private readonly List<int> indices = [];

    /// <summary>Moves and turns the shapes that follow. It must not mirror them.</summary>
    public Matrix4x4 Placement { get; set; } = Matrix4x4.Identity;

    public Color Color { get; set; } = Color.White;
    public Vector2 Uv2 { get; set; }
    public int Bone { get; set; }

    /// <summary>The finish of the surface "plain": how much it mirrors the key light, and how much it shines by itself.</summary>
    public MeshBuilder Paint(Color color, float shine = 0.05f, float glow = 0)
    {
        Color = color;
        Uv2 = new(shine, glow);
        return this;
    }

    public int AddVertex(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        var placedNormal = Vector3.Normalize(Vector3.TransformNormal(normal, Placement));
        var placed = Vector3.Transform(position, Placement);
        vertices.Add(new(placed, placedNormal) { Color = Color, Uv = uv, Uv2 = Uv2, Bones = new(Bone, 0, 0, 0) });
        return vertices.Count - 1;
    }

    /// <summary>Winds the triangle so that it faces where the normals of its corners point.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        var outward = Vector3.Cross(vertices[c].Position - vertices[a].Position, vertices[b].Position - vertices[a].Position);
        if (outward == Vector3.Zero)
            return;
        var isWound = Vector3.Dot(outward, vertices[a].Normal + vertices[b].Normal + vertices[c].Normal) >= 0;
        indices.AddRange([a, isWound ? b : c, isWound ? c : b]);
    }

    /// <summary>A rectangle that shows a whole texture. Right and up are its half sides, as seen by who looks at it.</summary>
    public MeshBuilder Quad(Vector3 center, Vector3 right, Vector3 up) => Quad(center, right, up, Vector2.Zero, Vector2.One);

    public MeshBuilder Quad(Vector3 center, Vector3 right, Vector3 up, Vector2 uvTopLeft, Vector2 uvBottomRight)
    {
        var normal = Vector3.Cross(up, right);
        return Sheet(1, 1, (u, v) =>
            (center + right * (2 * u - 1) + up * (1 - 2 * v), normal, uvTopLeft + (uvBottomRight - uvTopLeft) * new Vector2(u, v)));
    }

    /// <summary>A net of quads over a surface that is given for u and v from 0 to 1.</summary>
    public MeshBuilder Sheet(int columns, int rows, Func<float, float, (Vector3 Position, Vector3 Normal, Vector2 Uv)> surface)
    {
        var first = vertices.Count;
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var (position, normal, uv) = surface((float)column / columns, (float)row / rows);
                AddVertex(position, normal, uv);
            }
        }
        for (var cell = 0; cell < columns * rows; cell++)
        {
            var corner = first + cell + cell / columns;
            AddTriangle(corner, corner + 1, corner + columns + 2);
            AddTriangle(corner, corner + columns + 2, corner + columns + 1);
        }
        return this;
    }

    public MeshBuilder Box(Vector3 center, Vector3 size)
    {
        var x = Vector3.UnitX * size / 2;
        var y = Vector3.UnitY * size / 2;
        var z = Vector3.UnitZ * size / 2;
        return Quad(center - z, x, y).Quad(center + z, -x, y)
            .Quad(center + x, z, y).Quad(center - x, -z, y)
            .Quad(center + y, x, z).Quad(center - y, x, -z);
    }

    public MeshBuilder Sphere(Vector3 center, float radius, int sides = 16) => Sheet(sides, sides / 2, (u, v) =>
    {
        var (sine, cosine) = float.SinCosPi(v);
        var normal = new Vector3(sine * float.CosPi(2 * u), cosine, sine * float.SinPi(2 * u));
        return (center + normal * radius, normal, new(u, v));
    });

    public MeshBuilder Cylinder(Vector3 from, Vector3 to, float radius, int sides = 12)
    {
        var length = Vector3.Distance(from, to);
        return Lathe(from, to - from, [new(0, 0), new(radius, 0), new(radius, length), new(0, length)], sides);
    }

    /// <summary>Turns an outline of (radius, height) points, from the foot upwards, round an axis. Its corners stay sharp.</summary>
    public MeshBuilder Lathe(Vector3 foot, Vector3 axis, ReadOnlySpan<Vector2> outline, int sides = 16)
    {
        var up = Vector3.Normalize(axis);
        var right = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        var forward = Vector3.Cross(right, up);
        for (var i = 1; i < outline.Length; i++)
        {
            var (low, high) = (outline[i - 1], outline[i]);
            Sheet(sides, 1, (u, v) =>
            {
                var outward = right * float.CosPi(2 * u) + forward * float.SinPi(2 * u);
                var point = Vector2.Lerp(low, high, v);
                return (foot + outward * point.X + up * point.Y, outward * (high.Y - low.Y) + up * (low.X - high.X), new(u, v));
            });
        }
        return this;
    }

    public Mesh Build() => new([.. vertices], [.. indices]);
}
