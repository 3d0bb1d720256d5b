using Dapper;
using Microsoft.Data.Sqlite;

namespace Vantaro.Server;

/// <summary>One file for one server. Writers queue here for a single connection: SQLite's own waiting is by sleeping, and unfair.</summary>
public sealed class SqliteDatabase : Database
{
    private readonly SemaphoreSlim readers = new(MaxConnections);
    private readonly SemaphoreSlim writers = new(1);
    private readonly SqliteConnection writing;

    public SqliteDatabase(string file)
    {
        PrivateFiles.Touch(file);
        writing = new(new SqliteConnectionStringBuilder { DataSource = file, DefaultTimeout = 10 }.ToString());
        writing.Open();
        writing.Execute("pragma journal_mode = wal; pragma synchronous = full");
    }

    public override string Clustered => "without rowid";

    public override Task<T> Read<T>(Func<Sql, T> work) => InTurn(readers, () =>
    {
        using var connection = Connect();
        // A transaction that isn't deferred would take the write lock.
        return Commit(connection.BeginTransaction(deferred: true), work);
    });

    public override Task<T> Write<T>(Func<Sql, T> work) => InTurn(writers, () => Commit(writing.BeginTransaction(), work));

    /// <summary>Every write has the whole file to itself already.</summary>
    public override void LockSchema(Sql sql)
    {
    }

    /// <summary>A whole, consistent copy, also while a server writes.</summary>
    public void CopyTo(string file)
    {
        PrivateFiles.Touch(file);
        using var connection = Connect();
        connection.Execute("vacuum into @file", new { file });
    }

    protected override void Close()
    {
        writing.Dispose();
        SqliteConnection.ClearPool(writing);
    }

    private SqliteConnection Connect()
    {
        var connection = new SqliteConnection(writing.ConnectionString);
        connection.Open();
        return connection;
    }
}
