namespace Vantaro;

/// <summary>Downloaded pictures in memory, so that all who show one share its texture, and some of them in a file too.</summary>
public sealed class QVImageRequestCache(Game game)
{
    private readonly QVRequestCache cache = new(game);
    private readonly QVRequestFileCache fileCache = new(game, SavedFiles.ImageCache);

    public void Put(string key, ReceivedImage? cachedImage, TimeSpan timeToLive, bool useFile)
    {
        if (cachedImage is null)
            return;
        game.Debug.Log($"IMAGE CACHE - Put into cache {key}");
        cache.Put(key, cachedImage, timeToLive);
        if (!useFile)
            return;
        game.Debug.Log($"IMAGE CACHE - Put into FILE {key}");
        fileCache.Put(key, cachedImage.Bytes.Span, timeToLive);
    }

    public ReceivedImage? Get(string key)
    {
        game.Debug.Log($"CACHE IMAGE-GET: {key}");
        if (cache.Get<ReceivedImage>(key) is { } inMemory)
            return inMemory;

        var fromFile = fileCache.Get(key) is { } bytes ? ReceivedImage.From(bytes) : null;
        Put(key, fromFile, fileCache.GetTimeToLive(key), useFile: false);
        return fromFile;
    }

    /// <summary>Empties the memory; the file stays.</summary>
    public void ClearCache() => cache.Clear();
}
