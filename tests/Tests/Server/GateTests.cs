/*
 * Checks what the server lets through before a call does its work: keys, player ids, signatures,
 * nonces, sizes and the limits for each address. Most tests send signed or deliberately broken
 * requests to a TestServer; the one on connection counts drives Limits directly. All sockets come
 * from loopback, so From and StalledCall name another caller's address, which the server believes
 * only if its Proxy option is the address that the connection comes from. StalledCall leaves a
 * call unfinished, and the server's clock is moved by hand to end it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Microsoft.AspNetCore.Connections;
using Vantaro.Server;
using static System.Net.HttpStatusCode;

namespace Vantaro.Tests;

public sealed class GateTests : ServerTests
{
    /// <summary>
    /// These paths are asked with an empty body, the others with none.
    /// </summary>
    private static readonly ImmutableArray<string> PathsWithBody = [ServerPaths.SignIn, ServerPaths.UpdateSave, ServerPaths.GetPositions];

    /// <summary>Every path is taken to be a player's own unless it stands here, so that a new one can't be forgotten.</summary>
    private static readonly ImmutableArray<string> PathsWithoutPlayerId =
    [
        ServerPaths.GetId, ServerPaths.Login, ServerPaths.ActiveCompetition, ServerPaths.Nonce, ServerPaths.Coupon, ServerPaths.AdBundle,
        ServerPaths.Suggestion, ServerPaths.BugReport, ServerPaths.Health, ServerPaths.Relay,
    ];

    [Theory, MemberData(nameof(Kinds))]
    public void Knowing_a_players_id_and_the_signing_key_opens_nothing(DatabaseKind kind)
    {
        // Made-up players are accepted here, to show that even this setting doesn't open a player
        // who has a key.
        using var server = new TestServer(kind, options => options with { AcceptsTestPlayers = true });
        var ada = new TestPlayer(server).SignUp("Ada").Report(18);
        var eve = new TestPlayer(server).SignUp("Eve");
        // The paths are read from the fields of ServerPaths by reflection, so a new one is tested
        // at once.
        var paths = typeof(ServerPaths).GetFields().Select(field => (string)field.GetValue(null)!).Except(PathsWithoutPlayerId);

        Assert.All(paths, path =>
        {
            Assert.Equal(Forbidden, Ask(eve.Client, $"pid={ada.Id}"));
            // With two ids, one of them her own, the call may be refused as malformed or as
            // forbidden, but the second id must not slip through.
            Assert.InRange(Ask(eve.Client, $"pid={eve.Id}&pid={ada.Id}"), BadRequest, Forbidden);
            // A key that the server hasn't seen and a text that is no key both get 401, while a
            // known key with another's id gets 403.
            Assert.Equal(Unauthorized, Ask(new(TestServer.Config), $"pid={ada.Id}"));
            Assert.Equal(Unauthorized, Ask(eve.Client with { Key = "none" }, $"pid={ada.Id}"));

            // Each call is properly signed and carries a fresh nonce, so neither can be the cause
            // of the refusal.
            HttpStatusCode Ask(BareClient client, string query) => TestPlayer.Exchange(
                client.Signed(eve.NextAddress, path, $"{query}&nonce={eve.NewNonce()}", PathsWithBody.Contains(path) ? "" : null)).Status;
        });
    }

    /// <summary>
    /// The hash is taken over the path and query as sent, with %2F still escaped, up to but without
    /// "&amp;sig=", and then the key. The other rows change a value, add a parameter after the
    /// signature or leave the signature out.
    /// </summary>
    [Theory]
    // printf %s '/comp/active?timestamp=1%2F2&app=vantaro&ap=vantaro-1every-game-knows-this-key' | openssl dgst -sha256 -binary | base64
    [InlineData("timestamp=1%2F2&app=vantaro&ap=vantaro-1&sig=SIG", OK)]
    [InlineData("timestamp=1%2F3&app=vantaro&ap=vantaro-1&sig=SIG", BadRequest)]
    [InlineData("timestamp=1%2F2&app=vantaro&ap=vantaro-1&sig=SIG&more=1", BadRequest)]
    [InlineData("timestamp=1%2F2&app=vantaro&ap=vantaro-1", BadRequest)]
    public void The_signature_covers_the_whole_target(string query, HttpStatusCode expected)
    {
        using var server = new TestServer();
        // The plus sign must be escaped, or it would be read as a space in a query.
        var signature = Uri.EscapeDataString("bhmmi61jlzKNcvitY1y1eGlkPCnakgbEE78tswv4g+k=");

        Assert.Equal(expected, new TestPlayer(server).Fetch($"comp/active?{query.Replace("SIG", signature)}").Status);
    }

    [Fact]
    public void The_signature_covers_the_body()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        var request = player.Client.Signed(server.Address, ServerPaths.GetPositions, $"pid={player.Id}", "");
        // The body is exchanged after signing. "CgA=" is 0A 00, a well-formed list with one empty
        // player, so the 400 comes from the signature and not from the content.
        request.Content = new StringContent("CgA=");

        Assert.Equal(BadRequest, TestPlayer.Exchange(request).Status);
    }

    /// <summary>
    /// The first two lengths are one byte over 2 MiB and 16 KiB. No body follows, so the server
    /// must refuse by the header alone. "zz" is no hexadecimal chunk size.
    /// </summary>
    [Theory]
    [InlineData("POST /cs/update", "Content-Length: 2097153\r\n\r\n", 413)]
    [InlineData("POST /comp/getPositions", "Content-Length: 16385\r\n\r\n", 413)]
    [InlineData("POST /cs/update", "Transfer-Encoding: chunked\r\n\r\nzz\r\n", 400)]
    [InlineData("GET /cs/update", "\r\n", 405)]
    [InlineData("GET /pictures/../config/ServerConfig.json", "\r\n", 404)]
    [InlineData("GET /pictures/16.png", "\r\n", 404)]
    public void A_broken_request_gets_a_4xx(string start, string rest, int expected)
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        // A bare socket is used because HttpClient would tidy up the ".." and wouldn't send a
        // broken chunk.
        using var client = new TcpClient(server.Address.Host, server.Address.Port) { ReceiveTimeout = 30_000 };

        client.Client.Send(Encoding.ASCII.GetBytes(
            $"{start}?pid={player.Id} HTTP/1.1\r\nHost: x\r\nAuthorization: Bearer {player.Client.Key}\r\n{rest}"));

        Assert.StartsWith($"HTTP/1.1 {expected} ", new StreamReader(client.GetStream()).ReadLine());
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_nonce_counts_once_and_for_a_minute(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var player = new TestPlayer(server);
        var (nonce, unused) = (player.NewNonce(), player.NewNonce());

        // One of the racing calls counts, and the others get 409.
        Assert.Single(AtOnce(_ => Report(nonce)), status => status != Conflict);
        server.Clock.Advance(TimeSpan.FromSeconds(60));
        // At exactly 60 seconds the spent nonce is still remembered, and a new one works.
        Assert.Equal([OK, Conflict], [Report(player.NewNonce()), Report(nonce)]);
        server.Clock.Advance(TimeSpan.FromSeconds(1));
        // One second later the unused nonce has expired. A number that wasn't given out gets the
        // same 409, while an empty one is malformed and gets 400.
        Assert.Equal([Conflict, Conflict, BadRequest], [Report(unused), Report($"{long.MaxValue}"), Report("")]);

        // Two reports of 10 were accepted, so the refused ones added nothing.
        Assert.Equal("20", player.Call(ServerPaths.Lead).As<Lead>().Leaderboards[0].Player!.Score);

        HttpStatusCode Report(string nonce) => player.Call(ServerPaths.UpdateScore, $"s=10&nonce={nonce}").Status;
    }

    [Theory]
    [InlineData(true, OK)]
    [InlineData(false, Forbidden)]
    public void Made_up_players_are_taken_only_when_the_operator_says_so(bool accepts, HttpStatusCode expected)
    {
        using var server = new TestServer(change: options => options with { AcceptsTestPlayers = accepts });
        var tool = new TestPlayer(server);

        // The tool signs with its own key and nonce, but reports for player 7, whom nobody
        // registered.
        var reply = TestPlayer.Exchange(tool.Client.Signed(server.Address, ServerPaths.UpdateScore, $"pid=7&s=5&nonce={tool.NewNonce()}"));

        Assert.Equal(expected, reply.Status);
        Assert.Equal(accepts ? ["7"] : [], tool.Call(ServerPaths.Lead).As<Lead>().Leaderboards[0].Rankings.Select(row => row.PlayerId));
    }

    /// <summary>
    /// Twelve guesses come from the first address and one from the second, and an address has ten.
    /// Separate addresses give 10 + 1 = 11, a shared one 10. In the third row only the last entry
    /// of the header counts, the one that the proxy added. In the last row the header is ignored
    /// because the connection doesn't come from the proxy, so all 13 are answered.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1", "203.0.113.7", "203.0.113.8", 11)]
    [InlineData("127.0.0.1", "2001:db8::1", "2001:db8::2", 10)]         // one household
    [InlineData("127.0.0.1", "203.0.113.7", "1.2.3.4, 203.0.113.7", 10)] // what the caller wrote himself isn't believed
    [InlineData("192.0.2.1", "203.0.113.7", "203.0.113.7", 13)]         // nor is a stranger; and loopback is free
    public void Guesses_are_limited_for_each_address_that_the_proxy_tells(string proxy, string first, string second, int answered)
    {
        using var server = new TestServer(change: options => options with { Proxy = IPAddress.Parse(proxy) });
        var player = new TestPlayer(server);

        var replies = Enumerable.Repeat(first, 12).Append(second)
            .Select(from => From(from, player.Client.Unsigned(server.Address, "coupon?code=1")));

        Assert.Equal(answered, replies.Count(status => status != TooManyRequests));
    }

    [Fact]
    public void One_address_gets_only_so_many_players_and_calls()
    {
        using var server = new TestServer(change: options => options with { Proxy = IPAddress.Loopback });
        var first = new BareClient(TestServer.Config);
        // The first client stands at both ends. It and 29 others use up the 30 new players of the
        // address, and the next is refused. The first then passes again, because its key already
        // has a player.
        BareClient[] installs = [first, .. Enumerable.Range(0, 30).Select(_ => new BareClient(TestServer.Config)), first];

        // The list makes these calls happen now, before the later ones rely on the used-up
        // allowance. The flood below stays lazy and stops at its first refusal.
        var ids = installs.Select(client => From("203.0.113.7", client.Signed(server.Address, ServerPaths.GetId, "installId=x"))).ToList();
        var flood = Enumerable.Range(0, 5000).Select(_ => From("203.0.113.8", first.Unsigned(server.Address, ServerPaths.Nonce)));
        var owner = new TestPlayer(server).SignUp("ada");
        var secondAccount = owner.Client.Signed(
            server.Address, ServerPaths.SignIn, $"pid={owner.Id}&new=true", new Credentials("bob", "top secret").ToBody());

        Assert.Equal([.. Enumerable.Repeat(OK, 30), TooManyRequests, OK], ids);
        Assert.Equal(TooManyRequests, From("203.0.113.7", secondAccount));
        // Only a range is fixed: 200 calls in a row must pass, and 5000 must not.
        Assert.InRange(flood.TakeWhile(status => status == OK).Count(), 200, 4999);
    }

    [Fact]
    public void An_address_has_sixteen_calls_open_at_most_and_none_for_more_than_a_minute()
    {
        using var server = new TestServer(change: options => options with { Proxy = IPAddress.Loopback });
        var player = new TestPlayer(server);
        var target = $"POST /comp/getPositions?pid={player.Id}";

        // Each call announces 100 bytes and holds them back. The status 100 shows that the server
        // has admitted it and waits for the body, so all sixteen places are taken.
        var stalled = Enumerable.Range(0, 16).Select(_ => new StalledCall(server, target, player, "203.0.113.7", 100)).ToList();
        Assert.All(stalled, call => Assert.Equal("100", call.Status));
        Assert.Equal([TooManyRequests, OK], [AskFrom("203.0.113.7"), AskFrom("203.0.113.8")]);

        server.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.All(stalled, call => Assert.True(call.Ends()));
        // Their places are free a moment after the connections have ended.
        Assert.True(SpinWait.SpinUntil(() => AskFrom("203.0.113.7") == OK, RelaySocket.Patience));

        HttpStatusCode AskFrom(string address) => From(address, player.Client.Unsigned(server.Address, ServerPaths.Nonce));
    }

    [Fact]
    public void Relay_connections_are_no_open_calls()
    {
        using var server = new TestServer(change: options => options with { Proxy = IPAddress.Loopback });

        // Seventeen is one more than the open calls that an address may have. Status 101 means
        // that the connection was switched to the relay.
        var games = Enumerable.Range(0, 17)
            .Select(_ => new StalledCall(server, "GET /relay?v=1&label=v1&link=1", new(server), "203.0.113.7", bodyLength: 0)).ToList();

        Assert.All(games, game => Assert.Equal("101", game.Status));
    }

    /// <summary>
    /// The last column counts the connections served: 256 if both addresses share one allowance,
    /// 257 if the second has its own or is exempt. An IPv4 address written as IPv6 is the same
    /// address, and loopback and the proxy have no limit.
    /// </summary>
    [Theory]
    [InlineData("203.0.113.7", "203.0.113.7", 256)]
    [InlineData("203.0.113.7", "::ffff:203.0.113.7", 256)]
    [InlineData("203.0.113.7", "203.0.113.8", 257)]
    [InlineData("2001:db8::1", "2001:db8::2", 256)] // one household
    [InlineData("127.0.0.1", "127.0.0.1", 257)]
    [InlineData("::ffff:192.0.2.1", "192.0.2.1", 257)] // the proxy
    public async Task An_address_has_256_connections_at_most_and_one_that_ended_is_free_again(string first, string second, int expected)
    {
        using var limits = new Limits();
        // Admitted connections stay open until this task ends.
        var end = new TaskCompletionSource();
        var served = 0;

        var connections = Enumerable.Repeat(first, 256).Append(second).Select(Connect).ToList();
        Assert.Equal(expected, served);

        // The connections end with an error, to show that a place is given back on failure too,
        // not just after a normal end.
        end.SetException(new IOException());
        await Assert.ThrowsAsync<IOException>(() => Task.WhenAll(connections));
        _ = Connect(second);
        Assert.Equal(expected + 1, served);

        Task Connect(string address)
        {
            var connection = new DefaultConnectionContext { RemoteEndPoint = new IPEndPoint(IPAddress.Parse(address), 1) };
            return limits.Admit(connection, IPAddress.Parse("192.0.2.1"), _ =>
            {
                served++;
                return end.Task;
            });
        }
    }

    [Fact]
    public void A_reply_that_nobody_reads_ends_after_a_minute()
    {
        using var server = new TestServer();
        // Setting the length makes a bundle of 64 MiB without writing it. It must be larger than
        // the socket buffers, or the reply would be finished although nobody reads it.
        using (var bundle = File.Create(server.Options.AdBundleFile))
            bundle.SetLength(64 * 1024 * 1024);
        var call = new StalledCall(server, "GET /ads/bundle?t=0", new(server), "203.0.113.7", 0);
        Assert.Equal("200", call.Status);

        server.Clock.Advance(TimeSpan.FromMinutes(1));

        Assert.True(call.Ends());
    }

    [Fact]
    public void However_many_addresses_hold_large_calls_an_ordinary_save_gets_through()
    {
        using var server = new TestServer(change: options => options with { Proxy = IPAddress.Loopback });
        var player = new TestPlayer(server);

        // Sixteen addresses hold one call each, so the limit for an address isn't touched. What
        // the seventeenth meets is a limit on large bodies over all addresses, and the save of
        // 10,000 bytes doesn't fall under it.
        var large = Enumerable.Range(0, 16).Select(number => Begin($"203.0.113.{number}")).ToList();
        Assert.All(large, call => Assert.Equal("100", call.Status));

        Assert.Equal("429", Begin("203.0.113.99").Status);
        Assert.Equal("a", player.Save(0, "a", ("player.bytes", new byte[10_000])).SnapshotGUID);

        server.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.All(large, call => Assert.True(call.Ends()));

        StalledCall Begin(string address) => new(server, $"POST /cs/update?pid={player.Id}", player, address, 1_500_000);
    }

    /// <summary>
    /// The header is added after signing, which does no harm because the signature doesn't cover
    /// it. It has an effect only where the Proxy option is loopback.
    /// </summary>
    private static HttpStatusCode From(string address, HttpRequestMessage request)
    {
        request.Headers.Add("X-Forwarded-For", address);
        return TestPlayer.Exchange(request).Status;
    }
}
