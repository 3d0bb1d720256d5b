namespace Vantaro.Records;

/// <summary>The leaderboards of one competition.</summary>
public sealed partial class Lead : ExtensibleRecord, IRecord<Lead>
{
    public int CompetitionIndex { get; set; }
    public List<Leaderboard> Leaderboards { get; init; } = [];

    /// <summary>Seconds from the arrival of the reply to the end of the competition; not a date.</summary>
    public long CompEndTimestamp { get; set; }

    public static FieldList<Lead> Fields => new()
    {
        { 1, r => r.CompetitionIndex, (r, v) => r.CompetitionIndex = v },
        { 2, r => r.Leaderboards },
        { 3, r => r.CompEndTimestamp, (r, v) => r.CompEndTimestamp = v },
    };
}
