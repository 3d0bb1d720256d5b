/*
 * Serializes a record to indented UTF-8 JSON with camel-case names, and has a small converter
 * write vectors and ranges as plain arrays of numbers.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantaro.Workbench;

/// <summary>Writes a config record in the form in which the content files have it.</summary>
public static class RecordsJson
{
    /// <summary>
    /// Properties without a setter are left out, as they are worked out from the others.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        IgnoreReadOnlyProperties = true,
        WriteIndented = true,
        Converters = { new AsNumbers<Vector3>(v => [v.X, v.Y, v.Z]), new AsNumbers<FloatRange>(range => [range.Min, range.Max]) },
    };

    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, Options);

    private sealed class AsNumbers<T>(Func<T, float[]> numbersOf) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
            => throw new NotSupportedException($"Content files are read by {nameof(StrictJson)}.");

        /// <summary>
        /// Written raw to stay on one line despite the indenting, with three decimals: 0.12345
        /// becomes 0.123.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
            => writer.WriteRawValue($"[{string.Join(", ", numbersOf(value).Select(number => MathF.Round(number, 3)))}]");
    }
}
