/*
 * Fetches and uploads the player's cloud-saved files, with a nonce in the URL of both calls. The
 * fetch asks for snapshot info only under snapshot syncing. The upload carries its files as a
 * serialized body and names the snapshot version it was given. Nonce, version and data must
 * therefore be set before the request is built.
 */
namespace Vantaro;

public abstract class CloudSyncRequest(Game game) : ProtoRequestPid<CloudSyncData>(game), INonceRequest
{
    public string Nonce { get; set; } = "";

    /// <summary>Negative where each file has a version of its own.</summary>
    public int SnapshotId { get; private set; } = -1;

    public string? SnapshotGuid { get; private set; } = "";

    /// <summary>
    /// Sets both halves together, so that an id is never paired with another snapshot's guid.
    /// </summary>
    public void SetVersionInfo(int snapshotId, string? snapshotGuid) => (SnapshotId, SnapshotGuid) = (snapshotId, snapshotGuid);

    /// <summary>The files that it sends, if any.</summary>
    public virtual CloudSyncData? GetRequestData() => null;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("nonce", Nonce);
}

public sealed class GetCloudSyncDataRequest(Game game) : CloudSyncRequest(game)
{
    protected override string Path => Constants.GetCloudSyncUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => Game.CloudSyncType == QVFileIOCloudSyncTypes.QVSnapshotCloudSync
        ? base.AddParams(url).AddParams("addSnapshotInfo", "true")
        : base.AddParams(url);
}

public sealed class UpdateCloudSyncDataRequest(Game game) : CloudSyncRequest(game)
{
    private string data = "";

    protected override string Path => Constants.UpdateCloudSyncUrlPath;

    protected override string Body => data;

    public void AddData(CloudSyncData syncData) => data = ProtoIO.SerializeToByte64(syncData);

    /// <summary>
    /// Decodes the body afresh on each call; a body that can't be parsed gives an empty set, not
    /// null.
    /// </summary>
    public override CloudSyncData GetRequestData() => ProtoIO.LoadFromBase64String<CloudSyncData>(data, out var sent) ? sent : new();

    /// <summary>
    /// Id 0 counts as a version and is sent; -1 leaves out both id and guid.
    /// </summary>
    protected override UrlBuilder AddParams(UrlBuilder url) => SnapshotId >= 0
        ? base.AddParams(url).AddParams("snapshotId", SnapshotId).AddParams("snapshotGUID", SnapshotGuid ?? "")
        : base.AddParams(url);
}
