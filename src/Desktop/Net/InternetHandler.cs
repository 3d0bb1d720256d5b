using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Security.Cryptography;

namespace Vantaro.Desktop;

/// <summary>The machine's HTTP. It follows no redirect, and does none of its work on the frame's thread.</summary>
public sealed class InternetHandler : HttpMessageHandler
{
    /// <summary>By fingerprint: a connection that was opened under one trust must not serve another.</summary>
    private readonly ConcurrentDictionary<string, HttpMessageInvoker> pools = new();

    /// <summary>Trusts the certificate with this SHA-256 alone; without a fingerprint, those that the machine trusts.</summary>
    public static RemoteCertificateValidationCallback? TrustOnly(string? fingerprint) => string.IsNullOrEmpty(fingerprint)
        ? null
        : (_, certificate, _, _)
            => fingerprint.Equals(certificate?.GetCertHashString(HashAlgorithmName.SHA256), StringComparison.OrdinalIgnoreCase);

    public HttpMessageInvoker PoolFor(string? fingerprint) => pools.GetOrAdd(fingerprint ?? "", CreatePool);

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var fingerprint = request.Options.TryGetValue(HttpCall.FingerprintOption, out var pinned) ? pinned : "";
        return Task.Run(() => PoolFor(fingerprint).SendAsync(request, cancellationToken), cancellationToken);
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var pool in pools.Values)
            pool.Dispose();
        base.Dispose(disposing);
    }

    private static HttpMessageInvoker CreatePool(string fingerprint) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new LoopbackBypass(),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        SslOptions = { RemoteCertificateValidationCallback = TrustOnly(fingerprint) },
    });

    /// <summary>The machine's proxy, but not for this machine: those calls are plain HTTP, and must not leave it.</summary>
    private sealed class LoopbackBypass : IWebProxy
    {
        public ICredentials? Credentials { get; set; } = HttpClient.DefaultProxy.Credentials;

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
