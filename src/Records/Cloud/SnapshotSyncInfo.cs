/*
 * Follows one snapshot of all files through three points: the local version, the one last sent and
 * the one last accepted by the server.
 */
namespace Vantaro.Records;

/// <summary>The state of the synchronisation that gives all files one version.</summary>
public sealed class SnapshotSyncInfo : IRecord<SnapshotSyncInfo>
{
    /// <summary>
    /// Number and guid belong together in each of the three pairs, so set both at once. A new
    /// record has 0 and null in all of them.
    /// </summary>
    public int LocalSnapVersion { get; set; }
    public string? LocalGuid { get; set; }
    public int ServerSnapSentVersion { get; set; }
    public string? ServerSentGuid { get; set; }
    public int ServerSnapAcceptedVersion { get; set; }
    public string? ServerAcceptedGuid { get; set; }

    public static FieldList<SnapshotSyncInfo> Fields => new()
    {
        { 1, r => r.LocalSnapVersion, (r, v) => r.LocalSnapVersion = v },
        { 2, r => r.LocalGuid, (r, v) => r.LocalGuid = v },
        { 3, r => r.ServerSnapSentVersion, (r, v) => r.ServerSnapSentVersion = v },
        { 4, r => r.ServerSentGuid, (r, v) => r.ServerSentGuid = v },
        { 5, r => r.ServerSnapAcceptedVersion, (r, v) => r.ServerSnapAcceptedVersion = v },
        { 6, r => r.ServerAcceptedGuid, (r, v) => r.ServerAcceptedGuid = v },
    };
}
