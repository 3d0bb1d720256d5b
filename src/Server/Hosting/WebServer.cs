using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Vantaro.Server;

/// <summary>Kestrel on one port, with TLS and the proxy's headers where the options ask for them, and nothing else.</summary>
public sealed class WebServer : IAsyncDisposable
{
    /// <summary>Each connection can fill it with calls that wait for the running one. It must hold the longest headers, 32 KB.</summary>
    private const int ReadAheadBytes = 64 * 1024;

    private readonly ListenAddress listen;
    private readonly ServerCertificate? certificate;
    private readonly WebApplication app;

    public WebServer(ServerOptions options, Limits limits, RequestDelegate serve)
    {
        listen = options.Listen;
        certificate = listen.UsesTls ? ServerCertificate.Load(options) : null;

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(5));
        builder.WebHost.UseKestrelCore()
            .UseSockets(sockets =>
            {
                sockets.MaxReadBufferSize = ReadAheadBytes;
                sockets.MaxWriteBufferSize = RelayEndpoint.WriteBufferBytes;
            })
            .ConfigureKestrel(kestrel => Configure(kestrel, limits, options.Proxy));

        app = builder.Build();
        if (options.Proxy is { } proxy)
            app.UseForwardedHeaders(ForwardedBy(proxy));
        app.UseWebSockets().Run(serve);
    }

    /// <summary>What a game is told, with the fingerprint of a certificate that nobody vouches for.</summary>
    public Uri Address => listen.ToUri(new Uri(app.Urls.First()).Port, certificate?.Fingerprint ?? "");

    public async Task Start()
    {
        try
        {
            await app.StartAsync();
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            throw new StartException($"Can't listen on {listen.Host}:{listen.Port}: {error.GetBaseException().Message}");
        }
    }

    /// <summary>Calls that are running may finish.</summary>
    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
        certificate?.Own.Dispose();
    }

    private static ForwardedHeadersOptions ForwardedBy(IPAddress proxy)
    {
        var forwarding = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor };
        forwarding.KnownIPNetworks.Clear();
        forwarding.KnownProxies.Clear();
        forwarding.KnownProxies.Add(proxy);
        return forwarding;
    }

    private void Configure(KestrelServerOptions kestrel, Limits limits, IPAddress? proxy)
    {
        kestrel.AddServerHeader = false;
        kestrel.Limits.MaxRequestBodySize = Endpoint.SmallBody;
        listen.Bind(kestrel, port =>
        {
            port.Protocols = HttpProtocols.Http1;
            // Before TLS, which costs far more than the connection itself.
            port.Use(next => connection => limits.Admit(connection, proxy, next));
            if (certificate is var (own, chain))
                port.UseHttps(new HttpsConnectionAdapterOptions { ServerCertificate = own, ServerCertificateChain = chain });
        });
    }

    /// <summary>In place of the host's own, which would take over the signals of the process that holds the server.</summary>
    private sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
