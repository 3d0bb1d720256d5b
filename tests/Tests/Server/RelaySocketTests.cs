using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Vantaro.Server;
using static Vantaro.Engine.RelayFrame;

namespace Vantaro.Tests;

public sealed class RelaySocketTests : ServerTests
{
    [Theory, MemberData(nameof(Kinds))]
    public async Task Two_games_meet_pass_bytes_and_can_then_invite_each_other(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, bob) = (new TestPlayer(server).SignUp("Ada"), new TestPlayer(server).SignUp("Bob"));
        var (host, guest) = await Meet(ada, bob, server.Address, $"v1{ada.Id}");

        await host.Send([(byte)Sure, 1, 2]);
        await guest.Send([(byte)Ping, 4, 3, 2, 1]);
        string[] heard = [await guest.Hear(), await guest.Hear()];
        Assert.Equal(["Pong 04030201", "Sure 0102"], heard.Order());

        // Neither may take the end of the server for a win by the rival's leaving.
        server.Stop();
        Assert.Equal(["closed Stopping", "closed Stopping"], [await host.Hear(), await guest.Hear()]);
        server.Start();
        Assert.True(ada.Send(bob.Id));
    }

    [Theory]
    [InlineData(false, "v=1&label=v1&link=1", "401")]
    [InlineData(true, "v=2&label=v1&link=1", "400")]
    [InlineData(true, "v=1&label=v%0A1&link=1", "400")]
    [InlineData(true, "v=1&label=v1", "400")]
    [InlineData(true, "v=1&label=v1&link=1&dial=x", "400")]
    public async Task A_wrong_key_or_address_gets_no_connection(bool isKnown, string query, string status)
    {
        using var server = new TestServer();
        var client = isKnown ? new TestPlayer(server).Client : new(TestServer.Config);

        Assert.Contains($"'{status}'", (await Assert.ThrowsAsync<WebSocketException>(() => client.Dial(server.Address, query))).Message);
    }

    [Fact]
    public async Task A_dial_that_comes_late_does_not_replace_a_newer_one()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);
        using var present = await RelaySocket.Open(player, server.Address, "link=1&dial=2");
        using var late = new RelaySocket(await player.Client.Dial(server.Address, "v=1&label=v1&link=1&dial=1"));

        Assert.Equal("closed Replaced", await late.Hear());
        Assert.Equal("Entered 01", await present.Ask(new(Create, "room")));
    }

    [Fact]
    public void A_game_that_has_hung_up_before_it_is_let_in_is_no_fault_of_the_server()
    {
        using var server = new TestServer();
        var player = new TestPlayer(server);

        for (var dial = 0; dial < 200; dial++)
        {
            using var client = new TcpClient(server.Address.Host, server.Address.Port);
            client.LingerState = new(enable: true, seconds: 0);
            client.GetStream().Write(Encoding.ASCII.GetBytes($"""
                GET /relay?v=1&label=v1&link=1&dial={dial} HTTP/1.1
                Host: x
                Authorization: Bearer {player.Client.Key}
                Connection: Upgrade
                Upgrade: websocket
                Sec-WebSocket-Version: 13
                Sec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==


                """.ReplaceLineEndings("\r\n")));
        }

        // It lets running calls end first.
        server.Stop();
        Assert.DoesNotContain(server.Log, line => line.StartsWith("/relay"));
    }

    [Theory]
    [InlineData(300, 10, WebSocketMessageType.Binary, "closed Flood")]
    [InlineData(1, 5000, WebSocketMessageType.Binary, "closed Malformed")]
    [InlineData(1, 10, WebSocketMessageType.Text, "closed Malformed")]
    public async Task A_hostile_game_is_closed_and_its_rival_told(int frames, int payload, WebSocketMessageType type, string expected)
    {
        using var server = new TestServer();
        var (host, guest) = await Meet(new(server), new(server), server.Address);

        for (var i = 0; i < frames; i++)
            await guest.Send(RelayFrames.Of(Loose, new byte[payload]), type);

        Assert.Equal(expected, await guest.Hear());
        // The guest never answers the close.
        Assert.Equal("PeerLeft", await HearPast(host, "Loose"));
    }

    [Theory]
    [InlineData(5.1)]
    [InlineData(60)] // the end of any other call doesn't touch it
    public async Task A_silent_game_is_closed(double seconds)
    {
        using var server = new TestServer();
        using var socket = await RelaySocket.Open(new(server), server.Address);

        server.Clock.Advance(TimeSpan.FromSeconds(seconds));

        Assert.Equal("closed Silent", await socket.Hear());
    }

    [Fact]
    public void A_game_that_takes_nothing_first_misses_position_reports_and_is_then_closed()
    {
        using var peer = new SocketPeer(WebSocket.CreateFromStream(Stream.Null, new() { IsServer = true }));

        for (var i = 0; i < 1000; i++)
            peer.Send([(byte)Loose, 0]);
        for (var i = 0; i < 256 - 8; i++)
            peer.Send([(byte)Sure, 0]);
        Assert.False(peer.IsClosed);

        peer.Send([(byte)Sure, 0]);
        Assert.True(peer.IsClosed);
    }

    [Theory, MemberData(nameof(Kinds))]
    public async Task A_win_goes_to_the_first_who_claims_it_also_after_a_restart(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var players = AtOnce(_ => new TestPlayer(server));

        var verdicts = await Task.WhenAll(players.Select(player => Claim(player, "link=1")));

        var winner = players[Assert.Single(verdicts.Index(), verdict => verdict.Item != "Verdict 00").Index];
        server.Stop();
        server.Start();
        server.Sweep();
        Assert.Equal(["Verdict 01", "Verdict 00"], [await Claim(winner, "link=1"), await Claim(winner, "link=2")]);

        static async Task<string> Claim(TestPlayer player, string link)
        {
            using var socket = await RelaySocket.Open(player, player.NextAddress, link);
            return await socket.Ask(new(RelayFrame.Claim, "match-0"));
        }
    }

    [PostgresFact]
    public async Task Of_those_who_race_for_a_name_on_two_instances_one_creates_it()
    {
        using var server = new TestServer(DatabaseKind.Postgres);
        var sockets = await Task.WhenAll(
            Enumerable.Range(0, 8).Select(i => RelaySocket.Open(new(server), server.Instances[i % 2].Address)));

        for (var round = 0; round < 15; round++)
        {
            var answers = await Task.WhenAll(sockets.Select(socket => socket.Ask(new(Create, $"room-{round}"))));

            Assert.Equal(["Entered 01"], answers.Where(answer => answer != "Refused NameTaken"));
        }
        await Until(() => CountRooms(server) == 1);
    }

    [PostgresFact]
    public async Task A_game_is_moved_to_the_instance_that_has_its_room_but_only_once()
    {
        using var server = new TestServer(DatabaseKind.Postgres);
        var (here, there) = (server.Instances[0].Address, server.Instances[1].Address);
        var search = new RelayRequest(JoinRandom, Lobby: "pro") { Numbers = [1400, 1600] };
        using var host = await RelaySocket.Open(new(server), there);
        using var guest = await RelaySocket.Open(new(server), here);
        using var moved = await RelaySocket.Open(new(server), here, "link=1&moved=1");
        await host.Ask(new(Create, "room", "pro", IsVisible: true) { Numbers = [1500] });

        Assert.Equal("Rooms 01DC050000", await guest.Ask(new(RelayFrame.List, Lobby: "pro")));
        foreach (var request in new[] { search, new(Join, "room"), new(JoinOrCreate, "room") })
            Assert.Equal($"Moved {there}", await guest.Ask(request));
        Assert.Equal("Refused NoRoom", await guest.Ask(search with { Numbers = [1501, 1600] }));
        Assert.Equal(["Refused NoRoom", $"Moved {there}"], [await moved.Ask(search), await moved.Ask(search)]);

        using var arrived = await RelaySocket.Open(new(server), there, "link=1&moved=1");
        Assert.Equal("Entered 00", await arrived.Ask(search));
        await Until(() => CountRooms(server, "lobby is not null") == 0);
    }

    [PostgresFact]
    public async Task When_an_instance_dies_its_players_meet_again_on_another()
    {
        using var server = new TestServer(DatabaseKind.Postgres);
        var (ada, bob) = (new TestPlayer(server), new TestPlayer(server));
        RelaySocket host;
        using (var doomed = new ServerProcess(server.Options))
        {
            host = await RelaySocket.Open(ada, doomed.Address);
            Assert.Equal("Entered 01", await host.Ask(new(Create, "match")));
        }
        await Assert.ThrowsAsync<WebSocketException>(host.Hear);

        // In place of waiting 5 s.
        server.Sql(sql => sql.Run("update relay set seen = seen - interval '5 seconds' where id in (select relay from room)"));
        await Until(() => CountRooms(server) == 0);

        await Meet(ada, bob, server.Address, "match");
    }

    [PostgresFact]
    public async Task Without_the_directory_matches_go_on_and_afterwards_it_is_written_anew()
    {
        using var server = new TestServer(DatabaseKind.Postgres);
        var (host, guest) = await Meet(new(server), new(server), server.Address, "running");
        var (ended, other) = await Meet(new(server), new(server), server.Address, "ended");

        server.Sql(sql => sql.Run("alter table room rename to away"));
        other.Dispose();
        Assert.Equal("PeerLeft", await ended.Hear());
        Assert.Equal("Refused Busy", await ended.Ask(new(Create, "new")));
        await host.Send([(byte)Sure, 7]);
        Assert.Equal("Sure 07", await guest.Hear());

        server.Sql(sql => sql.Run("alter table away rename to room"));
        await Until(() => CountRooms(server) == 1 && CountRooms(server, "name like '%running'") == 1);
        // As after a crash of PostgreSQL, which empties unlogged tables.
        server.Sql(sql => sql.Run("delete from relay"));
        await Until(() => CountRooms(server, "name like '%running'") == 1);
    }

    private static async Task<(RelaySocket Host, RelaySocket Guest)> Meet(TestPlayer one, TestPlayer other, Uri address, string name = "a")
    {
        var (host, guest) = (await RelaySocket.Open(one, address), await RelaySocket.Open(other, address));
        Assert.Equal("Entered 01", await host.Ask(new(JoinOrCreate, name)));
        Assert.Equal("Entered 00", await guest.Ask(new(JoinOrCreate, name)));
        Assert.Equal([$"PeerJoined {other.Id}", $"PeerJoined {one.Id}"], [await host.Hear(), await guest.Hear()]);
        return (host, guest);
    }

    private static async Task<string> HearPast(RelaySocket socket, string skipped)
    {
        var heard = await socket.Hear();
        return heard.StartsWith(skipped, StringComparison.Ordinal) ? await HearPast(socket, skipped) : heard;
    }

    private static int CountRooms(TestServer server, string condition = "true")
        => server.Sql(sql => sql.One<int>($"select count(*) from room where {condition}"));

    /// <summary>The directory is written in the background, and nothing tells when.</summary>
    private static async Task Until(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); await Task.Delay(20))
            Assert.True(watch.Elapsed < RelaySocket.Patience);
    }

    private sealed class PostgresFactAttribute : FactAttribute
    {
        public PostgresFactAttribute() => Skip = TestServer.HasPostgres ? null : "It needs the PostgreSQL that ./test starts.";
    }
}
