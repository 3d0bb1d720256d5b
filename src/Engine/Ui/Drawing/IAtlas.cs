namespace Vantaro.Engine;

/// <summary>The texture into which the renderer paints letters and sprites, each at the size at which it is shown.</summary>
public interface IAtlas
{
    /// <summary>A place in the texture that is plain white.</summary>
    Vector2 White { get; }

    AtlasEntry Glyph(GlyphKey key);

    AtlasEntry Sprite(SpriteShape shape, int width, int height);
}

/// <summary>A glyph at a size in pixels, grown by an outline and moved right by a part of a pixel.</summary>
public readonly record struct GlyphKey(Font Font, ushort Glyph, float Em, float Outline, float Shift);

/// <param name="Texels">Where it lies in the texture, from 0 to 1.</param>
/// <param name="Pixels">What it covers, from a glyph's start on the baseline or a sprite's top left.</param>
public readonly record struct AtlasEntry(Rect Texels, Rect Pixels);
