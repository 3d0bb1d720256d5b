namespace Vantaro.Engine;

/// <summary>The files that ship with the game, by their path below the content folder: "fonts/LilitaOne.ttf".</summary>
public sealed class ContentFiles(string folder)
{
    /// <summary>The content folder beside a published game, or that of the repository in which it was built.</summary>
    public static string FindFolder()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
        {
            var content = Path.Combine(above.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "config")))
                return content;
        }
        throw new DirectoryNotFoundException($"There is no content folder in or above {AppContext.BaseDirectory}.");
    }

    public string PathOf(string name) => Path.Combine(folder, name);

    public bool Exists(string name) => File.Exists(PathOf(name));

    public byte[] ReadBytes(string name) => File.ReadAllBytes(PathOf(name));

    public string ReadText(string name) => File.ReadAllText(PathOf(name));

    public T ReadJson<T>(string name) => StrictJson.Read<T>(ReadBytes(name), name);

    /// <summary>The sorted names, without their ending, of a subfolder's files that match a pattern such as "*.svg".</summary>
    public string[] List(string subfolder, string pattern) => Directory.GetFiles(PathOf(subfolder), pattern)
        .Select(path => Path.GetFileNameWithoutExtension(path))
        .Order(StringComparer.Ordinal)
        .ToArray();
}
