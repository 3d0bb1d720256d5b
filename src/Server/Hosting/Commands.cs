/*
 * Picks one task by matching the command line's words against patterns, and runs it. Without words
 * it serves until a signal asks it to stop. Backup, coupon and feedback open their database
 * through one shared method, which refuses a SQLite file that isn't there. Unusable words end in a
 * StartException.
 */
namespace Vantaro.Server;

/// <summary>What the program can be started for.</summary>
public static class Commands
{
    /// <summary>
    /// Help stands first, so it wins over whatever else was typed. The last arm takes what no other
    /// matched, such as "bench foo". Plain "bench" passes null for its second word.
    /// </summary>
    public static Task Run(CommandLine line, TextWriter output) => line.Words switch
    {
        _ when line.WantsHelp => output.WriteLineAsync(CommandLine.Usage),
        [] => Serve(line.Options, output),
        ["backup", var file] => Backup(line.Options, file, output),
        ["coupon", var amount] => IssueCoupon(line.Options, amount, output),
        ["feedback"] => PrintFeedback(line.Options, output),
        ["bench"] or ["bench", "server" or "relay"] => Benchmarks.Run(line.Options, line.Words.ElementAtOrDefault(1), line.Players, output),
        ["bench", "echo"] => EchoServer.Run(line.Options, output),
        ["backup"] => throw new StartException("backup needs the name of a new file."),
        ["coupon"] => throw new StartException("coupon needs an amount."),
        _ => throw new StartException($"There is no command '{string.Join(' ', line.Words)}'. {ProgramNames.Server} --help lists them."),
    };

    private static async Task Serve(ServerOptions options, TextWriter output)
    {
        // Made before the server, so that a signal during startup is remembered and Wait returns
        // at once. It also outlives the server, so a second signal can cut a slow shutdown short.
        using var interruption = new Interruption();
        await using (var server = await GameServer.Start(options))
        {
            options.Log($"Started on {(options.Postgres is null ? options.DatabaseFile : "PostgreSQL")}. Ctrl+C ends it.");
            output.WriteLine($"Play with: {ProgramNames.Game} --server {server.Address}");
            await interruption.Wait();
        }
        options.Log("Stopped.");
    }

    private static async Task Backup(ServerOptions options, string file, TextWriter output)
    {
        if (options.Postgres is not null)
            throw new StartException("backup is for SQLite. PostgreSQL has pg_dump.");
        if (Path.Exists(file))
            throw new StartException($"{file} exists already; a backup never replaces one.");

        // The cast relies on PostgreSQL having been refused above.
        using var database = (SqliteDatabase)await OpenExisting(options);
        // The copy grows under another name, so that a broken-off one doesn't pass for a backup:
        // league.db is first league.db.tmp. A leftover is deleted beforehand, and the move throws
        // if the final name has been taken meanwhile.
        var unfinished = file + ".tmp";
        File.Delete(unfinished);
        database.CopyTo(unfinished);
        File.Move(unfinished, file);
        output.WriteLine($"Wrote {file}.");
    }

    private static async Task IssueCoupon(ServerOptions options, string amountText, TextWriter output)
    {
        var config = ServerConfig.Load();
        var amount = CommandLine.Number("coupon", amountText, 1, config.HighestCoupon);
        using var database = await OpenExisting(options);
        output.WriteLine(await new Coupons(database).Issue(amount));
    }

    private static async Task PrintFeedback(ServerOptions options, TextWriter output)
    {
        using var database = await OpenExisting(options);
        foreach (var entry in await new Feedback(database).ReadAll())
            output.WriteLine(entry);
    }

    /// <summary>A mistyped folder must not yield an empty backup, or a coupon that no server knows.</summary>
    private static Task<Database> OpenExisting(ServerOptions options) => options.Postgres is not null || File.Exists(options.DatabaseFile)
        ? Database.Open(options)
        : throw new StartException($"There is no database in {options.DataFolder}. Name the server's folder with --data.");
}
