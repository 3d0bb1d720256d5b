/*
 * Pins the protobuf wire format of the record classes, at the level of single bytes. The first
 * tests write records and compare the bytes, or read foreign bytes and write them again to show
 * what was understood. The next ones feed ProtoSerializer and ProtoIO with malformed, cut, changed
 * or oversized input: the serializer may answer only with InvalidDataException, which ProtoIO
 * turns into false and a null record. SampleRecords supplies the record types and filled samples,
 * so a new record type is covered without a change here.
 */
namespace Vantaro.Tests;

public sealed class RecordEncodingTests
{
    /// <summary>
    /// Each row pairs the expected bytes with the record that must give them. A field starts with
    /// its number times 8 plus the wire type, as a varint: Coins is field 9 with type 0, so 9 * 8 =
    /// 72 = 48 hex. A negative number takes ten bytes, as it is extended to 64 bits. The rows also
    /// fix which fields are written at their default: CompetitionMessage writes its zeros, Ranking
    /// writes nothing, and an empty text differs from an absent one.
    /// </summary>
    public static TheoryData<string, object> Encodings => new()
    {
        { "", new PlayerModel { Handedness = HandednessSettings.LeftHand } },
        { "48 FF FF FF FF FF FF FF FF FF 01", new PlayerModel { Coins = -1 } },
        { "82 02 00", new PlayerModel { Name = "" } },
        { "9A 03 01 61 9A 03 00", new PlayerModel { MultiplayerMessages = ["a", ""] } },
        { "90 05 01 A0 05 AC 02", new PlayerModel { Diamonds = 1, TimeWhenLastCollectedFreeCoins = 300 } },
        { "08 00 18 00", new CompetitionMessage() },
        { "08 00", new StatusMessage() },
        { "", new Lead.Leaderboard.Ranking() },
        { "0A 00", new Pid { Id = "" } },
        { "0A 05 12 03 61 62 63", new PlayerPositions { Players = [new() { PlayerId = "abc" }] } },
        { "0A 02 08 00", new FriendsProfiles.Picture { Data = new() } },
        { "1D 00 00 C0 3F", new ServerMessages.QVServerMessage.Attachment.Params { FloatArg = 1.5f } },
        { "10 01 2D 00 00 80 3F", new AdConfigModel { LinkType = ActionLinkType.PublisherLink, Weight = 1 } },
        { "0A 07 0A 03 61 62 63 10 02", new InAppAdsLogModel { AdLog = [new() { AdLink = "abc", TimesShown = 2 }] } },
        { "08 01", TrainingType.Skill },
    };

    /// <summary>
    /// Discovery doesn't enumerate the rows, because xUnit can't serialize these records into test
    /// cases of their own.
    /// </summary>
    [Theory]
    [MemberData(nameof(Encodings), DisableDiscoveryEnumeration = true)]
    public void Writes_the_bytes_of_the_wire_format(string hex, object value) => Assert.Equal(Bytes(hex), ProtoSerializer.Serialize(value));

    /// <summary>
    /// The second text is what a record read from the first one writes. Fields come out in the
    /// record's own order, whatever the order of arrival, and unknown ones that are kept follow
    /// them. In the Pid row the unknown part is a group within a group (13 1B ... 1C 14) and an
    /// eight-byte value (19), which must come back byte for byte.
    /// </summary>
    [Theory]
    [InlineData(typeof(PlayerModel), "98 05 07 48 02", "48 02")]                                    // a saved record drops field 83
    [InlineData(typeof(CompetitionMessage), "10 07 08 01", "08 01 18 00 10 07")]                    // a reply keeps it, after its own
    [InlineData(typeof(Pid), "13 1B 08 01 1C 14 19 01 02 03 04 05 06 07 08", "13 1B 08 01 1C 14 19 01 02 03 04 05 06 07 08")]
    [InlineData(typeof(PlayerModel), "48 01 48 02", "48 02")]                                       // the last value wins
    [InlineData(typeof(TournamentCareerDAO), "1A 02 10 02 1A 02 08 01", "1A 04 08 01 10 02")]       // sub-records merge
    [InlineData(typeof(CareerScoreDAO), "0A 02 18 01 10 05 0A 02 18 02", "0A 02 18 01 0A 02 18 02 10 05")]  // a list in two pieces
    [InlineData(typeof(SavedSkillType), "08 03", "08 03")]
    public void Reads_what_other_writers_may_write(Type type, string read, string writtenAgain)
        => Assert.Equal(Bytes(writtenAgain), ProtoSerializer.Serialize(ProtoSerializer.Deserialize(type, Bytes(read))));

    [Fact]
    public void Every_property_of_every_record_comes_back()
    {
        foreach (var type in SampleRecords.AllTypes)
        {
            // A new SampleRecords starts counting afresh, so the values of a type don't depend on
            // the types before it.
            var record = new SampleRecords().Filled(type);
            var read = ProtoSerializer.Deserialize(type, ProtoSerializer.Serialize(record));
            // The records are compared as JSON, property by property, so a field that was dropped
            // or swapped shows in the message.
            Assert.Equal(SampleRecords.Describe(record), SampleRecords.Describe(read));
        }
    }

    /// <summary>
    /// All rows but the one of zeros start with a real tag or a variant of one. In "C8 80 80 80 80
    /// 01" the number is 72 + 2^35, which cut to 32 bits would be 72, the tag of Coins. In "EA 01
    /// 02 15 00 00 80 3F" the sub-record has two bytes, but its float would need four after the
    /// tag.
    /// </summary>
    [Theory]
    [InlineData("48")]                                      // no value
    [InlineData("48 80")]                                   // a number that is cut off
    [InlineData("48 FF FF FF FF FF FF FF FF FF 02")]        // more than 64 bits
    [InlineData("00 00")]                                   // field 0, as in a file of zeros
    [InlineData("C8 80 80 80 80 01 01")]                    // a field number that would wrap round to 9
    [InlineData("4D 01 00 00 00")]                          // coins as four fixed bytes
    [InlineData("82 02 FF FF FF FF 07")]                    // a text of two gigabytes
    [InlineData("82 02 FF FF FF FF FF FF FF FF FF 01")]     // a negative length
    [InlineData("EA 01 02 15 00 00 80 3F")]                 // a value that leaves its sub-record
    [InlineData("EA 01 02 08 07")]                          // no such skill type
    [InlineData("9E 05")]                                   // no such wire type
    [InlineData("9C 05")]                                   // the end of a group that never began
    [InlineData("9B 05 A4 05")]                             // the end of another group
    public void Malformed_bytes_give_no_record(string hex)
    {
        Assert.False(ProtoIO.LoadFromByteStream<PlayerModel>(Bytes(hex), out var model));
        Assert.Null(model);
    }

    /// <summary>
    /// The limit of 32,000,000 bytes leaves 16 for each of the two million entries. That is less
    /// than the smallest .NET object takes in a 64-bit process, so a reader that made an object for
    /// each entry before it gave up would fail.
    /// </summary>
    [Theory]
    [InlineData("12 00")]   // millions of empty leaderboards
    [InlineData("7B")]      // groups in groups without end
    public void A_flood_is_refused_before_it_takes_much_memory(string hex)
    {
        var flood = Enumerable.Repeat(Bytes(hex), 2_000_000).SelectMany(bytes => bytes).ToArray();
        // Taken after the flood is built, so that only the memory of the reader counts.
        var before = GC.GetAllocatedBytesForCurrentThread();

        Assert.False(ProtoIO.LoadFromByteStream<Lead>(flood, out _));

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 32_000_000);
    }

    [Fact]
    public void Cut_or_scrambled_bytes_give_a_record_or_an_error_and_nothing_else()
    {
        // A fixed seed gives the same bytes in each run, so a failure can be repeated.
        var random = new Random(1);
        foreach (var type in SampleRecords.AllTypes)
        {
            var bytes = ProtoSerializer.Serialize(new SampleRecords().Filled(type));
            for (var i = 0; i < bytes.Length; i++)
            {
                // The first call sees the record cut before byte i, from the empty input upwards.
                // The second sees its full length with byte i replaced by a random one.
                ReadOrRefuse(type, bytes[..i]);
                ReadOrRefuse(type, [.. bytes[..i], (byte)random.Next(256), .. bytes[(i + 1)..]]);
            }
        }
    }

    /// <summary>
    /// The writer keeps the rules of the reader, or a save could be stored that won't load. The
    /// name alone fills MaxBytes before its tag and length are added, and the list is one element
    /// too long.
    /// </summary>
    [Fact]
    public void What_could_not_be_read_again_is_not_written()
    {
        object[] unwritable =
        [
            "not a record",
            new PlayerModel { Skills = [new() { Type = (SavedSkillType)7 }] },
            new PlayerModel { Name = new string('x', RecordLimits.MaxBytes) },
            new PlayerModel { MultiplayerMessages = [.. Enumerable.Repeat("", RecordLimits.MaxListElements + 1)] },
        ];

        Assert.All(unwritable, value => Assert.Throws<InvalidDataException>(() => ProtoSerializer.Serialize(value)));
    }

    /// <summary>
    /// "SBk=" is 48 19, which is Coins = 25, and "SA==" is a tag without its value. Empty text is a
    /// valid record with nothing set, while null gives no record. Null coins stand for a failed
    /// load.
    /// </summary>
    [Theory]
    [InlineData("SBk=", 25)]
    [InlineData("SBk=\r\n", 25)]
    [InlineData("", 0)]
    [InlineData("not Base64!", null)]
    [InlineData("SA==", null)]
    [InlineData(null, null)]
    public void Loads_from_Base64(string? text, int? coins)
    {
        Assert.Equal(coins is not null, ProtoIO.LoadFromBase64String<PlayerModel>(text, out var model));
        Assert.Equal(coins, model?.Coins);
    }

    private static void ReadOrRefuse(Type type, byte[] bytes)
    {
        var error = Record.Exception(() => ProtoSerializer.Deserialize(type, bytes));
        // The message holds the whole input in hex, enough to replay the case alone.
        Assert.True(error is null or InvalidDataException, $"{type.Name} from {Convert.ToHexString(bytes)}: {error}");
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
