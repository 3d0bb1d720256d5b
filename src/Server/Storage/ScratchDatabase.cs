using Dapper;
using Npgsql;

namespace Vantaro.Server;

/// <summary>A throw-away data folder, and on PostgreSQL a schema, so that neither a benchmark nor a test meets real players.</summary>
public sealed class ScratchDatabase : IDisposable
{
    private readonly string name = $"scratch_{Guid.NewGuid():N}";
    private readonly string? postgres;

    /// <param name="real">Its data folder gets the new one, so that a benchmark writes to the real disk.</param>
    public ScratchDatabase(ServerOptions real)
    {
        postgres = real.Postgres;
        RunOnPostgres($"create schema {name}");
        Options = real with
        {
            DataFolder = Directory.CreateDirectory(Path.Combine(real.DataFolder, name)).FullName,
            Postgres = postgres is null ? null : $"{postgres};Search Path={name}",
        };
    }

    public ServerOptions Options { get; }

    public void Dispose()
    {
        Directory.Delete(Options.DataFolder, recursive: true);
        RunOnPostgres($"drop schema {name} cascade");
    }

    private void RunOnPostgres(string statement)
    {
        if (postgres is null)
            return;

        using var connection = new NpgsqlConnection(PostgresDatabase.Tuned($"{postgres};Pooling=false").ConnectionString);
        connection.Execute(statement, commandTimeout: 0);
    }
}
