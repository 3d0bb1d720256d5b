/*
 * Turns an introduction into a frame and back. Write puts down the fields of the first version,
 * then those added later, and Deserialize uses the version, which comes first, to tell where the
 * sender's fields end. Send tries shorter forms when the frame overflows. A new field therefore
 * belongs at the end, behind a version check in Deserialize, and the lists go through GetList and
 * AddList, which share one layout.
 */
namespace Vantaro;

public sealed partial record MIntro
{
    /// <summary>Leaves room for the number of a rematch in the name of a claim.</summary>
    private const int MaxRoomNameLength = 100;

    private const float MostSkillPoints = 10_000;

    /// <summary>Fields that the sender's version doesn't have stay empty.</summary>
    public static MIntro Deserialize(QVNetwork network)
    {
        // The visual speed comes later in the frame, and not from version 1 at all, so it starts
        // at 0. Negative wins and losses are raised to 0, but a level out of range drops the
        // frame.
        var intro = new MIntro
        {
            Version = network.GetInt(),
            TimeStamp = network.GetFloat(),
            MyFlag = network.GetInt(),
            MyName = network.GetPlainText(MaxNameLength),
            EloRank = network.GetFloat(),
            MultiplayerWins = Math.Max(0, network.GetInt()),
            MultiplayerLoses = Math.Max(0, network.GetInt()),
            Level = network.GetCount(),
            OpponentCoins = network.GetInt(),
            SupportRoomNameGUID = GetRoomName(network),
            RemoteShoe = new(network.GetFloatRange(), network.GetFloatRange(), network.GetInt(), NormalizedVisualSpeed: 0),
            RemoteRacketId = network.GetString(),
            RemoteLookGender = network.GetInt(),
            RemoteLooks = [.. GetList(network, () => GetLook(network))],
            RemoteSkills = [.. GetList(network, () => GetSkill(network))],
        };
        // Reading on would run past the end of a version 1 frame. Version 2 adds the id, visual
        // speed and picture, version 3 the shoe and version 4 the flag for a position.
        if (!HasPidInIntro(intro.Version))
            return intro;
        return intro with
        {
            OpponentPid = network.GetString(),
            RemoteShoe = intro.RemoteShoe with { NormalizedVisualSpeed = Math.Clamp(network.GetFloat(), 0, 1) },
            OpponentImageUrl = network.GetString(),
            ShoeId = HasShoeId(intro.Version) ? network.GetString() : "",
            Position = HasPlayerPosition(intro.Version) && network.GetBool() ? GetPosition(network) : null,
        };
    }

    /// <summary>One that is too long for a frame goes without its position, and then without its picture too.</summary>
    public void Send(QVNetwork network)
    {
        // Each try begins a new frame through BeginWrite, and only the last one written is sent.
        // An overflow in the third try isn't caught and reaches the caller.
        if (!TryWrite(network) && !(this with { Position = null }).TryWrite(network))
            (this with { Position = null, OpponentImageUrl = "" }).Write(network);
        network.EndWriteAndSend();
    }

    private static string GetRoomName(QVNetwork network)
    {
        var name = network.GetString();
        // A bad name drops the frame instead of being cut, since a shortened name would mean a
        // different room.
        BadFrameException.ThrowUnless(name.Length is > 0 and <= MaxRoomNameLength && RelayRequest.IsText(name), "no room has such a name");
        return name;
    }

    private static CharacterLookProperty GetLook(QVNetwork network) => new() { ActiveIndex = network.GetInt(), Type = network.GetInt() };

    private static SkillLevel GetSkill(QVNetwork network) => new()
    {
        Level = Math.Clamp(network.GetFloat(), 0, MostSkillPoints),
        SkillTypeInt = network.GetInt(),
        Type = (SavedSkillType)network.GetInt(),
    };

    /// <summary>A count that is too high soon runs into the end of the frame.</summary>
    private static List<T> GetList<T>(QVNetwork network, Func<T> getEntry)
    {
        // The list isn't sized from the count, so a huge one reserves no memory ahead. Zero or a
        // negative count gives an empty list.
        var entries = new List<T>();
        for (var left = network.GetInt(); left > 0; left--)
            entries.Add(getEntry());
        return entries;
    }

    private static void AddList<T>(QVNetwork network, IReadOnlyCollection<T> entries, Action<T> addEntry)
    {
        network.AddInt(entries.Count);
        foreach (var entry in entries)
            addEntry(entry);
    }

    private bool TryWrite(QVNetwork network)
    {
        try
        {
            Write(network);
            return true;
        }
        catch (OverflowException)
        {
            return false;
        }
    }

    /// <summary>
    /// Writes the later fields whatever Version says, so Version must not be set below
    /// CurrentVersion for a frame that is sent.
    /// </summary>
    private void Write(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.Intro);
        WritePerson(network);
        WriteEquipmentAndSkills(network);
        network.AddString(OpponentPid);
        network.AddFloat(RemoteShoe.NormalizedVisualSpeed);
        network.AddString(OpponentImageUrl);
        network.AddString(ShoeId);
        network.AddBool(Position is not null);
        if (Position is not null)
            AddPosition(network, Position);
    }

    private void WritePerson(QVNetwork network)
    {
        network.AddInt(Version);
        network.AddFloat(TimeStamp);
        network.AddInt(MyFlag);
        network.AddString(MyName);
        network.AddFloat(EloRank);
        network.AddInt(MultiplayerWins);
        network.AddInt(MultiplayerLoses);
        network.AddInt(Level);
        network.AddInt(OpponentCoins);
        network.AddString(SupportRoomNameGUID);
    }

    /// <summary>
    /// The shoe's fourth value is left to Write, because version 1 has no place for it here.
    /// </summary>
    private void WriteEquipmentAndSkills(QVNetwork network)
    {
        network.AddFloatRange(RemoteShoe.MoveSpeed);
        network.AddFloatRange(RemoteShoe.JumpSpeed);
        network.AddInt(RemoteShoe.ShotsToMinSpeed);
        network.AddString(RemoteRacketId);
        network.AddInt(RemoteLookGender);
        AddList(network, RemoteLooks, look =>
        {
            network.AddInt(look.ActiveIndex);
            network.AddInt(look.Type);
        });
        AddList(network, RemoteSkills, skill =>
        {
            network.AddFloat(skill.Level);
            network.AddInt(skill.SkillTypeInt);
            network.AddInt((int)skill.Type);
        });
    }
}
