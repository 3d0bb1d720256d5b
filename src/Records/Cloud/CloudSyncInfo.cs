/*
 * Keeps an entry for each file, which sets the server's last two known states beside the local
 * version's id, so that a change on either side can be noticed.
 */
namespace Vantaro.Records;

/// <summary>The state of the synchronisation that gives each file a version of its own.</summary>
public sealed class CloudSyncInfo : IRecord<CloudSyncInfo>
{
    public List<CloudSyncFileInfo> Files { get; init; } = [];

    public static FieldList<CloudSyncInfo> Fields => new()
    {
        { 1, r => r.Files },
    };

    public sealed class CloudSyncFileInfo : IRecord<CloudSyncFileInfo>
    {
        public string? Filename { get; set; }
        /// <summary>
        /// Both states are whole files with their data, so an entry can hold two copies of the
        /// content. Assign a new object to ServerState when it changes; altering a shared one would
        /// change the previous state too.
        /// </summary>
        public CloudSyncData.CloudSyncFile? PreviousServerState { get; set; }
        public CloudSyncData.CloudSyncFile? ServerState { get; set; }
        public string? LocalGuid { get; set; }
        public bool IsInConflict { get; set; }

        public static FieldList<CloudSyncFileInfo> Fields => new()
        {
            { 1, r => r.Filename, (r, v) => r.Filename = v },
            { 2, r => r.PreviousServerState, (r, v) => r.PreviousServerState = v },
            { 3, r => r.ServerState, (r, v) => r.ServerState = v },
            { 4, r => r.LocalGuid, (r, v) => r.LocalGuid = v },
            { 5, r => r.IsInConflict, (r, v) => r.IsInConflict = v },
        };
    }
}
