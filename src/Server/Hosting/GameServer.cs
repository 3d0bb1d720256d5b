/*
 * Builds the stores, the relay and the web server around one database, and owns them until it is
 * disposed of. Start opens the database, constructs the rest and then listens. A call goes from
 * the web server through the router and the gate to an endpoint, while chores repeat the sweeps
 * beside it. The parts share one Limits, so what a caller uses up at one counts at the others.
 */
namespace Vantaro.Server;

/// <summary>One running instance: the backend's endpoints and the relay on one port.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly ServerOptions options;
    private readonly Limits limits = new();
    private readonly Switchboard switchboard;
    private readonly WebServer web;
    private readonly Chores chores;

    private GameServer(ServerOptions options, Database database)
    {
        var config = ServerConfig.Load();
        var installs = new Installs(database, limits);
        this.options = options;
        chores = new(options);
        Database = database;
        Friends = new(database, config);
        Coupons = new(database);
        Sweeper = new(database, options);
        switchboard = new(database, Friends, options);

        // The router takes the first endpoint that fits path and method, so a later one with the
        // same two would not be reached. The health endpoint runs a query, so a database in
        // trouble gives 503 and not "ok".
        Endpoint[] endpoints =
        [
            .. installs.Endpoints,
            .. new Accounts(database, limits, options.PasswordRounds).Endpoints,
            .. Nonces.Endpoints,
            .. new Scores(database, config).Endpoints,
            .. new Leagues(database, config).Endpoints,
            .. new Saves(database, limits, config).Endpoints,
            .. Friends.Endpoints,
            .. new Inbox(database, config).Endpoints,
            .. Coupons.Endpoints,
            .. new Feedback(database).Endpoints,
            .. new RelayEndpoint(switchboard).Endpoints,
            .. Downloads.Endpoints(new(ContentFiles.FindFolder()), options),
            new(ServerPaths.Health, Needs.Nothing, _ => database.Read(sql => Reply.Text(sql.One<string>("select 'ok'")!))),
        ];
        var gate = new Gate(installs, limits, config, options.AcceptsTestPlayers);
        web = new(options, limits, new Router(endpoints, gate, limits, options).Serve);
    }

    public Database Database { get; }
    public Friends Friends { get; }
    public Coupons Coupons { get; }
    public Sweeper Sweeper { get; }
    public Uri Address => web.Address;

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
            // When the constructor threw, there is only the database to close. After a failed
            // Listen, DisposeAsync closes it along with the rest.
            if (server is null)
                database.Dispose();
            else
                await server.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        // Users go before what they use: the chores call the switchboard and the sweeper, and
        // calls hold leases from the limits. The database goes last.
        await chores.DisposeAsync();
        await switchboard.DisposeAsync();
        await web.DisposeAsync();
        limits.Dispose();
        Database.Dispose();
    }

    /// <summary>Work on the database blocks its thread. The pool grows too slowly for that, and the relay would wait behind it.</summary>
    private static void ReserveThreads()
    {
        ThreadPool.GetMinThreads(out var workers, out var completionPorts);
        // Max keeps a higher minimum that is already set. With 8 processors and 10 connections the
        // pool gets at least 8 + 2 * 10 = 28 workers.
        ThreadPool.SetMinThreads(Math.Max(workers, Environment.ProcessorCount + 2 * Database.MaxConnections), completionPorts);
    }

    private async Task Listen()
    {
        // Comes first because Address, used below, needs the port that was really bound.
        await web.Start();
        chores.Repeat("The sweep", TimeSpan.FromHours(1), Sweeper.Sweep);
        chores.Repeat("The relay's sweep", TimeSpan.FromSeconds(1), switchboard.Sweep);
        if (options.Postgres is null)
            return;

        // GetLeftPart drops the fragment, where ListenAddress.ToUri puts the certificate's
        // fingerprint.
        await switchboard.StartSharing(new(Database, (options.RelayAddress ?? Address).GetLeftPart(UriPartial.Path)));
        chores.Repeat("Renewing the room directory", TimeSpan.FromSeconds(1), switchboard.Renew);
    }
}
