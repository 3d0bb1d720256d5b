namespace Vantaro;

/// <summary>Steps of a camera that go a share of the way to a goal, and never beyond it.</summary>
public static class CameraEasing
{
    public static void EasePosition(this Camera camera, Vector3 position, float share)
        => camera.Position = Vector3.Lerp(camera.Position, position, MathEx.Clamp01(share));

    public static void EaseRotation(this Camera camera, Quaternion rotation, float share)
        => camera.Rotation = Quaternion.Lerp(camera.Rotation, rotation, MathEx.Clamp01(share));

    public static void EaseFieldOfView(this Camera camera, float degrees, float share)
        => camera.FieldOfViewDegrees = MathEx.Lerp(camera.FieldOfViewDegrees, degrees, share);

    /// <summary>The turn from one rotation to the other, in degrees.</summary>
    public static float DegreesTo(this Quaternion from, Quaternion to)
    {
        var turn = Quaternion.Conjugate(from) * to;
        return float.RadiansToDegrees(2 * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)));
    }
}
