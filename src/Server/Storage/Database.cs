using System.Data.Common;

namespace Vantaro.Server;

/// <summary>All that the backend knows. Work is plain blocking code; only the wait for a free connection is asynchronous.</summary>
public abstract class Database : IDisposable
{
    public const int MaxConnections = 16;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Opens the engine that the options name and brings its tables up to date.</summary>
    public static async Task<Database> Open(ServerOptions options)
    {
        Database? database = null;
        try
        {
            database = options.Postgres is { } postgres ? new PostgresDatabase(postgres) : new SqliteDatabase(options.DatabaseFile);
            await Migrations.Run(database, options.Log);
            return database;
        }
        catch (Exception error)
        {
            database?.Dispose();
            if (IsTrouble(error) || SafeFile.IsDiskTrouble(error))
                throw new StartException($"The database can't be opened: {Describe(error)}");
            throw;
        }
    }

    /// <summary>The database is away, busy or full: no fault of the caller's, and worth another try.</summary>
    public static bool IsTrouble(Exception error) => error is DbException or TimeoutException or System.Net.Sockets.SocketException;

    public static string Describe(Exception error) => error.Message.Split('\n')[0];

    /// <summary>All queries of the work see one snapshot.</summary>
    public abstract Task<T> Read<T>(Func<Sql, T> work);

    /// <summary>One transaction, which is on the disk when the task ends. Work that throws changes nothing.</summary>
    public abstract Task<T> Write<T>(Func<Sql, T> work);

    /// <summary>Locks the players first, so that the work can read, decide and write. Their order keeps deadlocks away.</summary>
    public Task<T> Write<T>(IEnumerable<long> players, Func<Sql, T> work) => Write(sql =>
    {
        foreach (var id in players.Order())
            sql.Run("update players set rating = rating where id = @id", new { id });
        return work(sql);
    });

    /// <summary>Until the transaction ends, no other instance changes the tables' layout.</summary>
    public abstract void LockSchema(Sql sql);

    /// <summary>The only dialect: what stands for "/*clustered*/" after a table.</summary>
    public abstract string Clustered { get; }

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }

    protected abstract void Close();

    protected static async Task<T> InTurn<T>(SemaphoreSlim turns, Func<T> work)
    {
        if (!await turns.WaitAsync(Patience))
            throw new TimeoutException("The database is too busy.");
        try
        {
            return work();
        }
        finally
        {
            turns.Release();
        }
    }

    protected static T Commit<T>(DbTransaction transaction, Func<Sql, T> work)
    {
        using (transaction)
        {
            var result = work(new Sql(transaction));
            transaction.Commit();
            return result;
        }
    }
}
