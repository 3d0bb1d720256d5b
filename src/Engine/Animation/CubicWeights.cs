namespace Vantaro.Engine;

/// <summary>The shares that the two ends of a cubic and their slopes have at a point from 0 to 1.</summary>
public readonly struct CubicWeights(float at)
{
    public float Start => 1 - End;
    public float End => at * at * (3 - 2 * at);
    public float StartSlope => at * (at - 1) * (at - 1);
    public float EndSlope => at * at * (at - 1);
}
