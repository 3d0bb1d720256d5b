namespace Vantaro.Records;

/// <summary>The leaderboards of a competition that has segmented and plain ones.</summary>
public sealed class CombinationLeads : ExtensibleRecord, IRecord<CombinationLeads>
{
    public int CompetitionIndex { get; set; }
    public List<Lead.SegmentedLeaderboard> SegmentedLeaderboards { get; init; } = [];
    public List<Lead.Leaderboard> NonSegmentedLeaderboards { get; init; } = [];

    /// <summary>Seconds from the arrival of the reply to the end of the competition; not a date.</summary>
    public long CompEndTimestamp { get; set; }

    public static FieldList<CombinationLeads> Fields => new()
    {
        { 1, r => r.CompetitionIndex, (r, v) => r.CompetitionIndex = v },
        { 2, r => r.SegmentedLeaderboards },
        { 3, r => r.NonSegmentedLeaderboards },
        { 4, r => r.CompEndTimestamp, (r, v) => r.CompEndTimestamp = v },
    };
}
