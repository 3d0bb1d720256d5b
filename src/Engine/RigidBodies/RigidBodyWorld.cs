namespace Vantaro.Engine;

/// <summary>Moves loose things in fixed steps, so that they go the same way at every frame rate.</summary>
public sealed class RigidBodyWorld
{
    private const float StepSeconds = 1 / 240f;

    /// <summary>After a longer hitch the rest is dropped; catching up would only cause the next one.</summary>
    private const float LongestFrame = 0.25f;

    private readonly List<SphereBody> bodies = [];
    private float secondsLeft;

    /// <summary>How far this frame is on the way to the next step, from 0 to 1.</summary>
    public float ShareOfStep => secondsLeft / StepSeconds;

    public void Add(SphereBody body)
    {
        if (!bodies.Contains(body))
            bodies.Add(body);
    }

    public void Remove(SphereBody body) => bodies.Remove(body);

    internal void Advance(float seconds)
    {
        for (secondsLeft += Math.Min(seconds, LongestFrame); secondsLeft >= StepSeconds; secondsLeft -= StepSeconds)
        {
            for (var index = 0; index < bodies.Count; index++)
                bodies[index].Step(StepSeconds);
        }
    }
}
