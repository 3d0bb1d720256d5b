/*
 * Maps the SHA-256 hash of a game's key to a player id and creates the player on the key's first
 * GetId call. GetId tries a plain read first; only a miss is counted as a new player and opens a
 * write. Register then inserts the player before the install row that names it, and that row's
 * conflict check settles a race.
 */
using System.Security.Cryptography;

namespace Vantaro.Server;

/// <summary>Games, each known by the hash of the random key that it has drawn. The key alone decides who the player is.</summary>
public sealed class Installs(Database database, Limits limits)
{
    public Endpoint[] Endpoints => [new(ServerPaths.GetId, Needs.Signature | Needs.Key, GetId)];

    /// <summary>
    /// Hashes the decoded bytes, so upper and lower case hex give one hash. Odd length or another
    /// character throws FormatException.
    /// </summary>
    public static byte[] HashOf(string hexKey) => SHA256.HashData(Convert.FromHexString(hexKey));

    public Task<Caller?> FindPlayer(byte[] keyHash) => database.Read(sql => Find(sql, keyHash));

    private static Caller? Find(Sql sql, byte[] keyHash)
    {
        var row = sql.One<(long Player, long? Account)?>(
            "select i.player, a.player from installs i left join accounts a on a.player = i.player where i.key_hash = @keyHash",
            new { keyHash });
        // The left join keeps a player without an account, whose second column is null: HasAccount
        // is then false. Only an unknown hash gives null.
        return row is var (player, account) ? new(player, account is not null) : null;
    }

    private async Task<Reply> GetId(Call call)
    {
        var id = (await FindPlayer(call.KeyHash))?.Id;
        if (id is null)
        {
            limits.NewPlayers.Count(call);
            id = await database.Write(sql => Register(sql, call));
        }
        return Reply.Record(new Pid { Id = $"{id}" });
    }

    private static long Register(Sql sql, Call call)
    {
        var player = Players.Create(sql);
        var install = new { call.KeyHash, player };
        if (sql.Run("insert into installs (key_hash, player) values (@KeyHash, @player) on conflict do nothing", install) == 0)
        {
            // Another call of the same game was quicker.
            sql.Run("delete from players where id = @player", new { player });
            return Find(sql, call.KeyHash)!.Id;
        }

        Inbox.Deliver(sql, player, Inbox.NoSender, Inbox.Welcome, call.Now);
        return player;
    }
}

public sealed record Caller(long Id, bool HasAccount);
