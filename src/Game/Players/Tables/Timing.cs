using System.Text.Json.Serialization;

namespace Vantaro;

/// <summary>The window around the ideal moment of a hit, and its bands. Normalised timing runs from -1 (early) to 1 (late).</summary>
public sealed record Timing
{
    public required float MaxTimeMult { get; init; }
    public required FloatRange TimingInSecs { get; init; }

    /// <summary>The first band that holds a timing wins; the last one takes the rest.</summary>
    public required ImmutableArray<TimingRange> Ranges { get; init; }

    public FloatRange GetRealRangeInSec(float maxTiming)
    {
        var limit = MathF.Abs(MaxTimeMult * maxTiming);
        return new(Math.Clamp(TimingInSecs.Min, -limit, limit), Math.Clamp(TimingInSecs.Max, -limit, limit));
    }

    public float GetNormTiming(float timing, float maxTiming) => GetRealRangeInSec(maxTiming).InverseLerpZeroCenter(timing);

    public TimingRange GetTimingRange(float timing, float skillDifference, float maxTiming, HitParamsDB tables)
    {
        var normTiming = GetNormTiming(timing, maxTiming);
        foreach (var band in Ranges)
        {
            if (band.IsAcceptable(normTiming, skillDifference, tables))
                return band;
        }
        return Ranges[^1];
    }
}

/// <summary>One band of timing. It runs from the outside in: its quality is worst at the first edge and best at the second.</summary>
public sealed record TimingRange
{
    public required string Name { get; init; }

    [JsonPropertyName("timingRange")]
    public required FloatRange Edges { get; init; }

    public required TimingRangeModifierType MinModifierType { get; init; }
    public required TimingRangeModifierType MaxModifierType { get; init; }
    public required FloatRange Quality { get; init; }
    public required Color Color { get; init; }
    public required string Message { get; init; }

    /// <summary>A stronger player's good bands are wider, a weaker one's narrower.</summary>
    public FloatRange GetSkillDifferenceModifiedTimingRange(float skillDifference, HitParamsDB tables)
    {
        var minModifier = tables.GetModifier(MinModifierType);
        var maxModifier = tables.GetModifier(MaxModifierType);
        var min = minModifier?.Modify(Edges.Min, skillDifference) ?? Edges.Min;
        var max = maxModifier?.Modify(Edges.Max, skillDifference) ?? Edges.Max;
        min = minModifier?.ApplyMinToMaxFactorConstraint(min, max) ?? min;
        max = maxModifier?.ApplyMinToMaxFactorConstraint(max, min) ?? max;
        return new(Math.Clamp(min, -1, 1), Math.Clamp(max, -1, 1));
    }

    public bool IsAcceptable(float normTiming, float skillDifference, HitParamsDB tables)
        => GetSkillDifferenceModifiedTimingRange(skillDifference, tables).Spans(normTiming);

    public float GetQuality(float normTiming, float skillDifference, HitParamsDB tables)
        => Quality.Lerp(GetSkillDifferenceModifiedTimingRange(skillDifference, tables).InverseLerp(normTiming));
}

public enum TimingRangeModifierType { None, Green, Yellow }

/// <summary>How a difference in skill moves the edge of a band.</summary>
public sealed record TimingRangeModifier
{
    private const float MinToMaxFactor = 1.2f;

    public required TimingRangeModifierType Type { get; init; }
    public required float ReductionPerSkillDifferencePoint { get; init; }
    public required float BonusPerSkillDifferencePoint { get; init; }
    public required bool HasMinToMaxFactor { get; init; }

    public float Modify(float value, float skillDifference) => skillDifference > 0
        ? value * (1 + skillDifference * BonusPerSkillDifferencePoint)
        : value / (1 - skillDifference * ReductionPerSkillDifferencePoint);

    public float ApplyMinToMaxFactorConstraint(float value, float oppositeEnd)
    {
        var limit = MathF.Abs(oppositeEnd) * MinToMaxFactor;
        return HasMinToMaxFactor ? Math.Clamp(value, -limit, limit) : value;
    }
}
