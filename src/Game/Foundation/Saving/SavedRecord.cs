namespace Vantaro;

/// <summary>One saved file in memory: loaded on first use, changed by its owner, and saved whole.</summary>
/// <param name="fileName">One of <see cref="SavedFiles"/>. Those that hold progress go to the cloud and are reloaded together.</param>
public sealed class SavedRecord<T>(Game game, string fileName) : ISavedRecord where T : class, IRecord<T>, new()
{
    private T? value;

    /// <summary>Makes the start state, which is saved at once. Without it the record starts empty, and without a file.</summary>
    public Func<T>? CreateStart { get; init; }

    /// <summary>Mends what no game of ours would have written. It runs once at each load, so nobody else has to doubt the values.</summary>
    public Action<T>? BringIntoRange { get; init; }

    /// <summary>Runs after a reload, when all records already read as their files do.</summary>
    public Action? OnReloaded { get; init; }

    /// <summary>A reload replaces it: keep neither it nor an entry of its lists.</summary>
    public T Value => value ??= Load();

    /// <summary>When the disk refuses, the change stays in memory and the result is false.</summary>
    public bool Save()
        => SavedFiles.IsProgress(fileName) ? game.ProtoIO.SaveToFileCloudSync(fileName, Value) : game.ProtoIO.SaveToFile(fileName, Value);

    /// <summary>Saves another record in this one's place.</summary>
    public bool Replace(T record)
    {
        Enlist();
        value = record;
        return Save();
    }

    void ISavedRecord.Forget() => value = null;

    void ISavedRecord.TellReloaded() => OnReloaded?.Invoke();

    private T Load()
    {
        Enlist();
        if (game.ProtoIO.LoadFromFile<T>(fileName, out var saved))
        {
            BringIntoRange?.Invoke(saved);
            return saved;
        }

        if (CreateStart is null)
            return new();

        // The plain save: a start state is no progress for the cloud, which would also ask for the profile that is only being made.
        var start = CreateStart();
        game.ProtoIO.SaveToFile(fileName, start);
        return start;
    }

    private void Enlist()
    {
        if (SavedFiles.IsProgress(fileName))
            game.SavedRecords.Add(this);
    }
}

internal interface ISavedRecord
{
    void Forget();

    void TellReloaded();
}
