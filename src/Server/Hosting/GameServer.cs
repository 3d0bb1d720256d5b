using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Vantaro.Server;

/// <summary>One running instance: the backend's endpoints and the relay on one port.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly ServerOptions options;
    private readonly Limits limits = new();
    private readonly ServerCertificate? certificate;
    private readonly WebApplication web;
    private readonly Chores chores;

    private GameServer(ServerOptions options, Database database)
    {
        var content = new ContentFiles(ContentFiles.FindFolder());
        var config = ServerConfig.Load(content);
        var installs = new Installs(database, limits);
        this.options = options;
        certificate = options.Listen.UsesTls ? ServerCertificate.Load(options) : null;
        chores = new(options);
        Database = database;
        Friends = new(database, config);
        Coupons = new(database);
        Sweeper = new(database, options);

        Endpoint[] endpoints =
        [
            .. installs.Endpoints,
            .. new Accounts(database, options.PasswordRounds).Endpoints,
            .. Nonces.Endpoints,
            .. new Scores(database, config).Endpoints,
            .. new Leagues(database, config).Endpoints,
            .. new Saves(database, config).Endpoints,
            .. Friends.Endpoints,
            .. new Inbox(database, config).Endpoints,
            .. Coupons.Endpoints,
            .. new Feedback(database).Endpoints,
            .. Downloads.Endpoints(content, options),
            new(ServerPaths.Health, Needs.Nothing, _ => database.Read(sql => Reply.Text(sql.One<string>("select 'ok'")!))),
        ];
        web = BuildWeb(new Router(endpoints, new Gate(installs, limits, config, options.AcceptsTestPlayers), limits, options));
    }

    public Database Database { get; }
    public Friends Friends { get; }
    public Coupons Coupons { get; }
    public Sweeper Sweeper { get; }

    /// <summary>What a game is told, with the fingerprint of a certificate that nobody vouches for.</summary>
    public Uri Address => options.Listen.ToUri(new Uri(web.Urls.First()).Port, certificate?.Fingerprint ?? "");

    /// <exception cref="StartException">The database, the certificate, the config or the port can't be had.</exception>
    public static async Task<GameServer> Start(ServerOptions options)
    {
        ReserveThreads();
        var database = await Database.Open(options);
        GameServer? server = null;
        try
        {
            server = new GameServer(options, database);
            await server.Listen();
            return server;
        }
        catch
        {
            if (server is null)
                database.Dispose();
            else
                await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Calls that are running may finish.</summary>
    public async ValueTask DisposeAsync()
    {
        await web.StopAsync();
        await web.DisposeAsync();
        await chores.DisposeAsync();
        limits.Dispose();
        Database.Dispose();
    }

    /// <summary>Work on the database blocks its thread. The pool grows too slowly for that, and the relay would wait behind it.</summary>
    private static void ReserveThreads()
    {
        ThreadPool.GetMinThreads(out var workers, out var completionPorts);
        ThreadPool.SetMinThreads(Math.Max(workers, Environment.ProcessorCount + 2 * Database.MaxConnections), completionPorts);
    }

    private async Task Listen()
    {
        try
        {
            await web.StartAsync();
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            throw new StartException($"Can't listen on {options.Listen.Host}:{options.Listen.Port}: {error.GetBaseException().Message}");
        }
        chores.Repeat("The sweep", TimeSpan.FromHours(1), Sweeper.Sweep);
    }

    private WebApplication BuildWeb(Router router)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(5));
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Endpoint.SmallBody;
            options.Listen.Bind(kestrel, ConfigurePort);
        });

        var app = builder.Build();
        if (options.Proxy is { } proxy)
        {
            var forwarding = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor };
            forwarding.KnownIPNetworks.Clear();
            forwarding.KnownProxies.Clear();
            forwarding.KnownProxies.Add(proxy);
            app.UseForwardedHeaders(forwarding);
        }
        app.Run(router.Serve);
        return app;
    }

    private void ConfigurePort(ListenOptions port)
    {
        port.Protocols = HttpProtocols.Http1;
        if (certificate is var (own, chain))
            port.UseHttps(new HttpsConnectionAdapterOptions { ServerCertificate = own, ServerCertificateChain = chain });
    }

    /// <summary>In place of the host's own, which would take over the signals of the process that holds the server.</summary>
    private sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
