/*
 * Reads a folder's SVG icons and its flags.json once, in the constructor, and files every shape
 * under a normalised name. A lookup tries the caller's exact spelling first and normalises only
 * when that misses.
 */
namespace Vantaro.Engine;

/// <summary>Finds icons and flags by name. Case, blanks and hyphens don't count: "Energy bar" is energy-bar.svg.</summary>
public sealed class SpriteCatalog
{
    private readonly Dictionary<string, SpriteShape> byKey = [];
    private readonly Dictionary<string, SpriteShape> byGivenName = [];

    public SpriteCatalog(string folder)
    {
        foreach (var file in Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal))
            Add(new IconShape(Path.GetFileNameWithoutExtension(file), file));
        foreach (var flag in FlagShape.ReadAll(Path.Combine(folder, "flags.json")))
            Add(flag);
    }

    public IEnumerable<SpriteShape> All => byKey.Values;

    public bool Has(string name) => byKey.ContainsKey(KeyOf(name));

    public SpriteShape Get(string name)
    {
        if (byGivenName.TryGetValue(name, out var shape))
            return shape;
        // An unknown name throws before the assignment, so only names that were found are
        // remembered.
        return byGivenName[name] = byKey.GetValueOrDefault(KeyOf(name))
            ?? throw new KeyNotFoundException($"There is no sprite \"{name}\".");
    }

    private static string KeyOf(string name) => name.Replace(" ", "").Replace("-", "").ToLowerInvariant();

    /// <summary>
    /// Throws on a duplicate key, so an icon "red-star" and a flag "Red Star" can't both load.
    /// </summary>
    private void Add(SpriteShape shape) => byKey.Add(KeyOf(shape.Name), shape);
}
