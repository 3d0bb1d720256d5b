/*
 * Describes pictures by a name, a design size and either an SVG file or coloured paths, and leaves
 * the painting to others. Flags come from one JSON file, in which they name shared shapes and
 * colours.
 */
using System.Text.Json;

namespace Vantaro.Engine;

/// <summary>A picture made of outlines, which can be painted at any size.</summary>
public abstract class SpriteShape(string name, Vector2 size)
{
    public string Name => name;
    public Vector2 Size => size;

    /// <summary>
    /// The smaller ratio keeps the proportions: a 96 x 64 flag in a 48 x 48 room becomes 48 x 32,
    /// centred.
    /// </summary>
    public Rect FitInto(Rect room) => Rect.Around(room.Center, size * Math.Min(room.Width / size.X, room.Height / size.Y));
}

public sealed class IconShape(string name, string file) : SpriteShape(name, new Vector2(64))
{
    public string File => file;
}

/// <summary>A flag: SVG paths, each filled with one colour, painted over each other.</summary>
public sealed class FlagShape(string name, IReadOnlyList<(string Path, Color Color)> layers) : SpriteShape(name, new Vector2(96, 64))
{
    public IReadOnlyList<(string Path, Color Color)> Layers => layers;

    internal static List<FlagShape> ReadAll(string file)
    {
        using var document = JsonDocument.Parse(File.ReadAllBytes(file));
        var root = document.RootElement;
        // The query is lazy and reads the document, so ToList must finish it before the document
        // is disposed.
        return root.GetProperty("flags").EnumerateObject()
            .Select(flag => new FlagShape(flag.Name, [.. flag.Value.EnumerateArray().Select(Layer)]))
            .ToList();

        (string, Color) Layer(JsonElement shapeAndColor)
        {
            var words = shapeAndColor.GetString()!.Split(' ');
            return (Look("shapes", words[0]), Color.Hex(Convert.ToUInt32(Look("colors", words[1]), 16)));
        }

        string Look(string section, string name) => root.GetProperty(section).GetProperty(name).GetString()!;
    }
}
