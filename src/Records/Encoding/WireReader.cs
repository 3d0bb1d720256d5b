using System.Buffers.Binary;
using System.Text;

namespace Vantaro.Records;

/// <summary>Takes values from bytes that nobody vouches for. Whatever doesn't fit throws <see cref="InvalidDataException"/>.</summary>
internal ref struct WireReader
{
    private readonly ReadOnlySpan<byte> bytes;
    private int end;
    private int listElements;

    public WireReader(ReadOnlySpan<byte> bytes)
    {
        RecordLimits.CheckLength(bytes.Length);
        this.bytes = bytes;
        end = bytes.Length;
    }

    public int Position { get; private set; }

    /// <summary>At the end of the innermost record that is being read.</summary>
    public readonly bool IsAtEnd => Position == end;

    public FieldHeader ReadHeader()
    {
        var header = (ulong)ReadVarint();
        if (header >> 3 == 0 || header > uint.MaxValue)
            throw new InvalidDataException("A field has no valid number.");
        return new((int)(header >> 3), (WireType)(header & 7));
    }

    public long ReadVarint()
    {
        long value = 0;
        for (var shift = 0; shift < 64 && !IsAtEnd; shift += 7)
        {
            var next = bytes[Position++];
            // The tenth byte has room for one bit only.
            if (shift == 63 && next > 1)
                break;
            value |= (long)(next & 0x7F) << shift;
            if (next < 0x80)
                return value;
        }
        throw new InvalidDataException("A number is cut off or too long.");
    }

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(sizeof(float)));

    public string ReadString() => Encoding.UTF8.GetString(Take(ReadVarint()));

    /// <summary>Reads a length and lets nothing be read beyond it. Hand the result to <see cref="EndSubRecord"/>.</summary>
    public int BeginSubRecord()
    {
        var length = Available(ReadVarint());
        var outerEnd = end;
        end = Position + length;
        return outerEnd;
    }

    public void EndSubRecord(int outerEnd) => end = outerEnd;

    public void CountListElement() => RecordLimits.CheckListElements(++listElements);

    public readonly ReadOnlySpan<byte> BytesSince(int start) => bytes[start..Position];

    public void SkipValue(FieldHeader header, int groupDepth = 0)
    {
        switch (header.WireType)
        {
            case WireType.Varint:
                ReadVarint();
                break;
            case WireType.Fixed32:
                Take(sizeof(int));
                break;
            case WireType.Fixed64:
                Take(sizeof(long));
                break;
            case WireType.LengthDelimited:
                Take(ReadVarint());
                break;
            case WireType.StartGroup:
                SkipGroup(header.Number, groupDepth + 1);
                break;
            default:
                throw new InvalidDataException($"Field {header.Number} can't start with wire type {(int)header.WireType}.");
        }
    }

    private void SkipGroup(int number, int depth)
    {
        if (depth > RecordLimits.MaxGroupDepth)
            throw new InvalidDataException("Groups are nested too deeply.");

        var groupEnd = new FieldHeader(number, WireType.EndGroup);
        for (var header = ReadHeader(); header != groupEnd; header = ReadHeader())
            SkipValue(header, depth);
    }

    private ReadOnlySpan<byte> Take(long length)
    {
        var taken = bytes.Slice(Position, Available(length));
        Position += taken.Length;
        return taken;
    }

    private readonly int Available(long length)
        => length >= 0 && length <= end - Position ? (int)length : throw new InvalidDataException("A value runs past its record's end.");
}
