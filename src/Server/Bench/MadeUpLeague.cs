namespace Vantaro.Server;

/// <summary>Fills an empty database with one week of players, by plain SQL.</summary>
public static class MadeUpLeague
{
    /// <summary>A fifth has won once in the cheapest room and shares one score; of the others, ever fewer have ever more.</summary>
    private const string Score = "case when id % 5 = 0 then 18 else 18 + 300000 / (1 + id * 7919 % 10007) + id * 31 % 1009 end";

    public static Task Fill(Database database, ServerConfig config, int players, long now) => database.Write(sql =>
    {
        var week = Week.At(now).Number;
        sql.Run($"""
            with recursive ids(id) as (
                select cast({Players.FirstId} as bigint) union all select id + 1 from ids where id + 1 < {Players.FirstId + players})
            insert into players (id, name, rating, country)
                select id, 'Player ' || id, 1000 + id % 900, id % {config.Countries.Length} from ids
            """);
        sql.Run($"""
            insert into scores
            select id, {week}, side * (1 + country), (({Score}) << {Standing.TimeBits}) + 1 + id * 104729 % {Week.Seconds} as standing
            from players, (select 0 as side union all select 1) sides
            """);
        sql.Run($"""
            insert into tallies
                select week, board, {Cell.FineBits}, {CellOf("standing", Cell.FineBits)}, count(*) from scores group by 1, 2, 4
            """);
        sql.Run($"""
            insert into tallies
                select week, board, {Cell.CoarseBits}, {CellOf("cell", Cell.CoarseBits)}, sum(players) from tallies group by 1, 2, 4
            """);
        return sql.Run("analyze players; analyze scores; analyze tallies");
    });

    /// <summary><see cref="Cell"/> in SQL, which has no logarithm of whole numbers.</summary>
    private static string CellOf(string column, int bits)
    {
        var cases = Enumerable.Range(Standing.TimeBits, 32)
            .Select(length => $"when {column} < {1L << length} then ({column} >> {length - bits}) << {length - bits}");
        return $"case {string.Join(' ', cases)} end";
    }
}
