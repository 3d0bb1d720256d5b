namespace Vantaro;

public static partial class MathEx
{
    /// <summary>A range whose <see cref="Lerp"/> goes on beyond its ends, unlike that of <see cref="FloatRange"/>.</summary>
    public readonly record struct Range(float Min, float Max)
    {
        public float Avg => (Min + Max) * 0.5f;

        public float Lerp(float value) => Min + (Max - Min) * value;

        public float InverseLerp(float value) => MathEx.InverseLerp(Min, Max, value);

        public float Random(Random random) => random.Range(Min, Max);
    }
}
