using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>A field's distances at the corners of equal cubes that enclose it.</summary>
internal sealed class FieldGrid
{
    private const int BlockSize = 4;

    /// <summary>In cells: half a block's diagonal, one cell to the next corner, and room for distances that are only estimates.</summary>
    private const float BlockReach = 5;

    private readonly Vector3 origin;
    private readonly float cell;
    private readonly float[] distances;

    public FieldGrid(DistanceField field, float cell)
    {
        this.cell = cell;
        // Corners lie on multiples of the cell, so that a mirrored solid gets a mirrored mesh.
        var first = Vector3.Round(field.Bounds.Min / cell, MidpointRounding.ToNegativeInfinity) - Vector3.One;
        var size = field.Bounds.Max / cell - first + new Vector3(3);
        origin = first * cell;
        Width = (int)size.X;
        Height = (int)size.Y;
        Depth = (int)size.Z;
        distances = new float[Width * Height * Depth];

        for (var z = 0; z < Depth; z += BlockSize)
            for (var y = 0; y < Height; y += BlockSize)
                for (var x = 0; x < Width; x += BlockSize)
                    FillBlock(field, x, y, z);
    }

    public int Width { get; }
    public int Height { get; }
    public int Depth { get; }
    public int Count => distances.Length;

    public float this[int index] => distances[index];

    public int IndexOf(int x, int y, int z) => x + Width * (y + Height * z);

    public Vector3 PlaceOf(Vector3 inCells) => origin + inCells * cell;

    /// <summary>A block far from the surface takes one value for all its corners: only the sign matters there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void FillBlock(DistanceField field, int left, int bottom, int front)
    {
        var middle = field.DistanceTo(PlaceOf(new Vector3(left, bottom, front) + new Vector3((BlockSize - 1) / 2f)));
        var isFar = Math.Abs(middle) > BlockReach * cell;
        for (var z = front; z < Math.Min(front + BlockSize, Depth); z++)
            for (var y = bottom; y < Math.Min(bottom + BlockSize, Height); y++)
                for (var x = left; x < Math.Min(left + BlockSize, Width); x++)
                    distances[IndexOf(x, y, z)] = isFar ? middle : field.DistanceTo(PlaceOf(new Vector3(x, y, z)));
    }
}
