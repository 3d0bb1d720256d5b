namespace Vantaro.Records;

/// <summary>Carries one property of a record to the wire and back.</summary>
public abstract class RecordField<TRecord>
{
    private protected RecordField(int number, WireType wireType) => Header = new(number, wireType);

    internal FieldHeader Header { get; }

    internal abstract void Write(WireWriter writer, TRecord record);

    /// <summary>Reads the value that follows this field's header.</summary>
    internal abstract void Read(ref WireReader reader, TRecord record);
}

internal sealed class SingleField<TRecord, TValue>(
    int number, ValueCodec<TValue> codec, Func<TRecord, TValue?> get, Action<TRecord, TValue> set, Written written, TValue? defaultValue)
    : RecordField<TRecord>(number, codec.WireType)
{
    internal override void Write(WireWriter writer, TRecord record)
    {
        if (get(record) is not { } value)
            return;
        if (written == Written.UnlessDefault && EqualityComparer<TValue>.Default.Equals(value, defaultValue))
            return;

        writer.WriteHeader(Header);
        codec.Write(writer, value);
    }

    internal override void Read(ref WireReader reader, TRecord record) => set(record, codec.Read(ref reader, get(record)));
}

internal sealed class ListField<TRecord, TValue>(int number, ValueCodec<TValue> codec, Func<TRecord, List<TValue>> get)
    : RecordField<TRecord>(number, codec.WireType)
{
    internal override void Write(WireWriter writer, TRecord record)
    {
        foreach (var element in get(record))
        {
            writer.CountListElement();
            writer.WriteHeader(Header);
            codec.Write(writer, element ?? throw new InvalidDataException($"List {Header.Number} of {typeof(TRecord).Name} has a gap."));
        }
    }

    internal override void Read(ref WireReader reader, TRecord record)
    {
        reader.CountListElement();
        get(record).Add(codec.Read(ref reader, default));
    }
}
