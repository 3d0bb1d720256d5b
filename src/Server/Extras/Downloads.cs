namespace Vantaro.Server;

/// <summary>The files that anybody may fetch. Each has its own endpoint, so no caller's text becomes a path.</summary>
public static class Downloads
{
    public static Endpoint[] Endpoints(ContentFiles content, ServerOptions options) =>
    [
        Offer(ServerPaths.AdBundle, "application/x-tar", options.AdBundleFile),
        .. Enumerable.Range(0, Portraits.Count)
            .Select(number => Offer(Portraits.AddressOf(number), "image/png", content.PathOf($"portraits/{number}.png"))),
    ];

    private static Endpoint Offer(string path, string contentType, string file)
        => new(path, Needs.Nothing, _ => Task.FromResult(File.Exists(file)
            ? new Reply(contentType, []) { File = File.OpenRead(file) }
            : Reply.Text("There is none.", Status404NotFound)));
}
