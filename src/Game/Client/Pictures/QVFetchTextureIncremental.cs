namespace Vantaro;

/// <summary>Fetches lists of pictures, one list after the other, and hands each over in batches.</summary>
public sealed class QVFetchTextureIncremental : GameComponent
{
    private const int TexturesInOneIncrement = 4;

    private readonly List<Job> jobs = [];
    private int nextUnusedTicket;

    /// <param name="batch">In the order in which they arrived.</param>
    public delegate void OnIncrementComplete(IReadOnlyList<TextureResult> batch, bool isFinished);

    private static TimeSpan CacheTimeToLive => TimeSpan.FromHours(6);

    public int GetTicketForFetchTexturesQueue(IReadOnlyList<Entry> request, OnIncrementComplete? incrementCallback)
    {
        var job = jobs.Added(new(nextUnusedTicket++, request, incrementCallback));
        if (jobs.Count == 1)
            StartTask(ProcessJobs());
        return job.Ticket;
    }

    /// <summary>Its callback is not called again, and the next list has its turn.</summary>
    public void StopRequest(int ticket)
    {
        var index = jobs.FindIndex(job => job.Ticket == ticket);
        if (index >= 0)
            jobs.RemoveAt(index);
        if (index != 0)
            return;
        StopTasks();
        StartTask(ProcessJobs());
    }

    private IEnumerator<Wait> ProcessJobs()
    {
        while (jobs is [var job, ..])
        {
            var batches = job.Entries.Chunk(TexturesInOneIncrement).DefaultIfEmpty([]).ToArray();
            foreach (var batch in batches)
            {
                var results = new List<TextureResult>();
                foreach (var entry in batch)
                    StartTask(Download(entry, results));
                yield return Wait.Until(() => results.Count == batch.Length);
                job.Callback?.Invoke(results, isFinished: batch == batches[^1]);
                if (!jobs.Contains(job))
                    yield break;
            }
            jobs.RemoveAt(0);
        }
    }

    private IEnumerator<Wait> Download(Entry entry, List<TextureResult> results)
    {
        var picture = Game.RequestCache.Get<ReceivedImage>(entry.Url);
        if (picture is null)
        {
            var request = new TextureRequest(Game, entry.Url);
            yield return Wait.For(request.RequestCotask());
            picture = request.Response;
            Game.RequestCache.Put(entry.Url, picture, CacheTimeToLive);
        }
        results.Add(new(entry.TextureSetId, picture));
    }

    /// <param name="TextureSetId">The caller's own tag, by which it knows the result.</param>
    public readonly record struct Entry(int TextureSetId, string Url);

    /// <param name="Texture">None when it couldn't be fetched.</param>
    public readonly record struct TextureResult(int TextureSetId, Texture? Texture);

    private sealed record Job(int Ticket, IReadOnlyList<Entry> Entries, OnIncrementComplete? Callback);
}
