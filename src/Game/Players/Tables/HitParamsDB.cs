namespace Vantaro;

/// <summary>
/// Decides what becomes of every shot, a person's or the computer's. A shot is judged twice: its timing gives a band
/// and a quality; its kind and that quality give height, spin, strength and whether it misses.
/// </summary>
public sealed record HitParamsDB
{
    public enum HitType { TopspinHit, TopspinBackhand, SaveHit, Backspin, BackspinSave, Smash, Serve }

    public required ImmutableArray<TimingRangeModifier> TimingModifiers { get; init; }
    public required Timing Timing { get; init; }
    public required ImmutableArray<Hit> Hits { get; init; }

    public Hit GetHit(HitType type)
    {
        foreach (var hit in Hits)
        {
            if (hit.Type == type)
                return hit;
        }
        throw new InvalidDataException($"The hit tables have no entry for {type}.");
    }

    public TimingRangeModifier? GetModifier(TimingRangeModifierType type)
    {
        foreach (var modifier in TimingModifiers)
        {
            if (modifier.Type == type)
                return modifier;
        }
        return null;
    }

    /// <summary>The quality at which the green or the yellow bands begin; 0 without such a band.</summary>
    public float LowestQualityOf(TimingRangeModifierType type)
        => Timing.Ranges.LastOrDefault(band => band.MinModifierType == type)?.Quality.Min ?? 0;

    /// <param name="timing">Seconds from the ideal moment; early is negative.</param>
    /// <param name="maxTiming">The seconds that the hitter had at all, which narrow the window.</param>
    public JudgedTiming Judge(float timing, float skillDifference, float maxTiming)
    {
        var normTiming = Timing.GetNormTiming(timing, maxTiming);
        var band = Timing.GetTimingRange(timing, skillDifference, maxTiming, this);
        return new(band, normTiming, band.GetQuality(normTiming, skillDifference, this));
    }
}

/// <summary>How well a hit was timed. The quality runs from 0 to 3; above 2 is great.</summary>
public readonly record struct JudgedTiming(TimingRange Band, float NormTiming, float Quality);
