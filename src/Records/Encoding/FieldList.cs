using System.Collections;

namespace Vantaro.Records;

public enum Written
{
    /// <summary>Left out while it holds what a new record holds.</summary>
    UnlessDefault,
    Always,
}

/// <summary>The table of a record's fields, one row for each: number, getter, setter. The property's type decides the encoding.</summary>
public sealed class FieldList<TRecord> : IEnumerable<RecordField<TRecord>> where TRecord : class, new()
{
    private readonly List<RecordField<TRecord>> fields = [];
    private readonly TRecord defaults = new();

    public void Add(int number, Func<TRecord, int> get, Action<TRecord, int> set, Written written = default)
        => AddSingle(number, new Int32Codec(), get, set, written);

    public void Add(int number, Func<TRecord, long> get, Action<TRecord, long> set, Written written = default)
        => AddSingle(number, new Int64Codec(), get, set, written);

    public void Add(int number, Func<TRecord, float> get, Action<TRecord, float> set, Written written = default)
        => AddSingle(number, new FloatCodec(), get, set, written);

    public void Add(int number, Func<TRecord, bool> get, Action<TRecord, bool> set, Written written = default)
        => AddSingle(number, new BoolCodec(), get, set, written);

    public void Add(int number, Func<TRecord, string?> get, Action<TRecord, string> set, Written written = default)
        => AddSingle(number, new StringCodec(), get, set, written);

    public void Add<TEnum>(int number, Func<TRecord, TEnum> get, Action<TRecord, TEnum> set, Written written = default)
        where TEnum : struct, Enum
        => AddSingle(number, new EnumCodec<TEnum>(), get, set, written);

    public void Add<TChild>(int number, Func<TRecord, TChild?> get, Action<TRecord, TChild> set)
        where TChild : class, IRecord<TChild>, new()
        => AddSingle(number, RecordCodec<TChild>.Instance, get, set, Written.UnlessDefault);

    public void Add(int number, Func<TRecord, List<string>> get)
        => fields.Add(new ListField<TRecord, string>(number, new StringCodec(), get));

    public void Add<TChild>(int number, Func<TRecord, List<TChild>> get) where TChild : class, IRecord<TChild>, new()
        => fields.Add(new ListField<TRecord, TChild>(number, RecordCodec<TChild>.Instance, get));

    public IEnumerator<RecordField<TRecord>> GetEnumerator() => fields.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void AddSingle<TValue>(
        int number, ValueCodec<TValue> codec, Func<TRecord, TValue?> get, Action<TRecord, TValue> set, Written written)
        => fields.Add(new SingleField<TRecord, TValue>(number, codec, get, set, written, get(defaults)));
}
