/*
 * Brings the tables up to date from the SQL files embedded in the assembly. Database.Open awaits
 * Run before it hands the database out. One transaction takes the schema lock, compares the files
 * with the migrations table, and runs and records what is missing.
 */
namespace Vantaro.Server;

/// <summary>The numbered SQL files that make the tables. The missing ones run at the start, all or none.</summary>
public static class Migrations
{
    public static async Task Run(Database database, Action<string> log)
    {
        // The order is that of text, so the numbers need equal width: "10-" would come before
        // "2-".
        var files = typeof(Migrations).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql")).Order().ToList();
        var ran = await database.Write(sql =>
        {
            // Must come before the table is read, or two instances that start together could both
            // find the same file missing.
            database.LockSchema(sql);
            sql.Run("create table if not exists migrations (number bigint primary key)");
            var done = sql.All<long>("select number from migrations");
            if (done.Except(files.Select(NumberOf)).ToList() is [var unknown, ..])
                throw new StartException($"The database has migration {unknown} of a newer server. Update this one.");

            var missing = files.FindAll(file => !done.Contains(NumberOf(file)));
            foreach (var file in missing)
            {
                sql.Run(Read(file).Replace("/*clustered*/", database.Clustered));
                sql.Run("insert into migrations values (@number)", new { number = NumberOf(file) });
            }
            return missing;
        });
        // Logged only after the commit, so no line tells of a migration that was rolled back.
        ran.ForEach(file => log($"Ran the migration {file}."));
    }

    private static long NumberOf(string file) => long.Parse(file.Split('-')[0], provider: null);

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(Migrations).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }
}
