namespace Vantaro.Engine;

/// <summary>
/// Finished samples: one channel, or left and right in turn. Kept as 16-bit numbers, which halves the memory of the music.
/// </summary>
public sealed class Sound
{
    /// <summary>Samples a second of the output, and of every sound but the crowd's.</summary>
    public const int FullRate = 48000;

    private readonly short[] samples;

    public Sound(ReadOnlySpan<float> signal, int channels, int rate = FullRate)
    {
        samples = new short[signal.Length];
        for (var i = 0; i < signal.Length; i++)
            samples[i] = (short)MathF.Round(Math.Clamp(signal[i], -1, 1) * short.MaxValue);
        Channels = channels;
        Rate = rate;
        Frames = signal.Length / channels;
    }

    public int Channels { get; }
    public int Rate { get; }
    public int Frames { get; }
    public float Seconds => (float)Frames / Rate;

    /// <summary>One sample, from -1 to 1.</summary>
    public float this[int frame, int channel] => samples[frame * Channels + channel] * (1f / short.MaxValue);
}
