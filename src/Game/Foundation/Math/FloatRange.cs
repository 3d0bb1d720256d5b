using System.Globalization;
using System.Text.Json.Serialization;

namespace Vantaro;

/// <summary>Two ends to interpolate between, <c>[min, max]</c> in JSON. Tables that run downwards have the larger one first.</summary>
[JsonConverter(typeof(FloatRangeConverter))]
public readonly record struct FloatRange(float Min, float Max)
{
    public float Avg => (Min + Max) * 0.5f;

    public float Clamp(float value) => MathEx.Clamp(value, Min, Max);

    public float Lerp(float t) => MathEx.Lerp(Min, Max, t);

    public float InverseLerp(float value) => MathEx.InverseLerp(Min, Max, value);

    public float Random(Random random) => random.Range(Min, Max);

    public bool IsIncluding(float value) => Min <= value && value <= Max;

    /// <summary>Like <see cref="IsIncluding"/>, whichever end is the smaller one.</summary>
    public bool Spans(float value) => Math.Min(Min, Max) <= value && value <= Math.Max(Min, Max);

    public bool IsIntersecting(FloatRange range)
        => IsIncluding(range.Min) || IsIncluding(range.Max) || range.IsIncluding(Min) || range.IsIncluding(Max);

    /// <summary>Maps -1, 0 and 1 to the minimum, zero (not the middle) and the maximum.</summary>
    public float LerpMinMax(float value) => Math.Min(Math.Abs(value), 1) * (value >= 0 ? Max : Min);

    /// <summary>Maps the minimum, zero and the maximum to -1, 0 and 1.</summary>
    public float InverseLerpZeroCenter(float value) => MathEx.Sign(value) * MathEx.InverseLerp(0, value < 0 ? Min : Max, value);

    public FloatRange Add(FloatRange range) => new(Min + range.Min, Max + range.Max);

    public FloatRange Sub(FloatRange range) => new(Min - range.Min, Max - range.Max);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{Min},{Max}]");
}

internal sealed class FloatRangeConverter() : NumbersConverter<FloatRange>(2)
{
    protected override FloatRange Create(ReadOnlySpan<float> numbers) => new(numbers[0], numbers[1]);
}
