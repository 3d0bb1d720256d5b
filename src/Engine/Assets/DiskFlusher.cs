namespace Vantaro.Engine;

/// <summary>Has written files reach the disk itself, so that they outlast a power cut. Another thread waits for that.</summary>
public sealed class DiskFlusher
{
    private readonly HashSet<string> waiting = [];
    private Task work = Task.CompletedTask;

    /// <summary>Ends when all that was added so far is on the disk.</summary>
    public Task Completion => work;

    public void Add(string path)
    {
        lock (waiting)
        {
            if (waiting.Add(path))
                work = work.ContinueWith(_ => Flush(path), TaskScheduler.Default);
        }
    }

    private void Flush(string path)
    {
        lock (waiting)
            waiting.Remove(path);
        try
        {
            using var file = File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(file);
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            // It has been removed meanwhile, or the disk is gone: then the next save fails and says so.
        }
    }
}
