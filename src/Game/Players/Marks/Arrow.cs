/*
 * Builds an arrow from two flat strips that meet at z = 0.55: a shaft that widens and a head that
 * narrows to a point. It starts disabled, and nothing here enables it. Turning and pulsing act on
 * the arrow's own transform, so neither disturbs the other.
 */
namespace Vantaro;

/// <summary>Lies level at the place of a hit and points where the swipe aims.</summary>
public sealed class Arrow : GameComponent
{
    private const float PulseFrom = 0.7f;
    private const float PulseSeconds = 0.1f;

    private readonly FlatMark shaft;
    private readonly FlatMark head;

    public Arrow()
    {
        IsEnabled = false;
        shaft = Add(FlatMark.Strip(z: new(0.1f, 0.55f), width: new(0.03f, 0.07f)));
        head = Add(FlatMark.Strip(z: new(0.55f, 0.8f), width: new(0.2f, 0)));
        (shaft.Alpha, head.Alpha) = (0.6f, 0.9f);
    }

    /// <summary>Each part keeps its own alpha.</summary>
    public void SetColor(Color color) => shaft.Color = head.Color = color;

    public void PointTo(Vector3 direction) => Transform.Rotation = Transform.LookRotation(direction.OnGround());

    public void AnimateSelection()
    {
        // A pulse still running would write the same scale in each frame, so it ends before the
        // new one starts from 0.7.
        StopTasks();
        StartTask(Pulse());
    }

    private IEnumerator<Wait> Pulse()
    {
        for (var time = 0f; time < PulseSeconds; time += Game.Clock.Delta)
        {
            Transform.LocalScale = new(float.Lerp(PulseFrom, 1, time / PulseSeconds));
            yield return Wait.NextFrame;
        }
        Transform.LocalScale = Vector3.One;
    }
}
