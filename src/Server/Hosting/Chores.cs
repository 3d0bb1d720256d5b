/*
 * Runs each chore in a loop of its own, at once and then at every tick of its timer. Try turns an
 * error into a result, so a failed round does not end the loop. DisposeAsync stops all loops and
 * waits for them.
 */
namespace Vantaro.Server;

/// <summary>What a server does by itself, again and again. A chore that the database fails is simply due again next time.</summary>
public sealed class Chores(ServerOptions options) : IAsyncDisposable
{
    private readonly CancellationTokenSource stopping = new();
    private readonly List<Task> running = [];

    /// <summary>The first time is now.</summary>
    public void Repeat(string name, TimeSpan period, Func<CancellationToken, Task> chore) => running.Add(Task.Run(async () =>
    {
        using var timer = new PeriodicTimer(period, options.Time);
        // Disposing the timer makes the wait below return false, so the loop ends without an
        // exception.
        using var stop = stopping.Token.Register(timer.Dispose);
        var wasFailing = false;
        // Carried from round to round, so that only changes are logged: three failures in a row
        // and then a success give two lines.
        do
            wasFailing = !await Try(name, chore, wasFailing);
        while (await timer.WaitForNextTickAsync());
    }));

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        await Task.WhenAll(running);
        stopping.Dispose();
    }

    private async Task<bool> Try(string name, Func<CancellationToken, Task> chore, bool wasFailing)
    {
        try
        {
            await chore(stopping.Token);
            if (wasFailing)
                options.Log($"{name} works again.");
            return true;
        }
        catch (Exception error)
        {
            if (!wasFailing)
                options.Log($"{name} failed: {(Database.IsTrouble(error) ? Database.Describe(error) : error)}");
            return false;
        }
    }
}
