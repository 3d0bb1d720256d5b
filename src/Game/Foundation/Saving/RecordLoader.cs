namespace Vantaro;

/// <summary>Loads one record from its file or else from its copy, sets aside what is damaged, and makes the two equal again.</summary>
internal sealed class RecordLoader<T>(Game game, string name) where T : class, IRecord<T>, new()
{
    public T? Load()
    {
        if (game.UnsavedFiles.TryGet(name, out var unsaved))
            return Decode(unsaved);

        var hasFile = Attempt(() => game.FileIO.FileExists(name));
        var hasCopy = !SavedFiles.IsCache(name) && Attempt(() => game.Preferences.HasKey(name));
        var fileBytes = hasFile ? Attempt(() => game.FileIO.Read(name)) : null;
        var copyBytes = hasCopy ? Base64Records.ToBytes(game.Preferences.GetString(name)) : null;

        if (!IsCutOff(fileBytes, hasCopy, copyBytes) && Decode(fileBytes) is { } fromFile)
        {
            if (!SavedFiles.IsCache(name) && (copyBytes is null || !copyBytes.SequenceEqual(fileBytes)))
                RenewCopy(fileBytes!, hasCopy);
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

    /// <summary>The beginning of a record decodes as one with less progress, and a power cut leaves files without any bytes.</summary>
    private bool IsCutOff(byte[]? file, bool hasCopy, byte[]? copy) => file is []
        ? hasCopy && copy is not []
        : file?.Length < copy?.Length && copy.AsSpan().StartsWith(file) && Decode(copy) is not null;

    /// <summary>A copy that differs is most likely one save behind. But it may be the good one of the two, so it is kept.</summary>
    private void RenewCopy(byte[] bytes, bool hasCopy)
    {
        if (!hasCopy || game.Preferences.Folder.TryKeepAsBroken(name, game.Log) is not null)
            game.Preferences.SetString(name, Convert.ToBase64String(bytes));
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

        // The cloud may still have what is lost here, and must not be sent the start state in its place.
        if (!isRestored && SavedFiles.IsProgress(name))
            game.CloudSync.ForgetServerState();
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
