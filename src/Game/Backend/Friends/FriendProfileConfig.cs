/*
 * Ties the handles that code uses to the keys of the saved files, so that a caller can ask for a
 * file without knowing its key.
 */
namespace Vantaro;

public enum ProfileFileHandle
{
    CareerStage,
}

/// <summary>The saved files that are fetched of each friend.</summary>
public sealed record FriendProfileConfig
{
    public required ImmutableArray<ProfileFile> ProfileFiles { get; init; }

    public List<string> GetProfileFiles() => [.. ProfileFiles.Select(file => file.FileKey)];

    /// <summary>
    /// Empty, not null, when no entry has the handle.
    /// </summary>
    public string GetKeyForFile(ProfileFileHandle handle) => ProfileFiles.FindBy(file => file.Handle, handle)?.FileKey ?? "";
}

public sealed record ProfileFile
{
    public required ProfileFileHandle Handle { get; init; }
    public required string FileKey { get; init; }
}
