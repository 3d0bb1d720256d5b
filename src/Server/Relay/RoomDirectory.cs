namespace Vantaro.Server;

/// <summary>Which instance has which room, in two unlogged tables of PostgreSQL: the instances can always write them anew.</summary>
/// <param name="address">Where games reach this very instance.</param>
public sealed class RoomDirectory(Database database, string address)
{
    private const string Insert = "insert into room (id, name, relay, lobby, c0) values (@id, @name, @relay, @lobby, @c0)";

    private readonly long relay = Random.Shared.NextInt64();

    /// <summary>Names count within one label. No text of a request has a line break.</summary>
    public static string KeyOf(string label, string name) => $"{label}\n{name}";

    public Task Open() => database.Write(sql =>
    {
        database.LockSchema(sql);
        return sql.One<bool>("select to_regclass('room') is not null") ? 0 : sql.Run("""
            create unlogged table relay (id bigint primary key, address text not null, seen timestamptz not null);
            create unlogged table room (
              id bigint primary key,
              name text unique,
              relay bigint not null references relay on delete cascade,
              lobby text,
              c0 bigint not null,
              since timestamptz not null default now()
            );
            create index waiting_rooms on room (lobby, c0) where lobby is not null
            """);
    });

    /// <summary>Also removes instances that have been silent for 5 s, by the database's clock. False when this one is gone.</summary>
    public Task<bool> Renew() => database.Write(sql =>
    {
        var isListed = sql.Run("update relay set seen = now() where id = @relay", new { relay }) == 1;
        sql.Run("delete from relay where id in (select id from relay where seen < now() - interval '5 seconds' for update skip locked)");
        return isListed;
    });

    public Task Rewrite(IEnumerable<KeyValuePair<Room, long>> rooms) => database.Write(sql =>
    {
        sql.Run("delete from relay where id = @relay", new { relay });
        sql.Run("insert into relay values (@relay, @address, now())", new { relay, address });
        return sql.Run($"{Insert} on conflict do nothing", rooms.Select(listed => RowOf(listed.Key, listed.Value)).ToList());
    });

    public Task Close() => database.Write(sql => sql.Run("delete from relay where id = @relay", new { relay }));

    /// <summary>For a room that isn't here: a row of this instance with the same name is one whose removal is still to come.</summary>
    /// <returns>The row's id; null when another instance has the name.</returns>
    public Task<long?> Add(Room room) => database.Write(sql => sql.One<long?>($"""
        {Insert} on conflict (name) do update set id = @id, lobby = @lobby, c0 = @c0, since = now() where room.relay = @relay
        returning id
        """, RowOf(room, Random.Shared.NextInt64())));

    public Task StopOffering(long id) => database.Write(sql => sql.Run("update room set lobby = null where id = @id", new { id }));

    public Task Remove(long id) => database.Write(sql => sql.Run("delete from room where id = @id", new { id }));

    /// <summary>Another instance with the named room, or with the longest waiting one whose first value fits a search.</summary>
    public Task<string?> FindAddress(string label, RelayRequest request) => database.Read(sql =>
    {
        const string Elsewhere = "select address from room join relay on relay.id = room.relay where room.relay <> @relay";
        if (request.Kind != RelayFrame.JoinRandom)
            return sql.One<string>($"{Elsewhere} and name = @name", new { relay, name = KeyOf(label, request.Name) });

        var (lowest, highest) = request.Numbers is [var low, var high, ..] ? (low, high) : (int.MinValue, int.MaxValue);
        return sql.One<string>(
            $"{Elsewhere} and lobby = @lobby and c0 between @lowest and @highest order by since limit 1",
            new { relay, lobby = KeyOf(label, request.Lobby), lowest, highest });
    });

    /// <summary>The first values of a lobby's longest waiting rooms, on all instances.</summary>
    public Task<int[]> ListValues(string label, string lobby) => database.Read(sql => sql.All<int>(
        $"select c0 from room where lobby = @lobby order by since limit {RelayFrames.MaxListedRooms}",
        new { lobby = KeyOf(label, lobby) }).ToArray());

    private Row RowOf(Room room, long id) => new(
        id,
        room.Creation.Name.Length > 0 ? KeyOf(room.Label, room.Creation.Name) : null,
        relay,
        room.IsWaiting ? KeyOf(room.Label, room.Creation.Lobby) : null,
        room.Creation.Numbers.FirstOrDefault());

    private sealed record Row(long Id, string? Name, long Relay, string? Lobby, long C0);
}
