namespace Vantaro.Engine;

/// <summary>How the programs of this copy are started: by the repository's scripts, or by their names in a published folder.</summary>
public static class ProgramNames
{
    /// <summary>Only a published program has the content beside it.</summary>
    public static bool IsPublished => Directory.Exists(Path.Combine(AppContext.BaseDirectory, "content"));

    public static string Game => IsPublished ? "Vantaro" : "./play";

    public static string Server => IsPublished ? "VantaroServer" : "./serve";
}
