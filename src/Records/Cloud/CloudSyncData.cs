/*
 * A bundle of files, each with its content and version marks, under a version for the bundle as a
 * whole. Both levels derive from ExtensibleRecord, unlike the other records nearby.
 */
namespace Vantaro.Records;

/// <summary>Saved files on their way to or from the server.</summary>
public sealed class CloudSyncData : ExtensibleRecord, IRecord<CloudSyncData>
{
    public List<CloudSyncFile> Files { get; init; } = [];
    public int SnapshotId { get; set; }
    public string SnapshotGUID { get; set; } = "";

    public static FieldList<CloudSyncData> Fields => new()
    {
        { 1, r => r.Files },
        { 2, r => r.SnapshotId, (r, v) => r.SnapshotId = v },
        { 3, r => r.SnapshotGUID, (r, v) => r.SnapshotGUID = v },
    };

    /// <summary>
    /// Compares names exactly, including case, and returns the first match, or null when there is
    /// none. The result is the entry in the list itself, so changes to it change the bundle.
    /// </summary>
    public CloudSyncFile? GetFile(string key) => Files.Find(file => file.Key == key);

    public sealed class CloudSyncFile : ExtensibleRecord, IRecord<CloudSyncFile>
    {
        /// <summary>The name of the file.</summary>
        public string? Key { get; set; }

        public int Revision { get; set; }
        public string? Guid { get; set; }

        /// <summary>Base64; empty when the file didn't exist.</summary>
        public string? Data { get; set; }

        /// <summary>
        /// Revision alone is marked Written.Always, so it goes out even at 0.
        /// </summary>
        public static FieldList<CloudSyncFile> Fields => new()
        {
            { 1, r => r.Key, (r, v) => r.Key = v },
            { 2, r => r.Revision, (r, v) => r.Revision = v, Written.Always },
            { 3, r => r.Guid, (r, v) => r.Guid = v },
            { 4, r => r.Data, (r, v) => r.Data = v },
        };
    }
}
