namespace Vantaro.Engine;

/// <summary>Small operations on samples in the making.</summary>
internal static class Signal
{
    private const int TrimFadeSamples = 2000;

    public static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        return peak;
    }

    public static void Scale(Span<float> samples, float gain)
    {
        foreach (ref var sample in samples)
            sample *= gain;
    }

    public static void Normalize(Span<float> samples, float peakDecibels)
        => Scale(samples, Decibels.ToGain(peakDecibels) / MathF.Max(Peak(samples), 1e-9f));

    /// <summary>Brings the last samples down to zero, so that the end doesn't click.</summary>
    public static void FadeOut(Span<float> samples, int length)
    {
        length = Math.Min(length, samples.Length);
        for (var i = 0; i < length; i++)
            samples[^(i + 1)] *= (float)i / length;
    }

    /// <summary>Drops the end that stays below the threshold. Cuts in pairs, so that stereo frames stay whole.</summary>
    public static Span<float> TrimTail(Span<float> samples, float threshold)
    {
        while (samples.Length > 2 && MathF.Abs(samples[^1]) < threshold && MathF.Abs(samples[^2]) < threshold)
            samples = samples[..^2];
        FadeOut(samples, TrimFadeSamples);
        return samples;
    }

    /// <summary>The gains that put a sound between left (-1) and right (1) without changing its loudness.</summary>
    public static (float Left, float Right) Pan(float pan) => (MathF.Sqrt((1 - pan) / 2), MathF.Sqrt((1 + pan) / 2));

    public static float Between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();
}
