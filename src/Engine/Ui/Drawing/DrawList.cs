using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>
/// A corner of a quad, in pixels. Each quad is a piece of a texture, times a colour, cut to a rounded box:
/// so boxes, strokes, letters and icons share one shader and one draw call.
/// </summary>
/// <param name="Local">From the middle of the box.</param>
/// <param name="Shape">Half width, half height, radius of the upper corners and of the lower ones.</param>
/// <param name="Edge">Width of the line, and the distance over which the edge fades.</param>
/// <param name="Fill">Red, green, blue and alpha bytes, with the alpha multiplied in.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct UiVertex(Vector2 Position, Vector2 Texel, Vector2 Local, Vector4 Shape, Vector2 Edge, uint Fill, uint Line);

/// <summary>What may be drawn on, in pixels, and over which distances from the edges of a frame around it things melt away.</summary>
public readonly record struct UiClip(Rect Rect, Rect FadeFrame, Edges Fade);

/// <summary>Quads that are drawn together: from the atlas, or from a picture of their own.</summary>
/// <param name="IsPlain">They are nothing but their fill colours.</param>
public readonly record struct UiBatch(int FirstQuad, int QuadCount, UiClip Clip, Texture? Picture, bool IsPlain);

/// <summary>The interface of one frame as quads, four vertices each, in the order of drawing.</summary>
public sealed class DrawList
{
    private readonly List<UiVertex> vertices = new(8192);
    private readonly List<UiBatch> batches = [];

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(batches);

    internal void Clear()
    {
        vertices.Clear();
        batches.Clear();
    }

    internal void AddQuad(ReadOnlySpan<UiVertex> corners, in UiClip clip, Texture? picture = null, bool isPlain = false)
    {
        if (batches.Count > 0 && batches[^1].Clip == clip && batches[^1].Picture == picture && batches[^1].IsPlain == isPlain)
            batches[^1] = batches[^1] with { QuadCount = batches[^1].QuadCount + 1 };
        else
            batches.Add(new UiBatch(vertices.Count / 4, 1, clip, picture, isPlain));
        vertices.AddRange(corners);
    }
}
