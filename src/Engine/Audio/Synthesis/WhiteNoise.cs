namespace Vantaro.Engine;

/// <summary>Noise from -1 to 1, many times cheaper than <see cref="Random"/>.</summary>
internal struct WhiteNoise(Random random)
{
    private uint state = (uint)random.Next();

    public float Next()
    {
        state = state * 1664525 + 1013904223;
        return (int)state * (1f / int.MaxValue);
    }
}
