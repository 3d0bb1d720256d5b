/*
 * Clears expired rows out of four tables, one table after the other. Sweep works out the age limit
 * for each, and Delete turns it into small writes that repeat until nothing is left or the stop
 * token is set.
 */
namespace Vantaro.Server;

/// <summary>Deletes what nobody can ask for any more, in batches so small that no call waits long. No rule depends on it.</summary>
public sealed class Sweeper(Database database, ServerOptions options)
{
    private const int BatchRows = 500;

    public async Task Sweep(CancellationToken stop)
    {
        var week = Week.At(options.Now).OldestKept.Number;
        await Delete("scores", "player, week, board", "week < @before", week, stop);
        await Delete("tallies", "week, board, bits, cell", "week < @before", week, stop);
        await Delete("messages", "receiver, id", "read_by is not null and sent_at < @before", options.Now - Week.Kept * Week.Seconds, stop);
        await Delete("wins", "name", "at < @before", options.Now - Wins.KeptSeconds, stop);
    }

    private async Task Delete(string table, string key, string condition, long before, CancellationToken stop)
    {
        var statement = $"delete from {table} where ({key}) in (select {key} from {table} where {condition} limit {BatchRows})";
        // Starts above 0 just to enter the loop. With 1,200 expired rows the writes delete 500,
        // 500, 200 and 0, and the last one ends it.
        var deleted = BatchRows;
        while (deleted > 0 && !stop.IsCancellationRequested)
            deleted = await database.Write(sql => sql.Run(statement, new { before }));
    }
}
