using System.Buffers.Text;
using static Vantaro.Records.CloudSyncData;

namespace Vantaro.Server;

/// <summary>The saved games, one row for a player. An upload that doesn't follow the held save is answered with that save.</summary>
public sealed class Saves(Database database, Limits limits, ServerConfig config)
{
    public const int MaxBytes = 2 * 1024 * 1024;

    private const int MaxGuidLength = 64;

    /// <summary>A real career is far shorter. A longer one isn't shown to friends, whose replies it would swell.</summary>
    private const int MaxCareerLength = 32 * 1024;

    public Endpoint[] Endpoints =>
    [
        new(ServerPaths.GetSave, Needs.Player, Get),
        new(ServerPaths.UpdateSave, Needs.Player, Update) { MaxBody = MaxBytes },
    ];

    private async Task<Reply> Get(Call call)
    {
        await CountHeld(call);
        return await database.Write([call.Player], sql =>
        {
            Nonces.Spend(sql, call);
            var held = Load(sql, call.Player);
            if (held is null)
                return Reply.Record(new CloudSyncData { SnapshotId = -1 });
            return Reply.Record(call.Text("addSnapshotInfo") == "true" ? held : new() { Files = held.Files });
        });
    }

    private async Task<Reply> Update(Call call)
    {
        var files = ReadFiles(call);
        await CountHeld(call);
        return await database.Write([call.Player], sql =>
        {
            Nonces.Spend(sql, call);
            return Reply.Record(call.Has("snapshotId") ? UpdateSnapshot(sql, call, files) : UpdateEachFile(sql, call.Player, files));
        });
    }

    /// <summary>A long save is refused before it waits for its turn to write, or the short ones would wait behind it.</summary>
    private async Task CountHeld(Call call)
    {
        const string Length = "select length(files) from saves where player = @Player";
        limits.CountLarge(call, await database.Read(sql => sql.One<long>(Length, new { call.Player })));
    }

    private List<CloudSyncFile> ReadFiles(Call call)
    {
        var files = call.Record<CloudSyncData>().Files.Where(file => config.SyncedFiles.Contains(file.Key!)).DistinctBy(file => file.Key);
        return [.. files.Select(file => Base64.IsValid(file.Data)
            ? new CloudSyncFile { Key = file.Key, Revision = file.Revision, Guid = file.Guid, Data = file.Data }
            : throw Call.Malformed("body"))];
    }

    private CloudSyncData UpdateSnapshot(Sql sql, Call call, List<CloudSyncFile> files)
    {
        var id = call.Number("snapshotId") is >= 0 and <= int.MaxValue and var number ? (int)number : throw Call.Malformed("snapshotId");
        var guid = call.Text("snapshotGUID");
        if (guid != PlainText.Line(guid, MaxGuidLength))
            throw Call.Malformed("snapshotGUID");

        var held = sql.One<(long Id, string Guid)?>("select version, guid from saves where player = @Player", new { call.Player });
        if (held is null || id == held.Value.Id + 1)
        {
            Store(sql, call.Player, id, guid, files);
            return new() { SnapshotId = id, SnapshotGUID = guid };
        }

        // The held GUID again means that the game has missed our answer.
        return guid == held.Value.Guid ? new() { SnapshotId = (int)held.Value.Id, SnapshotGUID = guid } : Load(sql, call.Player)!;
    }

    /// <summary>For games that give each file a revision of its own. A game that syncs by snapshots sees a newer one afterwards.</summary>
    private CloudSyncData UpdateEachFile(Sql sql, long player, List<CloudSyncFile> files)
    {
        var held = Load(sql, player) ?? new() { SnapshotId = -1 };
        var taken = files.FindAll(file => held.GetFile(file.Key!) is not { } old || file.Revision == old.Revision + 1);
        var all = taken.UnionBy(held.Files, file => file.Key).ToList();
        if (taken.Count > 0)
            Store(sql, player, held.SnapshotId + 1, guid: "", all);
        return new() { Files = all };
    }

    private static CloudSyncData? Load(Sql sql, long player)
    {
        if (sql.One<(long, string, byte[])?>("select version, guid, files from saves where player = @player", new { player })
            is not var (id, guid, bytes))
        {
            return null;
        }
        return new() { SnapshotId = (int)id, SnapshotGUID = guid, Files = ProtoSerializer.Deserialize<CloudSyncData>(bytes).Files };
    }

    private void Store(Sql sql, long player, int id, string guid, List<CloudSyncFile> files)
    {
        var save = new CloudSyncData { Files = files };
        var bytes = ProtoSerializer.Serialize(save);
        if (bytes.Length > MaxBytes)
            throw new RefusalException(Status413PayloadTooLarge, "The save is too long.");

        var career = save.GetFile(config.CareerFile)?.Data is { Length: <= MaxCareerLength } data ? data : "";
        // Games take an empty GUID for "nothing is held", and would write over this save unasked.
        guid = guid.Length > 0 ? guid : Guid.NewGuid().ToString();
        sql.Run("""
            insert into saves values (@player, @id, @guid, @career, @bytes)
            on conflict (player) do update set version = @id, guid = @guid, career = @career, files = @bytes
            """, new { player, id, guid, career, bytes });
    }
}
