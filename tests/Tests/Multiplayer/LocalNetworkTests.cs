/*
 * Tests play between a host game and phone-like controllers over a staged network, without real
 * sockets. The constructor opens the host on machine 2, and tests add controllers with Open, Ask
 * or Connect, each going one step further than the last, then Calibrate. Other tests skip the
 * controller game and send raw datagrams with Request and Send, to check what the host accepts.
 * Time passes only for the games given to Run, so leaving one out makes it fall silent.
 */
using System.Net;

namespace Vantaro.Tests;

public sealed class LocalNetworkTests : IDisposable
{
    /// <summary>
    /// Used both as the text of the row to tap and as the address that Send parses, so it must
    /// match machine 2 and the port the host binds.
    /// </summary>
    private const string HostRow = "192.168.1.2:7000";

    private readonly StagedDatagrams network = new();
    private readonly List<TestGame> games = [];
    private readonly TestGame host;

    public LocalNetworkTests()
    {
        host = Open(machine: 2);
        host.Tap("GAME");
    }

    /// <summary>
    /// A fresh copy at each call, so it includes games opened since the last one.
    /// </summary>
    private Game[] All => [.. games];
    private Quaternion HostRacket => host.Scene.Find<RacketControlDataReceiver>()!.Racket.Transform.Rotation;

    public void Dispose() => games.ForEach(game => game.Dispose());

    [Theory]
    [InlineData(3, HostRow)]
    [InlineData(2, "127.0.0.1:7000")] // a second window hears the game twice, and lists it once
    public void A_controller_finds_the_game_calibrates_and_turns_its_racket(byte machine, string row)
    {
        var controller = Connect(machine, row);
        Assert.Single(controller.Scene.Find<ServerDetectionLayer>()!.Root.Tree().OfType<ServerDisplayButton>());
        // Turns the controller before calibration, to show that the calibrated attitude, not the
        // starting one, becomes the racket's zero.
        controller.Drag(new(800, 300), new(700, 300));

        Calibrate(controller);
        AssertHostRacket(Vector3.Zero);
        // A drag of 150 to the right turns by 30 degrees, which is 0.2 degrees for each unit.
        controller.Drag(new(700, 300), new(850, 300));
        Run.For(0.2f, All);

        AssertHostRacket(new(0, 30, 0));
        host.AssertTextsFit();
        controller.AssertTextsFit();
    }

    [Fact]
    public void A_second_controller_is_refused_until_ten_seconds_of_silence_free_the_place()
    {
        var first = Connect(3);
        Calibrate(first);
        // Ask doesn't wait for acceptance as Connect does, because this request is meant to be
        // refused.
        var second = Ask(4);
        Run.For(4, All);
        Assert.True(second.Shows("That device is taken: it has a controller already."));
        second.Tap("Ok");

        // The first controller is left out and so sends nothing. After 9.5 seconds it still holds
        // the place, and one second more passes the limit of ten.
        Run.For(9.5f, host, second);
        Assert.Single(host.LocalNetwork.Connections);
        Run.For(1, host, second);
        second.Tap(HostRow);
        Run.Until(() => second.Shows("Calibrate"), [host, second]);

        Assert.False(host.Shows("Congrats, your device is now callibrated"));
        // Taken off the list before it is disposed, or Calibrate would run a disposed game through
        // All, and Dispose would dispose it again.
        games.Remove(first);
        first.Dispose();
        Calibrate(second);
    }

    [Fact]
    public void Leaving_ends_the_service_and_an_unanswered_request_can_be_given_up()
    {
        var controller = Open(3);
        controller.Tap("CONTROLLER");
        Run.For(1, All);
        host.Press(Key.Escape);
        Run.Until(() => host.Scene is MenuScene, All);

        // The row is still listed although the host has left, so the request goes out and stays
        // unanswered until Escape gives it up.
        controller.Tap(HostRow);
        Run.For(2, All);
        Assert.True(controller.Shows("Connecting"));
        controller.Press(Key.Escape);

        Assert.False(controller.Shows("Connecting"));
        Assert.Empty(controller.LocalNetwork.Connections);
        // The port can be bound again, so leaving did close the host's socket.
        Assert.NotNull(network.Machine(2)(7000));
    }

    [Theory]
    [InlineData("good", true)]
    [InlineData("from a stranger", false)]
    [InlineData("of another application", false)]
    [InlineData("cut", false)]
    [InlineData("without a header", false)]
    [InlineData("of no length", false)]
    [InlineData("not a number", false)]
    public void Only_a_whole_record_of_the_peer_counts(string kind, bool counts)
    {
        using var peer = network.Machine(3)(7000)!;
        // Same machine but another port, so the host has to compare the whole endpoint and not
        // just the address.
        using var stranger = network.Machine(3)(7001)!;
        var connection = Request(peer, host.ServerConstants.AppName).Single();
        // The default quaternion is all zeros, which has no length and can't be a rotation.
        var attitude = kind switch { "of no length" => default, "not a number" => new(float.NaN, 0, 0, 1), _ => Quaternion.Identity };
        var bytes = new ControllerData
        {
            App = kind == "of another application" ? "other" : host.ServerConstants.AppName,
            ReceiverId = connection.MyId,
            Motion = new() { Attitude = attitude },
            IsUserTouchingSurface = true,
        }.SerializeToBytes();

        // Nine bytes end inside the receiver's id, which starts at byte 8 and takes four.
        var sent = kind switch { "cut" => bytes[..^1], "without a header" => bytes[..9], _ => bytes };
        Send(kind == "from a stranger" ? stranger : peer, sent);

        Assert.Equal(counts, host.Shows("Congrats, your device is now callibrated"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_a_whole_heartbeat_keeps_the_place(int bytesCut, bool isKept)
    {
        using var peer = network.Machine(3)(7000)!;
        var app = host.ServerConstants.AppName;
        var connection = Request(peer, app).Single();
        Run.For(6, host);

        // Sent after six silent seconds. If it counts, only six more have passed at the end; if
        // not, twelve have, which is over the limit of ten. Cutting 0 bytes leaves the message
        // whole.
        Send(peer, new HeartbeatMessage { App = app, ReceiverId = connection.MyId, SenderId = 5 }.SerializeToBytes()[..^bytesCut]);
        Run.For(6, host);

        Assert.Equal(isKept, connection.IsActive);
    }

    [Fact]
    public void Foreign_and_repeated_requests_take_no_place_and_unread_records_do_not_pile_up()
    {
        using var peer = network.Machine(3)(7000)!;
        var app = host.ServerConstants.AppName;
        Assert.Empty(Request(peer, "other"));
        var connection = Request(peer, app).Single();
        Assert.Equal([connection], Request(peer, app));
        // Empties the socket and checks that what came back is heartbeats, by the type in the
        // first byte.
        while (peer.TryReceive(out var answer, out _))
            Assert.Equal((byte)UDPMessageBase.MessageType.HeartbeatMessage, answer[0]);

        // Leaving the scene stops the reading of records, so they collect in the connection up to
        // its cap, which must lie below the 300 sent.
        host.Press(Key.Escape);
        for (var count = 0; count < 300; count++)
            Send(peer, new ControllerData { App = app, ReceiverId = connection.MyId }.SerializeToBytes());

        Assert.Equal(ConnectionHandler.MostUnreadMessages, connection.UnreadMessages.Count);
    }

    [Fact]
    public void Messages_have_their_fixed_bytes()
    {
        var heartbeat = new HeartbeatMessage { App = "TT", ReceiverId = 258, SenderId = 7 };
        var record = new ControllerData
        {
            Motion = new() { Attitude = new(0, 0, 0, 1), ScreenOrientation = 3, MagneticTimestamp = 2 },
            IsUserTouchingSurface = true,
        };

        // Numbers are little-endian, so 258 becomes 2, 1, 0, 0. The name follows the ids as a
        // length byte and its letters.
        Assert.Equal([3, 0, 0, 0, 0, 0, 0, 0, 2, 1, 0, 0, 7, 0, 0, 0, 2, 84, 84, 0], heartbeat.SerializeToBytes());
        var body = record.SerializeToBytes()[17..];
        Assert.Equal(117, body.Length);
        // Lists the bytes that aren't zero, with their places. The 1 of the attitude, 0x3F800000,
        // sits in bytes 0 to 3, so W is written before X, Y and Z. The touch flag is byte 104.
        Assert.Equal([(2, 0x80), (3, 0x3F), (52, 3), (99, 0x40), (104, 1)], body.Select((b, at) => (at, (int)b)).Where(b => b.Item2 != 0));
    }

    [Fact]
    public void The_gyro_view_of_the_game_follows_the_controller()
    {
        new GyroBench().Open(host);
        Run.For(1, host);

        host.Drag(new(300, 300), new(450, 400));
        Run.For(1, host);

        // 150 across and 100 down give 30 and 20 degrees. Rotated vectors are compared because a
        // quaternion and its negative are the same rotation.
        var expected = QuaternionEx.Euler(new(20, 30, 0)).Rotate(Vector3.One);
        Near.Equal(expected, host.Scene.Find<GyroControllerDisplay>()!.Transform.Rotation.Rotate(Vector3.One));
    }

    private TestGame Open(byte machine)
    {
        var game = new TestGame(games.Count + 1, connect: options => options with { BindDatagramSocket = network.Machine(machine) });
        // Added before the first run, so that All moves this game too while it looks for the
        // others.
        games.Add(game);
        game.OpenScene(new ServerDetectionScene());
        Run.For(1, All);
        return game;
    }

    private TestGame Ask(byte machine, string row = HostRow)
    {
        var controller = Open(machine);
        controller.Tap("CONTROLLER");
        // Gives the host time to be heard, since its row can't be tapped before it is listed.
        Run.For(1.2f, All);
        controller.Tap(row);
        return controller;
    }

    private TestGame Connect(byte machine, string row = HostRow)
    {
        var controller = Ask(machine, row);
        Run.Until(() => controller.Shows("Connection established"), All, limit: 1);
        Run.For(4, All);
        return controller;
    }

    private void Calibrate(TestGame controller)
    {
        Run.For(0.5f, All);
        controller.Tap("Calibrate");
        controller.Tap("Enable Autosend");
        // Success is read on the host's screen, which shows it only once a record of the
        // controller has arrived.
        Run.Until(() => host.Shows("Congrats, your device is now callibrated"), All, limit: 1);
    }

    private List<ConnectionHandler> Request(IDatagramSocket from, string app)
    {
        Send(from, new RequestConnectionMessage { App = app, SenderId = 5 }.SerializeToBytes());
        // The host's own list of connections after the request, with nothing added when it was
        // refused.
        return host.LocalNetwork.Connections;
    }

    private void Send(IDatagramSocket from, byte[] bytes)
    {
        from.Send(bytes, IPEndPoint.Parse(HostRow));
        // One frame lets the host take in the datagram before the caller checks the result.
        Run.Frames(1, host);
    }

    private void AssertHostRacket(Vector3 degrees)
        => Near.Equal(QuaternionEx.Euler(degrees).Rotate(Vector3.One), HostRacket.Rotate(Vector3.One));
}
