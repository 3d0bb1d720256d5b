/*
 * Builds a GL program from the shared quad vertex shader and a fragment shader picked by name; a
 * failure to compile or link throws with GL's log. Use selects the program and sets its uniforms,
 * so call it before drawing and again when the screen or the clip changes.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>A shader that draws quads of the interface.</summary>
public sealed class UiProgram : IDisposable
{
    private readonly GL gl;
    private readonly uint handle;
    private readonly int screenSize;
    private readonly int clipRect;
    private readonly int clipFade;

    public UiProgram(GL gl, ContentFiles content, string name)
    {
        this.gl = gl;
        handle = gl.CreateProgram();
        Attach(ShaderType.VertexShader, content, "shaders/ui/quad.vert");
        Attach(ShaderType.FragmentShader, content, $"shaders/ui/{name}.frag");
        gl.LinkProgram(handle);
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The interface's shader: {gl.GetProgramInfoLog(handle)}");
        // Locations are fixed by linking, so they can be looked up only after it, and once is
        // enough.
        screenSize = gl.GetUniformLocation(handle, "screenSize");
        clipRect = gl.GetUniformLocation(handle, "clipRect");
        clipFade = gl.GetUniformLocation(handle, "clipFade");
    }

    public void Use(Screen screen, in UiClip clip)
    {
        var (_, rect, fade) = clip;
        // Uniform calls write to the program in use, so this has to come first.
        gl.UseProgram(handle);
        gl.Uniform2(screenSize, screen.Size);
        // Sends edges and not a size: a rectangle at (10, 20) of 100 by 50 goes out as 10, 20,
        // 110, 70.
        gl.Uniform4(clipRect, rect.X, rect.Y, rect.Right, rect.Bottom);
        gl.Uniform4(clipFade, fade.Left, fade.Top, fade.Right, fade.Bottom);
    }

    public void Dispose() => gl.DeleteProgram(handle);

    private void Attach(ShaderType type, ContentFiles content, string file)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, content.ReadText(file));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{file}: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(handle, shader);
        // Only marks the shader: GL keeps it while it is attached, and frees it along with the
        // program.
        gl.DeleteShader(shader);
    }
}
