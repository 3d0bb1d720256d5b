namespace Vantaro;

/// <summary>Vectors in the game's left-handed world: x right, y up, z forward.</summary>
public static class Vector3Ex
{
    private const float ShortestDirection = 1e-5f;

    public static Vector3 Right => Vector3.UnitX;
    public static Vector3 Up => Vector3.UnitY;
    public static Vector3 Forward => Vector3.UnitZ;

    /// <summary>The direction of a vector; zero for one that is too short to have any.</summary>
    public static Vector3 Normalized(this Vector3 vector)
    {
        var length = vector.Length();
        return length > ShortestDirection ? vector / length : Vector3.Zero;
    }

    public static bool IsNearlyZero(this Vector3 vector) => vector.LengthSquared() < ShortestDirection * ShortestDirection;

    /// <summary>The point moved straight up or down to a height.</summary>
    public static Vector3 OnGround(this Vector3 vector, float y = 0) => new(vector.X, y, vector.Z);

    /// <summary>The point as the player at the other end has it: half a turn about the middle of the table.</summary>
    public static Vector3 Mirror(this Vector3 vector) => new(-vector.X, vector.Y, -vector.Z);

    public static Vector3 GetReverseHandedVector(this Vector3 vector) => new(vector.X, vector.Y, -vector.Z);

    /// <summary>The cross product with its z negated.</summary>
    public static Vector3 LeftHandCross(Vector3 a, Vector3 b) => Vector3.Cross(a, b).GetReverseHandedVector();

    public static float HorizontalDistance(Vector3 a, Vector3 b) => (b - a).OnGround().Length();

    /// <summary>The unsigned angle in degrees; 0 when a vector is zero.</summary>
    public static float Angle(Vector3 a, Vector3 b)
        => a.IsNearlyZero() || b.IsNearlyZero() ? 0 : float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)));

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => LerpNotClamped(from, to, MathEx.Clamp01(t));

    public static Vector3 LerpNotClamped(Vector3 from, Vector3 to, float t) => from + (to - from) * t;

    /// <summary>The curve from <paramref name="p2"/> to <paramref name="p3"/>; t is clamped to [0, 1].</summary>
    public static Vector3 CatmullRomLerp(Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, float t)
    {
        var weights = MathEx.CatmullRomWeights(MathEx.Clamp01(t));
        return weights.X * p1 + weights.Y * p2 + weights.Z * p3 + weights.W * p4;
    }

    public static Vector3 Sign(Vector3 vector) => new(MathEx.Sign(vector.X), MathEx.Sign(vector.Y), MathEx.Sign(vector.Z));

    public static Vector3 AbsMin(Vector3 a, Vector3 b) => new(MathEx.AbsMin(a.X, b.X), MathEx.AbsMin(a.Y, b.Y), MathEx.AbsMin(a.Z, b.Z));
}
