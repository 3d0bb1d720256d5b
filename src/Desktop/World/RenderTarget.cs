/*
 * Holds a framebuffer with a colour and a depth buffer that aren't textures, so their contents are
 * reached through CopyTo. Bind comes first: it sizes the buffers and readies them for drawing.
 * CopyTo then uses the size of the last Bind.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>Colour and depth to draw into, with one or more samples a pixel.</summary>
internal sealed class RenderTarget(GL gl, int samples) : IDisposable
{
    private readonly uint framebuffer = gl.GenFramebuffer();
    private readonly uint color = gl.GenRenderbuffer();
    private readonly uint depth = gl.GenRenderbuffer();
    private int width;
    private int height;

    public void Bind(int newWidth, int newHeight)
    {
        // Bound even when the size is unchanged, and before Attach, which works on the bound
        // framebuffer.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        if ((newWidth, newHeight) == (width, height))
            return;
        (width, height) = (newWidth, newHeight);
        Attach(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(depth, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
    }

    /// <summary>Merges the samples of each pixel into the texture.</summary>
    public void CopyTo(GpuTexture texture)
    {
        texture.Resize(width, height);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, texture.Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer);
        // The two rectangles have to be equal, as OpenGL doesn't scale while it merges samples.
        // Afterwards the texture's framebuffer is still the one drawn into.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteRenderbuffer(color);
        gl.DeleteRenderbuffer(depth);
    }

    private void Attach(uint buffer, InternalFormat format, FramebufferAttachment attachment)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        var offered = Math.Min(samples, gl.GetInteger(GLEnum.MaxSamples));
        // Asks for no more samples than the driver has: 8 become 4 where 4 is the limit. One or
        // fewer becomes 0, which means ordinary storage. Both buffers get the same count, which a
        // complete framebuffer needs.
        var multisamples = offered > 1 ? (uint)offered : 0;
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, multisamples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
    }
}
