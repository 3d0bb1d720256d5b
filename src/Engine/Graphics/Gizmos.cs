/*
 * Collects coloured lines and solid-coloured spheres in two lists that a tool reads back as spans.
 * Components add to them through DrawGizmos; circles and wire spheres are broken down into plain
 * lines, so a reader handles just two kinds of shape. Entries pile up until Clear, which must run
 * between pictures.
 */
using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>A component with something to show to its developer. It is only asked where a tool draws the gizmos.</summary>
public interface IDrawsGizmos
{
    void DrawGizmos(Gizmos gizmos);
}

/// <summary>Lines and dots at places of the world, collected for one picture.</summary>
public sealed class Gizmos
{
    public static readonly Color Red = Color.Hex(0xFF4A4A);
    public static readonly Color Green = Color.Hex(0x4CF07A);
    public static readonly Color Blue = Color.Hex(0x4A8CFF);
    public static readonly Color Cyan = Color.Hex(0x4AE8FF);
    public static readonly Color Yellow = Color.Hex(0xFFE14A);

    private const int CircleSteps = 24;

    private readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];
    private readonly List<(Vector3 Center, float Radius, Color Color)> spheres = [];

    /// <summary>
    /// A view straight into the list's storage, without a copy: read it before anything is added or
    /// cleared, since growth moves the list to a new array.
    /// </summary>
    public ReadOnlySpan<(Vector3 From, Vector3 To, Color Color)> Lines => CollectionsMarshal.AsSpan(lines);
    public ReadOnlySpan<(Vector3 Center, float Radius, Color Color)> Spheres => CollectionsMarshal.AsSpan(spheres);

    public void Line(Vector3 from, Vector3 to, Color color) => lines.Add((from, to, color));

    public void Sphere(Vector3 center, float radius, Color color) => spheres.Add((center, radius, color));

    /// <summary>
    /// Three rings, one in each plane of the axes, make 72 entries in the lines and none in the
    /// spheres.
    /// </summary>
    public void WireSphere(Vector3 center, float radius, Color color)
    {
        Circle(center, Vector3.UnitX * radius, Vector3.UnitY * radius, color);
        Circle(center, Vector3.UnitY * radius, Vector3.UnitZ * radius, color);
        Circle(center, Vector3.UnitZ * radius, Vector3.UnitX * radius, color);
    }

    /// <summary>The ellipse with these two half axes.</summary>
    public void Circle(Vector3 center, Vector3 right, Vector3 up, Color color)
    {
        for (var step = 0; step < CircleSteps; step++)
            Line(At(step), At(step + 1), color);

        // Each step turns 15 degrees: step 6 gives center + up, and step 24 lands on step 0 again,
        // which closes the ring.
        Vector3 At(int step) => center + right * float.CosPi(2f * step / CircleSteps) + up * float.SinPi(2f * step / CircleSteps);
    }

    public void Clear()
    {
        lines.Clear();
        spheres.Clear();
    }
}
