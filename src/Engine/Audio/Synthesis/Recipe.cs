using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>
/// A sound made of decaying tones and bands of noise. Times are milliseconds, levels decibels.
/// Effects and drums give their frequencies in hertz, instruments as multiples of the note that is played.
/// </summary>
public sealed record Recipe
{
    public ImmutableArray<Tone> Tones { get; init; } = [];
    public ImmutableArray<NoiseBand> Noises { get; init; } = [];
    public float Attack { get; init; } = 0.5f;

    /// <summary>The time before anything starts to decay.</summary>
    public float Hold { get; init; }

    public Glide Glide { get; init; } = new(1, 1);
    public Vibrato Vibrato { get; init; }

    /// <summary>Above 0 a note lasts as long as it is held and then dies in this time; otherwise it lasts <see cref="Length"/>.</summary>
    public float Release { get; init; }

    /// <summary>How much sooner high notes die: 0 not at all, 1 in proportion to their pitch.</summary>
    public float Damping { get; init; }

    /// <summary>How far the pitches of left and right lie apart; 0.01 is one per cent each way.</summary>
    public float Detune { get; init; }

    public float Length { get; init; } = 150;

    /// <summary>The loudest sample of an effect; a plain gain for instruments and drums.</summary>
    public required float Peak { get; init; }

    /// <summary>The level of the room that an effect carries in itself.</summary>
    public float Hall { get; init; } = -60;

    public int Variants { get; init; } = 1;

    /// <summary>How far the pitches of the variants reach each way.</summary>
    public float Spread { get; init; } = 0.03f;
}

/// <param name="Decay">The time in which the tone falls to 37 %.</param>
[JsonConverter(typeof(Converter))]
public readonly record struct Tone(float Frequency, float Level, float Decay)
{
    private sealed class Converter() : NumbersConverter<Tone>(3)
    {
        protected override Tone Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1], numbers[2]);
    }
}

/// <param name="Sharpness">The higher, the narrower the band.</param>
[JsonConverter(typeof(Converter))]
public readonly record struct NoiseBand(float Frequency, float Sharpness, float Level, float Decay)
{
    private sealed class Converter() : NumbersConverter<NoiseBand>(4)
    {
        protected override NoiseBand Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}

/// <summary>The pitch starts at a multiple of its own and settles, like that of a skin that was struck.</summary>
[JsonConverter(typeof(Converter))]
public readonly record struct Glide(float StartPitch, float Settling)
{
    private sealed class Converter() : NumbersConverter<Glide>(2)
    {
        protected override Glide Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1]);
    }
}

/// <param name="Depth">0.01 is one per cent of the pitch.</param>
[JsonConverter(typeof(Converter))]
public readonly record struct Vibrato(float Frequency, float Depth)
{
    private sealed class Converter() : NumbersConverter<Vibrato>(2)
    {
        protected override Vibrato Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1]);
    }
}
