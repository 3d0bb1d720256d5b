/*
 * Carries one motion reading and a touch over the network as plain binary. Serialize lets the base
 * write its part and then adds the fields without names or tags, and Deserialize takes them back
 * by position alone. A change to the order or type of a field must therefore be made in both
 * methods, and on both devices.
 */
namespace Vantaro;

/// <summary>One reading of a controller's sensors, on its way to the game.</summary>
public sealed class ControllerData : UDPMessageBase
{
    public ControllerData() => Type = MessageType.ControllerDataMessage;

    public MotionReading Motion { get; set; } = new();

    /// <summary>Marks a calibration sample.</summary>
    public bool IsUserTouchingSurface { get; set; }

    public Vector3 TouchPosition { get; set; }

    /// <summary>The attitude as a rotation of the scene.</summary>
    public Quaternion SceneAttitude => QuaternionHelpers.ConvertOrientationBetweenHandedSystems(Motion.Attitude);

    /// <summary>
    /// Adds 117 bytes to what the base writes: the attitude's 16, five vectors of 12 in the motion
    /// and one for the touch, 28 for the other numbers and 1 for the flag.
    /// </summary>
    protected override void Serialize(BinaryWriter writer)
    {
        base.Serialize(writer);
        writer.Write(Motion.Attitude.W);
        // Drops w, which has just been written, and leaves x, y and z.
        Write(Motion.Attitude.AsVector4().AsVector3());
        Write(Motion.Gravity);
        Write(Motion.RotationRate);
        Write(Motion.RotationRateUnbiased);
        writer.Write(Motion.ScreenOrientation);
        writer.Write(Motion.UpdateInterval);
        Write(Motion.UserAcceleration);
        writer.Write(Motion.HeadingAccuracy);
        writer.Write(Motion.MagneticHeading);
        Write(Motion.RawMagneticVector);
        writer.Write(Motion.MagneticTimestamp);
        writer.Write(Motion.TrueHeading);
        writer.Write(IsUserTouchingSurface);
        Write(TouchPosition);

        void Write(Vector3 vector)
        {
            writer.Write(vector.X);
            writer.Write(vector.Y);
            writer.Write(vector.Z);
        }
    }

    protected override void Deserialize(BinaryReader reader)
    {
        base.Deserialize(reader);
        // Initializers run from top to bottom, so the order of these assignments is the order of
        // reading. Sorting them otherwise would mix up the values.
        Motion = new()
        {
            Attitude = ReadAttitude(reader),
            Gravity = ReadVector(reader),
            RotationRate = ReadVector(reader),
            RotationRateUnbiased = ReadVector(reader),
            ScreenOrientation = reader.ReadInt32(),
            UpdateInterval = reader.ReadSingle(),
            UserAcceleration = ReadVector(reader),
            HeadingAccuracy = reader.ReadSingle(),
            MagneticHeading = reader.ReadSingle(),
            RawMagneticVector = ReadVector(reader),
            MagneticTimestamp = reader.ReadDouble(),
            TrueHeading = reader.ReadSingle(),
        };
        IsUserTouchingSurface = reader.ReadBoolean();
        TouchPosition = ReadVector(reader);
    }

    private static Vector3 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    /// <summary>Its w comes first. One of another length than 1 would stretch the racket.</summary>
    private static Quaternion ReadAttitude(BinaryReader reader)
    {
        // Read into a local first, because the constructor takes the vector before w.
        var w = reader.ReadSingle();
        var attitude = new Quaternion(ReadVector(reader), w);
        // Zero, subnormal, infinite and NaN lengths fail here, as they give no direction to
        // normalize. A w of 2 with a zero vector has a squared length of 4 and becomes the
        // identity.
        return float.IsNormal(attitude.LengthSquared())
            ? Quaternion.Normalize(attitude)
            : throw new FormatException("The attitude is no rotation.");
    }
}
