namespace Vantaro;

/// <summary>The files of the data folder. Binary ones get a second copy, as Base64 in the preference store.</summary>
public sealed class QVFileIOMotor(Game game) : QVFileIO
{
    public DiskFlusher Flusher { get; } = new();

    internal FileFolder Folder { get; } = new(game.DataFolder);

    public string FullPath(string name) => Folder.FullPath(name);

    public override void Write(string path, string text) => Folder.WriteText(path, text);

    public override void Write(string path, byte[] bytes) => game.UnsavedFiles.Store(path, bytes);

    /// <summary>With its copy.</summary>
    public void Remove(string path) => game.UnsavedFiles.Store(path, null);

    public override string ReadText(string path) => Folder.ReadText(path, RecordLimits.MaxBytes);

    public override byte[] Read(string path) => Folder.Read(path, RecordLimits.MaxBytes);

    public override bool FileExists(string path) => Folder.Contains(path);

    public override DateTime LastWriteTimeUtc(string path) => File.GetLastWriteTimeUtc(FullPath(path));

    public override Stream FileReadStream(string path) => File.OpenRead(FullPath(path));

    /// <param name="bytes">None removes the file.</param>
    internal void Store(string path, byte[]? bytes)
    {
        if (bytes is null)
        {
            // The copy goes first: left alone, it would bring the file back.
            game.Preferences.Folder.Remove(path);
            Folder.Remove(path);
            return;
        }

        // The file comes first: loading prefers it, so it must never be the older of the two.
        Folder.Write(path, bytes);
        if (SavedFiles.IsCache(path))
            return;
        game.Preferences.Folder.WriteText(path, Convert.ToBase64String(bytes));
        if (game.Options.FlushesSaves)
            Flusher.Add(FullPath(path));
    }
}
