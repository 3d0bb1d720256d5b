namespace Vantaro.Records;

/// <summary>The one writer and reader of all records: it walks the table of their fields.</summary>
internal sealed class RecordCodec<TRecord> : ValueCodec<TRecord> where TRecord : class, IRecord<TRecord>, new()
{
    private readonly ImmutableArray<RecordField<TRecord>> fields;
    private readonly ImmutableArray<RecordField<TRecord>?> fieldsByNumber;

    private RecordCodec() : base(WireType.LengthDelimited)
    {
        fields = [.. TRecord.Fields.OrderBy(field => field.Header.Number)];
        var byNumber = new RecordField<TRecord>?[fields[^1].Header.Number + 1];
        foreach (var field in fields)
            byNumber[field.Header.Number] = field;
        fieldsByNumber = [.. byNumber];
    }

    public static RecordCodec<TRecord> Instance { get; } = new();

    public override void Write(WireWriter writer, TRecord value)
    {
        var start = writer.BeginSubRecord();
        WriteFields(writer, value);
        writer.EndSubRecord(start);
    }

    public override TRecord Read(ref WireReader reader, TRecord? existing)
    {
        var outerEnd = reader.BeginSubRecord();
        var record = ReadFields(ref reader, existing ?? new());
        reader.EndSubRecord(outerEnd);
        return record;
    }

    public void WriteFields(WireWriter writer, TRecord record)
    {
        foreach (var field in fields)
            field.Write(writer, record);
        if (record is ExtensibleRecord extensible)
            writer.WriteRaw(extensible.UnknownFields);
    }

    public TRecord ReadFields(ref WireReader reader, TRecord record)
    {
        while (!reader.IsAtEnd)
        {
            var start = reader.Position;
            var header = reader.ReadHeader();
            if (header.Number < fieldsByNumber.Length && fieldsByNumber[header.Number] is { } field)
            {
                if (header != field.Header)
                    throw WrongWireType(header);
                field.Read(ref reader, record);
            }
            else
            {
                reader.SkipValue(header);
                (record as ExtensibleRecord)?.KeepUnknownField(reader.BytesSince(start));
            }
        }
        return record;
    }

    private static InvalidDataException WrongWireType(FieldHeader header)
        => new($"Field {header.Number} of {typeof(TRecord).Name} can't be read from a {header.WireType} value.");
}
