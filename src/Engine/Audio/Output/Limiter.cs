namespace Vantaro.Engine;

/// <summary>Turns both channels down at once for a peak that would clip, and slowly up again. So a loud wave keeps its shape.</summary>
public sealed class Limiter
{
    private const float Ceiling = 0.97f;

    /// <summary>From silence to the full gain.</summary>
    private const float ReleaseSeconds = 0.2f;

    private float gain = 1;

    /// <param name="stereo">Left and right in turn, at <see cref="Sound.FullRate"/>.</param>
    public void Apply(Span<float> stereo)
    {
        for (var left = 0; left + 1 < stereo.Length; left += 2)
        {
            var peak = MathF.Max(MathF.Abs(stereo[left]), MathF.Abs(stereo[left + 1]));
            gain = MathF.Min(gain + 1 / (ReleaseSeconds * Sound.FullRate), Ceiling / MathF.Max(peak, Ceiling));
            stereo[left] *= gain;
            stereo[left + 1] *= gain;
        }
    }
}
