namespace Vantaro;

// The numbers of all three are saved: add members at the end only.

public enum SeasonId
{
    Season1,
    Season2,
}

/// <summary>Their order is the order in time.</summary>
public enum SeasonIntervalId
{
    Interval1,
    Interval2,
    Interval3,
    Interval4,
    Interval5,
    Interval6,
    Interval7,
    Interval8,
    Interval9,
    Interval10,
    Interval11,
    Interval12,
    Interval13,
}

public enum NamedEventId
{
    IrelandOpen,
    GermanyOpen,
}
