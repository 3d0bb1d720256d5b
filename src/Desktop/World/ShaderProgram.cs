/*
 * Compiles and links a vertex and a fragment shader, then lists the uniforms that a material has
 * to fill. For each item the caller goes through Use, Place for its position and bones, and Apply
 * for its material. That order matters, because uniforms are set on the program in use. The
 * frame's uniform block is filled elsewhere.
 */
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>A linked program that fills its uniforms from a material, by their names.</summary>
internal sealed unsafe class ShaderProgram
{
    /// <summary>
    /// Material textures count up from unit 0, so a surface can have at most seven before they
    /// reach the shadow map's unit.
    /// </summary>
    public const int ShadowUnit = 7;

    private readonly GL gl;
    private readonly uint handle;
    private readonly int modelLocation;
    private readonly int bonesLocation;
    private readonly List<(string Name, int Location, UniformType Type)> materialUniforms = [];

    public ShaderProgram(GL gl, string name, string vertexSource, string fragmentSource)
    {
        this.gl = gl;
        handle = gl.CreateProgram();
        Attach(ShaderType.VertexShader, vertexSource, name);
        Attach(ShaderType.FragmentShader, fragmentSource, name);
        gl.LinkProgram(handle);
        if (gl.GetProgram(handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The surface \"{name}\" can't be linked: {gl.GetProgramInfoLog(handle)}");

        // The uniform set below goes to the program in use. A name that the shaders lack gives
        // location -1, and setting that does nothing.
        Use();
        modelLocation = gl.GetUniformLocation(handle, "model");
        bonesLocation = gl.GetUniformLocation(handle, "bones");
        gl.Uniform1(gl.GetUniformLocation(handle, "shadowMap"), ShadowUnit);
        FindMaterialUniforms();
    }

    public void Use() => gl.UseProgram(handle);

    public void Place(in RenderItem item)
    {
        var world = item.World;
        // The matrix is laid out by rows and OpenGL reads columns, so the shader sees it
        // transposed. That suits it, as System.Numerics multiplies a vector from the left and a
        // shader usually from the right.
        gl.UniformMatrix4(modelLocation, 1, false, (float*)&world);
        if (item.Bones is not { } bones)
            return;

        // Each bone is sent as three vectors rather than four: the column left out is 0, 0, 0, 1
        // for any matrix that only moves, turns or scales. The offset lands in the fourth number,
        // so a bone moved by 5 along x has 5 in the W of its first vector. The space is on the
        // stack, 48 bytes a bone.
        var rows = stackalloc Vector4[bones.Length * 3];
        for (var i = 0; i < bones.Length; i++)
        {
            ref readonly var bone = ref bones[i];
            rows[i * 3] = new(bone.M11, bone.M21, bone.M31, bone.M41);
            rows[i * 3 + 1] = new(bone.M12, bone.M22, bone.M32, bone.M42);
            rows[i * 3 + 2] = new(bone.M13, bone.M23, bone.M33, bone.M43);
        }
        gl.Uniform4(bonesLocation, (uint)bones.Length * 3, (float*)rows);
    }

    /// <summary>
    /// Numbers the samplers from 0 in the order they were found and sets their units each time. The
    /// unit of the last one stays active.
    /// </summary>
    public void Apply(Material material, TextureStore textures)
    {
        var unit = 0;
        foreach (var (name, location, type) in materialUniforms)
        {
            if (type == UniformType.Sampler2D)
            {
                gl.ActiveTexture(TextureUnit.Texture0 + unit);
                gl.BindTexture(TextureTarget.Texture2D, textures.HandleOf(material.GetTexture(name)));
                gl.Uniform1(location, unit++);
            }
            else
                SetValue(location, type, material.GetValue(name));
        }
    }

    /// <summary>
    /// A material keeps every value as four numbers, of which the uniform takes as many as it has.
    /// Whole numbers and switches drop the fraction, so 2.9 becomes 2. A type not listed is left as
    /// it was.
    /// </summary>
    private void SetValue(int location, UniformType type, Vector4 value)
    {
        switch (type)
        {
            case UniformType.Int or UniformType.Bool:
                gl.Uniform1(location, (int)value.X);
                break;
            case UniformType.Float:
                gl.Uniform1(location, value.X);
                break;
            case UniformType.FloatVec2:
                gl.Uniform2(location, value.X, value.Y);
                break;
            case UniformType.FloatVec3:
                gl.Uniform3(location, value.X, value.Y, value.Z);
                break;
            case UniformType.FloatVec4:
                gl.Uniform4(location, value.X, value.Y, value.Z, value.W);
                break;
        }
    }

    private void Attach(ShaderType type, string source, string name)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The {type} of the surface \"{name}\" can't be compiled: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(handle, shader);
        // Only marks the shader for deletion: it lives on while it is attached to the program.
        gl.DeleteShader(shader);
    }

    private void FindMaterialUniforms()
    {
        var count = gl.GetProgram(handle, ProgramPropertyARB.ActiveUniforms);
        for (var index = 0u; index < count; index++)
        {
            var name = gl.GetActiveUniform(handle, index, out _, out var type);
            // An array is listed as its first element, such as "bones[0]", so it is told apart by
            // location rather than by name. The shadow map is left out by its type, since its unit
            // was set in the constructor.
            var location = gl.GetUniformLocation(handle, name);
            // The members of the frame's block have no location.
            if (location >= 0 && location != modelLocation && location != bonesLocation && type != UniformType.Sampler2DShadow)
                materialUniforms.Add((name, location, type));
        }
    }
}
