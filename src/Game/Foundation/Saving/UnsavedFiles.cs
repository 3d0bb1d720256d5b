namespace Vantaro;

/// <summary>What the disk has refused. It stands in for its file, and is tried again at each later save and when the game ends.</summary>
public sealed class UnsavedFiles(Game game)
{
    /// <summary>No bytes stand for a file that is to be removed.</summary>
    private readonly Dictionary<string, byte[]?> files = [];

    private bool isTold;

    public bool HasProgress => files.Keys.Any(SavedFiles.IsProgress);

    /// <summary>True once in a run: when progress is first found unsaved.</summary>
    public bool TakeUntold()
    {
        if (isTold || files.Count == 0 || !HasProgress)
            return false;
        return isTold = true;
    }

    public void TryAgain()
    {
        foreach (var (name, bytes) in files.ToArray())
            TryStore(name, bytes);
    }

    internal bool TryGet(string name, out byte[]? bytes) => files.TryGetValue(name, out bytes);

    /// <summary>Writes or removes a file, and then tries the others again. Throws when the disk refuses this one.</summary>
    internal void Store(string name, byte[]? bytes)
    {
        files.Remove(name);
        try
        {
            game.FileIO.Store(name, bytes);
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception) && FileFolder.IsBareName(name) && !SavedFiles.IsCache(name))
        {
            files[name] = bytes;
            throw;
        }
        TryAgain();
    }

    private void TryStore(string name, byte[]? bytes)
    {
        try
        {
            game.FileIO.Store(name, bytes);
            files.Remove(name);
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Keep($"Still can't save {name}: {exception.Message}");
        }
    }
}
