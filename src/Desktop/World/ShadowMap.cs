/*
 * Owns a square depth texture and the framebuffer that fills it. In each frame BeginDrawing clears
 * it and directs drawing into it, and BindForReading then puts it on the unit that the programs
 * look at. BeginDrawing leaves its framebuffer and viewport in force, so the caller must set its
 * own afterwards.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>How far the key light gets. All outside of the map is lit.</summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private readonly GL gl;
    private readonly uint size;
    private readonly uint texture;
    private readonly uint framebuffer;

    public ShadowMap(GL gl, int size)
    {
        this.gl = gl;
        this.size = (uint)size;
        texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent32f, this.size, this.size, 0,
            PixelFormat.DepthComponent, PixelType.Float, null);
        Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
        // Sampling returns the result of comparing a depth with the stored one instead of the
        // depth itself, which is what a shadow sampler in a shader requires.
        Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);

        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        // There is no colour attachment, so colour is neither written nor read. The framebuffer
        // remembers this setting.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void BeginDrawing()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        // A clear ignores the viewport, so it reaches the border too. With a size of 1024, drawing
        // then covers texels 1 to 1022; the size has to be above 2.
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The outermost texels stay clear: they are what every place beyond the map reads.
        gl.Viewport(1, 1, size - 2, size - 2);
    }

    public void BindForReading()
    {
        // Leaves the shadow unit active, so whoever binds another texture has to choose a unit
        // first, or it would replace the map.
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(texture);
    }

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
