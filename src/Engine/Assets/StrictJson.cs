/*
 * Deserializes content with one shared set of strict options and turns each JsonException into an
 * InvalidDataException that names the file. The vector converters nested here supply the array
 * form of vectors through NumbersConverter, so their errors take the same way out.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>Reads records so that a typing mistake is an error and not a strange game.</summary>
public static class StrictJson
{
    /// <summary>
    /// Kept in one instance because the serializer caches what it learns about types in its
    /// options. They can't be changed after the first read.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters =
        {
            new JsonStringEnumConverter(allowIntegerValues: false),
            new Vector2Converter(),
            new Vector3Converter(),
            new Vector4Converter(),
        },
    };

    /// <exception cref="InvalidDataException">Names the file and the field that is missing, unknown or ill-typed.</exception>
    public static T Read<T>(ReadOnlySpan<byte> json, string fileName)
    {
        try
        {
            // The nullable rules don't cover the outermost value, so a bare null is caught here.
            // The throw stays inside the try to get the file's name too.
            return JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("It holds nothing but null.");
        }
        catch (JsonException error)
        {
            // The serializer counts lines from 0, editors from 1. Without a path, "$" stands for
            // the whole document.
            throw new InvalidDataException($"{fileName}, line {error.LineNumber + 1}, at {error.Path ?? "$"}: {error.Message}", error);
        }
    }

    /// <summary>
    /// The count passed to the base must match the numbers the vector's constructor takes.
    /// </summary>
    private sealed class Vector2Converter() : NumbersConverter<Vector2>(2)
    {
        protected override Vector2 Create(ReadOnlySpan<float> numbers) => new(numbers);
    }

    private sealed class Vector3Converter() : NumbersConverter<Vector3>(3)
    {
        protected override Vector3 Create(ReadOnlySpan<float> numbers) => new(numbers);
    }

    private sealed class Vector4Converter() : NumbersConverter<Vector4>(4)
    {
        protected override Vector4 Create(ReadOnlySpan<float> numbers) => new(numbers);
    }
}
