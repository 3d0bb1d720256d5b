/*
 * Looks a request's reply up in the cache that its strategy names, and puts a fresh one there.
 * RequestCotask asks before the transfer or, by the get strategy, after a failure, and stores only
 * bytes that ParseResponse accepted. Both ways use the same key, and subclasses override the four
 * hooks to keep something other than raw bytes.
 */
namespace Vantaro;

public abstract partial class ServerRequest
{
    public CacheStategy Cache { get; set; }

    /// <summary>Without a network the cache is asked whatever this says.</summary>
    public CacheGetStrategy CacheGetStrategy { get; set; }

    public TimeSpan CacheTimeToLive { get; set; } = TimeSpan.FromHours(6);

    /// <summary>The address without the two values that differ each time the same call is made.</summary>
    public static string GetCacheKey(string url) => url.Split('?', 2) is [var path, var query]
        ? $"{path}?{string.Join('&', query.Split('&').Select(WithoutChangingValue))}"
        : url;

    /// <summary>
    /// The kept bytes are parsed again, which fills in the response as a transfer would; bytes that
    /// no longer parse count as a miss.
    /// </summary>
    protected virtual bool TryGetFromMemoryCache(string key) => game.RequestCache.Get<byte[]>(key) is { } bytes && ParseResponse(bytes);

    protected virtual bool TryGetFromFileCache(string key) => game.RequestFileCache.Get(key) is { } bytes && ParseResponse(bytes);

    protected virtual void CacheResults(string key, byte[] bytes) => game.RequestCache.Put(key, bytes, CacheTimeToLive);

    protected virtual void CacheToFile(string key, byte[] bytes) => game.RequestFileCache.Put(key, bytes, CacheTimeToLive);

    /// <summary>
    /// Cuts "timestamp=5" to "timestamp" but leaves "pid=7" whole. With the value left in, a later
    /// call would miss its own entry.
    /// </summary>
    private static string WithoutChangingValue(string pair)
        => pair.Split('=', 2)[0] is var name and (UrlBuilder.TimestampName or UrlBuilder.SignatureName) ? name : pair;

    private bool TryGetFromCache(string url)
    {
        var isHit = Cache switch
        {
            CacheStategy.GetFromCache => TryGetFromMemoryCache(GetCacheKey(url)),
            CacheStategy.CacheToFile => TryGetFromFileCache(GetCacheKey(url)),
            _ => false,
        };
        if (isHit)
            Succeed();
        return isHit;
    }

    private void PutIntoCache(string url, byte[] bytes)
    {
        if (Cache == CacheStategy.GetFromCache)
            CacheResults(GetCacheKey(url), bytes);
        else if (Cache == CacheStategy.CacheToFile)
            CacheToFile(GetCacheKey(url), bytes);
    }
}
