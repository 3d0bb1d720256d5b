/*
 * Checks the path of messages at three depths: Game.Network over a staged relay, RelayLink over a
 * scripted or a real socket line, and the loopback and direct transports that need no relay. Links
 * and games act only when stepped, so the tests drive them by Run or Step and then compare the
 * notices collected in a list, where the order matters as much as the content. The helper Connect
 * starts a game's network and returns that list once it has its first entry. ScriptedLine plays
 * the server's part without any network.
 */
using System.Net.WebSockets;
using static Vantaro.Engine.RelayNotice;

namespace Vantaro.Tests;

public sealed class TransportTests
{
    [Theory]
    [InlineData("C0 > 1400 AND C0 < 1600", true, JoinedRoom)]
    [InlineData("C0 > 1530 AND C0 < 1600", true, RandomJoinFailed)]
    [InlineData("C0 > -200 AND C0 < 1530", true, RandomJoinFailed)]
    [InlineData("C0 > 1400 OR 1 = 1", false, JoinedLobby)]
    public void A_search_finds_a_waiting_room_by_its_value(string filter, bool isSent, RelayNotice outcome)
    {
        var relay = new StagedRelay(seed: 1) { Lag = 0.1f };
        using var host = new TestGame(1, connect: relay.Connect);
        using var searcher = new TestGame(2, connect: relay.Connect);
        // The searcher's notices are kept from its first connection on, so where no search is sent
        // the JoinedLobby of that connection is what remains to be found.
        var notices = Connect(searcher);
        Connect(host);
        // The room has the value 1530. Both bounds of a filter are strict, so 1530 lies between
        // 1400 and 1600 but fails as a lower or an upper bound itself.
        host.Network.CreateRoomForFilter("Pro", [1530]);
        Run.For(0.5f, host, searcher);

        // A filter of another form is refused before anything goes to the relay, and the method
        // returns false.
        Assert.Equal(isSent, searcher.Network.JoinRandomRoomWithFilter("Pro", filter));
        Run.For(0.5f, host, searcher);

        Assert.Contains(outcome, notices);
        Assert.Equal(outcome == JoinedRoom ? $"{relay.Lines[0].PlayerId}" : null, searcher.Network.OpponentId);
        // The lag of 0.1 seconds shows as a ping of about 100 ms, so it stands for the whole way
        // there and back.
        Assert.InRange(searcher.Network.PingMilliseconds, 99, 101);
    }

    [Fact]
    public void A_leaving_and_a_joining_within_one_frame_are_both_told_and_nothing_old_reaches_the_newcomer()
    {
        var relay = new StagedRelay(seed: 1);
        using var home = new TestGame(1, connect: relay.Connect);
        using var away = new TestGame(2, connect: relay.Connect);
        StagedMatch.Meet(relay, home, away);
        var (room, notices) = (home.Network.RoomName!, new List<RelayNotice>());
        // Listening begins after the two have met, so that the first joining is not in the list.
        home.Network.OnNotice += notices.Add;

        // Away connects anew and joins again while Home gets no frame, so Home finds the leaving
        // and the joining waiting together.
        Connect(away);
        away.Network.JoinRoom(room);
        Run.Frames(1, away);
        // Home still believes it is playing the old opponent. What it sends now is meant for that
        // one and must not turn up at the newcomer.
        home.Network.Send(QVNetworkMessageType.StartServe);
        Run.Frames(2, home, away);

        Assert.Equal([PeerLeft, PeerJoined], notices);
        Assert.False(away.Network.HasData());
    }

    [Fact]
    public void A_game_without_a_line_is_told_that_its_connection_failed()
    {
        using var game = new TestGame();

        Assert.Equal([ConnectionFailed], Connect(game));
    }

    [Theory]
    [InlineData("https://b.example.org:8470/", "wss://b.example.org:8470/relay?v=1&label=a%20b&link=7&dial=2&moved=1")]
    [InlineData("http://b.example.org/", null)] // the key would travel in the clear
    [InlineData("http://localhost:80/", null)]
    public void A_move_to_another_instance_asks_again_there_if_that_is_safe(string address, string? dialled)
    {
        var line = new ScriptedLine();
        var (link, notices) = (new RelayLink(line), new List<RelayNotice>());
        var request = new RelayRequest(RelayFrame.Join, "room");
        link.OnNotice += notices.Add;
        link.Connect(new(new Uri("https://a.example.org/"), "a b", 7));
        // Dialling has already queued a welcome, and this step makes the link read it and report
        // JoinedLobby.
        link.Step(0);

        link.Ask(request);
        // The answer to the request is a move, so the link has to dial the new address and ask the
        // same thing there, or give up if the address is not acceptable.
        line.Inbox.Enqueue(RelayFrames.Moved(address));
        link.Step(0);

        // A move that works is not announced: there is no second JoinedLobby.
        Assert.Equal(dialled is null ? [JoinedLobby, ConnectionFailed] : [JoinedLobby], notices);
        Assert.Equal(dialled, line.Call?.SocketAddress?.AbsoluteUri);
        // Hanging up clears the sent frames, so the one request found here was sent after the
        // move. When the move is refused, the list stays empty.
        Assert.Equal(dialled is null ? [] : [request.ToFrame()], line.Sent);
    }

    /// <summary>Real sockets take real time, so this one test waits for them.</summary>
    [Fact]
    public void Two_lines_meet_at_a_real_server_and_what_is_sent_before_hanging_up_arrives()
    {
        using var server = new TestServer();
        TestPlayer[] players = [new(server), new(server)];
        RelayLink[] links = [new(new WebSocketLine(OpenSocket)), new(new WebSocketLine(OpenSocket))];
        var heard = new List<string>();
        links[1].OnNotice += notice => heard.Add($"{notice}");
        links[1].OnPayload += payload => heard.Add($"{payload.Length} bytes");

        foreach (var (link, player) in links.Zip(players))
        {
            // The players connect one after the other. The first one thus creates the room, and
            // the second hears JoinedRoom before PeerJoined.
            link.Connect(new(server.Address, "test", Link: 1) { Key = player.Client.Key });
            WaitFor(() => link.IsReady);
            link.Ask(new(RelayFrame.JoinOrCreate, "room"));
            WaitFor(() => link.RoomName is not null);
        }
        // The payload needs a receiver, so the first link must know its peer before it sends.
        WaitFor(() => links[0].PeerId is not null);
        links[0].Send(new byte[RelayFrames.MaxPayload], isReliable: true);
        // The link hangs up right after sending the largest payload; it must still be delivered,
        // and ahead of PeerLeft.
        links[0].Disconnect();
        WaitFor(() => heard.Contains("PeerLeft"));
        server.Stop();
        WaitFor(() => !links[1].IsReady);

        Assert.Equal(["JoinedLobby", "JoinedRoom", "PeerJoined", "1024 bytes", "PeerLeft", "ConnectionFailed"], heard);

        // Each try steps both links, because neither reads nor sends by itself, and the wait fails
        // after 30 seconds of real time.
        void WaitFor(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
        {
            Array.ForEach(links, link => link.Step(0));
            return condition();
        }, TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void The_loopback_keeps_only_its_last_message()
    {
        using var game = new TestGame();
        var loopback = new QVNetworkDebug(game);

        new MStartServeToss(10, 1).Send(loopback);
        new MStartServeToss(20, 0.5f).Send(loopback);

        loopback.BeginRead();
        // Reading moves through the message, so the two integers in front have to be taken before
        // the body is deserialized. The body is that of the second message; the first was
        // overwritten.
        Assert.Equal((1, 15, new MStartServeToss(20, 0.5f)), (loopback.GetInt(), loopback.GetInt(), MStartServeToss.Deserialize(loopback)));
    }

    [Fact]
    public void The_direct_transport_delivers_after_its_delay_and_knows_when_it_has_failed()
    {
        using var game = new TestGame();
        var receiver = new QVNetworkMotor(game, game.Scene.Add(new QVNetworkMotorManager()));
        // The receiver is made first because the sender's manager needs it as its other side.
        var sender = new QVNetworkMotor(game, game.Scene.Add(new QVNetworkMotorManager { OtherSide = receiver.Manager, Delay = 1 }));

        sender.Send(QVNetworkMessageType.HandShakeMessage);
        Run.For(0.7f, game);
        Assert.False(receiver.HasData());
        // The message is due after 1 second: at 0.7 it is not there, at 1.3 it is.
        Run.For(0.6f, game);
        Assert.True(receiver.HasData());

        sender.Manager.OnFailedToConnect();
        Assert.True(sender.IsInError);
    }

    private static List<RelayNotice> Connect(Game game)
    {
        var notices = new List<RelayNotice>();
        // The handler is added before the start, so that the first notice is not missed. It stays
        // attached, and the returned list goes on filling while the test continues.
        game.Network.OnNotice += notices.Add;
        game.Network.Start(game.ConfigBase.GetMatchServerAppName());
        Run.Until(() => notices.Count > 0, game);
        return notices;
    }

    private static async Task<WebSocket> OpenSocket(RelayCall call, CancellationToken cancel)
    {
        var socket = new ClientWebSocket { Options = { Proxy = null } };
        // The key travels in a header and not in the address, which leaves it out of the query
        // that the move test compares.
        socket.Options.SetRequestHeader("Authorization", $"Bearer {call.Key}");
        await socket.ConnectAsync(call.SocketAddress!, cancel);
        return socket;
    }

    /// <summary>Welcomes every call, and keeps what its present connection has sent.</summary>
    private sealed class ScriptedLine : IRelayLine
    {
        public RelayCall? Call { get; private set; }
        public Queue<byte[]> Inbox { get; } = new();
        public List<byte[]> Sent { get; } = [];
        public int PingMilliseconds => 0;
        public bool IsBroken => false;
        public RelayClose? CloseCode => null;

        public void Dial(RelayCall call)
        {
            Call = call;
            Inbox.Enqueue(RelayFrames.Of(RelayFrame.Welcome));
        }

        public void HangUp()
        {
            Call = null;
            // Frames sent on the old connection are dropped, but the inbox is left as it is.
            Sent.Clear();
        }

        public void Poll(float seconds) { }

        /// <summary>
        /// A span is only lent for the call, so the bytes are copied before they are kept.
        /// </summary>
        public void Send(ReadOnlySpan<byte> frame) => Sent.Add(frame.ToArray());

        public int Receive(Span<byte> buffer)
        {
            // An empty queue gives a length of 0, which stands for nothing received. The buffer
            // must be at least as long as the frame, or CopyTo throws.
            var frame = Inbox.TryDequeue(out var next) ? next : [];
            frame.CopyTo(buffer);
            return frame.Length;
        }
    }
}
