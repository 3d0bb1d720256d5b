/*
 * Gives this install one lasting id. InstallId answers from memory; its first call reads the file,
 * and makes and writes a new id when that yields none. Disk failures are logged rather than
 * thrown, so the caller gets an id either way.
 */
namespace Vantaro;

/// <summary>The id by which the server tells this install from all others.</summary>
public sealed class QVUID(Game game)
{
    private string? uid;

    public static string NewGuid() => Guid.NewGuid().ToString();

    public string InstallId()
    {
        if (uid is null)
        {
            uid = Load() ?? Create();
            game.Debug.Trace($"UID: {uid}");
        }
        return uid;
    }

    private string? Load()
    {
        try
        {
            var text = game.FileIO.FileExists(SavedFiles.InstallId) ? game.FileIO.ReadText(SavedFiles.InstallId) : null;
            // A missing file and text that is no GUID both end as null here, which makes InstallId
            // create a new id.
            return Guid.TryParse(text, out var id) ? id.ToString() : null;
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Can't read the install id: {exception.Message}");
            return null;
        }
    }

    private string Create()
    {
        var id = NewGuid();
        try
        {
            game.FileIO.Write(SavedFiles.InstallId, id);
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Can't save the install id, so it lasts for this run only: {exception.Message}");
        }
        return id;
    }
}
