using System.Diagnostics.CodeAnalysis;

namespace Vantaro.Records;

/// <summary>Records as Base64 text: the form that they have in a request's body, in the preferences and inside other records.</summary>
public static class Base64Records
{
    /// <exception cref="InvalidDataException">The record can't be encoded.</exception>
    public static string Write(object record) => Convert.ToBase64String(ProtoSerializer.Serialize(record));

    public static bool TryRead<T>(string? text, [NotNullWhen(true)] out T? record) where T : class, IRecord<T>, new()
    {
        record = null;
        return ToBytes(text) is { } bytes && ProtoSerializer.TryDeserialize(bytes, out record);
    }

    /// <returns>Null for what isn't Base64, or is longer than any record.</returns>
    public static byte[]? ToBytes(string? text)
    {
        if (text is null || text.Length > RecordLimits.MaxBase64Length)
            return null;

        var bytes = new byte[text.Length / 4 * 3];
        return Convert.TryFromBase64String(text, bytes, out var length) ? bytes[..length] : null;
    }
}
