namespace Vantaro;

public sealed record ConnectionSpeedIndicatorConfig
{
    /// <summary>The first that fits counts. A connection that fits none is shown as the first, so that is the worst.</summary>
    public required ImmutableArray<ConnectionSpeedRange> SpeedRanges { get; init; }

    /// <param name="connectionPing">Both players' round trips together, in milliseconds.</param>
    /// <param name="framerateDifference">The rival's frame-rate scale over the own.</param>
    public ConnectionSpeedRange? GetRangeForScale(float connectionPing, float framerateDifference)
    {
        foreach (var range in SpeedRanges)
        {
            if (range.IsIncluding(connectionPing, framerateDifference))
                return range;
        }
        return SpeedRanges.FirstOrDefault();
    }

    public ConnectionSpeedRange? GetRangeForPing(float ping)
        => SpeedRanges.FirstOrDefault(range => range.PingRange.IsIncluding(ping)) ?? SpeedRanges.FirstOrDefault();
}

public sealed record ConnectionSpeedRange
{
    public required string Name { get; init; }
    public required Color Colour { get; init; }
    public required int NumberOfShadedBars { get; init; }
    public required FloatRange PingRange { get; init; }

    /// <summary>The speed of play that a connection allows.</summary>
    public static float GetGameTimescale(float ping, float framerateDifference) => framerateDifference / (1 + ping * 0.001f);

    /// <summary>Playing faster than usual is as bad as playing slower by as much.</summary>
    public bool IsIncluding(float connectionPing, float framerateDifference)
    {
        var scale = GetGameTimescale(connectionPing, framerateDifference);
        var band = new FloatRange(GetGameTimescale(PingRange.Max, 1), GetGameTimescale(PingRange.Min, 1));
        return band.IsIncluding(scale) || band.IsIncluding(2 - scale);
    }
}
