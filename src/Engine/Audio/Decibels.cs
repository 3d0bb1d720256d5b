namespace Vantaro.Engine;

public static class Decibels
{
    /// <summary>The factor by which a level scales samples: 0 dB is 1, -6 dB about a half, minus infinity 0.</summary>
    public static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);
}
