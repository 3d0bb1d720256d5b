namespace Vantaro;

/// <param name="Name">One of <see cref="SavedFiles"/>.</param>
/// <param name="KeptPath">Where the damaged file lies now; null when it couldn't be moved.</param>
/// <param name="IsRestored">The second copy was good. Otherwise the owner of the file starts anew.</param>
public sealed record BrokenFile(string Name, string? KeptPath, bool IsRestored)
{
    /// <summary>What to tell the player.</summary>
    public string Message
    {
        get
        {
            var outcome = IsRestored ? "was restored from its backup" : "had to be started anew";
            var kept = KeptPath is null ? "" : $" The damaged file is kept as \"{Path.GetFileName(KeptPath)}\".";
            var contents = ProgressFile.Named(Name)?.Contents ?? "this device's link to the server";
            return $"The file that holds {contents} couldn't be read and {outcome}.{kept}";
        }
    }
}

/// <summary>The saved files that were found damaged in this run, until the player has been told.</summary>
public sealed class BrokenFiles(Game game)
{
    private readonly List<BrokenFile> untold = [];

    /// <summary>Files are loaded on first use, so this can turn true at any time.</summary>
    public bool HasUntold => untold.Count > 0;

    /// <summary>Hands each finding out once.</summary>
    public IReadOnlyList<BrokenFile> TakeUntold()
    {
        BrokenFile[] taken = [.. untold];
        untold.Clear();
        return taken;
    }

    internal void Report(BrokenFile file)
    {
        game.Log.Error(file.Message);
        untold.Add(file);
    }
}
