/*
 * Keeps each reply under its key with its expiry time. Put replaces an earlier entry, and an
 * expired one stays until Get asks for its key or Clear empties all.
 */
namespace Vantaro;

/// <summary>Replies that are kept in memory for a while, by the local clock.</summary>
public sealed class QVRequestCache(Game game)
{
    private readonly Dictionary<string, (object CachedObject, DateTime ExpireTime)> cache = [];

    /// <summary>
    /// About 273 years, which can still be added to the clock's time; TimeSpan.MaxValue would
    /// overflow there.
    /// </summary>
    public static TimeSpan InfiniteTimeToLive => TimeSpan.FromDays(100_000);

    public void Put(string key, object? cachedObject, TimeSpan timeToLive)
    {
        if (cachedObject is null)
            return;
        game.Debug.Log($"CACHE MEM-PUT: {key} time to live {timeToLive}");
        cache[key] = (cachedObject, game.Clock.Now + timeToLive);
    }

    public T? Get<T>(string key) where T : class
    {
        game.Debug.Log($"CACHE MEM-GET: {key}");
        if (!cache.TryGetValue(key, out var entry))
            return null;

        var isExpired = game.Clock.Now > entry.ExpireTime;
        game.Debug.Log($"Cache Hit: {key}, expired {isExpired}");
        if (isExpired)
            cache.Remove(key);
        // An entry of another type than T also gives null, but stays.
        return isExpired ? null : entry.CachedObject as T;
    }

    public void Clear() => cache.Clear();
}
