using System.Runtime.InteropServices;

namespace Vantaro.Records;

/// <summary>A class that is saved or sent in the Protocol Buffers wire format. Each is listed in <see cref="KnownTypes"/>.</summary>
public interface IRecord<TSelf> where TSelf : class, IRecord<TSelf>, new()
{
    /// <summary>The stored properties by number. The numbers are in players' files: never change one or use it again.</summary>
    static abstract FieldList<TSelf> Fields { get; }
}

/// <summary>A record that keeps the fields of a newer server, which it doesn't know, and writes them again after its own.</summary>
public abstract class ExtensibleRecord
{
    private List<byte>? unknownFields;

    internal ReadOnlySpan<byte> UnknownFields => CollectionsMarshal.AsSpan(unknownFields);

    internal void KeepUnknownField(ReadOnlySpan<byte> headerAndValue) => (unknownFields ??= []).AddRange(headerAndValue);
}

/// <summary>A record whose entries run out. Every save drops them, so that its file can't grow without end.</summary>
public interface IExpiringRecord
{
    void DropExpired(DateTime localNow);
}
