namespace Vantaro.Records;

/// <summary>A type that can be the whole content of a file or a reply: its fields stand bare, without a header or a length.</summary>
internal abstract class KnownType(int key, Type type)
{
    public int Key => key;
    public Type Type => type;

    public abstract void Write(WireWriter writer, object value);

    public abstract object Read(ref WireReader reader);
}

internal sealed class KnownRecord<TRecord>(int key) : KnownType(key, typeof(TRecord)) where TRecord : class, IRecord<TRecord>, new()
{
    public override void Write(WireWriter writer, object value) => RecordCodec<TRecord>.Instance.WriteFields(writer, (TRecord)value);

    public override object Read(ref WireReader reader) => RecordCodec<TRecord>.Instance.ReadFields(ref reader, new());
}

/// <summary>An enumeration on its own is a record that has it as field 1.</summary>
internal sealed class KnownEnumeration<TEnum>(int key) : KnownType(key, typeof(TEnum)) where TEnum : struct, Enum
{
    public override void Write(WireWriter writer, object value)
        => RecordCodec<Box>.Instance.WriteFields(writer, new() { Value = (TEnum)value });

    public override object Read(ref WireReader reader) => RecordCodec<Box>.Instance.ReadFields(ref reader, new()).Value;

    private sealed class Box : IRecord<Box>
    {
        public TEnum Value { get; set; }

        public static FieldList<Box> Fields => new()
        {
            { 1, r => r.Value, (r, v) => r.Value = v, Written.Always },
        };
    }
}
