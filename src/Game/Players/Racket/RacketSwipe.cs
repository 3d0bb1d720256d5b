namespace Vantaro;

/// <summary>A racket meeting the ball.</summary>
/// <param name="Velocity">Of the swipe, on the racket's plane.</param>
/// <param name="BallPosition">Where they meet.</param>
/// <param name="TableSide">The hitter's.</param>
/// <param name="IsServe">The ball is to bounce on the own half first.</param>
/// <param name="MarkerHits">Collected towards a fire shot.</param>
public readonly record struct RacketSwipe(Vector3 Velocity, Vector3 BallPosition, float TableSide, bool IsServe = false, int MarkerHits = 0)
{
    /// <summary>The sideways share of the swipe's direction, from -1 to 1.</summary>
    public float Slant => Velocity.Normalized().X;

    /// <summary>In table lengths a second; negative away from the net.</summary>
    public float ForwardSpeed => -TableSide * Velocity.Z / Table.Length;

    /// <summary>The z of a place on the other half, so many half lengths from the net.</summary>
    public float Depth(float share) => -TableSide * share * Table.HalfLength;

    /// <summary>How far the ball is beside the table.</summary>
    public float Overhang => MathF.Max(0, MathF.Abs(BallPosition.X) - Table.HalfWidth);
}
