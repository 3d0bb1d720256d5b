namespace Vantaro;

/// <summary>What a device's gyroscope and compass tell at one moment, in their own right-handed frame with z up.</summary>
public sealed record MotionReading
{
    public Quaternion Attitude { get; init; } = Quaternion.Identity;
    public Vector3 Gravity { get; init; }
    public Vector3 RotationRate { get; init; }
    public Vector3 RotationRateUnbiased { get; init; }
    public int ScreenOrientation { get; init; }
    public float UpdateInterval { get; init; }
    public Vector3 UserAcceleration { get; init; }
    public float HeadingAccuracy { get; init; }
    public float MagneticHeading { get; init; }
    public Vector3 RawMagneticVector { get; init; }
    public double MagneticTimestamp { get; init; }
    public float TrueHeading { get; init; }
}

public interface IMotionSensors
{
    /// <summary>Switched off, they keep their last attitude.</summary>
    bool IsEnabled { get; set; }

    Quaternion Attitude { get; }

    /// <summary>About the device's own axes.</summary>
    Vector3 RotationRate { get; }

    MotionReading Read();
}

public static class QuaternionHelpers
{
    /// <summary>The attitude of a device that is held upright, with its back away from the player.</summary>
    public static Quaternion Upright => QuaternionEx.Euler(new(90, 0, 0));

    /// <summary>From the sensors' handedness into the scene's, or back.</summary>
    public static Quaternion ConvertOrientationBetweenHandedSystems(Quaternion q) => new(q.X, q.Y, -q.Z, -q.W);
}
