using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>A corner of a mesh. What its colour and its second pair of coordinates mean is up to the surface that draws it.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector3 Normal)
{
    /// <summary>Where the point lies on a body in its rest pose; faces and patterns are drawn from it.</summary>
    public Vector3 Rest { get; init; } = Position;

    /// <summary>On furniture its colour, with the baked shade as alpha. On characters red is the baked shade.</summary>
    public Color Color { get; init; } = Color.White;

    public Vector2 Uv { get; init; }
    public Vector2 Uv2 { get; init; }

    /// <summary>The numbers of up to four bones that carry the point.</summary>
    public Vector4 Bones { get; init; }

    /// <summary>The share of each of those bones; the sum is 1.</summary>
    public Vector4 Weights { get; init; } = Vector4.UnitX;
}
