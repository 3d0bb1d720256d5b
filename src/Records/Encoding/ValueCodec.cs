using System.Runtime.CompilerServices;

namespace Vantaro.Records;

/// <summary>The wire form of one type of value.</summary>
internal abstract class ValueCodec<TValue>(WireType wireType)
{
    public WireType WireType => wireType;

    public abstract void Write(WireWriter writer, TValue value);

    /// <summary>A record is read into <paramref name="existing"/> when there is one; every other value replaces it.</summary>
    public abstract TValue Read(ref WireReader reader, TValue? existing);
}

internal sealed class Int32Codec() : ValueCodec<int>(WireType.Varint)
{
    public override void Write(WireWriter writer, int value) => writer.WriteVarint(value);

    public override int Read(ref WireReader reader, int existing) => (int)reader.ReadVarint();
}

internal sealed class Int64Codec() : ValueCodec<long>(WireType.Varint)
{
    public override void Write(WireWriter writer, long value) => writer.WriteVarint(value);

    public override long Read(ref WireReader reader, long existing) => reader.ReadVarint();
}

internal sealed class BoolCodec() : ValueCodec<bool>(WireType.Varint)
{
    public override void Write(WireWriter writer, bool value) => writer.WriteVarint(value ? 1 : 0);

    public override bool Read(ref WireReader reader, bool existing) => reader.ReadVarint() != 0;
}

internal sealed class FloatCodec() : ValueCodec<float>(WireType.Fixed32)
{
    public override void Write(WireWriter writer, float value) => writer.WriteFloat(value);

    public override float Read(ref WireReader reader, float existing) => reader.ReadFloat();
}

internal sealed class StringCodec() : ValueCodec<string>(WireType.LengthDelimited)
{
    public override void Write(WireWriter writer, string value) => writer.WriteString(value);

    public override string Read(ref WireReader reader, string? existing) => reader.ReadString();
}

internal sealed class EnumCodec<TEnum>() : ValueCodec<TEnum>(WireType.Varint) where TEnum : struct, Enum
{
    public override void Write(WireWriter writer, TEnum value) => writer.WriteVarint(Unsafe.BitCast<TEnum, int>(Declared(value)));

    public override TEnum Read(ref WireReader reader, TEnum existing) => Declared(Unsafe.BitCast<int, TEnum>((int)reader.ReadVarint()));

    private static TEnum Declared(TEnum value)
        => Enum.IsDefined(value) ? value : throw new InvalidDataException($"{value} is no member of {typeof(TEnum).Name}.");
}
