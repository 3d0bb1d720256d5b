namespace Vantaro;

public sealed record MatchDisplayConfig
{
    public required BannerTimes Banner { get; init; }

    /// <summary>Of the word and the number that tell of a hit.</summary>
    public required float LabelSeconds { get; init; }

    public required float LabelFadeSeconds { get; init; }

    /// <summary>Of the umpire's calls: "net", "out".</summary>
    public required float CallSeconds { get; init; }

    /// <summary>The first range that holds the share of the time left gives the serve clock its colour.</summary>
    public required ImmutableArray<ColourRangesForTimer> ColourRanges { get; init; }

    public required Color DefaultTimerColour { get; init; }

    /// <summary>By the index that a shot asks for: 0 is the usual trail, 1 that of a loop.</summary>
    public required ImmutableArray<TrailScale> Trails { get; init; }
}

public sealed record BannerTimes
{
    public required float ScaleInDuration { get; init; }
    public required float ScaleInLabelDuration { get; init; }
    public required float DelayBetweenChangeText { get; init; }
    public required float ChangeTextDuration { get; init; }
    public required float DelayBeforeFadeOut { get; init; }
    public required float FadeOutDuration { get; init; }
}

public sealed record ColourRangesForTimer
{
    public required FloatRange FractionForColour { get; init; }
    public required Color Colour { get; init; }
}

/// <summary>A trail as multiples of the ball's own.</summary>
public sealed record TrailScale
{
    public required float Length { get; init; }
    public required float Width { get; init; }
}
