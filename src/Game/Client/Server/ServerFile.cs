using System.Text.Json;

namespace Vantaro;

/// <summary>What the game keeps of servers. It holds keys, so only its owner may read it, and it is never synced.</summary>
internal sealed class ServerFile
{
    private const int LargestBytes = 1024 * 1024;

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
    };

    public string Address { get; set; } = "";

    /// <summary>The name under which the player is logged in there.</summary>
    public string Account { get; set; } = "";

    /// <summary>By address, for good: whoever comes back to a server is the same player there.</summary>
    public Dictionary<string, string> Keys { get; init; } = [];

    public static ServerFile Load(Game game)
    {
        var folder = game.FileIO.Folder;
        try
        {
            return folder.Contains(SavedFiles.Server)
                ? JsonSerializer.Deserialize<ServerFile>(folder.Read(SavedFiles.Server, LargestBytes), Format) ?? new()
                : new();
        }
        catch (Exception exception) when (exception is JsonException || FileFolder.IsFailure(exception))
        {
            game.BrokenFiles.Report(new(SavedFiles.Server, folder.TryKeepAsBroken(SavedFiles.Server, game.Log), IsRestored: false));
            return new();
        }
    }

    /// <summary>When the disk refuses, what it holds lasts for this run only.</summary>
    public void Save(Game game)
    {
        var bytes = JsonSerializer.SerializeToUtf8Bytes(this, Format);
        SafeFile.TryWrite(game.FileIO.FullPath(SavedFiles.Server), bytes, game.Log, isSecret: true);
    }
}
