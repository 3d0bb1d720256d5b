namespace Vantaro;

/// <summary>Fetches the archive of ads: from the named server, or from the address that the bundle in force gives.</summary>
public sealed class AdBundleRequest : ServerRequest
{
    private readonly ServerAddress? elsewhere;
    private readonly long timestamp;

    /// <param name="timestamp">Of the archive that this device has; 0 without one.</param>
    public AdBundleRequest(Game game, string? serverUrl, long timestamp) : base(game)
    {
        this.timestamp = timestamp;
        if (Uri.TryCreate(serverUrl, UriKind.Absolute, out var address) && ServerAddress.TryParse(Secured(address), out var named, out _))
            elsewhere = named;
    }

    /// <summary>There exactly when the call was a success.</summary>
    public Bundle? Bundle { get; private set; }

    public byte[] Archive { get; private set; } = [];

    protected override ServerAddress? Server => elsewhere ?? base.Server;

    protected override bool SendsKey => false;

    protected override int LargestReply => Bundle.LargestArchive;

    /// <summary>The service's clients have always sent the time twice.</summary>
    public override string GetUrl() => (elsewhere?.Root.AbsoluteUri.TrimEnd('/') ?? Server?.UrlOf(ServerPaths.AdBundle)) is { } address
        ? $"{address}?app={Uri.EscapeDataString(Game.ConfigBase.InAppAdsName)}&t={timestamp}&t={timestamp}"
        : "";

    protected override bool ParseResponse(byte[] bytes)
    {
        (Archive, Bundle) = (bytes, Bundle.FromArchive(bytes));
        return Bundle is not null;
    }

    /// <summary>A server on this machine speaks plain HTTP.</summary>
    private string Secured(Uri address) => Game.ConfigBase.UseHttpsForAdBundles && address is { Scheme: "http", IsLoopback: false }
        ? "https" + address.AbsoluteUri["http".Length..]
        : address.AbsoluteUri;
}
