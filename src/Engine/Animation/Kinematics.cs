namespace Vantaro.Engine;

/// <summary>The geometry of bones. Matrices are for row vectors.</summary>
public static class Kinematics
{
    public const float Degree = MathF.PI / 180;

    public static Vector3 Turned(this Vector3 direction, in Matrix4x4 turn) => Vector3.TransformNormal(direction, turn);

    /// <summary>The direction of what is left of a vector without its part along an axis.</summary>
    public static Vector3 Across(this Vector3 vector, Vector3 axis)
    {
        var across = vector - axis * Vector3.Dot(vector, axis);
        if (across.LengthSquared() < 1e-12f)
            across = Vector3.Cross(axis, MathF.Abs(axis.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY);
        return Vector3.Normalize(across);
    }

    public static Vector3 AtMost(this Vector3 vector, float length)
        => vector.Length() > length ? vector * (length / vector.Length()) : vector;

    public static float AngleAround(Vector3 axis, Vector3 from, Vector3 to)
        => MathF.Atan2(Vector3.Dot(Vector3.Cross(from, to), axis), Vector3.Dot(from, to));

    /// <summary>Pitch, yaw and roll in degrees.</summary>
    public static Matrix4x4 Euler(Vector3 degrees)
        => Matrix4x4.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>A turn around a vector by its length.</summary>
    public static Matrix4x4 FromRotationVector(Vector3 vector)
    {
        var angle = vector.Length();
        return angle < 1e-5f ? Matrix4x4.Identity : Matrix4x4.CreateFromAxisAngle(vector / angle, angle);
    }

    public static Vector3 ToRotationVector(in Matrix4x4 turn)
    {
        var rotation = Quaternion.CreateFromRotationMatrix(turn);
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z) * (rotation.W < 0 ? -1 : 1);
        return axis.Length() < 1e-6f ? default : Vector3.Normalize(axis) * (2 * MathF.Atan2(axis.Length(), MathF.Abs(rotation.W)));
    }

    /// <summary>The turn that takes one pair of directions to another; the first of each pair is met exactly.</summary>
    public static Matrix4x4 Map(Vector3 fromFirst, Vector3 fromSecond, Vector3 toFirst, Vector3 toSecond)
        => Matrix4x4.Transpose(Frame(fromFirst, fromSecond)) * Frame(toFirst, toSecond);

    /// <summary>The skinning matrix that turns a joint and takes it from its rest place to another.</summary>
    public static Matrix4x4 Skin(Joint joint, Matrix4x4 turn, Vector3 place)
    {
        turn.Translation = place - Skeleton.Rest(joint).Turned(turn);
        return turn;
    }

    /// <summary>Two bones from a start to a target, bent towards a direction. A target out of reach is pulled in.</summary>
    public static (Vector3 Middle, Vector3 End) Bend(Vector3 start, Vector3 target, float first, float second, Vector3 towards)
    {
        var way = (target - start).AtMost((first + second) * 0.995f);
        var length = MathF.Max(way.Length(), 1e-4f);
        var along = (first * first - second * second + length * length) / (2 * length);
        var aside = MathF.Sqrt(MathF.Max(0, first * first - along * along));
        var direction = way / length;
        return (start + direction * along + towards.Across(direction) * aside, start + way);
    }

    private static Matrix4x4 Frame(Vector3 first, Vector3 second)
    {
        var x = Vector3.Normalize(first);
        var y = second.Across(x);
        var z = Vector3.Cross(x, y);
        return new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
    }
}
