/*
 * Pins the wire format of the match messages byte for byte, and checks what happens to frames that
 * are malformed, too long or of an older version. Frame builds the expected bytes independently of
 * the game's writer, and Samples pairs each such frame with a way to send the message and a way to
 * read it back. Wire stands in for the connection: it keeps the last frame sent, lets a test
 * deliver any bytes, and records the types that were read. The same Samples drive the round trips
 * and, through Wire.Deserialize, the reading of mixed streams.
 */
using static Vantaro.QVNetworkMessageType;

namespace Vantaro.Tests;

public sealed class MessageTests
{
    private const QVNetworkMessageType Chatting = QVNetworkMessageType.MultiplayerMessage;

    /// <summary>
    /// The umlaut takes two bytes in UTF-8, so a length counted in characters would show. Position
    /// is left unset, which the frame tells by a closing false.
    /// </summary>
    private static readonly MIntro Introduction = new()
    {
        TimeStamp = 1.5f,
        MyFlag = 2,
        MyName = "Jörg",
        EloRank = 1300,
        MultiplayerWins = 3,
        MultiplayerLoses = 4,
        Level = 5,
        OpponentCoins = 6,
        SupportRoomNameGUID = "room",
        RemoteShoe = new(new(7, 8), new(9, 10), 11, 0.5f),
        RemoteRacketId = "r",
        RemoteLookGender = 1,
        RemoteLooks = [new() { ActiveIndex = 12, Type = 13 }],
        RemoteSkills = [new() { Level = 14, SkillTypeInt = 1, Type = SavedSkillType.Attack }],
        OpponentPid = "42",
        OpponentImageUrl = "url",
        ShoeId = "s",
    };

    /// <summary>
    /// In wire order, starting with the version. Tests replace entries by index: 9 is the room and
    /// 17 the number of looks, so inserting a field here means adjusting BadFrames.
    /// </summary>
    private static readonly object[] IntroFields =
        [4, 1.5f, 2, "Jörg", 1300f, 3, 4, 5, 6, "room", 7f, 8f, 9f, 10f, 11, "r", 1, 1, 12, 13, 1, 14f, 1, 3, "42", 0.5f, "url", "s"];

    /// <summary>
    /// No two of these vectors are equal, so exchanged fields change the bytes.
    /// </summary>
    private static readonly Vector3 A = new(0.1f, 1, 1.5f), B = new(0.4f, 0.5f, -6), C = new(7, 8, 9), D = new(0, 1, 0);
    private static readonly Vector3 E = new(0.2f, 0, -2), F = new(0.3f, 0, -2.1f), G = new(0.5f, 0, 2.2f);

    /// <summary>
    /// Static fields are set in the order they are written, so the introduction, its fields and the
    /// vectors must stay above this one. The leading number is the whole length with the 12 bytes
    /// of header: a serve toss has an int and a float, 12 + 4 + 4 = 20. The chat text has 60 signs
    /// of three bytes and a two-byte length, 12 + 2 + 180 = 194.
    /// </summary>
    private static readonly Sample[] Samples =
    [
        new(47, Frame(GameScoreSync, 3, 5, 20, 18, 1, 0, false, 1, 0, true, false),
            Sending(new(new(3, 20, 1), new(5, 18, 0), 0, 1, false, true, false)), line => Sending(MGameScoreSync.Deserialize(line))),
        new(71, Frame(HitBallMessage, A, E, 1f, 2f, 3f, 4f, true, false, true, 80, 5f, 6f, 7f),
            new MHitBall(RacketHit, IsBallInGame: false, PingTimeMs: 80).Send, line => MHitBall.Deserialize(line).Send),
        new(151, Frame(HitBallPhysicsMessage, A, B, C, D, E, F, 1f, 2f, G,
                3f, 4f, 5f, 6f, 7f, 0.8f, 0.05f, false, true, 80, 5, 9f, true, 10f),
            new MHitBallAvatar(AvatarHit, G, IsBallInGame: true, PingTimeMs: 80).Send, line => MHitBallAvatar.Deserialize(line).Send),
        new(116, Frame(StartSwipe, E, G, "ForehandTopspin1", 0.7f, true, F, 3, 0.5f, 1.1f, 80, A, false, C, false, 0.9f),
            new MStartSwipe(Swipe, G, 0.5f, 1.1f, 80, 0.9f).Send, line => MStartSwipe.Deserialize(line).Send),
        new(20, Frame(StartServeToss, 80, 0.9f), new MStartServeToss(80, 0.9f).Send, line => MStartServeToss.Deserialize(line).Send),
        new(56, Frame(MRacketPos, E, A, 0.5f, -1, 33f, 80, 0.9f),
            new MRemotePosInfo(E, A, 0.5f, -1, 33, 80, 0.9f).Send, line => MRemotePosInfo.Deserialize(line, 0).Send),
        new(24, Frame(AcceptRematch, 7, 250, 1312.5f),
            new MRematchAccept(7, 250, 1312.5f).Send, line => MRematchAccept.Deserialize(line).Send),
        new(194, Frame(Chatting, new string('好', 60)), // its length takes two bytes
            line => new MPresetMessage(new string('好', 60)).Send(line, 1), Chat),
        new(123, Frame(Intro, [.. IntroFields, false]), Introduction.Send, line => MIntro.Deserialize(line).Send),
        new(185, Frame(Intro, [.. IntroFields, true, "n", "p", "s", "c", "", "9",
                1, "World", 1, 2, true, 3, 4, 5, "x", 6, 7, "a", "b", 8, "r"]),
            (Introduction with { Position = Position("x") }).Send, line => MIntro.Deserialize(line).Send),
        new(12, Frame(StartServe), line => line.Send(StartServe), _ => line => line.Send(StartServe)),
    ];

    /// <summary>
    /// Theories get an index, because a Sample holds delegates, which xUnit can't serialise into
    /// separate cases.
    /// </summary>
    public static TheoryData<int> SampleNumbers => [.. Enumerable.Range(0, Samples.Length)];

    /// <summary>
    /// Each must be dropped whole. 0xC3 0x28 isn't valid UTF-8, and the five length bytes ending in
    /// 0x7F exceed 32 bits. The time scale may be neither 0 nor NaN. The calls of Hit each spoil a
    /// single value of an otherwise good frame, so only that value can be the cause. The last
    /// introduction claims int.MaxValue looks, which must not lead to reading or reserving that
    /// many.
    /// </summary>
    public static TheoryData<byte[]> BadFrames =>
    [
        [1, 2, 3],
        [.. Frame(StartServeToss, 80, 1f), 0], // longer than its header says
        Frame(StartServeToss, 80),
        Frame(StartServeToss, 80, 0f),
        Frame(StartServeToss, 80, float.NaN),
        Frame(Chatting, (byte)2, (byte)0xC3, (byte)0x28),
        Frame(Chatting, (byte)0xFF, (byte)0xFF, (byte)0xFF, (byte)0xFF, (byte)0x7F),
        Frame(Chatting, new string('a', 1100)),
        Frame(AcceptRematch, 7, 250, float.PositiveInfinity),
        Frame(GameScoreSync, 3, 5, 20, 18, 1, 0, false, 2, 0, true, false),
        Frame(GameScoreSync, 3, 5, 20, 18, 1, 0, false, 0, -1, true, false),
        Hit(step: 0), Hit(step: 1e6f), Hit(kind: 7), Hit(place: 500), Hit(speed: 500),
        Frame(Intro, [.. IntroFields[..9], "no\nroom", .. IntroFields[10..], false]),
        Frame(Intro, [.. IntroFields[..17], int.MaxValue, .. IntroFields[18..], false]),
    ];

    /// <summary>
    /// A property and not a field, so Samples can use it although it stands further down.
    /// </summary>
    private static HitBallParams RacketHit => new()
    {
        BallPosition = A,
        LandingPosition = E,
        HeightAboveNet = 1,
        TimeToLand = 2,
        Spinx = 3,
        Spiny = 4,
        IsServe = true,
        UseNormalTime = true,
        AirResistance = 5,
        Rebound = 6,
        RacketTimeScale = 7,
    };

    /// <summary>
    /// The differing numbers show the wire order, which isn't that of the constructor: the
    /// opponent's defence, 6, is sent before the reduction factor, 7.
    /// </summary>
    private static HitBallParamsPhysicsFlight AvatarHit => new()
    {
        InitFlightParams = new(A, B, C, D),
        MovePlan = new(E, F, 1, 2),
        HitTiming = 3,
        MaxTiming = 4,
        HitParams = new(AttackPoints: 5, ReductionFactor: 7, OpponentDefensePoints: 6, Quality: 0.8f),
        SimDeltaTime = 0.05f,
        HitType = HitParamsDB.HitType.Smash,
        Power = 9,
        MissWide = true,
        SkillDifference = 10,
    };

    private static SwipeToHitParams Swipe => new()
    {
        PlayerMoveEndPos = E,
        HitName = "ForehandTopspin1",
        TimeOfHit = 0.7f,
        UseDesiredEndPosition = true,
        DesiredEndPosition = F,
        HitType = HitParamsDB.HitType.Backspin,
        HitPoint = A,
        BallNullSwipeGesture = C,
    };

    /// <summary>
    /// Good frames only. To the samples it adds two hits that differ in the serve flag, and three
    /// messages that are a bare header.
    /// </summary>
    public static IEnumerable<byte[]> Frames() =>
    [
        .. Samples.Select(sample => sample.Frame),
        Hit(), Hit(isServe: true), Frame(StartServeRecived), Frame(ReconnectSync), Frame(InitGameSync),
    ];

    [Theory]
    [MemberData(nameof(SampleNumbers))]
    public void Every_message_is_written_and_read_as_these_bytes(int number)
    {
        using var game = new TestGame();
        var (sample, wire) = (Samples[number], new Wire(game));

        sample.Send(wire);
        Assert.Equal(sample.Frame, wire.Sent);
        // Checks the frame against a written number too, as a mistake in Frame could otherwise go
        // along with one in the sample.
        Assert.Equal(sample.Length, wire.Sent.Length);

        wire.Arrive(sample.Frame);
        wire.BeginRead();
        // Cleared so that the last comparison can't pass on the bytes of the first sending.
        wire.Sent = [];
        sample.Read(wire)(wire);
        Assert.Equal(sample.Frame, wire.Sent);
    }

    [Theory]
    [MemberData(nameof(BadFrames))]
    public void A_bad_frame_is_dropped_and_its_neighbours_are_read(byte[] frame)
    {
        using var game = new TestGame();
        var wire = new Wire(game);

        // Good frames on both sides show that the bad one neither blocks the stream nor shifts
        // where the next frame starts.
        wire.Arrive(Frame(StartServe));
        wire.Arrive(frame);
        wire.Arrive(Hit());
        while (wire.HasData())
            wire.PollMessage(wire);

        Assert.Equal([StartServe, HitBallPhysicsMessage], wire.Read);
        Assert.Single(game.Log.Recent, line => line.Contains("dropped"));
    }

    [Theory]
    [InlineData(QVNetwork.OnOverflow.DeleteAllUnread, AcceptRematch)]
    [InlineData(QVNetwork.OnOverflow.DismissNewMessage, HideIntro)]
    public void A_frame_that_would_just_fill_the_buffer_overflows_it(QVNetwork.OnOverflow policy, QVNetworkMessageType kept)
    {
        using var game = new TestGame();
        var wire = new Wire(game);
        wire.SetOnOverflow(policy);

        // 12 bytes of header, 2 of length and 986 letters make 1000. The next frame has 24, and
        // the sum of 1024 already counts as too much. The policy then decides whether the older or
        // the newer frame survives.
        wire.Arrive(Frame(HideIntro, new string('a', 986)));
        wire.Arrive(Frame(AcceptRematch, 7, 250, 1f));

        Assert.False(wire.PollMessage(wire));
        Assert.Equal([kept], wire.Read);
    }

    [Theory]
    [InlineData(900, 3, "url")]
    [InlineData(3, 950, "")]
    public void An_introduction_that_is_too_long_goes_without_its_position_and_then_its_picture(int position, int address, string told)
    {
        using var game = new TestGame();
        var wire = new Wire(game);
        // Padding to 3 leaves the address as it is, while 950 adds 947 spaces. In the first case
        // dropping the position is enough; in the second the picture has to go as well.
        var intro = Introduction with { Position = Position(new('x', position)), OpponentImageUrl = "url".PadRight(address) };

        (intro with { MyName = new('n', 99) }).Send(wire);

        var received = Receive(wire, wire.Sent);
        // The name of 99 letters arrives cut to 40, whichever other part was dropped.
        Assert.Equal((null, told, 40), (received.Position, received.OpponentImageUrl, received.MyName.Length));
    }

    [Theory]
    [InlineData(1, "", "")]
    [InlineData(2, "42", "")]
    [InlineData(3, "42", "s")]
    public void An_older_introduction_is_read_only_as_far_as_its_version_goes(int version, string pid, string shoe)
    {
        using var game = new TestGame();

        // All fields are present whatever the version says, so the reader must stop by version.
        // The closing true promises a position that doesn't follow, so reading on would run past
        // the end.
        var received = Receive(new Wire(game), Frame(Intro, [version, .. IntroFields[1..], true]));

        Assert.Equal((pid, shoe), (received.OpponentPid, received.ShoeId));
    }

    [Fact]
    public void A_rivals_skills_stay_on_our_scale_and_an_unknown_racket_counts_for_nothing()
    {
        using var game = new TestGame();

        var stats = new RemoteStats(game, [new() { SkillTypeInt = (int)SkillType.进攻, Level = 10_000 }], 0.5f, "no such racket");

        Assert.Equal(10, stats.GetSkillValue(SkillType.进攻));
        // A skill the rival didn't send and an unknown racket both count 0, while the speed is the
        // 0.5 handed to the constructor.
        Assert.Equal([0, 0, 0.5f], new[] { SkillType.防守, SkillType.球拍, SkillType.速度 }.Select(stats.GetSkillValue));
    }

    private static MIntro Receive(Wire wire, byte[] frame)
    {
        MIntro? received = null;
        wire.Arrive(frame);
        wire.PollMessage(new StandardDeserializer { OnIntro = intro => received = intro });
        // Stays null if the frame was dropped, and the caller's assertion then fails on it.
        return received!;
    }

    private static Action<QVNetwork> Sending(MGameScoreSync sync) => line => sync.Send(line);

    private static Action<QVNetwork> Chat(QVNetwork network)
    {
        // Read at once, while this frame is the current one; the returned action only writes.
        var message = MPresetMessage.Deserialize(network);
        return line => message.Send(line, 1);
    }

    private static PlayerPositions.PlayerPosition Position(string prizeName)
    {
        var prize = new Lead.Leaderboard.Prize { PrizeRank = 3, PrizeCash = 4, PrizeCoins = 5, Name = prizeName, MinRank = 6, MaxRank = 7 };
        prize.MinRankValueType = "a";
        prize.MaxRankValueType = "b";
        prize.PrizeGroupId = 8;
        prize.Rewards = "r";
        PlayerPositions.PlayerPosition.LeadPosition place
            = new() { LeadName = "World", LeaderboardIndex = 1, TotalInLead = 2, Prize = prize };
        // The missing image is written as an empty string, as the sample's frame shows between "c"
        // and "9".
        return new() { Name = "n", PlayerId = "p", Stars = "s", Country = "c", ImageUrl = null!, Score = "9", LeadPositions = [place] };
    }

    /// <summary>
    /// The defaults make a valid hit. Place and speed are the third components of the first two
    /// vectors, the ball's start and its velocity.
    /// </summary>
    private static byte[] Hit(float step = 0.05f, int kind = 0, float place = -1.5f, float speed = 6, bool isServe = false) => Frame(
        HitBallPhysicsMessage, 0f, 1f, place, 0f, 1f, speed, C, D, E, F, 1f, 2f, G,
        0f, 1f, 1f, 1f, 1f, 1f, step, isServe, true, 80, kind, 0f, false, 0f);

    /// <summary>Written by the runtime's own writer, whose encodings are the protocol's.</summary>
    private static byte[] Frame(QVNetworkMessageType type, params object[] fields)
    {
        using var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        // BinaryWriter has no overload for vectors, so they are split into three floats. The
        // dynamic call then chooses the overload by the type of the value, so the literal matters:
        // 1 and 1f take four bytes, true and (byte)2 take one, and 1.0 would take eight.
        foreach (var field in fields.SelectMany(field => field is Vector3 v ? new object[] { v.X, v.Y, v.Z } : [field]))
            writer.Write((dynamic)field);
        // The length counts the header too, and the type is at byte 8, where Wire looks for it.
        return [.. BitConverter.GetBytes(12 + (int)body.Length), 4, 0, 0, 0, (byte)type, 0, 0, 0, .. body.ToArray()];
    }

    /// <param name="Read">Reads the message, and gives the way to send it again.</param>
    private sealed record Sample(int Length, byte[] Frame, Action<QVNetwork> Send, Func<QVNetwork, Action<QVNetwork>> Read);

    private sealed class Wire(Game game) : QVNetworkFramed(game), QVNetworkDeserializer
    {
        public byte[] Sent { get; set; } = [];
        public List<QVNetworkMessageType> Read { get; } = [];

        public void Arrive(byte[] payload) => Receive(payload);

        /// <summary>
        /// Replaces the real sending. ToArray copies the frame, so later writing can't change what
        /// a test compares.
        /// </summary>
        public override void Send(bool reliable, byte channel) => Sent = WrittenFrame.ToArray();

        public void Deserialize(QVNetworkMessageType type, QVNetwork network)
        {
            // Finds the first sample of this type and reads the body with it; a type without a
            // sample, such as HideIntro, is only noted. The type is added after reading, so a
            // frame whose reading throws isn't listed.
            Array.Find(Samples, sample => sample.Frame[8] == (byte)type)?.Read(network);
            Read.Add(type);
        }
    }
}
