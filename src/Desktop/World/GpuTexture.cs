/*
 * Owns one texture and, once somebody asks to draw into it, a framebuffer around it. Fill gives it
 * a size and pixels, Resize only a size, and both keep the handle, so the framebuffer stays
 * attached. Each Fill returns to plain linear filtering, so mipmaps have to be made again
 * afterwards.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>A colour texture that can be filled from memory or drawn into.</summary>
internal sealed unsafe class GpuTexture(GL gl) : IDisposable
{
    private uint framebuffer;

    public uint Handle { get; } = gl.GenTexture();
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>The version of the picture that it holds; none at first.</summary>
    public int? Version { get; set; }

    /// <summary>
    /// Made at the first request, which also leaves it bound for drawing. Later requests bind
    /// nothing, so a caller must bind the result itself.
    /// </summary>
    public uint Framebuffer
    {
        get
        {
            if (framebuffer != 0)
                return framebuffer;
            framebuffer = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, framebuffer);
            gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, Handle, 0);
            return framebuffer;
        }
    }

    /// <summary>
    /// Keeps the contents when the size is the same; otherwise the new storage has undefined
    /// contents until something is drawn into it.
    /// </summary>
    public void Resize(int width, int height)
    {
        if ((width, height) != (Width, Height))
            Fill(width, height, 0);
    }

    /// <summary>
    /// Expects four bytes a pixel. With a null pointer it only reserves the storage. Repeating
    /// applies across the texture, never down.
    /// </summary>
    public void Fill(int width, int height, nint pixels, bool repeats = false)
    {
        (Width, Height) = (width, height);
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels);
        // OpenGL's default filter expects mipmaps, and without them the texture would count as
        // incomplete.
        Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
    }

    /// <summary>Only the best quality blends between two levels: it costs a software renderer twice as much.</summary>
    public void MakeMipmaps(GraphicsQuality quality)
    {
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        gl.GenerateMipmap(TextureTarget.Texture2D);
        Set(TextureParameterName.TextureMinFilter, quality.Samples > 1 ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest);
    }

    /// <summary>
    /// Changes only the filter: the smaller levels stay in memory but are no longer read.
    /// </summary>
    public void DropMipmaps()
    {
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
    }

    public void Dispose()
    {
        // Still 0 if nobody drew into the texture; OpenGL ignores deleting 0.
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(Handle);
    }

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
