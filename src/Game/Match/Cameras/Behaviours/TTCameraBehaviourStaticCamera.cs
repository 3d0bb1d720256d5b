namespace Vantaro;

/// <summary>Cuts to a fixed place.</summary>
public sealed class TTCameraBehaviourStaticCamera : TTCameraBehaviour
{
    private float time;

    public Vector3 Position { get; init; }
    public Vector3 LookAtPoint { get; init; }

    /// <summary>How far it drifts to and fro about its place, so that the picture has depth.</summary>
    public Vector3 Drift { get; init; }

    public float DriftSeconds { get; init; } = 20;

    public override void Update(float seconds)
    {
        time += seconds;
        EaseTowards(Position + Drift * MathF.Sin(MathF.Tau * time / DriftSeconds), LookAtPoint, seconds);
    }

    protected override void OnStart()
    {
        time = 0;
        Camera.Place(Position, LookAtPoint, Fov);
        Controller.Cut();
    }
}
