namespace Vantaro;

public sealed record RemotePlayerConfig
{
    /// <summary>An own stroke that would meet the ball sooner than this is slowed. At 0.2, three of four were.</summary>
    public required float MinTimeToHit { get; init; }

    /// <summary>But to no less than this speed. One stroke in five takes under 0.1 s, and would lose up to a quarter of its pace.</summary>
    public required float SlowestStroke { get; init; }

    /// <inheritdoc cref="RemotePlayerMessageHandlers.ServeTimeOffsetFraction"/>
    public required float ServeTimeOffsetFraction { get; init; }

    /// <summary>When no report has come for so long, the line is stuck, and the ball waits where the rival would play it.</summary>
    public required float StalledSeconds { get; init; }
}
