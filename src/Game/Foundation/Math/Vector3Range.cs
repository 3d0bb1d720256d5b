namespace Vantaro;

/// <summary>A box between two corners.</summary>
public readonly record struct Vector3Range(Vector3 Min, Vector3 Max)
{
    public Vector3 Clamp(Vector3 position) => new(
        MathEx.Clamp(position.X, Min.X, Max.X),
        MathEx.Clamp(position.Y, Min.Y, Max.Y),
        MathEx.Clamp(position.Z, Min.Z, Max.Z));

    /// <summary>From a centre towards the minimum corner (t = -1) or the maximum corner (t = 1).</summary>
    public Vector3 LerpZeroCenter(float t, Vector3 center) => Vector3Ex.Lerp(center, t < 0 ? Min : Max, Math.Abs(t));
}
