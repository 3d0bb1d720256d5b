namespace Vantaro;

/// <summary>Whoever can hit the ball, as the rules need to know them.</summary>
public interface IBallHitter
{
    int TeamTag { get; }

    /// <summary>The sign of z on the hitter's own half.</summary>
    float TableSide { get; }
}
