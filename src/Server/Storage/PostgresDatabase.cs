using System.Data;
using Npgsql;

namespace Vantaro.Server;

/// <summary>A database that several instances share.</summary>
public sealed class PostgresDatabase(string connectionString) : Database
{
    private const long SchemaLock = 0x56616E7461726F;

    /// <summary>Every query is a short index walk; left alone, PostgreSQL plans each anew and starts parallel workers for some.</summary>
    private const string Planning = "-c plan_cache_mode=force_generic_plan -c max_parallel_workers_per_gather=0 -c jit=off";

    private readonly NpgsqlDataSource source = NpgsqlDataSource.Create(Tuned(connectionString));
    private readonly SemaphoreSlim turns = new(MaxConnections);

    public override string Clustered => "";

    public override Task<T> Read<T>(Func<Sql, T> work) => Run(IsolationLevel.RepeatableRead, work);

    public override Task<T> Write<T>(Func<Sql, T> work) => Run(IsolationLevel.ReadCommitted, work);

    public override void LockSchema(Sql sql) => sql.Run($"select pg_advisory_xact_lock({SchemaLock})");

    /// <summary>What the operator's string says holds over these defaults.</summary>
    public static NpgsqlConnectionStringBuilder Tuned(string connectionString)
    {
        const string Defaults = "Max Auto Prepare=64;No Reset On Close=true;Timeout=5;Command Timeout=10;GSS Encryption Mode=Disable";
        try
        {
            var settings = new NpgsqlConnectionStringBuilder($"Maximum Pool Size={MaxConnections};{Defaults};{connectionString}");
            settings.Options = $"{Planning} {settings.Options}";
            ArgumentException.ThrowIfNullOrEmpty(settings.Host);
            return settings;
        }
        catch (ArgumentException)
        {
            // The error's own text may quote the password.
            throw new StartException("VANTARO_DATABASE must look like Host=db.example.org;Database=vantaro;Username=vantaro;Password=...");
        }
    }

    protected override void Close() => source.Dispose();

    private Task<T> Run<T>(IsolationLevel isolation, Func<Sql, T> work) => InTurn(turns, () =>
    {
        using var connection = source.OpenConnection();
        return Commit(connection.BeginTransaction(isolation), work);
    });
}
