using System.Net;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace Vantaro.Server;

/// <summary>Where the server listens. Beyond loopback that is always with TLS.</summary>
public sealed record ListenAddress(string Host, int Port, bool UsesTls)
{
    public const int DefaultPort = 8470;

    private IPAddress? Ip => IPAddress.TryParse(Host, out var ip) ? ip : null;

    /// <summary>Takes "host", "host:port", and either behind "http://" or "https://".</summary>
    public static ListenAddress Parse(string text)
    {
        // A scheme that Uri doesn't know has no port of its own, so that it shows whether one was given.
        var parts = text.Split("://", 2);
        var scheme = parts.Length == 2 ? parts[0] : null;
        if (scheme is not (null or "http" or "https") || parts[^1].All(char.IsAsciiDigit)
            || !Uri.TryCreate($"listen://{parts[^1]}", UriKind.Absolute, out var uri) || uri is not { Host.Length: > 0, PathAndQuery: "/" })
        {
            throw new StartException($"--listen needs an address like localhost:{DefaultPort} or 0.0.0.0:{DefaultPort}, not '{text}'.");
        }

        var isLoopback = uri.Host == "localhost" || IPAddress.TryParse(uri.Host, out var ip) && IPAddress.IsLoopback(ip);
        if (scheme == "http" && !isLoopback)
            throw new StartException("Plain HTTP is for loopback only. Leave out http://, and the server uses TLS.");
        return new(uri.Host, uri.Port < 0 ? DefaultPort : uri.Port, scheme == "https" || !isLoopback);
    }

    /// <summary>A host name other than localhost listens on all addresses; it is only what players are told.</summary>
    public void Bind(KestrelServerOptions kestrel, Action<ListenOptions> configure)
    {
        if (Ip is { } ip)
            kestrel.Listen(ip, Port, configure);
        else if (Host != "localhost")
            kestrel.ListenAnyIP(Port, configure);
        else if (Port != 0)
            kestrel.ListenLocalhost(Port, configure);
        else
            kestrel.Listen(IPAddress.Loopback, 0, configure);
    }

    /// <summary>The address for a game, once the port is known.</summary>
    public Uri ToUri(int boundPort, string fingerprint)
    {
        var host = IPAddress.Any.Equals(Ip) || IPAddress.IPv6Any.Equals(Ip) ? Dns.GetHostName() : Host;
        return new UriBuilder(UsesTls ? "https" : "http", host, boundPort) { Fragment = fingerprint }.Uri;
    }
}
