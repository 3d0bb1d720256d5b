namespace Vantaro;

/// <summary>Rotations with angles in degrees. A positive turn about y leads from forward to right; <c>a * b</c> turns by b first.</summary>
public static class QuaternionEx
{
    public static Vector3 Rotate(this Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);

    public static Quaternion AngleAxis(float degrees, Vector3 axis)
        => axis.IsNearlyZero() ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis.Normalized(), float.DegreesToRadians(degrees));

    /// <summary>Turns about z, then x, then y.</summary>
    public static Quaternion Euler(Vector3 degrees)
    {
        var radians = Vector3.DegreesToRadians(degrees);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }
}
