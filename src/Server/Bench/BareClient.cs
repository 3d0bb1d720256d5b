/*
 * Builds the requests and relay connections of one made-up install. Each instance carries its own
 * key, sent as the bearer token by Signed, Unsigned and Dial alike. Signed works out the signature
 * and hands the finished target to Unsigned, which picks GET or POST by whether there is a body.
 * Register writes the hash of the same key to the database, which ties the key to a player.
 */
using System.Net.WebSockets;
using System.Security.Cryptography;

namespace Vantaro.Server;

/// <summary>Makes the requests of one install without a game, for the benchmark and for tests.</summary>
public sealed record BareClient(ServerConfig Config)
{
    /// <summary>
    /// Drawn once for each new instance; a copy made by "with" keeps the key and so stays the same
    /// install.
    /// </summary>
    public string Key { get; init; } = RandomNumberGenerator.GetHexString(64, lowercase: true);

    /// <param name="query">Escaped already, as in "pid=1&amp;s=20".</param>
    public HttpRequestMessage Signed(Uri server, string path, string query, string? body = null)
    {
        var target = new Uri(server, $"{path}?timestamp=0&{query}&ap={Uri.EscapeDataString(Config.PublicKey)}").PathAndQuery;
        // Covers the target before the marker is appended, and a missing body as empty text.
        var signature = RequestSignature.Compute(target, body ?? "", Config.PrivateKey);
        return Unsigned(server, target + RequestSignature.Marker + Uri.EscapeDataString(signature), body);
    }

    public HttpRequestMessage Unsigned(Uri server, string target, string? body = null)
        => new(body is null ? HttpMethod.Get : HttpMethod.Post, new Uri(server, target))
        {
            Headers = { Authorization = new("Bearer", Key) },
            Content = body is null ? null : new StringContent(body),
        };

    public async Task<WebSocket> Dial(Uri server, string query)
    {
        var socket = new ClientWebSocket { Options = { Proxy = null, KeepAliveInterval = TimeSpan.Zero } };
        socket.Options.SetRequestHeader("Authorization", $"Bearer {Key}");
        var address = new UriBuilder(server) { Scheme = "ws", Path = ServerPaths.Relay, Query = query };
        await socket.ConnectAsync(address.Uri, CancellationToken.None);
        return socket;
    }

    /// <summary>Makes it an install of this player, behind the server's back.</summary>
    public int Register(Sql sql, long player)
        => sql.Run("insert into installs (key_hash, player) values (@hash, @player)", new { hash = Installs.HashOf(Key), player });
}
