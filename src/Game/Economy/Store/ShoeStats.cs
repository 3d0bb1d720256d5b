namespace Vantaro;

/// <summary>What a pair of shoes does in a rally: both speeds start at their maximum and fall as the point gets long.</summary>
public readonly record struct ShoeStats(FloatRange MoveSpeed, FloatRange JumpSpeed, int ShotsToMinSpeed, float NormalizedVisualSpeed)
{
    /// <summary>Falls a little with every shot.</summary>
    public float GetSpeed(float shotsInPoint)
        => float.Lerp(MoveSpeed.Max, MoveSpeed.Min, Math.Clamp(shotsInPoint / ShotsToMinSpeed, 0, 1));

    /// <summary>Falls in one step.</summary>
    public float GetJumpSpeed(int shotsInPoint) => shotsInPoint < ShotsToMinSpeed ? JumpSpeed.Max : JumpSpeed.Min;
}
