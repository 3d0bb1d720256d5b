namespace Vantaro;

/// <summary>All of the player's progress at once. Each <see cref="SavedRecord{T}"/> of it enlists when it is first used.</summary>
public sealed class SavedRecords(Game game)
{
    private readonly List<ISavedRecord> inUse = [];

    /// <summary>Forgets what is in memory, so that every record is read from its file again.</summary>
    public void ReloadAll()
    {
        ISavedRecord[] records = [.. inUse];
        foreach (var record in records)
            record.Forget();
        foreach (var record in records)
            record.TellReloaded();
    }

    /// <summary>Removes all progress, the copies too, and starts every record anew. False when the disk kept some of it.</summary>
    public bool RemoveAll()
    {
        var isAllRemoved = true;
        foreach (var file in ProgressFile.All)
            isAllRemoved &= game.ProtoIO.Remove(file.Name);
        ReloadAll();
        return isAllRemoved;
    }

    internal void Add(ISavedRecord record)
    {
        if (!inUse.Contains(record))
            inUse.Add(record);
    }
}
