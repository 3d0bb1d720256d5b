using System.Buffers.Binary;
using System.Text;

namespace Vantaro.Records;

/// <summary>Collects the encoding of one record in memory.</summary>
internal sealed class WireWriter
{
    private byte[] buffer = new byte[256];
    private int length;
    private int listElements;

    public void WriteHeader(FieldHeader header) => WriteVarint((long)header.Number << 3 | (long)header.WireType);

    public void WriteVarint(long value) => FillWithVarint(Append(VarintSize(value)), value);

    public void WriteFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Append(sizeof(float)), value);

    public void WriteString(string value)
    {
        var size = Encoding.UTF8.GetByteCount(value);
        WriteVarint(size);
        Encoding.UTF8.GetBytes(value, Append(size));
    }

    public void WriteRaw(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Append(bytes.Length));

    /// <summary>Hand the result to <see cref="EndSubRecord"/> once the fields are written.</summary>
    public int BeginSubRecord() => length;

    /// <summary>Moves the fields aside to put their length in front of them.</summary>
    public void EndSubRecord(int start)
    {
        var size = length - start;
        var prefixSize = VarintSize(size);
        Append(prefixSize);
        buffer.AsSpan(start, size).CopyTo(buffer.AsSpan(start + prefixSize));
        FillWithVarint(buffer.AsSpan(start, prefixSize), size);
    }

    public void CountListElement() => RecordLimits.CheckListElements(++listElements);

    public byte[] ToArray() => buffer[..length];

    private Span<byte> Append(int size)
    {
        RecordLimits.CheckLength((long)length + size);
        if (length + size > buffer.Length)
            Array.Resize(ref buffer, Math.Max(length + size, 2 * buffer.Length));
        length += size;
        return buffer.AsSpan(length - size, size);
    }

    private static int VarintSize(long value) => BitOperations.Log2((ulong)value) / 7 + 1;

    private static void FillWithVarint(Span<byte> target, long value)
    {
        for (var i = 0; i < target.Length - 1; i++)
        {
            target[i] = (byte)(value | 0x80);
            value >>>= 7;
        }
        target[^1] = (byte)value;
    }
}
