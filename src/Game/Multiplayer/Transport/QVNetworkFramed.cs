/*
 * Builds outgoing messages in one buffer and queues incoming ones in another, while a subclass
 * moves the bytes. A sender's fields land one after another in the write buffer, and the finished
 * frame stays there until the next message begins. On the other side Receive appends whole frames
 * to the read buffer, and PollMessage in the base class takes them one at a time through
 * BeginRead, the Gets and EndRead. Fields carry no tags, so both devices must write and read them
 * in the same order.
 */
using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Vantaro;

/// <summary>A transport whose messages are frames: length, version, type and fields, little-endian, in two fixed buffers.</summary>
public abstract class QVNetworkFramed(Game game) : QVNetwork(game)
{
    public const int BufferSize = RelayFrames.MaxPayload;
    private const int HeaderSize = 3 * sizeof(int);

    /// <summary>The length of a text goes in groups of seven bits; this one says that another follows.</summary>
    private const int MoreGroups = 0x80;

    private readonly byte[] writeBuffer = new byte[BufferSize];
    private readonly byte[] readBuffer = new byte[BufferSize];
    private OnOverflow onOverflow;
    private int written;
    private int stored;
    private int readPosition;
    private int endOfFrame;

    /// <summary>
    /// A view into the write buffer, so whoever sends it later must copy it before the next
    /// BeginWrite.
    /// </summary>
    protected ReadOnlySpan<byte> WrittenFrame => writeBuffer.AsSpan(0, written);

    public override void BeginWrite(QVNetworkMessageType messageType)
    {
        written = 0;
        AddInt(0);
        AddInt(ProtocolVersion);
        AddInt((int)messageType);
    }

    public override void AddInt(int value) => BinaryPrimitives.WriteInt32LittleEndian(Reserve(sizeof(int)), value);
    public override void AddFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Reserve(sizeof(float)), value);
    public override void AddBool(bool value) => Reserve(1)[0] = Convert.ToByte(value);

    public override void AddString(string? value)
    {
        var length = Encoding.UTF8.GetByteCount(value ?? "");
        // The low seven bits go first: 300 is written as 172 and 2, and GetString gets it back as
        // 172 + (2 - 1) * 128.
        var rest = length;
        for (; rest >= MoreGroups; rest /= MoreGroups)
            Reserve(1)[0] = (byte)(rest | MoreGroups);
        Reserve(1)[0] = (byte)rest;
        Encoding.UTF8.GetBytes(value, Reserve(length));
    }

    /// <summary>
    /// Fills in the length that BeginWrite left as 0: a message with one int has 12 + 4 = 16 bytes,
    /// header included.
    /// </summary>
    public override void EndWrite() => BinaryPrimitives.WriteInt32LittleEndian(writeBuffer, written);

    public override void BeginRead()
    {
        // Read directly, since Take checks against endOfFrame, which isn't known yet. Receive has
        // made sure that this length is the frame's own.
        endOfFrame = readPosition + BinaryPrimitives.ReadInt32LittleEndian(readBuffer.AsSpan(readPosition));
        readPosition += sizeof(int);
        CurMessageProtocolVersion = GetInt();
        CurMessageType = (QVNetworkMessageType)GetInt();
    }

    public override int GetInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(sizeof(int)));
    public override bool GetBool() => Take(1)[0] != 0;

    public override float GetFloat()
    {
        var value = BinaryPrimitives.ReadSingleLittleEndian(Take(sizeof(float)));
        BadFrameException.ThrowUnless(float.IsFinite(value), "a number isn't finite");
        return value;
    }

    public override string GetString()
    {
        // Two groups are more than any frame holds.
        int length = Take(1)[0];
        if (length >= MoreGroups)
            length += (Take(1)[0] - 1) * MoreGroups;
        var bytes = Take(length);
        BadFrameException.ThrowUnless(Utf8.IsValid(bytes), "a text isn't UTF-8");
        return Encoding.UTF8.GetString(bytes);
    }

    public override void EndRead()
    {
        if (readPosition < endOfFrame)
            OnSkipped(endOfFrame - readPosition);
        // Whatever was left unread, after a bad field or in a message nobody wanted, is jumped
        // over, so the next BeginRead starts on a header.
        readPosition = endOfFrame;
    }

    public override void ClearBuffers()
    {
        written = 0;
        ClearReadBuffer();
    }

    public override void SetOnOverflow(OnOverflow policy) => onOverflow = policy;
    public override bool HasData() => readPosition < stored;

    /// <summary>Stores what the other device has sent, if it is exactly one frame.</summary>
    protected void Receive(ReadOnlySpan<byte> payload)
    {
        if (payload.Length is < HeaderSize or > BufferSize || BinaryPrimitives.ReadInt32LittleEndian(payload) != payload.Length)
        {
            Game.Log.Warning($"{payload.Length} bytes that are no frame were dropped.");
            return;
        }
        if (BufferSize - stored <= payload.Length)
        {
            OnFull();
            if (onOverflow == OnOverflow.DismissNewMessage)
                return;
            ClearReadBuffer();
        }
        payload.CopyTo(readBuffer.AsSpan(stored));
        stored += payload.Length;
        CallOnMessageReceived();
    }

    protected virtual void OnFull() { }
    protected virtual void OnSkipped(int bytes) { }

    /// <summary>
    /// endOfFrame is reset too: if a deserializer clears the buffers, the EndRead that follows
    /// would otherwise jump to the old frame's end.
    /// </summary>
    private void ClearReadBuffer() => stored = readPosition = endOfFrame = 0;

    private Span<byte> Reserve(int length)
    {
        if (written + length > BufferSize)
            throw new OverflowException($"A message can't be longer than {BufferSize} bytes.");
        written += length;
        return writeBuffer.AsSpan(written - length, length);
    }

    private ReadOnlySpan<byte> Take(int length)
    {
        BadFrameException.ThrowUnless(readPosition + length <= endOfFrame, "it is too short");
        readPosition += length;
        return readBuffer.AsSpan(readPosition - length, length);
    }
}
