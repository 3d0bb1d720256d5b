namespace Vantaro;

/// <summary>Texts by key that stay on this device. Each has a file of its own, so that a change can't harm the others.</summary>
public sealed class PreferenceStore(Game game)
{
    public const string FolderName = "prefs";

    internal FileFolder Folder { get; } = new(Path.Combine(game.DataFolder, FolderName));

    public bool HasKey(string key) => Folder.Contains(key);

    /// <summary>Null when there is no such entry or it can't be read.</summary>
    public string? GetString(string key)
    {
        try
        {
            return HasKey(key) ? Folder.ReadText(key, RecordLimits.MaxBase64Length) : null;
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Can't read the preference {key}: {exception.Message}");
            return null;
        }
    }

    /// <summary>False when it can't be written; the entry then stays as it was.</summary>
    public bool SetString(string key, string value)
    {
        try
        {
            Folder.WriteText(key, value);
            return true;
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Can't write the preference {key}: {exception.Message}");
            return false;
        }
    }
}
