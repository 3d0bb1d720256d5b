namespace Vantaro.Workbench;

/// <summary>Measures where the racket of the body that is seen was at a contact, beside where the plan had put it.</summary>
public sealed class HitMeter(PlayerBody body) : Component, IDrawsGizmos
{
    private bool isDue;

    public Vector3 RealHitPoint { get; private set; }
    public Vector3 CalculatedHitPoint { get; private set; }

    /// <summary>From the blade's middle to the ball's surface: 7.5 mm of it are the blade itself.</summary>
    public float Distance => Vector3.Distance(RealHitPoint, CalculatedHitPoint);

    protected override int Order => FrameOrder.Marks;

    /// <summary>The body takes its pose later in the frame of the contact, and is measured then.</summary>
    public void Measure(KineticElementHit hit) => (CalculatedHitPoint, isDue) = (hit.HitPosition, true);

    public void DrawGizmos(Gizmos gizmos)
    {
        if (CalculatedHitPoint == default)
            return;
        gizmos.Sphere(CalculatedHitPoint, 0.014f, Gizmos.Green);
        gizmos.Sphere(RealHitPoint, 0.009f, Gizmos.Red);
    }

    protected override void LateUpdate()
    {
        if (isDue)
            RealHitPoint = body.Rubber;
        isDue = false;
    }
}
