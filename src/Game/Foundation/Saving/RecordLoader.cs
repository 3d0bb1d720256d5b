namespace Vantaro;

/// <summary>Loads one record from its file or else from its copy, sets aside what is damaged, and makes the two equal again.</summary>
internal sealed class RecordLoader<T>(Game game, QVFileIO fileIO, string name) where T : class, IRecord<T>, new()
{
    public T? Load()
    {
        var hasFile = Attempt(() => fileIO.FileExists(name));
        var hasCopy = !SavedFiles.IsCache(name) && Attempt(() => game.Preferences.HasKey(name));
        var fileBytes = hasFile ? Attempt(() => fileIO.Read(name)) : null;
        var copyBytes = hasCopy ? Base64Records.ToBytes(game.Preferences.GetString(name)) : null;

        // A power cut leaves empty files, and zero bytes would decode as a record without any progress.
        var isFileCutOff = fileBytes is [] && hasCopy && copyBytes is not [];
        if (!isFileCutOff && Decode(fileBytes) is { } fromFile)
        {
            if (!SavedFiles.IsCache(name) && (copyBytes is null || !copyBytes.SequenceEqual(fileBytes)))
                game.Preferences.SetString(name, Convert.ToBase64String(fileBytes!));
            return fromFile;
        }

        if (SavedFiles.IsCache(name))
            return null;

        var fromCopy = Decode(copyBytes);
        var isCopyBroken = hasCopy && fromCopy is null;
        if (hasFile || isCopyBroken)
            SetAside(hasFile, isCopyBroken, isRestored: fromCopy is not null);
        if (fromCopy is not null)
            game.ProtoIO.SaveToFile(name, fromCopy);
        return fromCopy;
    }

    private T? Decode(byte[]? bytes)
    {
        if (bytes is null || (bytes is [] && SavedFiles.IsNeverEmpty(name)))
            return null;
        return ProtoIO.LoadFromByteStream<T>(bytes, out var record) ? record : null;
    }

    private void SetAside(bool isFileBroken, bool isCopyBroken, bool isRestored)
    {
        var keptFile = isFileBroken ? game.FileIO.Folder.TryKeepAsBroken(name, game.Log) : null;
        var keptCopy = isCopyBroken ? game.Preferences.Folder.TryKeepAsBroken(name, game.Log) : null;
        game.BrokenFiles.Report(new(name, keptFile ?? keptCopy, isRestored));
    }

    private TResult? Attempt<TResult>(Func<TResult> action)
    {
        try
        {
            return action();
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Trouble with {name}: {exception.Message}");
            return default;
        }
    }
}
