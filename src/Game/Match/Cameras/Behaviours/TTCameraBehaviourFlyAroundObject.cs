namespace Vantaro;

/// <summary>Glides to a starting pose and from there circles the table on an ellipse.</summary>
public sealed class TTCameraBehaviourFlyAroundObject : TTCameraBehaviour
{
    private float currentAngleWrtZ;
    private float angleForFullRevolution;
    private bool hasStartedFly;

    /// <summary>Serves only to find the starting angle: the ellipse lies about the table.</summary>
    public Vector3 EllipseCentre { get; init; }

    public float XSemiAxis { get; init; }
    public float ZSemiAxis { get; init; }
    public Vector3 InitialPos { get; init; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 InitialRot { get; init; }

    public float MoveIntoPositionSpeed { get; init; }

    /// <summary>Degrees per second on the ellipse, and the rate of turning into the starting pose.</summary>
    public float BaseCircleRotationSpeed { get; init; }

    /// <summary>Within so many metres and degrees the starting pose counts as reached.</summary>
    public float NumericTol { get; init; } = 0.01f;

    public float SweepAngleBeforeDone { get; init; }

    public override void Update(float seconds)
    {
        var startRotation = QuaternionEx.Euler(InitialRot);
        hasStartedFly |= Vector3.Distance(Camera.Position, InitialPos) < NumericTol
            && Camera.Rotation.DegreesTo(startRotation) < NumericTol;
        if (hasStartedFly)
        {
            FlyAroundCourt(BaseCircleRotationSpeed * seconds);
            return;
        }

        Camera.EasePosition(InitialPos, seconds * MoveIntoPositionSpeed);
        Camera.EaseRotation(startRotation, seconds * BaseCircleRotationSpeed);
    }

    protected override void OnStart()
    {
        var start = InitialPos - EllipseCentre;
        currentAngleWrtZ = MathF.Atan2(start.X, start.Z);
        angleForFullRevolution = currentAngleWrtZ + SweepAngleBeforeDone;
        hasStartedFly = false;
    }

    private void FlyAroundCourt(float degrees)
    {
        currentAngleWrtZ += float.DegreesToRadians(degrees);
        var (sin, cos) = MathF.SinCos(currentAngleWrtZ);
        Camera.Position = new Vector3(XSemiAxis * sin, Camera.Position.Y, ZSemiAxis * cos);
        Camera.Rotation = Quaternion.Normalize(QuaternionEx.AngleAxis(degrees, Vector3Ex.Up) * Camera.Rotation);
        if (currentAngleWrtZ >= angleForFullRevolution)
            Controller.BehaviourDone();
    }
}
