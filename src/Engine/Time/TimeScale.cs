namespace Vantaro.Engine;

/// <summary>
/// The one owner of the world's speed. Everybody sets only their own wish, so nobody can undo another's:
/// a pause wins over a hold, that over slow motion, that over the base speed. A scene change ends all wishes.
/// </summary>
public sealed class TimeScale
{
    public bool IsPaused { get; set; }

    /// <summary>The world stands still while something is explained.</summary>
    public bool IsHeld { get; set; }

    public float? SlowMotion { get; set; }

    public float BaseSpeed { get; set; } = 1;

    public bool IsStopped => IsPaused || IsHeld;

    public float Value => IsStopped ? 0 : SlowMotion ?? BaseSpeed;

    public void Reset()
    {
        IsPaused = false;
        IsHeld = false;
        SlowMotion = null;
        BaseSpeed = 1;
    }
}
