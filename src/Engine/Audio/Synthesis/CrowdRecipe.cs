using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>What the spectators do. Times are seconds, levels decibels.</summary>
public sealed record CrowdRecipe
{
    /// <summary>What each person calls, one vowel after the other. Without any, people talk.</summary>
    public string Vowels { get; init; } = "";

    public PitchContour Pitch { get; init; } = new(200, 200, 200);

    /// <summary>The length of one person's call.</summary>
    public float Seconds { get; init; } = 1;

    public required int People { get; init; }

    /// <summary>The time until the last person has joined in.</summary>
    public float Spread { get; init; } = 0.2f;

    /// <summary>The share of air in a voice.</summary>
    public float Breath { get; init; } = 0.15f;

    public required float Length { get; init; }

    /// <summary>The level of the voices; without one, nobody says anything.</summary>
    public float? Voices { get; init; }

    /// <summary>The level of the claps; without one, nobody claps.</summary>
    public float? Claps { get; init; }

    /// <summary>Claps a second when all clap together; at 0 each has a pace of their own.</summary>
    public float Rhythm { get; init; }

    public bool Loop { get; init; }
    public required float Peak { get; init; }
    public int Variants { get; init; } = 1;
}

/// <summary>The hertz of a call at its start, after a third of it and at its end.</summary>
[JsonConverter(typeof(Converter))]
public readonly record struct PitchContour(float Start, float Turn, float End)
{
    private const float TurnShare = 0.35f;

    public float At(float share)
        => share < TurnShare ? float.Lerp(Start, Turn, share / TurnShare) : float.Lerp(Turn, End, (share - TurnShare) / (1 - TurnShare));

    private sealed class Converter() : NumbersConverter<PitchContour>(3)
    {
        protected override PitchContour Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1], numbers[2]);
    }
}
