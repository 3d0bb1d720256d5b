namespace Vantaro;

/// <summary>How far one serve has come.</summary>
public sealed class ServeHelper
{
    /// <summary>Worse than any band of the hit tables.</summary>
    private const float UntimedServe = 100;

    private const float IdealLead = 0.1f;

    /// <summary>A serve's error counts double, since the server has chosen the moment.</summary>
    private const float Strictness = 2;

    public bool HasStartedServeToss { get; set; }
    public bool HasFinishedServeToss { get; private set; }

    /// <summary>The seconds from the release to the contact; a guess until the release.</summary>
    public float TimeOfHit { get; private set; } = 1;

    /// <summary>The seconds since the toss began, until the touch that times the serve.</summary>
    public float EllapsedTime { get; private set; }

    public float? TimeOfSwipe { get; private set; }
    public float Timing { get; private set; } = UntimedServe;

    /// <summary>Counted from the start of the toss, which puts it at the top of the ball's way.</summary>
    public float IdealTimeOfSwipe => TimeOfHit - IdealLead;

    public bool AwaitsTiming => HasStartedServeToss && TimeOfSwipe is null;

    public void Advance(float seconds)
    {
        if (AwaitsTiming)
            EllapsedTime += seconds;
    }

    public void Release(float timeOfHit) => (TimeOfHit, HasFinishedServeToss) = (timeOfHit, true);

    public void TakeTiming(float timeOfSwipe) => (TimeOfSwipe, Timing) = (timeOfSwipe, (timeOfSwipe - IdealTimeOfSwipe) * Strictness);
}
