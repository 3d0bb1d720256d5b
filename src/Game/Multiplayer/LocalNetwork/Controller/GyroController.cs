namespace Vantaro;

/// <summary>Mirrors a device's attitude smoothly. It needs no reference pose: the heading at its start counts as straight ahead.</summary>
public abstract class GyroController : GameComponent
{
    private const float LowPassFilterFactor = 0.2f;

    private Quaternion baseOrientation = QuaternionHelpers.Upright;
    private Quaternion referanceRotation = Quaternion.Identity;

    public bool GyroEnabled { get; private set; } = true;

    /// <summary>This object's heading, and the device's, when they were last taken.</summary>
    public Quaternion CameraBase { get; private set; } = Quaternion.Identity;

    public Quaternion Calibration { get; private set; } = Quaternion.Identity;

    public abstract Quaternion Attitude { get; }

    public void AttachGyro()
    {
        GyroEnabled = true;
        ResetBaseOrientation();
        UpdateCalibration(onlyHorizontal: true);
        UpdateCameraBaseRotation(onlyHorizontal: true);
        RecalculateReferenceRotation();
    }

    public void DetachGyro() => GyroEnabled = false;

    public void ResetBaseOrientation() => baseOrientation = QuaternionHelpers.Upright;

    /// <summary>It counts from the next <see cref="RecalculateReferenceRotation"/>.</summary>
    public void UpdateCalibration(bool onlyHorizontal)
    {
        var back = Attitude.Rotate(-Vector3.UnitZ);
        Calibration = onlyHorizontal ? Heading(Vector3.UnitZ, -back.X, back.Y) : Attitude;
    }

    public void UpdateCameraBaseRotation(bool onlyHorizontal)
        => CameraBase = onlyHorizontal ? Heading(Vector3.UnitY, Transform.Forward.X, Transform.Forward.Z) : Transform.Rotation;

    public void RecalculateReferenceRotation() => referanceRotation = Quaternion.Inverse(baseOrientation) * Quaternion.Inverse(Calibration);

    protected override void OnStart() => AttachGyro();

    protected void TurnTowardsAttitude()
    {
        var target = CameraBase * QuaternionHelpers.ConvertOrientationBetweenHandedSystems(referanceRotation * Attitude);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, target, LowPassFilterFactor);
    }

    /// <summary>The turn about an upright axis that leads from straight ahead to a direction; none for one along the axis.</summary>
    private static Quaternion Heading(Vector3 up, float aside, float ahead) => new Vector3(aside, ahead, 0).IsNearlyZero()
        ? Quaternion.Identity
        : Quaternion.CreateFromAxisAngle(up, MathF.Atan2(aside, ahead));
}

/// <summary>On the controller: turns with the sensors, and sends their reading in every frame.</summary>
public sealed class GyroControllerControl : GyroController
{
    private readonly IMotionSensors sensors;
    private readonly RacketControlDataSender sender;

    public GyroControllerControl(QVUDPNetworkServer network, IMotionSensors sensors)
    {
        this.sensors = sensors;
        sender = Add(new RacketControlDataSender(network, sensors));
    }

    public override Quaternion Attitude => sensors.Attitude;

    protected override void Update()
    {
        if (!GyroEnabled)
            return;
        sender.SendDataNow(false);
        TurnTowardsAttitude();
    }
}

/// <summary>On the game: turns with the newest record of the first connection.</summary>
/// <param name="sensors">This device's own, which count until a record has come.</param>
public sealed class GyroControllerDisplay(QVUDPNetworkServer network, IMotionSensors sensors) : GyroController
{
    public ControllerData? LastControlMessage { get; private set; }

    public override Quaternion Attitude => LastControlMessage?.Motion.Attitude ?? sensors.Attitude;

    protected override void Update()
    {
        if (network.Connections is not [var first, ..] || first.TakeNewestControllerData() is not { } newest)
            return;
        LastControlMessage = newest;
        TurnTowardsAttitude();
    }
}
