/*
 * Reads a JSON array of exactly the given count of numbers and leaves it to a subclass to make the
 * value from them. Anything else is a JsonException, which the serializer passes on to its caller.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>Reads a value that stands in content files as an array of so many numbers: a vector, a range.</summary>
public abstract class NumbersConverter<T>(int count) : JsonConverter<T>
{
    public sealed override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        Span<float> numbers = stackalloc float[count];
        var isArray = reader.TokenType == JsonTokenType.StartArray;
        var found = 0;
        // The count is checked after reading on: for two numbers, [1, 2, 3] stops at the 3, which
        // is no end of array and so is refused below.
        while (isArray && reader.Read() && reader.TokenType == JsonTokenType.Number && found < count)
            numbers[found++] = reader.GetSingle();
        if (found != count || reader.TokenType != JsonTokenType.EndArray)
            throw new JsonException($"Expected an array of {count} numbers.");
        return Create(numbers);
    }

    public sealed override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
        => throw new NotSupportedException("Content files are only read.");

    protected abstract T Create(ReadOnlySpan<float> numbers);
}
