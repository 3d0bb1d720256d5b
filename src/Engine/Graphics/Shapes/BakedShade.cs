namespace Vantaro.Engine;

/// <summary>Soft shade where other things are near: under a chin, a sleeve, a hem.</summary>
public static class BakedShade
{
    private const int Steps = 4;
    private const float Strength = 1.1f;
    private const float Darkest = 0.15f;

    /// <summary>How much of the surrounding light reaches a point: 1 when nothing is near on the way out along its normal.</summary>
    public static float LightAt(Vector3 point, Vector3 normal, DistanceField surroundings, float reach)
    {
        var shade = 0f;
        var total = 0f;
        for (var step = 1; step <= Steps; step++)
        {
            var height = reach * step / Steps;
            var weight = 1f / step;
            shade += weight * Math.Clamp(1 - surroundings.DistanceTo(point + normal * height) / height, 0, 1);
            total += weight;
        }
        return Math.Clamp(1 - Strength * shade / total, Darkest, 1);
    }
}
