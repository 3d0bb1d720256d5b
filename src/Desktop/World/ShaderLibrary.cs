using System.Text;
using Silk.NET.OpenGL;

namespace Vantaro.Desktop;

/// <summary>
/// The programs of content/shaders, each compiled when it is first needed. A surface is NAME.frag with NAME.vert, or with
/// standard.vert when it has none. Every surface is a small program of its own: a software renderer runs all branches of a large one.
/// </summary>
internal sealed class ShaderLibrary(GL gl, string folder, GraphicsQuality quality)
{
    private const string IncludeWord = "#include";

    private readonly Dictionary<(string Surface, bool IsSkinned, bool IsInstanced), ShaderProgram> programs = [];

    public ShaderProgram Get(string surface, bool isSkinned = false, bool isInstanced = false)
    {
        if (!programs.TryGetValue((surface, isSkinned, isInstanced), out var program))
            programs[(surface, isSkinned, isInstanced)] = program = Compile(surface, isSkinned, isInstanced);
        return program;
    }

    private ShaderProgram Compile(string surface, bool isSkinned, bool isInstanced)
    {
        var shadowTaps = !quality.HasShadows ? 0 : quality.Samples > 1 ? 4 : 1;
        var variant = $"#define SHADOW_TAPS {shadowTaps}\n" + (isSkinned ? "#define SKINNED\n" : "")
            + (isInstanced ? "#define INSTANCED\n" : "");
        var vertexFile = File.Exists(Path.Combine(folder, $"{surface}.vert")) ? $"{surface}.vert" : "standard.vert";
        return new(
            gl,
            surface,
            Source(vertexFile, $"#define VARYING out\n{variant}"),
            Source($"{surface}.frag", $"#define VARYING in\n{variant}"));
    }

    private string Source(string file, string definitions)
    {
        var source = new StringBuilder("#version 330 core\n").Append(definitions);
        Append(source, Path.Combine(folder, file));
        return source.ToString();
    }

    private void Append(StringBuilder source, string path)
    {
        foreach (var line in File.ReadLines(path))
        {
            if (line.StartsWith(IncludeWord, StringComparison.Ordinal))
                Append(source, Path.Combine(folder, "shared", line[IncludeWord.Length..].Trim(' ', '"')));
            else
                source.Append(line).Append('\n');
        }
    }
}
