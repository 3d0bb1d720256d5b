namespace Vantaro;

/// <summary>Helpers for single numbers. Unlike the class library's, the interpolations clamp and the sign of zero is +1.</summary>
public static partial class MathEx
{
    private const int NewtonSteps = 7;

    public static float Clamp01(float t) => Clamp(t, 0, 1);

    /// <summary>Unlike <see cref="Math.Clamp(float, float, float)"/>, this accepts limits in the wrong order.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    public static float MapFromRangeToRange(float fromRangeFrom, float fromRangeTo, float toRangeFrom, float toRangeTo, float value)
        => Lerp(toRangeFrom, toRangeTo, InverseLerp(fromRangeFrom, fromRangeTo, value));

    public static float Sign(float value) => value >= 0 ? 1 : -1;

    public static int SignZeroPositive(float value) => value < 0 ? -1 : 1;

    public static int SignWithZero(float value) => value == 0 ? 0 : SignZeroPositive(value);

    /// <summary>The difference of two angles in degrees, the short way round.</summary>
    public static float SubstractAngle(float angle1, float angle2)
        => AbsMin(angle1 + 360 - angle2, angle1 - (angle2 + 360), angle1 - angle2);

    /// <summary>The number nearest to zero; of equals, the later one.</summary>
    public static float AbsMin(float a, float b) => Math.Abs(a) < Math.Abs(b) ? a : b;

    public static float AbsMin(float a, float b, float c) => AbsMin(AbsMin(a, b), c);

    public static float Min(float a, float b, float c) => Math.Min(Math.Min(a, b), c);

    public static float Max(float a, float b, float c) => Math.Max(Math.Max(a, b), c);

    /// <summary>The sum of <paramref name="count"/> terms that grow by <paramref name="step"/>.</summary>
    public static int ArithmeticSum(int first, int step, int count) => count * (2 * first + step * (count - 1)) / 2;

    /// <summary>Smoothstep: from 0 to 1 with a soft start and end.</summary>
    public static float Hermite(float moveTime)
    {
        var t = Clamp01(moveTime);
        return t * t * (3 - 2 * t);
    }

    /// <summary>
    /// Rises from 0 to 1 over the first half of each unit, falls from 0 to -1 over the second. Add 1 there for a triangle.
    /// </summary>
    public static float PingPong(float value)
    {
        var fraction = value - MathF.Floor(value);
        return fraction <= 0.5f ? 2 * fraction : 1 - 2 * fraction;
    }

    public static float Avg(params ReadOnlySpan<float> values)
    {
        var sum = 0f;
        foreach (var value in values)
            sum += value;
        return values.IsEmpty ? 0 : sum / values.Length;
    }

    /// <summary>The curve from <paramref name="p2"/> (t = 0) to <paramref name="p3"/> (t = 1); t is not clamped.</summary>
    public static float CatmullRomLerp(float p1, float p2, float p3, float p4, float t)
    {
        var weights = CatmullRomWeights(t);
        return weights.X * p1 + weights.Y * p2 + weights.Z * p3 + weights.W * p4;
    }

    public static float CatmullRomLerpDerivative(float p1, float p2, float p3, float p4, float t)
    {
        var t2 = t * t;
        return 0.5f * ((4 * t - 3 * t2 - 1) * p1 + (9 * t2 - 10 * t) * p2 + (8 * t - 9 * t2 + 1) * p3 + (3 * t2 - 2 * t) * p4);
    }

    /// <summary>The t in [0, 1] at which the curve has the searched value, by Newton's method from a guess.</summary>
    public static float CatmullRomInverseLerp(float p1, float p2, float p3, float p4, float searchedValue, float guess)
    {
        var t = guess;
        for (var step = 0; step < NewtonSteps; step++)
        {
            var slope = CatmullRomLerpDerivative(p1, p2, p3, p4, t);
            if (slope != 0)
                t = Clamp01(t - (CatmullRomLerp(p1, p2, p3, p4, t) - searchedValue) / slope);
        }
        return Clamp01(t);
    }

    /// <summary>The real roots of a·x² + b·x + c. A double root is listed twice.</summary>
    public static NullPoints FindParabolaNullPoints(float a, float b, float c)
    {
        if (a == 0)
            return default(NullPoints).With(-c / b);

        var discriminant = b * b - 4 * a * c;
        if (discriminant < 0)
            return default;

        var root = MathF.Sqrt(discriminant);
        return default(NullPoints).With((-b + root) / (2 * a)).With((-b - root) / (2 * a));
    }

    /// <summary>What each of the four points adds to a uniform Catmull-Rom curve at t.</summary>
    internal static Vector4 CatmullRomWeights(float t)
    {
        var t2 = t * t;
        var t3 = t2 * t;
        return 0.5f * new Vector4(2 * t2 - t3 - t, 3 * t3 - 5 * t2 + 2, t + 4 * t2 - 3 * t3, t3 - t2);
    }

    /// <summary>Rises smoothly from 0 at the start to 1 at the top, and falls back to 0 at the end.</summary>
    public static float Hill(float at, float start, float top, float end)
        => Hermite(at < top ? (at - start) / (top - start) : (end - at) / (end - top));
}
