namespace Vantaro;

/// <summary>Replies that outlast a restart. Every change writes the whole file.</summary>
public sealed class QVRequestFileCache(Game game, string filename)
{
    /// <summary>Of keys and Base64 together: well within what a record may hold, and still written in a moment.</summary>
    public const int LargestLength = RecordLimits.MaxBytes / 4;

    private readonly SavedRecord<RequestCache> saved = new(game, filename) { CreateStart = () => new() };

    public int Count => Entries.Count;

    private List<RequestCache.Request> Entries => saved.Value.Requests;

    /// <summary>The oldest entries make room for it.</summary>
    public void Put(string key, ReadOnlySpan<byte> bytes, TimeSpan timeToLive)
    {
        game.Debug.Log($"CACHE FILE-PUT: {key}");
        var entry = GetRequest(key) ?? Entries.Added(new() { Key = key });
        entry.BytesString = Convert.ToBase64String(bytes);
        entry.TicksToExpire = (game.Clock.Now + timeToLive).Ticks;
        if (LengthOf(entry) > LargestLength)
            Entries.Remove(entry);
        while (Entries.Sum(LengthOf) > LargestLength)
            Entries.Remove(Entries.First(other => other != entry));
        saved.Save();
    }

    public byte[]? Get(string key)
    {
        game.Debug.Log($"CACHE FILE-GET: {key}");
        if (GetRequest(key) is not { } entry)
            return null;

        var isExpired = game.Clock.Now.Ticks >= entry.TicksToExpire;
        game.Debug.Log($"Cache Hit: {key}, expired {isExpired}");
        if (!isExpired)
            return Base64Records.ToBytes(entry.BytesString);
        Entries.Remove(entry);
        saved.Save();
        return null;
    }

    /// <summary>Negative once it has expired; zero without an entry.</summary>
    public TimeSpan GetTimeToLive(string key)
        => GetRequest(key) is { } entry ? SavedTime.FromTicks(entry.TicksToExpire) - game.Clock.Now : default;

    public void Clear() => saved.Replace(new());

    private static int LengthOf(RequestCache.Request entry) => (entry.Key?.Length ?? 0) + (entry.BytesString?.Length ?? 0);

    private RequestCache.Request? GetRequest(string key) => Entries.FindBy(entry => entry.Key, key);
}
