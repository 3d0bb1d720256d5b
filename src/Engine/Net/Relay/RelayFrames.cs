using System.Buffers.Binary;
using System.Text;

namespace Vantaro.Engine;

/// <summary>The first byte of every message between a game and the relay.</summary>
public enum RelayFrame : byte
{
    Ping = 1,
    Create = 2,
    Join = 3,
    JoinOrCreate = 4,
    JoinRandom = 5,
    Leave = 6,
    Sure = 7,
    Loose = 8,
    Claim = 9,
    Seen = 10,
    List = 11,

    Welcome = 128,
    Pong = 129,
    Entered = 130,
    Refused = 131,
    PeerJoined = 132,
    PeerLeft = 133,
    Moved = 134,
    Verdict = 135,
    Rooms = 136,
}

public enum RelayRefusal : byte
{
    NameTaken = 1,
    NoRoom = 2,
    Busy = 3,
}

/// <summary>Why the relay ends a connection: its WebSocket close code.</summary>
public enum RelayClose
{
    Stopping = 1001,
    Malformed = 4000,
    Flood = 4001,
    Silent = 4002,
    TooSlow = 4003,
    Replaced = 4004,
    TooManyUsers = 4005,
}

/// <summary>The relay's answers as bytes. Numbers are little-endian.</summary>
public static class RelayFrames
{
    public const int Version = 1;
    public const int MaxPayload = 1024;
    public const int MaxLength = 1 + MaxPayload;
    public const int MaxListedRooms = 16;

    public static byte[] Of(RelayFrame kind, params ReadOnlySpan<byte> rest) => [(byte)kind, .. rest];

    public static byte[] Entered(bool hasCreated) => Of(RelayFrame.Entered, Convert.ToByte(hasCreated));

    public static byte[] Refused(RelayFrame request, RelayRefusal why) => Of(RelayFrame.Refused, (byte)request, (byte)why);

    public static byte[] Verdict(bool isGranted) => Of(RelayFrame.Verdict, Convert.ToByte(isGranted));

    /// <param name="address">Of the instance that has the room, in the form of a server's address.</param>
    public static byte[] Moved(string address) => Of(RelayFrame.Moved, Encoding.UTF8.GetBytes(address));

    public static byte[] PeerJoined(long player)
    {
        var frame = Of(RelayFrame.PeerJoined, new byte[sizeof(long)]);
        BinaryPrimitives.WriteInt64LittleEndian(frame.AsSpan(1), player);
        return frame;
    }

    public static byte[] Rooms(ReadOnlySpan<int> firstValues) => Of(RelayFrame.Rooms, Numbers(firstValues));

    /// <summary>Their count in one byte, then the numbers.</summary>
    internal static byte[] Numbers(ReadOnlySpan<int> numbers)
    {
        var bytes = new byte[1 + numbers.Length * sizeof(int)];
        bytes[0] = (byte)numbers.Length;
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(1 + i * sizeof(int)), numbers[i]);
        return bytes;
    }
}
