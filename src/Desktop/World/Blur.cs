/*
 * Draws the texture into a second one of the same size and back again, since a pass can't read the
 * texture it writes. It sets no viewport, so the one in force has to cover the texture.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>Blurs a texture in place, first across and then down.</summary>
internal sealed class Blur(GL gl, ShaderLibrary shaders, TextureStore textures) : IDisposable
{
    private readonly Material material = new("blur");
    private readonly GpuTexture between = new(gl);
    private readonly uint noVertices = gl.GenVertexArray();

    public void Apply(GpuTexture texture)
    {
        between.Resize(texture.Width, texture.Height);
        // The passes rewrite only the full-size level, so smaller ones would still show the
        // unblurred picture.
        texture.DropMipmaps();
        gl.BindVertexArray(noVertices);
        Pass(texture, between, Vector3.UnitX / texture.Width);
        Pass(between, texture, Vector3.UnitY / texture.Height);
    }

    public void Dispose()
    {
        between.Dispose();
        gl.DeleteVertexArray(noVertices);
    }

    private void Pass(GpuTexture from, GpuTexture to, Vector3 stride)
    {
        var program = shaders.Get(material.Surface);
        program.Use();
        program.Apply(material.Set("stride", stride), textures);
        // Comes after Apply, which binds the material's own textures and could replace this one.
        gl.BindTexture(TextureTarget.Texture2D, from.Handle);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, to.Framebuffer);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
