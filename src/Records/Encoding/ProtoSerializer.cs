using System.Diagnostics.CodeAnalysis;

namespace Vantaro.Records;

/// <summary>Turns values of the known types into bytes and back. Every failure is an <see cref="InvalidDataException"/>.</summary>
public static class ProtoSerializer
{
    /// <summary>The type's place in the table of known types, or -1. Keys never appear in a file or on the wire.</summary>
    public static int GetKeyImpl(Type type) => KnownTypes.ByType.GetValueOrDefault(type)?.Key ?? -1;

    public static byte[] Serialize(object value)
    {
        var writer = new WireWriter();
        Find(value.GetType()).Write(writer, value);
        return writer.ToArray();
    }

    public static T Deserialize<T>(ReadOnlySpan<byte> bytes) => (T)Deserialize(typeof(T), bytes);

    public static object Deserialize(Type type, ReadOnlySpan<byte> bytes)
    {
        var reader = new WireReader(bytes);
        return Find(type).Read(ref reader);
    }

    /// <summary>For bytes from outside: false when they hold no such record.</summary>
    public static bool TryDeserialize<T>(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out T? record) where T : class, IRecord<T>, new()
    {
        try
        {
            record = Deserialize<T>(bytes);
        }
        catch (InvalidDataException)
        {
            record = null;
        }
        return record is not null;
    }

    private static KnownType Find(Type type)
        => KnownTypes.ByType.GetValueOrDefault(type) ?? throw new InvalidDataException($"{type.Name} is not a known record type.");
}
