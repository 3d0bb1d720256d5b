/*
 * Turns mouse input into an attitude and a rotation rate, so that a desktop can stand in for a
 * device with sensors. Each Update first feeds the unclaimed events into Turn, then derives the
 * attitude from it and the rate from the change since the last frame; Read packs the result.
 */
namespace Vantaro;

/// <summary>A desktop's motion sensors. The device is thought of as held upright: dragging turns it, and the wheel rolls it.</summary>
public sealed class MouseMotionSensors : GameComponent, IMotionSensors
{
    private const float DegreesPerUnit = 0.2f;
    private const float DegreesPerNotch = 10;
    private const float UpdateInterval = 0.01f;
    private const int Landscape = 3;

    private static readonly Vector3 LargestTurn = new(45, 60, 90);

    private Vector2? grip;

    /// <summary>Degrees down, to the right, and of the roll.</summary>
    public Vector3 Turn
    {
        get;
        // Clamped at each change, so dragging beyond a limit stores nothing up and the way back
        // takes effect at once.
        set => field = Vector3.Clamp(value, -LargestTurn, LargestTurn);
    }

    public Quaternion Attitude { get; private set; } = QuaternionHelpers.Upright;
    public Vector3 RotationRate { get; private set; }

    protected override int Order => FrameOrder.Input;

    public MotionReading Read()
    {
        // Brings the fixed directions of down and north into the device's own axes.
        var toDevice = Quaternion.Inverse(Attitude);
        // Maps a turn to the left onto a compass heading: -60 becomes 300.
        var heading = (Turn.Y + 360) % 360;
        return new()
        {
            Attitude = Attitude,
            Gravity = toDevice.Rotate(-Vector3.UnitZ),
            RotationRate = RotationRate,
            RotationRateUnbiased = RotationRate,
            ScreenOrientation = Landscape,
            UpdateInterval = UpdateInterval,
            MagneticHeading = heading,
            TrueHeading = heading,
            RawMagneticVector = toDevice.Rotate(Vector3.UnitY),
            MagneticTimestamp = Game.Clock.RealTime,
        };
    }

    protected override void OnDisable()
    {
        // Otherwise the next pointer event would count the whole way from the old position.
        grip = null;
        RotationRate = Vector3.Zero;
    }

    protected override void Update()
    {
        foreach (var input in Game.Input.Events)
        {
            if (!input.IsClaimed)
                Follow(input);
        }

        var before = Attitude;
        Attitude = QuaternionHelpers.Upright * QuaternionHelpers.ConvertOrientationBetweenHandedSystems(QuaternionEx.Euler(Turn));
        var step = Quaternion.Inverse(before) * Attitude;
        // For a small step the vector part is about half the angle, hence the 2: 0.1 radians in
        // 0.02 seconds give about 5 per second. The sign picks the shorter way round, and without
        // elapsed time the old rate stays.
        if (Game.Clock.RealDelta > 0)
            RotationRate = step.AsVector4().AsVector3() * (2 * MathEx.Sign(step.W) / Game.Clock.RealDelta);
    }

    private void Follow(InputEvent input)
    {
        if (input.Kind == InputKind.Wheel)
            Turn += Vector3.UnitZ * input.Scroll.Y * DegreesPerNotch;
        if (!input.IsPointer)
            return;

        if (grip is { } from)
        {
            var way = (input.Position - from) / Game.Screen.Scale * DegreesPerUnit;
            Turn += new Vector3(way.Y, way.X, 0);
        }
        // Only a press starts a drag; a move without one leaves no grip. The event that ends it
        // has already been counted above.
        grip = input.Kind == InputKind.PointerDown || (grip is not null && !input.EndsPress) ? input.Position : null;
    }
}
