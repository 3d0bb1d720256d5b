namespace Vantaro.Tests;

/// <summary>What the tests of the server's rules share.</summary>
public abstract class ServerTests
{
    public static TheoryData<DatabaseKind> Kinds
        => TestServer.HasPostgres ? [DatabaseKind.Sqlite, DatabaseKind.Postgres] : [DatabaseKind.Sqlite];

    /// <summary>32 callers, each on its own thread, who all start at the same moment.</summary>
    protected static T[] AtOnce<T>(Func<int, T> call)
    {
        const int Callers = 32;
        using var start = new Barrier(Callers);
        var tasks = Enumerable.Range(0, Callers).Select(caller => Task.Factory.StartNew(() =>
        {
            start.SignalAndWait();
            return call(caller);
        }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default));
        return Task.WhenAll(tasks).GetAwaiter().GetResult();
    }
}
