namespace Vantaro;

/// <summary>Downloads a player's picture, through the limiter.</summary>
/// <param name="url">It comes from others, so only a portrait of the named server is fetched; anything else ends as an error.</param>
public sealed class TextureRequest(Game game, string? url) : ServerRequest(game)
{
    public const int LargestBytes = 2 * 1024 * 1024;

    public string? Url => url;

    /// <summary>There exactly when the call was a success.</summary>
    public ReceivedImage? Response { get; private set; }

    protected override bool SendsKey => false;

    protected override int LargestReply => LargestBytes;

    /// <summary>A request whose picture is kept for good. The caller adds it to the limiter.</summary>
    public static TextureRequest DownloadImage(Game game, string? url, Action<TextureRequest> onComplete) => new(game, url)
    {
        OnComplete = request => onComplete((TextureRequest)request),
        Cache = CacheStategy.CacheToFile,
        CacheTimeToLive = QVRequestCache.InfiniteTimeToLive,
    };

    public override string GetUrl() => Portraits.IsAddress(url) && Server is { } server ? server.UrlOf(url!) : "";

    protected override bool ParseResponse(byte[] bytes) => Take(ReceivedImage.From(bytes));

    protected override bool TryGetFromMemoryCache(string key) => Take(Game.ImageCache.Get(key));

    protected override bool TryGetFromFileCache(string key) => TryGetFromMemoryCache(key);

    protected override void CacheResults(string key, byte[] bytes) => Game.ImageCache.Put(key, Response, CacheTimeToLive, useFile: false);

    protected override void CacheToFile(string key, byte[] bytes) => Game.ImageCache.Put(key, Response, CacheTimeToLive, useFile: true);

    private bool Take(ReceivedImage? picture)
    {
        Response = picture;
        return picture is not null;
    }
}
