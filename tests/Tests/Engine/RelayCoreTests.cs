/*
 * Drives the relay's core directly, with no network: seats are connected with recording peers,
 * frames are handed in as bytes, and the answers are read back as text. `Connect`, `Pair` and
 * `Ask` build up a situation, and `Heard` returns what a peer has received and empties its list,
 * so each check sees just what is new. Time is the field `now`, in seconds; it stands still unless
 * a test moves it, which makes limits and timeouts exact.
 */
using static Vantaro.Engine.RelayFrame;

namespace Vantaro.Tests;

public sealed class RelayCoreTests
{
    private readonly RelayCore core = new(maxUsers: 8);
    private double now;

    [Fact]
    public void A_request_has_these_bytes()
    {
        // The kind, two texts with their lengths in front, the visible flag, the count of numbers,
        // and the numbers as four bytes each, lowest byte first: 256 is 00010000.
        var bytes = Convert.FromHexString("05" + "0161" + "026263" + "01" + "02" + "FFFFFFFF" + "00010000");

        Assert.Equal(bytes, new RelayRequest(JoinRandom, "a", "bc", IsVisible: true) { Numbers = [-1, 256] }.ToFrame());
        Assert.Equal(bytes, RelayRequest.Read(bytes)!.ToFrame());
    }

    /// <summary>
    /// A refusal starts with the kind of the request, so Join answers 03 and JoinOrCreate 04.
    /// PeerJoined carries the other player's number in eight bytes, lowest first. A match number is
    /// the label followed by the player's number: player 9 with label v1 owns v19, but not v18.
    /// </summary>
    [Theory]
    [InlineData(Join, "open", "v1", "Entered 00, PeerJoined 0100000000000000")]
    [InlineData(JoinOrCreate, "open", "v1", "Entered 00, PeerJoined 0100000000000000")]
    [InlineData(Create, "open", "v1", "Refused 0201")]
    [InlineData(Join, "open", "v2", "Refused 0302")]         // unequal games never meet
    [InlineData(Create, "open", "v2", "Entered 01")]
    [InlineData(Join, "full", "v1", "Refused 0302")]
    [InlineData(JoinOrCreate, "left", "v1", "Refused 0402")] // it was full once
    [InlineData(Join, "", "v1", "Refused 0302")]
    [InlineData(JoinOrCreate, "v19", "v1", "Entered 01")]    // the own match number
    [InlineData(JoinOrCreate, "v18", "v1", "Refused 0402")]  // another's
    [InlineData(Create, "v18", "v1", "Refused 0202")]
    public void A_request_by_name_is_answered(RelayFrame kind, string name, string label, string expected)
    {
        Ask(Connect(1), new(Create, "open"));
        Ask(Connect(2), new(Create, ""));
        Pair("full", 3, 4);
        // The guest leaves again, so this room has a free place but has been full.
        core.Disconnect(Pair("left", 5, 6).Guest);

        Assert.Equal(expected, Ask(Connect(9, label), new(kind, name)));
    }

    [Fact]
    public void A_search_finds_the_longest_waiting_room_that_fits_and_never_one_that_was_full()
    {
        Ask(Connect(1), new(Create, Lobby: "pro", IsVisible: false) { Numbers = [1500] });
        Ask(Connect(2), new(Create, Lobby: "king", IsVisible: true) { Numbers = [1500] });
        foreach (var (player, skill) in new[] { (3, 1601), (4, 1600), (5, 1400) })
            Ask(Connect(player), new(Create, Lobby: "pro", IsVisible: true) { Numbers = [skill] });
        var searcher = Connect(9);
        // The two numbers are the bounds of the skill wanted, both included: 1600 fits and 1601
        // does not.
        var search = new RelayRequest(JoinRandom, Lobby: "pro") { Numbers = [1400, 1600] };

        // Three rooms, oldest first: 41060000 is 0x641, or 1601. The hidden room and the one in
        // the other lobby are missing.
        Assert.Equal("Rooms 03410600004006000078050000", Ask(searcher, new(RelayFrame.List, Lobby: "pro")));
        Assert.EndsWith("PeerJoined 0400000000000000", Ask(searcher, search));
        // The same search again leaves the first room and enters the next. The third finds
        // nothing, since room 4 has been full and 1601 is still out of range.
        Assert.EndsWith("PeerJoined 0500000000000000", Ask(searcher, search));
        Assert.Equal("Refused 0502", Ask(searcher, search));
    }

    [Fact]
    public void Bytes_for_a_connection_that_has_gone_never_reach_its_successor()
    {
        var (host, ghost) = Pair("match", 1, 2);
        // The same player on the same link, so this connection takes the place of the ghost.
        var guest = Connect(2);
        Assert.Equal("Replaced", Heard(ghost));
        Ask(guest, new(Join, "match"));

        // What the host sends before `Seen` was meant for the peer that has gone, and is dropped.
        // `Seen` says that the host knows of the change; from then on its frames reach the new
        // guest.
        foreach (var frame in new byte[][] { [(byte)Sure, 1], [(byte)Seen], [(byte)Loose, 2] })
            core.Receive(host, frame, now);
        core.Receive(ghost, [(byte)Sure, 3], now);

        Assert.Equal("PeerLeft, PeerJoined 0200000000000000", Heard(host));
        Assert.Equal("Loose 02", Heard(guest));
    }

    [Theory]
    [InlineData(2, 1, "", "Replaced")] // given up by the game, and delivered late
    [InlineData(2, 2, "Replaced", "Welcome")]
    [InlineData(2, 3, "Replaced", "Welcome")]
    public void Of_two_connections_of_one_link_the_one_dialled_last_stays(int first, int second, string heardByFirst, string heardBySecond)
    {
        Peer[] peers = [new(), new()];
        core.Connect(peers[0], player: 1, "v1", link: 1, first, now);
        // Removes the welcome, so that the list shows just what the second connection causes.
        peers[0].Lines.Clear();

        // The higher dial number wins whichever arrives first. With equal numbers the later
        // arrival wins.
        core.Connect(peers[1], player: 1, "v1", link: 1, second, now);

        Assert.Equal([heardByFirst, heardBySecond], peers.Select(peer => string.Join(", ", peer.Lines)));
        Assert.Equal(heardByFirst.Length == 0 ? peers[0] : peers[1], Assert.Single(core.Seats).Peer);
    }

    /// <summary>
    /// The 90 frames pass, so 257 tiny ones break a limit on their number, while 32 frames of 1024
    /// bytes break one on the bytes. A payload of 1024 is itself still well formed; 1025 or none is
    /// not.
    /// </summary>
    [Theory]
    [InlineData(90, 60, "")] // an honest game after a stall
    [InlineData(257, 1, "Flood")]
    [InlineData(32, 1024, "Flood")]
    [InlineData(1, 1025, "Malformed")]
    [InlineData(1, 0, "Malformed")]
    public void Too_much_ends_a_connection(int frames, int payload, string expected)
    {
        var seat = Connect(1);

        for (var i = 0; i < frames; i++)
            core.Receive(seat, RelayFrames.Of(Sure, new byte[payload]), now);

        Assert.Equal(expected, Heard(seat));
    }

    [Fact]
    public void Guessing_match_numbers_is_limited_for_a_player_across_connections()
    {
        // Each guess comes over a new connection, yet the twenty-first gets a different refusal:
        // the count belongs to the player. Four seconds later a guess is answered as before.
        var answers = Enumerable.Range(100, 21).Select(number => Ask(Connect(1), new(Join, $"v1{number}"))).ToList();
        Assert.Equal([.. Enumerable.Repeat("Refused 0302", 20), "Refused 0303"], answers);

        now += 4;
        Assert.Equal("Refused 0302", Ask(Connect(1), new(Join, "v1100")));
    }

    [Fact]
    public void A_player_has_four_connections_and_the_relay_so_many_in_all()
    {
        long[] players = [1, 1, 1, 1, 1, 2, 2, 2, 2, 3];

        // The position serves as the link, so no connection replaces another. Index 4 is the fifth
        // of player 1, index 9 the ninth in all where 8 fit. The query is lazy: the connections
        // are made as the assertion walks through it.
        var refused = players.Index().Where(player => core.Connect(new Peer(), player.Item, "v1", player.Index, dial: 0, now) is null);

        Assert.Equal([4, 9], refused.Select(player => player.Index));
    }

    [Fact]
    public void Random_and_cut_frames_leave_no_seat_or_room_behind()
    {
        // The fixed seed makes a failing run repeat itself.
        var random = new Random(1);
        string[] names = ["", "a", "b", "v11"];
        var (rooms, closed) = (new HashSet<Room>(), new HashSet<Room>());
        // A room that closes twice fails here at once.
        core.RoomClosed += room => Assert.True(closed.Add(room));
        for (var step = 0; step < 20_000; step++, now += 0.02)
        {
            if (core.Seats.Count < 6)
                core.Connect(new Peer(), random.Next(4), "v1", random.Next(2), random.Next(3), now);
            var seat = core.Seats.ElementAt(random.Next(core.Seats.Count));
            var kind = (RelayFrame)random.Next(2, 6);
            // Starts from a valid frame; one in four then gets a byte overwritten and one in eight
            // is cut, possibly to nothing. Frames that stay mostly valid get past the reader and
            // reach the rooms.
            var frame = new RelayRequest(kind, names[random.Next(4)], IsVisible: true) { Numbers = [1, 1] }.ToFrame();
            if (random.Next(4) == 0)
                frame[random.Next(frame.Length)] = (byte)random.Next(14);
            var length = random.Next(8) == 0 ? random.Next(frame.Length) : frame.Length;
            if (core.Receive(seat, frame.AsSpan(0, length), now) is { Kind: not Claim } request)
                core.Serve(seat, request);
            rooms.UnionWith(core.Seats.Select(present => present.Room).OfType<Room>());
        }

        // Long enough after the last step for each seat still present to count as gone.
        core.Sweep(now + 5.1);

        Assert.Empty(core.Seats);
        // Guards against an empty success: at least one room must have got its owners. Then the
        // rooms seen in seats must be exactly those reported closed.
        Assert.Contains(rooms, room => room.Owners is not null);
        Assert.Equal(rooms, closed);
    }

    private Seat Connect(long player, string label = "v1")
    {
        // Link and dial are fixed, so a second call for the same player replaces the earlier seat.
        // Tests that need both side by side call the core themselves.
        var seat = core.Connect(new Peer(), player, label, link: 1, dial: 0, now)!;
        Assert.Equal("Welcome", Heard(seat));
        return seat;
    }

    private (Seat Host, Seat Guest) Pair(string name, long one, long other)
    {
        var (host, guest) = (Connect(one), Connect(other));
        Ask(host, new(Create, name));
        Ask(guest, new(Join, name));
        // Drops the news that the guest has joined; the guest's own answer was already taken by
        // `Ask`.
        Heard(host);
        return (host, guest);
    }

    private string Ask(Seat seat, RelayRequest request)
    {
        // Goes through bytes, as a real connection does. `Receive` returns a request just when it
        // is to be served; otherwise whatever answer there is has already been sent.
        if (core.Receive(seat, request.ToFrame(), now) is { } admitted)
            core.Serve(seat, admitted);
        return Heard(seat);
    }

    /// <summary>What has come since the last look.</summary>
    private static string Heard(Seat seat)
    {
        var lines = ((Peer)seat.Peer).Lines;
        var heard = string.Join(", ", lines);
        lines.Clear();
        return heard;
    }

    private sealed class Peer : IPeer
    {
        public List<string> Lines { get; } = [];

        /// <summary>
        /// The frame's kind by name, then the rest in hex; trimming leaves the bare name for a
        /// frame without payload. Closings go into the same list, so their order among the frames
        /// is kept.
        /// </summary>
        public void Send(ReadOnlySpan<byte> frame) => Lines.Add($"{(RelayFrame)frame[0]} {Convert.ToHexString(frame[1..])}".TrimEnd());

        public void Close(RelayClose why) => Lines.Add($"{why}");
    }
}
