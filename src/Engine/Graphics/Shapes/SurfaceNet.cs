using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>
/// The triangles of a distance field: one vertex in every cell that the surface crosses, one square across every edge that it cuts.
/// The vertices are then pulled onto the surface and take their normals from the field, which is why coarse meshes look smooth.
/// </summary>
public sealed class SurfaceNet
{
    private const int PullSteps = 2;

    private readonly DistanceField field;
    private readonly DistanceField? hiddenBy;
    private readonly float cell;
    private readonly FieldGrid grid;
    private readonly Dictionary<int, int> vertexOfCell = [];
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<int> indices = [];

    /// <param name="field">The solid. What is thinner than one and a half cells comes out ragged.</param>
    /// <param name="cell">The length of a cell's edge.</param>
    /// <param name="hiddenBy">Squares that lie deep inside this field are left out: nobody sees them, unless they poke through.</param>
    public SurfaceNet(DistanceField field, float cell, DistanceField? hiddenBy = null)
    {
        this.field = field;
        this.cell = cell;
        this.hiddenBy = hiddenBy;
        grid = new FieldGrid(field, cell);

        for (var z = 1; z < grid.Depth - 1; z++)
            for (var y = 1; y < grid.Height - 1; y++)
                AddRow(y, z);
    }

    public IReadOnlyList<Vector3> Positions => positions;
    public IReadOnlyList<Vector3> Normals => normals;

    /// <summary>Three for each triangle, counter-clockwise as seen from outside.</summary>
    public IReadOnlyList<int> Indices => indices;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddRow(int y, int z)
    {
        var right = 1;
        var up = grid.Width;
        var forward = grid.Width * grid.Height;
        for (var x = 1; x < grid.Width - 1; x++)
        {
            var corner = grid.IndexOf(x, y, z);
            var isInside = grid[corner] < 0;
            if (isInside != grid[corner + right] < 0)
                AddSquare(corner, new Vector3(x + 0.5f, y, z), up, forward);
            if (isInside != grid[corner + up] < 0)
                AddSquare(corner, new Vector3(x, y + 0.5f, z), forward, right);
            if (isInside != grid[corner + forward] < 0)
                AddSquare(corner, new Vector3(x, y, z + 0.5f), right, up);
        }
    }

    /// <summary>Joins the four cells around an edge that starts at <paramref name="corner"/>.</summary>
    private void AddSquare(int corner, Vector3 edgeMiddle, int across, int along)
    {
        if (hiddenBy?.DistanceTo(grid.PlaceOf(edgeMiddle)) < -cell)
            return;

        if (grid[corner] < 0)
            (across, along) = (along, across);
        var a = VertexOf(corner);
        var b = VertexOf(corner - across);
        var c = VertexOf(corner - across - along);
        var d = VertexOf(corner - along);

        // Splitting between the corners that face most alike lets creases run along edges, not across them in saw-teeth.
        if (Vector3.Dot(normals[a], normals[c]) > Vector3.Dot(normals[b], normals[d]))
            indices.AddRange(a, b, c, a, c, d);
        else
            indices.AddRange(a, b, d, b, c, d);
    }

    private int VertexOf(int corner)
    {
        if (vertexOfCell.TryGetValue(corner, out var vertex))
            return vertex;

        var position = PullOntoSurface(MeanCrossing(corner));
        var slope = field.SlopeAt(position, cell * 0.3f);
        positions.Add(position);
        normals.Add(slope.LengthSquared() > 1e-9f ? Vector3.Normalize(slope) : Vector3.UnitY);
        return vertexOfCell[corner] = positions.Count - 1;
    }

    /// <summary>The mean of the points where the surface cuts a cell's twelve edges. A corner's three bits are its x, y and z.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private Vector3 MeanCrossing(int firstCorner)
    {
        Span<float> distances = stackalloc float[8];
        for (var corner = 0; corner < 8; corner++)
            distances[corner] = grid[firstCorner + grid.IndexOf(corner & 1, corner >> 1 & 1, corner >> 2)];

        var sum = Vector3.Zero;
        var count = 0;
        for (var from = 0; from < 8; from++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                var to = from | axis;
                if (distances[from] < 0 == distances[to] < 0)
                    continue;
                sum += Vector3.Lerp(CornerOffset(from), CornerOffset(to), distances[from] / (distances[from] - distances[to]));
                count++;
            }

        var (rest, x) = Math.DivRem(firstCorner, grid.Width);
        var (z, y) = Math.DivRem(rest, grid.Height);
        return grid.PlaceOf(new Vector3(x, y, z) + sum / count);
    }

    private static Vector3 CornerOffset(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

    /// <summary>Newton's method, in steps too short to leave the cell's neighbourhood.</summary>
    private Vector3 PullOntoSurface(Vector3 point)
    {
        for (var step = 0; step < PullSteps; step++)
        {
            var distance = field.DistanceTo(point);
            if (Math.Abs(distance) < cell * 0.01f)
                break;
            var slope = field.SlopeAt(point, cell * 0.05f);
            var steepness = slope.Length();
            if (steepness < 0.2f)
                break;
            point -= slope / steepness * Math.Clamp(distance / steepness, -cell / 2, cell / 2);
        }
        return point;
    }
}
