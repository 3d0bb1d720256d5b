/*
 * Checks HTTPS calls against a loopback TLS server that serves a single connection. The test has
 * Serve accept before it sends, then pins the server's certificate, a second one or none. The
 * reply's status shows the result: Found when the pin matches, which also proves that the redirect
 * was not followed, and null when the connection was refused.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Vantaro.Plays;

/// <summary>The desktop's real HTTP, against a server with a certificate of its own making that answers with a redirect.</summary>
public sealed class InternetTests
{
    [Theory]
    [InlineData("its own", HttpStatusCode.Found)]
    [InlineData("another", null)]
    [InlineData("none", null)]
    public async Task Only_the_pinned_certificate_is_trusted_and_no_redirect_is_followed(string pin, HttpStatusCode? status)
    {
        using var certificate = SelfMade();
        using var other = SelfMade();
        // Port 0 lets the system pick a free port, which LocalEndpoint tells after Start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var served = Serve(listener, certificate);
        // With "none" the fingerprint stays null, and a self-signed certificate must then be
        // refused.
        var pinned = pin == "none" ? null : pin == "another" ? other : certificate;
        var call = new HttpCall(new Uri($"https://{listener.LocalEndpoint}/"))
        {
            Fingerprint = pinned?.GetCertHashString(HashAlgorithmName.SHA256),
            LargestReply = 100,
        };

        using var handler = new InternetHandler();
        var reply = await call.SendAsync(handler, CancellationToken.None);

        // WhenAny waits for the server without rethrowing its exception. Awaiting served itself
        // would fail the cases in which the client hangs up.
        await Task.WhenAny(served);
        Assert.Equal(status, reply.Status);
    }

    private static X509Certificate2 SelfMade()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256);
        return request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
    }

    /// <summary>Ends in an exception when the caller hangs up.</summary>
    private static async Task Serve(TcpListener listener, X509Certificate2 certificate)
    {
        using var client = await listener.AcceptTcpClientAsync();
        await using var tls = new SslStream(client.GetStream());
        await tls.AuthenticateAsServerAsync(certificate);
        _ = await tls.ReadAsync(new byte[4096]);
        await tls.WriteAsync("HTTP/1.1 302 Found\r\nLocation: https://127.0.0.1:1/\r\nContent-Length: 0\r\n\r\n"u8.ToArray());
    }
}
