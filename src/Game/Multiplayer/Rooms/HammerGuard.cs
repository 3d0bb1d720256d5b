namespace Vantaro;

/// <summary>
/// Tells a press of the space bar that is left over from a match, where it hits the ball, from one that is meant.
/// Hammered on, it would pass the results and put the next fee at stake.
/// </summary>
public sealed class HammerGuard : GameComponent
{
    private const float RestSeconds = 0.8f;

    private double restedAt;

    /// <summary>The space bar has gone down in this frame, and hasn't rested since the screen came up.</summary>
    public bool IsHammered
    {
        get
        {
            // The press may be claimed already, by the very button that asks.
            foreach (ref readonly var input in Game.Input.Events)
            {
                if (input is { Kind: InputKind.KeyDown, Key: Key.Space })
                    return Game.Clock.Time < restedAt;
            }
            return false;
        }
    }

    protected override void OnEnable() => restedAt = Game.Clock.Time + RestSeconds;

    protected override void Update()
    {
        if (IsHammered)
            restedAt = Game.Clock.Time + RestSeconds;
    }
}
